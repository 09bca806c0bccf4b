/*
 * Holds one ad of one place through its life: Load asks the network, Take keeps the answer and
 * listens to its events, Show starts it, and the events come back as AdResult through
 * ResultAction. The state is Ad, IsLoading, hasOpened and the time until which it rests after a
 * failure. Handlers mostly go through the MainThreadDispatcher queue, so the state may have
 * changed before they run. Clear is final; a new ad after that needs a new wrapper.
 */
using Noxa.Backend;

namespace Noxa;

/// <summary>Turns what a network says about an ad into the game's own words, on the main thread.</summary>
public abstract class AdWrapper(IAdNetwork source, string adUnit, string placeId, AdType format) : IAdWrapper
{
    private const float MicrosPerUnit = 1_000_000;
    private const double SecondsOfRest = 60;

    private IFullScreenAd? Ad;
    private Action<AdResult>? ResultAction;
    private bool isCleared, hasOpened;
    /// <summary>
    /// In seconds of RealtimeSinceStartup: a failure at 100 makes IsAvailable false until 160. It
    /// starts at 0, so a new wrapper is available at once.
    /// </summary>
    private double restsUntil;

    public event AdPlaceCallback? OnLoadFailed;

    public bool IsAvailable => Machine.Clock.RealtimeSinceStartup >= restsUntil;

    public string? Network { get; private set; }

    public bool IsLoading { get; private set; }

    public virtual bool NeedsConfirmation => false;

    protected string PlaceId => placeId;

    /// <summary>The format, as the log calls it.</summary>
    protected abstract string Kind { get; }

    protected virtual string OpenedText => $"Handle{format}AdOpening event received";

    protected virtual string ClosedText => $"Handle{format}AdClosed event received";

    public AdType GetAdType() => format;

    public bool IsLoaded() => Ad is not null;

    public void Load(string id, string network)
    {
        if (IsLoading || !IsAvailable) return;
        IsLoading = true;
        if (IsLoaded())
        {
            Logger.LogError($"Destroying already loaded {Kind} ad! Should not happen!");
            ClearAd();
        }
        // The answer may come after Clear. Nobody would own that ad then, so it is destroyed and
        // neither kept nor reported.
        source.Load(format, adUnit, (ad, error) =>
        {
            if (isCleared) ad?.Destroy();
            else if (ad is null || error is not null) AfterLoad(() => Fail(error ?? ""));
            else Take(ad, id, network);
        });
    }

    /// <summary>
    /// Needs a loaded ad, so ask IsLoaded first. An interstitial passes no reward handler and thus
    /// never reports Successful.
    /// </summary>
    public void Show(Action<AdResult> result)
    {
        ResultAction = result;
        Ad!.Show(format == AdType.Interstitial ? null : OnEarned);
    }

    /// <summary>
    /// The handlers and ResultAction stay attached, so an ad that appears all the same still
    /// reports. Ad stays set too, and IsLoaded remains true; the caller has to replace this
    /// wrapper.
    /// </summary>
    public bool Withdraw()
    {
        if (Ad is null || hasOpened) return false;
        Ad.Destroy();
        return true;
    }

    public void Clear()
    {
        (isCleared, ResultAction, OnLoadFailed) = (true, null, null);
        ClearAd();
    }

    /// <summary>
    /// Decides when the outcome of a load is handled: queued here, at once in a subclass that
    /// overrides it.
    /// </summary>
    protected virtual void AfterLoad(Action handle) => Later(handle);

    protected virtual void LogLoaded()
    {
        Logger.Log($"Handle{format}AdLoaded event received");
        Logger.Log("Loaded ad from network: " + Network);
    }

    protected virtual void LogLoadFailure(string error) => Logger.Log($"Handle{format}AdFailedToLoad event received with message: {error}");

    protected virtual string ShowFailureText(string? error) => $"Handle{format}AdFailedToShow event received with message: {error}";

    protected virtual void OnEarned(AdReward reward) => Later(() => Report(
        FormattableString.Invariant($"Handle{format}AdRewarded event received for {reward.Amount} {reward.Type}"), AdResult.Successful));

    protected void Report(string text, AdResult result)
    {
        Logger.Log(text);
        ResultAction?.Invoke(result);
    }

    private static void Later(Action handle) => MainThreadDispatcher.Instance.Enqueue(handle);

    private void Take(IFullScreenAd ad, string id, string network)
    {
        Ad = ad;
        ad.Opened += OnOpened;
        ad.FailedToShow += OnFailedToShow;
        ad.Closed += OnClosed;
        ad.Paid += OnPaid;
        // Ad is set already, but IsLoading stays true until this runs. A Clear in between empties
        // Ad, hence the null check on the adapter.
        AfterLoad(() =>
        {
            (IsLoading, Network) = (false, Ad?.Adapter ?? "");
            LogLoaded();
            TrackingEvents.instance?.AdLoaded(id, network);
        });
    }

    private void Fail(string error)
    {
        LogLoadFailure(error);
        Rest();
        OnLoadFailed?.Invoke(placeId);
    }

    private void Rest() => (IsLoading, restsUntil) = (false, Machine.Clock.RealtimeSinceStartup + SecondsOfRest);

    private void ClearAd()
    {
        if (Ad is null) return;
        Ad.Opened -= OnOpened;
        Ad.FailedToShow -= OnFailedToShow;
        Ad.Closed -= OnClosed;
        Ad.Paid -= OnPaid;
        Ad.Destroy();
        (Ad, hasOpened) = (null, false);
    }

    private void OnOpened()
    {
        // Set at once rather than in the queue, so that Withdraw can't take back an ad that is
        // already on the screen.
        hasOpened = true;
        Later(() => Logger.Log(OpenedText));
    }

    private void OnClosed() => Later(() => Report(ClosedText, AdResult.Closed));

    /// <summary>
    /// The result is reported before the ad is dropped. This wrapper stays in use and can load
    /// again after its rest.
    /// </summary>
    private void OnFailedToShow(string? error) => Later(() =>
    {
        Report(ShowFailureText(error), AdResult.Failure);
        ClearAd();
        Rest();
    });

    /// <summary>
    /// Micros become whole units of the currency: 2,500,000 gives 2.5.
    /// </summary>
    private void OnPaid(AdValue value) => Later(() => TrackingEvents.instance?.AdRevenue(
        placeId, Network ?? "", value.Micros / MicrosPerUnit, value.Currency, adUnit,
        new Dictionary<string, string> { ["precision"] = value.Precision.ToString() }));
}
