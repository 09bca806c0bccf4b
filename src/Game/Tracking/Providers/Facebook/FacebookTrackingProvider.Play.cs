/*
 * Reports levels, play times, boosters and the features around them as app events. Methods with an
 * amount call Sum, and those without one call Send, which passes null as the amount; both either
 * log at once or queue. Some events pass 0 on purpose through Sum, which still sends an amount,
 * unlike null. Small helpers such as Number, CompleteTime and Journey keep keys and units the same
 * across events, and flags are sent as they are.
 */
using static Noxa.Backend.Internal.ReportFacts;
using static Noxa.Tracking.ReportFields;

namespace Noxa.Backend.Internal;

/// <summary>Levels, and the events and features around them.</summary>
public sealed partial class FacebookTrackingProvider
{
    public void StartGame(Level level, bool nightmare, string gameHash, int amulet, int specialBoostersAmount, int specialItems) => Sum(
        "start_game", 0, [("game_hash", gameHash), ("nightmare", nightmare), Number(level), ("amulet", amulet), .. facts.Levels]);

    public void EndGame(
        Level level, bool nightmare, string? gameHash, int score, int movesLeft, LevelEndReason reason, int coins, float coinsTimeLeft,
        List<int>? coinsRequired, int amulet, Coins.CoinIcon coinIcon, int specialItems, float specialItemsTimeLeft,
        List<int>? specialItemsRequired, int specialBoostersAmount)
    {
        // Reports only the first win of a level. A saved score of 1200 means it was won before, so
        // nothing is sent; a score of 0 lets the event through. Without PlayerProgress the
        // comparison with null is false, so the win is reported. This must run before the new
        // score is saved, or a first win would look like a repeat.
        if (reason != LevelEndReason.Success || PlayerProgress.instance?.GetScoreForLevel(level) > 0) return;
        Sum("fb_mobile_level_achieved", 0,
        [
            ("game_hash", gameHash), ("nightmare", nightmare), ("score", score), ("moves_left", movesLeft), ("reason", reason.ToString()),
            ("amulet", amulet), Number(level), .. facts.Levels,
        ]);
    }

    /// <summary>
    /// Times come in as seconds and leave as milliseconds, so 2.5 becomes 2500. The amount to sum
    /// is 0, and the time itself is just a field.
    /// </summary>
    public void LevelTime(
        Level level, float seconds, float sleepSeconds, float sinceStartupSeconds, bool nightmare, string gameHash) => Sum(
        "level_time", 0, Milliseconds("time", seconds), Milliseconds("sleep_time", sleepSeconds), Number(level), ("nightmare", nightmare),
        ("game_hash", gameHash), CompleteTime(sinceStartupSeconds));

    public void MapTime(float seconds, float sleepSeconds, float sinceStartupSeconds) =>
        Sum("map_time", 0, Milliseconds("time", seconds), Milliseconds("sleep_time", sleepSeconds), CompleteTime(sinceStartupSeconds));

    public void GameSkipped(Level level, bool nightmare) => Send("end_game_skipped", Number(level), ("nightmare", nightmare));

    public void AttemptsToWin(int attempts, Level level, bool withBM, bool withTimeBM, bool lastLevel) => Sum("attempts_to_win", attempts,
        [Number(level), ("with_bm", withBM), ("with_time_bm", withTimeBM), ("last_level", lastLevel), .. facts.Levels]);

    public void InventoryItemConsumed(ProductId id, ProductCategory category, string name)
    {
        // Other categories of item are consumed without a report.
        if (category is ProductCategory.WorldBooster or ProductCategory.GameBooster)
            Send("booster_used", ("id", Text(id.Id)), ("name", name));
    }

    public void CoinsGained(int coins, Coins.CoinIcon coinIcon, int total, List<int>? required)
    {
        // Gains below 1 are dropped, so no event with a zero or negative amount is made.
        if (coins >= 1) Sum("coins_gained", coins, Describe(coinIcon, total, required));
    }

