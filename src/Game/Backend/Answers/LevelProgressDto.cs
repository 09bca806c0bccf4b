namespace Noxa.Backend.Internal;

/// <param name="Level">Always of the first world.</param>
/// <param name="Score">The best one.</param>
/// <param name="Stars">The best ones.</param>
/// <param name="Nightmare">Nothing when the server does not say.</param>
/// <param name="SecondsToUnlock">Until the next level opens.</param>
public sealed record LevelProgressDto(Level Level, int Score, int Stars, bool? Nightmare, int SecondsToUnlock)
{
    public static LevelProgressDto FromJson(JsonNode json) => new(
        new Level(json["levelId"].AsInt, json["episodeId"].AsInt, 1),
        json["score"].AsInt,
        json["stars"].AsInt,
        json["nightmare"].IsNothing ? null : json["nightmare"].AsBool,
        json["secondsToUnlock"].AsInt);
}
