/*
 * Turns a level's start, end or skip, a measured time, an A/B test group or an error into a named
 * event with a list of fields. Methods that use Log work out their fields at the call, while those
 * that use WhenReady do so inside a lambda, which may run later. Both kinds wait in the same queue
 * until the service is ready. The level flags come from facts, and are left out until SetProgress
 * has given it a progress state.
 */
using static Noxa.Backend.Internal.ReportFacts;

namespace Noxa.Backend.Internal;

/// <summary>Levels, loading times and troubles.</summary>
public sealed partial class FirebaseTrackingProvider
{
    private const int CelebratedLevel = 100;

    public void StartGame(Level level, bool nightmare, string gameHash, int amulet, int specialBoostersAmount, int specialItems) => Log(
        "level_start",
        [
            ("level", level.ToInt()), ("level_name", $"{level}"), ("nightmare", $"{nightmare}"), ("game_hash", gameHash),
            ("amulet", amulet), ("special_boosters_amount", specialBoostersAmount), .. facts.Levels,
        ]);

    /// <summary>
    /// The fields are gathered inside the lambda, so after a wait the level flags tell of the
    /// progress at sending, not at the level's end.
    /// </summary>
    public void EndGame(
        Level level, bool nightmare, string? gameHash, int score, int movesLeft, LevelEndReason reason, int coins, float coinsTimeLeft,
        List<int>? coinsRequired, int amulet, Coins.CoinIcon coinIcon, int specialItems, float specialItemsTimeLeft,
        List<int>? specialItemsRequired, int specialBoostersAmount) => WhenReady(() =>
    {
        ReportField[] parameters =
        [
            ("level", level.ToInt()), ("level_name", $"{level}"), ("success", $"{reason}"), ("location", gameHash), ("coins", coins),
            ("amulet", amulet), ("special_items", specialItems), ("special_boosters", specialBoostersAmount), .. facts.Levels,
        ];
        LogNow("level_end", parameters);
        // Winning level 100 sends level_end and then level_achieved_100 with the same fields;
        // losing it, or winning level 99, sends the first alone.
        if (level.ToInt() == CelebratedLevel && reason == LevelEndReason.Success) LogNow("level_achieved_100", parameters);
    });

    /// <summary>
    /// The name is the level's number as text, so 12 goes as "12" whatever the device's culture.
    /// </summary>
    public void LevelUp(int level, int amulet, int specialBoostersAmount, int specialItems, int coins) => Log("level_up",
    [
        ("level_name", Text(level)), ("level", level), ("special_items", specialItems), ("special_boosters_amount", specialBoostersAmount),
        ("amulet", amulet), ("coins", coins), .. facts.LastLevels,
    ]);

    public void GameSkipped(Level level, bool nightmare) =>
        Log("game_skip", [("level_name", level + (nightmare ? "_nightmare" : "")), ("success", "skip")]);

    public void AttemptsToWin(int attempts, Level level, bool withBM, bool withTimeBM, bool lastLevel) => Log("attempts_to_win",
    [
        ("level_name", $"{level}"), ("level", level.ToInt()), ("value", attempts), ("with_bm", $"{withBM}"),
        ("with_time_bm", $"{withTimeBM}"), ("last_level", $"{lastLevel}"), .. facts.Levels,
    ]);

    public void LevelTime(
        Level level, float seconds, float sleepSeconds, float sinceStartupSeconds, bool nightmare, string gameHash) => Log(
        "level_time",
        [
            ("item_id", $"{level}"), .. Times(seconds, sleepSeconds, sinceStartupSeconds), ("nightmare", $"{nightmare}"),
            ("hash", gameHash), ("level", $"{level}"),
        ]);

    public void MapTime(float seconds, float sleepSeconds, float sinceStartupSeconds) =>
        Log("map_time", [("content_type", "map_time"), .. Times(seconds, sleepSeconds, sinceStartupSeconds)]);

    public void Timing(TimingCategory category, float timeSeconds, float sleepSeconds, InventoryTrackingData? inventory) =>
        Log("timing", [("type", $"{category}"), ("time", timeSeconds), ("sleep", sleepSeconds)]);

    public void ABTest(string name, ABTest test) => WhenReady(() =>
    {
        // The test is marked as sent here, inside the lambda, so a call pushed out of the full
        // queue leaves a later one free to report it. Passing this check also means that Group
        // isn't null, on which Group!.Value below relies.
        if (!facts.TakeABTest(name, test)) return;
        var stats = test.Stats.Members.Select(stat => (stat.Key, (object?)stat.Value.AsText));
        LogNow("abtests_" + name, [("group_id", Text(test.Group!.Value)), .. stats]);
    });

    public void Error(string text)
    {
        if (!string.IsNullOrEmpty(text)) Log("error", [("error", text)]);
    }

    /// <summary>
    /// Needs both texts, and sends the error without the log.
    /// </summary>
    public void ErrorReport(string? error, string? log)
    {
        if (!string.IsNullOrEmpty(error) && !string.IsNullOrEmpty(log)) Log("error_report", [("error_report", error)]);
    }

    /// <summary>
    /// The dictionary's keys become the field names. They are copied out at once, so later changes
    /// to the dictionary don't reach a waiting report.
    /// </summary>
    public void Warning(IReadOnlyDictionary<string, string> error) =>
        Log("warning", [.. error.Select(entry => (entry.Key, (object?)entry.Value))]);

    private static ReportField[] Times(double seconds, double sleep, double sinceStartup) =>
        [("time", seconds), ("sleep_seconds", sleep), ("since_startup_seconds", sinceStartup)];
}
