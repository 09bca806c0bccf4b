using System.Collections;

namespace Noxa.StateFlow;

/// <summary>
/// The ad after a win. The level has ended on the device by then; the server hears of it with the ad's end, whatever becomes of the ad.
/// </summary>
public sealed partial class LevelEnd
{
    private const string AdPlaceName = AdPlaces.LEVEL_WIN_REWARDED;
    private const float SecondsAfterAd = 1;

    /// <summary>An ad tells of its reward first and of its end later, when the player closes it.</summary>
    private const float SecondsToCloseAd = 5;

    public WatchAd? WatchAdAction;

    /// <summary>Asks whether the player wants to see the ad.</summary>
    public ItemPopup? ShowAdConfirmAction;

    /// <summary>Shows the gold that the ad has brought.</summary>
    public ItemPopup? AdRewardAction;

    private ProductId RewardId = ProductId.GoldBar;
    private int RewardAmount = 1;
    private bool NeedsToShowAd;
    private bool WatchedAd;
    private bool IsAdRunning;
    private float secondsWithoutAd;

    private void StartAd()
    {
        if (Ads.instance?.GetPlace(AdPlaceName) is RewardAdPlace { Reward: { } reward })
            (RewardId, RewardAmount) = (reward.Item, reward.Amount);
        IsAdRunning = true;
        if (Ads.instance?.GetAdDisplayer(AdPlaceName, ignoreMaxOffers: false, ignoreMaxStarts: false) is not { } displayer)
        {
            EndAfterAd();
            return;
        }
        Logger.Log("Starting listening to ad related events in LevelEnd!");
        Ads.instance.OnAdWatchCompleted += OnAdWatchCompleted;
        Ads.instance.OnAfterAdClosed += OnAdClosed;
        if (displayer.NeedsConfirmation(AdPlaceName)) StartAdConfirmAction();
        else StartWatchAdAction();
    }

    private void StartAdConfirmAction()
    {
        if (ShowAdConfirmAction is null) return;
        var question = Copy(ShowAdConfirmAction);
        (question.AdPlace, question.Product, question.Amount) = (AdPlaceName, RewardId, RewardAmount);
        (question.RunImmediately, question.RewardReceivedAction) = (true, false);
        Ads.instance!.OnAdSkipped += OnAdSkipped;
        Flow.StartAction(question);
    }

    private void StartWatchAdAction()
    {
        if (WatchAdAction is null) return;
        var ad = Copy(WatchAdAction);
        ad.Ad = AdPlaceName;
        Flow.StartAction(ad);
    }

    private void OnAdSkipped(string placeId)
    {
        if (placeId == AdPlaceName) EndAfterAd();
    }

    private void OnAdWatchCompleted(string id)
    {
        if (id != AdPlaceName || WatchedAd) return;
        WatchedAd = true;
        Game.NoteWatchedAd(Score);
    }

    private void OnAdClosed(string id)
    {
        if (id == AdPlaceName) Flow.RoutineHost.HostRoutine(CloseAd());
    }

    private IEnumerator CloseAd()
    {
        yield return Wait.Seconds(SecondsAfterAd);
        EndAfterAd();
    }

    /// <summary>
    /// An ad that was not ready, failed or hung says nothing more. This is only called while no other action lies above this one, so the ad
    /// has gone.
    /// </summary>
    private void EndSilentAd()
    {
        secondsWithoutAd += Time.DeltaTime;
        if (secondsWithoutAd >= (WatchedAd ? SecondsToCloseAd : SecondsAfterAd)) EndAfterAd();
    }

    private void EndAfterAd()
    {
        if (!IsAdRunning) return;
        IsAdRunning = false;
        ClearListeners();
        EndGame(local: false, force: true);
    }

    private void ClearListeners()
    {
        Logger.Log("Stopped listening to ad related events in LevelEnd!");
        if (Ads.instance is not { } ads) return;
        ads.OnAdSkipped -= OnAdSkipped;
        ads.OnAdWatchCompleted -= OnAdWatchCompleted;
        ads.OnAfterAdClosed -= OnAdClosed;
    }
}
