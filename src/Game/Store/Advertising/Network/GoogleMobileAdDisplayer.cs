/*
 * Keeps one wrapper for each place in AdsMap and passes questions about a place on to it; a place
 * without one counts as not ready and of unknown type. Initialize fills the map, PreloadAd loads,
 * and PlayAd shows and sends each result to the caller first, then to the events. A wrapper is
 * replaced once its ad has closed or was withdrawn, which makes room for the next load.
 */
using Noxa.Backend;

namespace Noxa;

/// <summary>Loads and shows the ads of a network, one for each place. Until it is initialized it has no place.</summary>
public sealed class GoogleMobileAdDisplayer(IAdNetwork network, AdUnits units, ICMPManager? cmpManager) : IAdDisplayer
{
    private const string OwnNetwork = "admob";

    private readonly Dictionary<string, IAdWrapper> AdsMap = [];
    private string? RecentPlace;
    private string? RecentAdapter;
    private bool _initCalled;

    public event AdPlaceCallback? OnAdWatchCompleted;

    public event AdPlaceCallback? OnAfterAdClosed;

    public event AdPlaceCallback? OnAdLoadFailed;

    /// <param name="recreate">Throws away the ads that were loaded under an earlier consent.</param>
    public void Initialize(bool recreate)
    {
        // A repeated call does nothing unless recreate is set; even then the network itself is
        // initialized only once.
        if (_initCalled && !recreate) return;
        if (!_initCalled) network.Initialize(AdMobSettings.GetAppId());
        _initCalled = true;
        foreach (var (place, format) in AdUnits.Formats) RecreateAd(place, format);
    }

    /// <summary>
    /// Also false while the place's wrapper rests after a failure, not only for an unknown place.
    /// </summary>
    public bool HasPlace(string place) => Find(place)?.IsAvailable == true;

    public bool IsReady(string place) => Find(place)?.IsLoaded() == true;

    public bool NeedsConfirmation(string place) => Find(place)?.NeedsConfirmation == true;

    public AdType GetAdType(string place) => Find(place)?.GetAdType() ?? AdType.Unknown;

    public string GetNetwork(string place) => Find(place)?.Network is { Length: > 0 } name ? name : OwnNetwork;

    public string? GetRecentAdapter() => RecentAdapter;

    public string? GetRecentPlace() => RecentPlace;

    /// <summary>Whoever asks for a reward is asked for their consent first, and that would throw the loaded ad away.</summary>
    public bool CanPreload(string place) => GetAdType(place) != AdType.Rewarded || cmpManager?.CanRetrigger() != true;

    public void PreloadAd(string place)
    {
        if (Find(place) is not { IsAvailable: true, IsLoading: false } wrapper || wrapper.IsLoaded() || !CanPreload(place)) return;
        TrackingEvents.instance?.AdRequested(place);
        wrapper.Load(place, GetNetwork(place));
    }

    /// <summary>
    /// With no loaded ad the callback gets Failure before this method returns; results of a shown
    /// ad arrive later through the queue, and there can be several, such as Successful and then
    /// Closed.
    /// </summary>
    public void PlayAd(string place, Action<AdResult> callback)
    {
        var wrapper = Find(place);
        (RecentPlace, RecentAdapter) = (place, wrapper?.Network);
        if (wrapper?.IsLoaded() != true)
        {
            callback(AdResult.Failure);
            return;
        }
        wrapper.Show(result => MainThreadDispatcher.Instance.Enqueue(() =>
        {
            callback(result);
            Logger.Log("Ad finished with result:" + result);
            ShowCompleted(place, result);
        }));
    }

    public bool Withdraw(string place)
    {
        if (Find(place) is not { } wrapper || !wrapper.Withdraw()) return false;
        // Removed first so that RecreateAd doesn't find the old wrapper and clear it: its callback
        // must survive in case the ad is seen after all.
        AdsMap.Remove(place);
        RecreateAd(place, wrapper.GetAdType());
        return true;
    }

    private IAdWrapper? Find(string place) => AdsMap.GetValueOrDefault(place);

    private void ShowCompleted(string place, AdResult result)
    {
        if (result == AdResult.Successful) OnAdWatchCompleted?.Invoke(place);
        if (result != AdResult.Closed) return;
        // Only Closed replaces the wrapper, as a rewarded ad may still be on the screen at
        // Successful. It comes before the event, so a listener can preload the place at once.
        RecreateAd(place, GetAdType(place));
        OnAfterAdClosed?.Invoke(place);
    }

    private void RecreateAd(string place, AdType format)
    {
        // Silences the old wrapper, so that its late answers can't reach listeners or count for
        // the new one.
        Find(place)?.Clear();
        var wrapper = AdsMap[place] = AdWrapperFactory.Create(network, units.GetAdUnitId(place, format), place, format);
        wrapper.OnLoadFailed += id => MainThreadDispatcher.Instance.Enqueue(() => OnAdLoadFailed?.Invoke(id));
    }
}
