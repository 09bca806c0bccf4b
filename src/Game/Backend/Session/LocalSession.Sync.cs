using Noxa.Backend;

namespace Noxa;

/// <summary>Telling the server what it has missed.</summary>
public sealed partial class LocalSession
{
    public long Sync(
        bool allEvents, Level[] nightmareLevels, IReadOnlyDictionary<Level, int> progress, Level lastLevel, Level currentLevel,
        PlayerId playerId, int goldAmount, int coinsAmount, int specialItemsAmount, int secondsToUnlockNextLevel, string? reward,
        ResponseDelegate? responseDelegate, RequestInfoDelegate? requestInfoDelegate)
    {
        long id = NextRequestId--;
        RepeatLostCalls(id, OrElse(Fail, () => SendOfflinePurchases(id, OrElse(Fail, Send))));
        return id;

        void Send()
        {
            var (coins, specialItems) = Untold;
            UnsettledCalls.Entry? kept = null;
            long callId = Api.Sync(
                allEvents, nightmareLevels, progress, lastLevel, currentLevel, playerId, goldAmount, coins, specialItems,
                secondsToUnlockNextLevel, reward, (syncId, result) =>
                {
                    if (result == Result.Finished) CatchUp(allEvents, kept);
                    else if (kept is not null) Unsettled.Lose(kept);
                    Answer(syncId, result);
                }, requestInfoDelegate);
            if (coins + specialItems > 0) kept = Keep(callId, coins, specialItems);
        }

        void Fail() => Answer(id, Result.Failed);

        void Answer(long answerId, Result result)
        {
            if (responseDelegate.CanBeCalled()) responseDelegate!(answerId, result);
        }
    }

    private void CatchUp(bool allEvents, UnsettledCalls.Entry? counted)
    {
        Settle(counted);
        if (allEvents)
        {
            // An answer with all events that says nothing of a feature ends it.
            if (!EventsOnSync.Contains(EventId.AdsToggle)) Services.Ads.ClearEnabled();
            if (Services.SpecialBoosters.IsEnabled && !EventsOnSync.Contains(EventId.SpecialBoosters))
                Services.SpecialBoosters.StopOnNextLoss();
        }
        foreach (string name in TutorialsDifference) SetTutorial(name, null);
        TutorialsDifference.Clear();
    }
}
