/*
 * Reads the booster machine's state from an answer. FromJson gives null unless all the required
 * keys are there, then fills the members, and the two for TimeBM fall back on the plain ones where
 * the answer lacks their own. Setups pass through ParseDrawnSetup, so they are never null, only
 * empty.
 */
namespace Noxa.Backend.Internal;

/// <summary>The booster machine as the server of a browser build runs it.</summary>
public sealed record SpecialBoostersDto
{
    /// <summary>
    /// Presence alone is tested, not the values: diamonds that are no object pass, and leave
    /// Diamonds null.
    /// </summary>
    private static readonly string[] RequiredKeys = ["drawnBoosters", "diamonds", "rechargeTime", "secondsToRecharge"];

    public SBDiamondsDto? Diamonds { get; init; }

    public SpecialBoosterDefinition[]? DrawnBoosters { get; init; }

    public int RechargeTime { get; init; }

    public int SecondsToRecharge { get; init; }

    public int StartPrice { get; init; }

    public int Unlocked { get; init; }

    public List<SpecialBoosterDefinition[]> DrawnSetup { get; init; } = [];

    /// <summary>
    /// Comes from drawSetupTimeBM if that has entries, otherwise from drawSetup, so an empty list
    /// falls back too.
    /// </summary>
    public List<SpecialBoosterDefinition[]> DrawSetupTimeBM { get; init; } = [];

    /// <summary>Seconds for which a bought machine still runs.</summary>
    public int? TimeLeft { get; init; }

    public SpecialBoostersState State { get; init; }

    public bool Restorable { get; init; }

    /// <summary>
    /// Here the key decides, not its value: an explicit false stays false, even if restorable is
    /// true.
    /// </summary>
    public bool RestorableTimeBM { get; init; }

    /// <summary>Nothing when the answer does not describe a whole machine.</summary>
    public static SpecialBoostersDto? FromJson(JsonNode json) => !RequiredKeys.All(json.Has) ? null : new()
    {
        Diamonds = json["diamonds"] is { IsObject: true } diamonds
            ? new SBDiamondsDto(diamonds["collected"].AsInt, diamonds["target"].AsInt, diamonds["toCollect"].AsInt)
            : null,
        DrawnBoosters = json["drawnBoosters"].IsArray ? SpecialBoostersMap.ReadBoosters(json["drawnBoosters"]) : null,
        RechargeTime = json["rechargeTime"].AsInt,
        SecondsToRecharge = json["secondsToRecharge"].AsInt,
        StartPrice = json["startPrice"].AsInt,
        Unlocked = json["unlocked"].AsInt,
        DrawnSetup = ParseDrawnSetup(json["drawSetup"]),
        DrawSetupTimeBM = ParseDrawnSetup(json[json["drawSetupTimeBM"].Count > 0 ? "drawSetupTimeBM" : "drawSetup"]),
        TimeLeft = json["timeleft"].IsNothing ? null : json["timeleft"].AsInt,
        State = SpecialBoosters.ReadState(json["state"]),
        Restorable = json["restorable"].AsBool,
        RestorableTimeBM = json[json.Has("restorableTimeBM") ? "restorableTimeBM" : "restorable"].AsBool,
    };

    /// <summary>
    /// Slots without boosters are dropped and later ones move up: if the second of three is empty,
    /// the third gets index 1.
    /// </summary>
    private static List<SpecialBoosterDefinition[]> ParseDrawnSetup(JsonNode setup) =>
        SpecialBoostersMap.ReadSetup(setup)?.FindAll(slot => slot.Length > 0) ?? [];
}

/// <param name="Collected">In the machine.</param>
/// <param name="Target">They start it.</param>
/// <param name="ToCollect">What each period brings.</param>
public sealed record SBDiamondsDto(int Collected, int Target, int ToCollect);
