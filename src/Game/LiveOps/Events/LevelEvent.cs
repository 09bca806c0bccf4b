/*
 * Carries one level, which is given at construction or replaced as a whole from its three ids in
 * JSON. Equality rests on the level alone.
 */
namespace Noxa.Backend.Events;

/// <summary>A level can be played now.</summary>
public sealed class LevelEvent(EventId id, Level level) : Event(id)
{
    public Level Level { get; private set; } = level;

    public override void LoadDataFromJson(JsonNode data) =>
        Level = new Level(data["levelId"].AsInt, data["episodeId"].AsInt, data["worldId"].AsInt);

    public override JsonNode SaveDataToJson() =>
        JsonNode.NewObject(("levelId", Level.LevelId), ("episodeId", Level.EpisodeId), ("worldId", Level.WorldId));

    public override bool IsEqualTo(Event rhs) => rhs is LevelEvent other && other.Level == Level;
}
