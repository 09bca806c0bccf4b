/*
 * Carries an episode's number through saving and loading; two such events with the same Id are
 * equal only if it agrees, so news of different episodes can wait together.
 */
namespace Noxa.Backend.Events;

/// <summary>The last level of an episode was won.</summary>
public sealed class EpisodeEvent(EventId id, int episodeId) : Event(id)
{
    public int EpisodeId { get; private set; } = episodeId;

    public override void LoadDataFromJson(JsonNode data) => EpisodeId = data["episodeId"].AsInt;

    public override JsonNode SaveDataToJson() => JsonNode.NewObject(("episodeId", EpisodeId));

    public override bool IsEqualTo(Event rhs) => rhs is EpisodeEvent other && other.EpisodeId == EpisodeId;
}
