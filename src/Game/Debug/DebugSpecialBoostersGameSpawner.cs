namespace Noxa;

/// <summary>The boosters that a tester has laid out for the next games: one list for the whole run.</summary>
public sealed partial class DebugSpecialBoostersGameSpawner : Component
{
    private const string Key = "SPECIAL_BOOSTERS_DEBUG_LIST";

    /// <summary>Null until it is loaded or handed over.</summary>
    [field: PerRun]
    public static List<SpecialBoosterDefinition>? DebugBoosters { get; private set; }

    /// <summary>Takes the very list, and stores nothing.</summary>
    public static void EditorSetup(List<SpecialBoosterDefinition> boosters) => DebugBoosters = boosters;

    /// <summary>A list that is there already stays. The stored one ends at the first booster that the game doesn't know.</summary>
    public static List<SpecialBoosterDefinition> Load()
    {
        if (DebugBoosters is not null) return DebugBoosters;
        DebugBoosters = [];
        if (!JsonNode.TryParse(Machine.Preferences.GetString(Key) ?? "", out var stored)) return DebugBoosters;
        foreach (var booster in stored["boosters"].Items)
        {
            if (!EnumName.TryParse(booster["type"].AsText, out SpecialBoosterType type)) break;
            DebugBoosters.Add(new SpecialBoosterDefinition(type, booster["amount"].AsInt));
        }
        return DebugBoosters;
    }

    public static void Save()
    {
        var boosters = Load().Select(booster => JsonNode.NewObject(("type", $"{booster.Type}"), ("amount", booster.Amount)));
        Machine.Preferences.SetString(Key, JsonNode.NewObject(("boosters", JsonNode.NewArray(boosters))).ToString());
    }

    protected override void Awake() => Load();
}
