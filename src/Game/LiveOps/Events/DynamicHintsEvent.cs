namespace Noxa.Backend.Events;

/// <summary>Signs that the map shows beside certain levels.</summary>
public sealed class DynamicHintsEvent(EventId id, List<DynamicHintsEvent.Hint> tips) : Event(id)
{
    /// <summary>Of two signs for one level, the higher type wins.</summary>
    public enum Type
    {
        Element,
        Dynamite,
        Booster,
        Feature,
    }

    public DynamicHintsEvent(EventId id) : this(id, [])
    {
    }

    public List<Hint> Tips { get; } = tips;

    public override void LoadDataFromJson(JsonNode data)
    {
        foreach (var tip in data["tips"])
            Tips.Add(new Hint(new Level(tip["level"].AsInt, tip["episode"].AsInt, 1), Type.Element, tip["name"].TextOrNone));
    }

    public override JsonNode SaveDataToJson() => JsonNode.NewObject(("tips", JsonNode.NewArray(Tips.Select(tip =>
        JsonNode.NewObject(("level", tip.UnlockedAt.LevelId), ("episode", tip.UnlockedAt.EpisodeId), ("name", tip.Name))))));

    /// <param name="UnlockedAt">The level that it stands beside.</param>
    /// <param name="Name">What it shows.</param>
    /// <param name="Ordinal">Its place among all of its kind, where they are counted.</param>
    public readonly record struct Hint(Level UnlockedAt, Type Type, string? Name, int Ordinal = 0, int MaxCount = 0);
}
