/*
 * Plays one ad and keeps the game muted until it ends. OnAdResult is the regular end: it undoes
 * what Start has set up, tracks the result, pays if the reward is earned and closes. Two routines
 * watch for an ad that never answers: DetectSilence starts along with the ad, DetectHang whenever
 * the app resumes. Both end in GiveUp, which pays nothing. Done is what the routines check to see
 * that the ad is over.
 */
using System.Collections;
using Noxa.Backend;

namespace Noxa.StateFlow;

/// <summary>Shows one ad, and gives what the player was promised for it.</summary>
public sealed partial class WatchAd : Action, IWatchAd
{
    /// <summary>Whoever has watched for so many seconds gets the reward, even if the ad does not say so.</summary>
    private const float REWARD_TIME = 20;

    /// <summary>An ad that has not ended so many seconds after the game came back never will.</summary>
    private const float HANG_TIME = 5;

    /// <summary>An ad that is ready and has not begun after so many seconds never will.</summary>
    private const float SecondsToBegin = 10;

    private static readonly TimeProvider TimeProvider = new();

    private float StartedWatching;
    private bool RewardReceived;
    private float LastResumeMoment;
    private bool Done;
    private AdType AdType = AdType.Unknown;
    private IAdDisplayer? displayer;

    public string Ad { get; set; } = "";

    /// <summary>Invalid when the ad itself gives nothing.</summary>
    public ProductId ProductId { get; set; }

    /// <summary>Minutes, for immortality.</summary>
    public int Amount { get; set; } = 1;

    public ItemPopup? ShowRewardTemplate { get; set; }

    public AdPlaceType AdPlaceType { get; set; }

    /// <summary>Called at most once.</summary>
    public System.Action? OnWatchSuccess { get; set; }

    public override bool IsDone => Done;

    public override string Description => $"(WatchAd: {Ad} {ProductId} )";

    private bool IsEndSwipe => ProductHelper.IsEndSwipeProduct(ProductId);

    /// <summary>
    /// Counts from Start, not from the moment the ad appears: an ad closed after 25 seconds pays,
    /// one closed after 12 does not.
    /// </summary>
    private bool ShouldGetReward => !RewardReceived && TimeProvider.RealtimeSinceStartup - StartedWatching >= REWARD_TIME;

    public override void Start()
    {
        if (LoadingIndicator.Instance.IsAlive()) LoadingIndicator.Instance.BlockUI();
        // The limits are ignored here; StartInterstitialAd respects them before it starts this
        // action. The ad must still be ready.
        displayer = Ads.instance?.GetAdDisplayer(Ad, ignoreMaxOffers: true, ignoreMaxStarts: true);
        if (displayer?.IsReady(Ad) != true)
        {
            // Nothing is muted or subscribed yet, so Close is enough without StopWaiting.
            // OnWatchSuccess is not called.
            Close();
            return;
        }
        AdType = displayer.GetAdType(Ad);
        TrackingEvents.instance?.AdOpen(Ad, GetLimits());
        Ads.instance!.PassWatching(Ad);
        // Names the product that is being tried for; StopWaiting takes it back with Invalid.
        if (IsEndSwipe) Game.instance?.EndSwipeReceiveAttempt(ProductId);
        // The time, the handlers and the muting come before PlayAd, so that even an answer from
        // within that call finds them in place.
        StartedWatching = TimeProvider.RealtimeSinceStartup;
        ApplicationPauseNotifier.OnAppPaused += OnAppPaused;
        ApplicationPauseNotifier.OnAppResumed += OnAppResumed;
        Options.instance?.IsMuted = true;
        displayer.PlayAd(Ad, OnAdResult);
        RoutineHost.instance?.HostRoutine(DetectSilence());
    }

