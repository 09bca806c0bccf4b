using Noxa.Backend;

namespace Noxa;

/// <summary>Telling the server what it has missed.</summary>
public sealed partial class LocalSession
{
    /// <summary>Of this run. A new start may know better than what the server has refused before.</summary>
    private OpenCall? lastSync;

    private int syncsHeldBack;

    /// <summary>Settled with each synchronization: the answers to what is told may name them again, as unknown still.</summary>
    private readonly Queue<string> untoldTutorials = [];

    public long Sync(
        bool allEvents, Level[] nightmareLevels, IReadOnlyDictionary<Level, int> progress, Level lastLevel, Level currentLevel,
        PlayerId playerId, int goldAmount, int coinsAmount, int specialItemsAmount, int secondsToUnlockNextLevel, string? reward,
        ResponseDelegate? responseDelegate, RequestInfoDelegate? requestInfoDelegate)
    {
        long id = NextRequestId--;
        Tell(answer =>
        {
            // The login that this call had to wait for may have brought somebody else.
            (allEvents, playerId) = (allEvents || HasNewPlayer, Services.Player.Id);
            var (coins, specialItems) = Untold;
            // A server that hears of this gold for the first time will still be told what was bought with it.
            int gold = Services.Player.Gold + Services.OfflineStore.CalcSpentGold();
            long call = Api.Sync(
                allEvents, nightmareLevels, progress, lastLevel, currentLevel, playerId, gold, coins, specialItems,
                secondsToUnlockNextLevel, reward, answer, requestInfoDelegate);
            return (call, lastSync = new OpenCall { Coins = coins, SpecialItems = specialItems, RewardCode = reward });
        }, result =>
        {
            if (result == Result.Finished) CatchUp(allEvents);
            // What was declined because the server didn't know of the player's gold can be told now.
            if (result == Result.Finished && Services.OfflineStore.HasPendingBuyForGold()) AfterOpenCalls(_ => Answer(result));
            else Answer(result);
        }, triesRefused: true);
        return id;

        void Answer(Result result)
        {
            if (responseDelegate.CanBeCalled()) responseDelegate!(id, result);
        }
    }

    private void CatchUp(bool allEvents)
    {
        if (allEvents)
        {
            // An answer with all events that says nothing of a feature ends it.
            if (!EventsOnSync.Contains(EventId.AdsToggle)) Services.Ads.ClearEnabled();
            if (Services.SpecialBoosters.IsEnabled && !EventsOnSync.Contains(EventId.SpecialBoosters))
                Services.SpecialBoosters.StopOnNextLoss();
        }
        HasNewPlayer &= !allEvents;
        foreach (string name in TutorialsDifference.Except(untoldTutorials).ToArray()) untoldTutorials.Enqueue(name);
        TutorialsDifference.Clear();
        TellNextTutorial();
    }

    /// <summary>One at a time, so that whatever else is to be told waits for a single answer. Each answer leads to the next.</summary>
    private void TellNextTutorial()
    {
        while (CanAskServer && IsLoggedIn && tutorialsUnderWay.Count == 0 && untoldTutorials.TryDequeue(out string? name))
            if (Services.Tutorials.IsDone(name)) SetTutorial(name, null);
    }
}
