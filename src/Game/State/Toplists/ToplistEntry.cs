namespace Noxa;

/// <param name="Id">The player or a friend.</param>
/// <param name="Score">The best score of a level, or a number of hats.</param>
public sealed record ToplistEntry(PlayerId Id, int Score)
{
    public static ToplistEntry FromJson(JsonNode json) => new(new PlayerId(json["Id"].AsLong), json["Score"].AsInt);

    public JsonNode ToJson() => JsonNode.NewObject(("Id", Id.Id), ("Score", Score));
}
