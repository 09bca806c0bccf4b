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
        SendOfflinePurchases(id, (_, sent) =>
        {
            if (sent != Result.Finished)
            {
                Answer(id, sent);
                return;
            }
            var (coins, specialItems) = (Services.Coins.LocalAmount, Services.SpecialItems.LocalAmount);
            Api.Sync(
                allEvents, nightmareLevels, progress, lastLevel, currentLevel, playerId, goldAmount, coins, specialItems,
                secondsToUnlockNextLevel, reward, (syncId, result) =>
                {
                    if (result == Result.Finished) CatchUp(allEvents, coins, specialItems);
                    Answer(syncId, result);
                }, requestInfoDelegate);
        });
        return id;

        void Answer(long answerId, Result result)
        {
            if (responseDelegate.CanBeCalled()) responseDelegate!(answerId, result);
        }
    }

    private void CatchUp(bool allEvents, int coins, int specialItems)
    {
        ForgetCollected(coins, specialItems);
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
