/*
 * Settles a finished level on the device and with the server, then queues the popup that shows the
 * result. Start calls CountGains and then EndGame. Without an ad, EndGame goes straight to
 * Game.End, which answers through GameEnded. With one, a first local pass settles the device, and
 * a second pass after the ad calls Game.End with skipLocal set. Both passes use the counts taken
 * at the start, and GameEnded compares the player's gold with GoldAmount to see whether the ad has
 * paid.
 */
using Noxa.Backend;
using Noxa.Backend.Internal;

namespace Noxa.StateFlow;

public sealed partial class LevelEnd
{
    private const int LastReportedLevel = 100;

    /// <summary>Before the server answered.</summary>
    private int GoldAmount;

    /// <summary>As they stood before the device counted those of the level.</summary>
    private CoinsStats countedCoins;

    private SpecialItemsStats countedItems;

    /// <summary>The step between two rewards that the level's coins have crossed; 0 for none.</summary>
    public static int DiffRequirement(LevelPopup lp) => Coins.instance is { } coins
        ? coins.PrevRequirement(lp.CoinsOnStart + lp.CoinsCollected) - coins.PrevRequirement(lp.CoinsOnStart)
        : 0;

    private void EndGame(bool local, bool force)
    {
        Logger.Log($"Ending level {Game.CurrentLevel} with seed {Game.RandomSeed}");
        // Read afresh on each pass, so after an ad it holds the gold as it stood just before
        // Game.End.
        GoldAmount = Player.instance?.Gold ?? 0;
        if (local)
        {
            Game.ReportEnd(Reason, Score, MovesLeft, countedCoins, countedItems);
            Game.EndLocally(Reason, Score, MovesLeft, countedCoins, countedItems, null);
            return;
        }
        ReportInitialProgress();
        Events.instance?.RunningEvents.UpdateLongRunningEvents(Machine.Clock.UtcNow);
        Game.End(Reason, Score, MovesLeft, countedCoins, countedItems, WatchedAd, skipLocal: NeedsToShowAd, force, GameEnded);
    }

    /// <summary>
    /// Must run before the first EndGame: once the device has added the level's coins, a new count
    /// would include them twice. With 20 held and 5 collected, Total is 25.
    /// </summary>
    private void CountGains()
    {
        // A level that can't be set up has counted nothing, and that must not take one away.
        if (CoinsCollected < 0 || !Game.CanCollectCoins(Reason)) CoinsCollected = 0;
        if (SpecialItemsCollected < 0 || !Game.CanCollectSpecialItems(Reason)) SpecialItemsCollected = 0;
        (countedCoins, countedItems) = (CountCoins(), CountSpecialItems());
    }

    private CoinsStats CountCoins()
    {
        var stats = new CoinsStats { JustCollected = CoinsCollected };
        // A level without coins still gets its totals if at least one was collected; otherwise
        // only JustCollected is set.
        if ((!Game.HasCoins && CoinsCollected < 1) || Coins.instance is not { } coins) return stats;
        (stats.Total, stats.TimeLeft, stats.RequiredCoins) =
            (CoinsCollected + coins.TotalAmount, coins.TimeLeftInSeconds, coins.GetRequirements());
        return stats;
    }

    private SpecialItemsStats CountSpecialItems()
    {
        var stats = new SpecialItemsStats { JustCollected = SpecialItemsCollected };
        if ((!Game.HasSpecialItems && SpecialItemsCollected < 1) || SpecialItems.instance is not { } items) return stats;
        (stats.Total, stats.TimeLeft, stats.RequiredItems) =
            (SpecialItemsCollected + items.TotalAmount, items.TimeLeftInSeconds, items.GetRequirements());
        return stats;
    }

    private void ReportInitialProgress()
    {
        // Level 100 is still reported, 101 is not.
        if (!Game.Conclude(Reason).IsFirstWin || Level.ToInt() > LastReportedLevel) return;
        TrackingEvents.instance?.InitialProgress(
            Level, Game.Hash ?? "", InventoryTrackingData.Create(PlayerInventory.instance, Products.instance, Player.instance),
            Ads.instance?.Seen ?? new Dictionary<string, int>(), GoldAmount);
    }

    private void GameEnded(LevelEndReason result, bool local)
    {
        Close();
        if (result == LevelEndReason.Error)
        {
            Queue(OnError);
            return;
        }
        if (Queue(result == LevelEndReason.Success ? OnSuccess : OnFailure) is LevelPopup popup) Fill(popup, result);
        // After a local answer the pending win stays, as the server has not confirmed it.
        if (!local) PlayerProgress.instance?.ClearPendingWin(Game.CurrentLevel);
        // The gold must have risen above GoldAmount: 12 to 13 queues the popup, while 12 to 12 or
        // a missing player does not.
        if (WatchedAd && Player.instance?.Gold > GoldAmount && Queue(AdRewardAction) is ItemPopup reward)
            (reward.Product, reward.Amount, reward.RewardState, reward.HideDescription) =
                (RewardId, RewardAmount, Reward.State.Received, true);
    }

    private Action? Queue(Action? template)
    {
        if (template is null) return null;
        // Callers write into the copy, which leaves the template unchanged.
        var next = Copy(template);
        Flow.QueueAction(next);
        return next;
    }

    private void Fill(LevelPopup popup, LevelEndReason result)
    {
        (popup.EndGameReasonId, popup.Reason, popup.Level, popup.Score) = ((int)result, result, Game.CurrentLevel, Score);
        (popup.CoinsCollected, popup.CoinsOnStart, popup.SpecialItemsCollected) =
            (CoinsCollected, CoinsOnLevelStart, SpecialItemsCollected);
        popup.PlayedWithCoins |= Game.HasCoins;
        popup.PlayedWithExtraCoins |= Game.ExtraCoins > 0;
        // Needs the coin fields set above: with 8 on start and 5 collected, DiffRequirement
        // compares the steps for 13 and 8.
        popup.WillGetCoinsReward = Game.HasCoins && popup.PlayedWithCoins && DiffRequirement(popup) > 0;
        popup.JustGotNightmareHat = Game.IsNightmare && result == LevelEndReason.Success && !Game.LevelHasHat;
        popup.IsNightmare = Game.IsNightmare;
    }
}
