/*
 * Turns what happens in and around levels into custom events for the service. The methods name
 * their fields and pass them to Send, or to Sum when there is an amount to add up, and flags go
 * through Flag first so that they arrive as 0 or 1. StartGame and EndGame also open and close a
 * progression in the service, while LevelUp speaks to the service directly and makes no custom
 * event. None of these calls asks the service to send its buffer at once.
 */
using static Noxa.Backend.Internal.ReportFacts;

namespace Noxa.Backend.Internal;

/// <summary>Levels, and the events and features around them.</summary>
public sealed partial class DevToDevTrackingProvider
{
    public void StartGame(Level level, bool nightmare, string gameHash, int amulet, int specialBoostersAmount, int specialItems)
    {
        Send("start_game", ("nightmare", Flag(nightmare)), ("level", level.ToInt()), ("amulet", amulet));
        // The progression is named by level.ToString(), and EndGame must use the same text or it
        // would finish a different one.
        service.StartProgression(level.ToString());
    }

    public void EndGame(
        Level level, bool nightmare, string? gameHash, int score, int movesLeft, LevelEndReason reason, int coins, float coinsTimeLeft,
        List<int>? coinsRequired, int amulet, Coins.CoinIcon coinIcon, int specialItems, float specialItemsTimeLeft,
        List<int>? specialItemsRequired, int specialBoostersAmount)
    {
        Send("end_game", ("nightmare", Flag(nightmare)), ("score", score), ("moves_left", movesLeft), ("reason", reason.ToString()),
            ("amulet", amulet), ("level", level.ToInt()));
        // Success closes the progression as won; any other reason closes it as not won.
        service.FinishProgression(level.ToString(), reason == LevelEndReason.Success);
    }

    /// <summary>
    /// The service is told the level after the given one, so 7 is reported as 8. The player's gold
    /// goes along as a balance, or an empty list if there is no player yet.
    /// </summary>
    public void LevelUp(int level, int amulet, int specialBoostersAmount, int specialItems, int coins) =>
        service.LevelUp(level + 1, Player.instance is { } player ? [(Gold, player.Gold)] : []);

    public void AttemptsToWin(int attempts, Level level, bool withBM, bool withTimeBM, bool lastLevel) => Sum("attempts_to_win", attempts,
    [
        ("level", level.ToInt()), ("with_bm", Flag(withBM)), ("with_time_bm", Flag(withTimeBM)), ("last_level", Flag(lastLevel)),
        .. facts.Levels,
    ]);

    public void CoinsGained(int coins, Coins.CoinIcon coinIcon, int total, List<int>? required)
    {
        // A gain of zero or less is not reported.
        if (coins >= 1) Sum("coins_gained", coins, Describe(coinIcon, total, required));
    }

    public void SpecialItemsGained(int specialItems, SpecialItems.ItemIcon itemIcon, int total, List<int>? required)
    {
        if (specialItems >= 1) Sum("special_items_gained", specialItems, Describe(itemIcon, total, required));
    }

    public void GoldMineStatus(GoldMineFeature.GoldMineState state, int dynamites, int unlockedAtLevel)
    {
        // The facts decide whether there is a status worth telling; on null nothing is sent.
        if (facts.TakeGoldMineStatus(state, dynamites, unlockedAtLevel) is { } status) Send("gm_status", status);
    }

    public void GoldMineCartBought(int price) => Sum("gm_cart_bought", price);

    public void SpecialBoostersDiamondsGained(int gained, string source) => Sum("sb_diamonds_gained", gained, ("source", source));

    public void SpecialBoostersMachineBought(int amount) => Sum("sb_machine_bought", amount);

    public void SpecialBoostersMachineRestored(string source) => Send("sb_machine_restored", ("source", source));

    public void SpecialBoostersStartGameWithBoosterMachine(int drawnBoosters, Level level, bool isBMRestored) =>
        StartWithMachine("sb_start_game_with_bm", drawnBoosters, level, isBMRestored);

    public void SpecialBoostersStartGameWithTimeBoosterMachine(int drawnBoosters, Level level, bool isBMRestored) =>
        StartWithMachine("sb_start_game_with_timebm", drawnBoosters, level, isBMRestored);

    /// <summary>
    /// Shared by both machine events so that their fields stay alike. Three drawn boosters on a
    /// restored machine give bm_level 3 and bm_restored 1.
    /// </summary>
    private void StartWithMachine(string name, int drawn, Level level, bool isRestored) =>
        Send(name, ("level", level.ToInt()), ("bm_level", drawn), ("bm_restored", Flag(isRestored)));
}
