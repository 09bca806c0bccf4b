namespace Noxa;

/// <summary>How far the player got in one level.</summary>
internal sealed class LevelProgress
{
    /// <summary>The best one. 0 for a level that was only won as a nightmare, 1 for a skipped one.</summary>
    public int Score { get; set; }

    public int Stars { get; set; }

    /// <summary>Nothing while the level cannot be played as a nightmare, then whether it was won as one.</summary>
    public bool? Nightmare { get; set; }

    /// <summary>Unix seconds until which the next level stays shut; 0 when it does not.</summary>
    public long UnlockTimestamp { get; set; }

    public bool IsReached => Score > 0 || Nightmare == true;

    public static LevelProgress FromJson(JsonNode json) => new()
    {
        Score = json["Score"].AsInt,
        Stars = json["Stars"].AsInt,
        Nightmare = json["Nightmare"].Kind == JsonKind.Null ? null : json["Nightmare"].AsBool,
        UnlockTimestamp = json["UnlockTimestamp"].AsLong,
    };

    public JsonNode ToJson(Level level) => JsonNode.NewObject(
        ("Score", Score),
        ("Stars", Stars),
        ("Nightmare", Nightmare is { } nightmare ? nightmare : JsonNode.Null),
        ("UnlockTimestamp", UnlockTimestamp),
        ("Level", level.ToInt()));
}