    private void OnAdResult(AdResult result)
    {
        StopWaiting();
        if (result == AdResult.Successful) TrackingEvents.instance?.AdSeen(Ad, GetLimits());
        if (result == AdResult.Successful && AdPlaceType == AdPlaceType.RewardForAd30GB)
            TrackingEvents.instance?.AdSeenRewarded30GB(Ad, GetLimits());
        if (result is AdResult.Successful or AdResult.Closed) TrackingEvents.instance?.AdClosed(Ad, GetLimits());
        // Success pays however long it took; closing pays only after REWARD_TIME and if nothing
        // was paid before. Other results pay nothing.
        if (result == AdResult.Successful || (result == AdResult.Closed && ShouldGetReward))
        {
            OnSuccessfulWatch();
            var tell = OnWatchSuccess;
            // Cleared before the call, so that a further result, even one that arrives during the
            // callback, finds nothing to invoke.
            OnWatchSuccess = null;
            tell?.Invoke();
        }
        Close();
    }

    /// <summary>
    /// Once Done is set, Flow retires the action the next time it updates it.
    /// </summary>
    private void Close()
    {
        Done = true;
        if (LoadingIndicator.Instance.IsAlive()) LoadingIndicator.Instance.Reset();
    }

    /// <summary>
    /// Undoes what Start has set up, for a result as well as for GiveUp. Removing a handler that is
    /// no longer there does nothing.
    /// </summary>
    private void StopWaiting()
    {
        Options.instance?.IsMuted = false;
        if (IsEndSwipe) Game.instance?.EndSwipeReceiveAttempt(ProductId.Invalid);
        ApplicationPauseNotifier.OnAppPaused -= OnAppPaused;
        ApplicationPauseNotifier.OnAppResumed -= OnAppResumed;
    }

    private void OnAppPaused() => Logger.Log("App paused - watching ad.");

    private void OnAppResumed()
    {
        Logger.Log("App resumed - completed watching ad.");
        LastResumeMoment = TimeProvider.RealtimeSinceStartup;
        RoutineHost.instance?.HostRoutine(DetectHang());
    }

    /// <summary>
    /// All running copies of this routine share LastResumeMoment, so another resume prolongs them
    /// too: after resumes at 100 and 103 seconds, none gives up before 108 has passed.
    /// </summary>
    private IEnumerator DetectHang()
    {
        while (!Done && TimeProvider.RealtimeSinceStartup - LastResumeMoment <= HANG_TIME) yield return null;
        // A result that came in the same frame counts.
        yield return null;
        // Also stops a second routine when the first has already given up.
        if (Done) yield break;
        GiveUp();
        displayer?.Withdraw(Ad);
    }

    private IEnumerator DetectSilence()
    {
        yield return Wait.RealSeconds(SecondsToBegin);
        // If Withdraw returns false, the action goes on waiting for a result or for DetectHang.
        // The displayer is not null, because Start hosts this routine only after finding one.
        if (!Done && displayer!.Withdraw(Ad)) GiveUp();
    }

    private void GiveUp()
    {
        Logger.LogWarning($"Hanging ad detected: {Ad}");
        TrackingEvents.instance?.AdHanging(Ad, GetLimits());
        StopWaiting();
        Close();
    }

    /// <summary>
    /// Uses -1 for what is unknown. With a maximum of 5, a counter of 2, an interval of 3600, a
    /// start at 1000 and the time now 1600, it gives 5, 3, 3600 and 3000. The last number turns
    /// negative once the interval is over.
    /// </summary>
    private AdLimits GetLimits()
    {
        var place = Ads.instance?.GetPlace(Ad);
        var counter = Ads.instance?.GetCounter(Ad);
        if (place is null) return new AdLimits(-1, -1, -1, -1);
        return counter is null
            ? new AdLimits(place.MaxAmount, -1, place.Interval, -1)
            : new AdLimits(place.MaxAmount, place.MaxAmount - counter.Counter, place.Interval,
                counter.StartTimestamp + place.Interval - TimeProvider.UnixTimestamp);
    }
}
