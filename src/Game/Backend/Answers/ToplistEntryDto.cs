/*
 * Holds one player's row in a level's toplist, read from an answer.
 */
namespace Noxa.Backend.Internal;

public sealed record ToplistEntryDto(PlayerId Id, int Score, int Stars)
{
    public static ToplistEntryDto FromJson(JsonNode json) => new(new PlayerId(json["id"].AsLong), json["score"].AsInt, json["stars"].AsInt);
}