    /// <summary>
    /// Shares its event name with CoinsDuplicatedError; the type field tells the two apart. The
    /// state is sent as the text "True" or "False", not as a flag.
    /// </summary>
    public void CoinsStatus(bool active) => Send("popup_coins_status", ("type", "active_on_start"), ("active", active.ToString()));

    public void CoinsDuplicatedError(string reason) => Send("popup_coins_status", ("type", "errors"), ("error", reason));

    public void SpecialItemsGained(int specialItems, SpecialItems.ItemIcon itemIcon, int total, List<int>? required)
    {
        // Same lower limit as for coins.
        if (specialItems >= 1) Sum("special_items_gained", specialItems, Describe(itemIcon, total, required));
    }

    public void RocketJourneyStart(int startLevel, int endLevel) => Journey("rocket_journey_started", startLevel, endLevel);

    public void RocketJourneyPopup(int startLevel, int endLevel) => Journey("rocket_journey_popup", startLevel, endLevel);

    public void GoldMineStatus(GoldMineFeature.GoldMineState state, int dynamites, int unlockedAtLevel)
    {
        // Null from the facts means there is nothing to report this time.
        if (facts.TakeGoldMineStatus(state, dynamites, unlockedAtLevel) is { } status) Send("gm_status", status);
    }

    public void GoldMineCartBought(int price) => Sum("gm_cart_bought", price);

    /// <summary>
    /// Collect is sent as "diamonds", and any other stage counts as "machine", so a newly added
    /// stage would too.
    /// </summary>
    public void SpecialBoostersActive(SpecialBoostersStage stage) =>
        Send("sb_active", ("phase", stage == SpecialBoostersStage.Collect ? "diamonds" : "machine"));

    public void SpecialBoostersDiamondsGained(int gained, string source) => Sum("sb_diamonds_gained", gained, ("source", source));

    public void SpecialBoostersMachineActive(int boostersAmount) => Send("sb_machine_active", ("machine_level", boostersAmount));

    public void SpecialBoostersMachineBought(int amount) => Sum("sb_machine_bought", amount);

    public void SpecialBoostersMachineRestored(string source) => Send("sb_machine_restored", ("source", source));

    public void SpecialBoostersMachineSavedDueToSuspectedFreeze() => Send("sb_bm_saved_due_to_suspected_freeze");

    public void SpecialBoostersApiCollected(bool incremented) => Send("sb_api_collected", ("incremented", incremented));

    public void SpecialBoostersStartGameWithBoosterMachine(int drawnBoosters, Level level, bool isBMRestored) =>
        StartWithMachine("sb_start_game_with_bm", drawnBoosters, level, isBMRestored);

    public void SpecialBoostersStartGameWithTimeBoosterMachine(int drawnBoosters, Level level, bool isBMRestored) =>
        StartWithMachine("sb_start_game_with_timebm", drawnBoosters, level, isBMRestored);

    /// <summary>
    /// Gives the level under the key fb_level, so that events using it can be compared by level.
    /// </summary>
    private static ReportField Number(Level level) => ("fb_level", level.ToInt());

    /// <summary>
    /// A negative time stands for no known time and yields None; 0 is valid and is sent as 0.
    /// </summary>
    private static ReportField CompleteTime(float seconds) => seconds >= 0 ? Milliseconds("complete_time", seconds) : None;

    /// <summary>
    /// The difference is landing minus start: from 40 to 52 gives 12, and a landing below the start
    /// gives a negative number.
    /// </summary>
    private void Journey(string name, int start, int end) => Send(name, ("start", start), ("landing", end), ("diff", end - start));

    /// <summary>
    /// The number of drawn boosters is sent as bm_level. The facts' Levels are appended to the
    /// three fields.
    /// </summary>
    private void StartWithMachine(string name, int drawn, Level level, bool isRestored) =>
        Send(name, [Number(level), ("bm_level", drawn), ("bm_restored", isRestored), .. facts.Levels]);
}
