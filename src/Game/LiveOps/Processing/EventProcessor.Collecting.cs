/*
 * Passes news of coins, season items and the gold mine on to their features and queues the popups
 * that follow. TakeCoinNews and TakeItemNews hand each event to its feature through Tell and raise
 * a flag if it deserves a look. Finish later runs the Process methods, which lower the flag,
 * update the feature and queue its actions. Several events of one kind are thus processed
 * together.
 */
using Noxa.Backend.Events;
using Noxa.GoldMineFeature;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>
/// Coins, things of the season, the gold mine and the wheel. Their news is gathered first, and shown when all of it is in.
/// </summary>
public sealed partial class EventProcessor
{
    public const string GoldMineTutorial = "mapGoldMineUncovered";

    private bool GotCoinsEvents, GotSpecialItemsEvents, GotGoldMineEvent;
    private bool GoldMineUncoveredTutorialQueued;
    /// <summary>
    /// Stays raised until a visit with free spins, as OfferTheWheel checks the spins before it
    /// takes the wish.
    /// </summary>
    private bool ShouldShowWheelOfFortunePopup = true;

    /// <summary>
    /// Holds only until the first Finish of the run has ended. If the tutorials are missing, the
    /// comparison with false fails and none is shown.
    /// </summary>
    private static bool ShouldShowGoldMineUncoveredTutorial => !HasFinishedOnce
        && GoldMine.instance?.CurrentState == GoldMineState.Uncovered && Tutorials.instance?.IsDone(GoldMineTutorial) == false;

    private bool TakeCoinNews(CoinsEvent news)
    {
        if (Coins.instance is not { CanProcess: true } coins) return false;
        Tell(coins, news, withChoices: true);
        // The feature has been told in any case; this only decides whether to process it. A start
        // counts when online and not done, a reward when it contains something. An earlier yes is
        // kept.
        GotCoinsEvents |= news.Id switch
        {
            EventId.CoinsStartOrContinue => IsOnline && !news.IsDone,
            EventId.CoinsReward => news.Rewards.Count > 0,
            _ => true,
        };
        return true;
    }

    private bool TakeItemNews(SpecialItemsEvent news)
    {
        if (SpecialItems.instance is not { CanProcess: true } items) return false;
        Tell(items, news, withChoices: false);
        // Rewards count even offline; an end or an unfinished event only online.
        GotSpecialItemsEvents |= news.Rewards.Count > 0 || (IsOnline && (news.Id == EventId.SpecialItemsEnd || !news.IsDone));
        return true;
    }

    private static void Tell(ICollectingState feature, CollectingEvent news, bool withChoices)
    {
        if (news.IsEnd) feature.AddEndEvent(news);
        else if (news.GivenAs is null) feature.AddStartEvent(news);
        else
        {
            foreach (var (i, reward) in news.Rewards.Index())
            {
                // The player has it already, but the counters wait until its popup has shown it.
                if (!news.IsHeldBack) MapUiController.instance?.HoldBack(reward);
                // Rewards and choices are paired by position: with three rewards and two choices,
                // the third gets the default.
                feature.AddReward(reward, withChoices ? news.PossibleRewards.ElementAtOrDefault(i) : null);
            }
        }
    }

    private bool PromoteCoins(CoinsExtraEvent promotion)
    {
        if (Coins.instance is not { CanProcess: true } coins || !IsOnline) return false;
        if (Events.instance?.RunningEvents.GetEvent(promotion.Id) is not { } running) return false;
        // An endless event has no useful end of its own, so the promotion brings its time;
        // otherwise it lasts as long as the running event.
        coins.SetExtraCoinsPromo(running.IsInfiniteEvent ? promotion.TimeLeftInSeconds : running.SecondsLeft, promotion.Amount);
        return !WantsPopup(promotion) || Queue<FlowAction>(promotion.Id);
    }

    private static bool HasNextRound(ICollecting feature) => feature is { HasNext: true, IsNextExpired: false };

    private void ProcessCoinEvents()
    {
        if (!Take(ref GotCoinsEvents) || Coins.instance is not { } coins) return;
        // Read before Update, which may switch the feature on: only that change, not the mere
        // state, calls for the start popup.
        bool wasEnabled = coins.IsEnabled;
        coins.Update();
        if (HasNextRound(coins) || (coins.IsEnabled && !wasEnabled && coins.ShouldShowPopup))
            Queue<FlowAction>(EventId.CoinsStartOrContinue);
        // While rewards are pending the end popup is held back, and each reward gets an action of
        // its own.
        if (coins.IsExpired && !coins.PendingRewards.Any()) Queue<FlowAction>(EventId.CoinsEnd);
        foreach (var _ in coins.PendingRewards) Queue<FlowAction>(EventId.CoinsReward);
    }

    private void ProcessSpecialItemsEvents()
    {
        if (!Take(ref GotSpecialItemsEvents) || SpecialItems.instance is not { } items) return;
        items.Update();
        if (HasNextRound(items) || (items.IsEnabled && items.ShouldShowPopup)) QueueAfterPause(EventId.SpecialItemsStartOrContinue);
        foreach (var _ in items.PendingRewards) QueueAfterPause(EventId.SpecialItemsReward);
    }

    private void ProcessGoldMineEvents()
    {
        if (!Take(ref GotGoldMineEvent) || GoldMine.instance is not { IsAvailable: true, ShouldShowGoldMinePopup: true }) return;
        if (ShouldShowGoldMineUncoveredTutorial) TeachTheGoldMine();
        else QueueAfterPause(EventId.ShowGoldMinePopup);
    }

    private void TeachTheGoldMine()
    {
        // ProcessGoldMineEvents and ShowFeatures can both come here in one pass; the second call
        // must not queue the tutorial again.
        if (!ShouldShowGoldMineUncoveredTutorial || GoldMineUncoveredTutorialQueued) return;
        GoldMineUncoveredTutorialQueued = true;
        Queue<FlowAction>(EventId.TutorialMapGoldMineUncovered, toEnd: true);
    }

    private void OfferTheWheel()
    {
        if (OrvioFortune.instance?.HasFreeSpins != true || !Take(ref ShouldShowWheelOfFortunePopup)) return;
        // Another processor may have offered it on the same visit.
        if (flow.HasQueuedAction(typeof(ShowWheelOfFortunePopup)) || flow.IsCurrentActionOfType(typeof(ShowWheelOfFortunePopup))) return;
        Queue<ShowWheelOfFortunePopup>(
            EventId.ShowWheelOfFortunePopup, popup => (popup.TriggeredFromEvent, popup.GoldVariant) = (true, false), toEnd: true);
    }

    private void QueueAfterPause(EventId template)
    {
        AddProgressAnimPause();
        Queue<FlowAction>(template, toEnd: true);
    }
}
