/*
 * Answers whether a place may show an ad, and finds the displayer for it. IsEnabled rules out
 * possible payers, then checks the player's level, the counter and the countdown; GetAdDisplayer,
 * PreloadAd and CanRetriggerCMP all build on it. Displayers raise the events for watched, closed
 * and failed ads, which are passed on from here, while OnAdSkipped is raised by Skip. The tallies
 * come from the other part of the class, which the constructor loads.
 */
using Noxa.Remote;

namespace Noxa;

/// <summary>
/// Decides where an ad may be offered, and hands out who shows it. Without a displayer it only keeps the server's places.
/// </summary>
public sealed partial class Ads : IAds
{
    public static IAds? instance;

    private readonly ITime TimeProvider;
    private readonly IRemoteConfig? RemoteConfig;
    private readonly IPlayerProgressState Progress;
    private readonly ICMPManager? Cmp;
    private readonly List<IAdDisplayer> AdDisplayers = [];
    private IAdDisplayer? RecentAdDisplayer;

    public Ads(IStatePersistence persistence, ITime time, IRemoteConfig? remoteConfig, IPlayerProgressState progress, ICMPManager? cmp)
    {
        (Document, TimeProvider, RemoteConfig, Progress, Cmp) =
            (new StateDocument(CacheName, persistence), time, remoteConfig, progress, cmp);
        Load();
        // Must follow Load: Refresh ends by saving, and would otherwise store empty lists before
        // the cache had been read.
        Refresh();
    }

    public event AdPlaceCallback? OnAdSkipped;

    public event AdPlaceCallback? OnAdWatchCompleted;

    public event AdPlaceCallback? OnAfterAdClosed;

    public event AdPlaceCallback? OnAdLoadFailed;

    public void AddAdDisplayer(IAdDisplayer displayer)
    {
        // The order of adding matters, since FindDisplayer takes the first that has the place. The
        // handlers stay attached, so adding a displayer twice would raise each of its events
        // twice.
        AdDisplayers.Add(displayer);
        displayer.OnAdWatchCompleted += place => OnAdWatchCompleted?.Invoke(place);
        displayer.OnAfterAdClosed += place => OnAfterAdClosed?.Invoke(place);
        displayer.OnAdLoadFailed += place => OnAdLoadFailed?.Invoke(place);
    }

    /// <param name="name">The place.</param>
    /// <param name="loading">An ad may be loaded one chance before it may be shown.</param>
    /// <param name="ignoreMaxOffers">The offer is counted already.</param>
    /// <param name="ignoreMaxStarts">The start is counted already.</param>
    public bool IsEnabled(string name, bool loading = false, bool ignoreMaxOffers = false, bool ignoreMaxStarts = false)
    {
        if (RemoteConfig?.PossiblePayer == true || FindReached(name) is not { } place) return false;
        DropCounterIfOver(place);
        // A place without a counter or a countdown passes that check. At a countdown of 1 an ad
        // may load (1 < 2) but not be shown (1 < 1); at 0 it may do both.
        return (GetCounter(name) is not { } counter || CounterEnabled(counter, place, ignoreMaxOffers, ignoreMaxStarts))
            && (GetCountdown(name) is not { } countdown || countdown.Countdown < (loading ? 2 : 1));
    }

    public IAdDisplayer? GetAdDisplayer(string placeId, bool ignoreMaxOffers, bool ignoreMaxStarts) =>
        IsEnabled(placeId, loading: false, ignoreMaxOffers, ignoreMaxStarts) ? FindDisplayer(placeId) : null;

    public bool PreloadAd(string place)
    {
        if (!IsEnabled(place, loading: true) || FindDisplayer(place) is not { } displayer || !displayer.CanPreload(place)) return false;
        displayer.PreloadAd(place);
        return true;
    }

    /// <summary>
    /// An offer already made lifts the limits on offers and starts, but not the one on watched ads.
    /// </summary>
    public bool CanRetriggerCMP(string placeId, bool isOffered) =>
        IsEnabled(placeId, loading: false, ignoreMaxOffers: isOffered, ignoreMaxStarts: isOffered) && Cmp?.CanRetrigger() == true;

    /// <summary>
    /// The level must be above the minimum, not equal to it. Other places have no such requirement.
    /// </summary>
    public bool RequirementsMet(string placeId) =>
        placeId != AdPlaces.REWARD_FOR_AD || Progress.CurrentLevel > AdRequirements.REWARD_FOR_AD_MIN_LEVEL;

    public void Skip(string placeId) => OnAdSkipped?.Invoke(placeId);

    public string? GetRecentAdapter() => RecentAdDisplayer?.GetRecentAdapter();

    public string? GetRecentPlace() => RecentAdDisplayer?.GetRecentPlace();

    public string? GetNetwork(string placeId) => GetAdDisplayer(placeId, false, false)?.GetNetwork(placeId);

    /// <summary>
    /// The limit on watched ads can't be ignored: with a MaxAmount of 3, counts 0 to 2 pass and 3
    /// does not.
    /// </summary>
    private static bool CounterEnabled(AdCounter counter, AdPlace place, bool ignoreMaxOffers, bool ignoreMaxStarts) =>
        IsBelow(counter.Counter, place.MaxAmount)
        && (ignoreMaxOffers || IsBelow(counter.Offers, place.MaxOffers))
        && (ignoreMaxStarts || IsBelow(counter.Starts, place.MaxStarts));

    private static bool IsBelow(int count, int limit) => limit == AdPlace.NoLimit || count < limit;

    private bool IsReached(AdPlace place) => !place.MinLevel.IsValid() || Progress.CurrentLevel >= place.MinLevel;

    /// <summary>A name may stand in the list several times, with other limits from a later level on.</summary>
    private AdPlace? FindReached(string name)
    {
        // The first match wins, so order decides: with entries from level 50 and then from level
        // 10, a player at 60 gets the first and one at 20 the second.
        foreach (var place in EnabledAds)
            if (place.Name == name && IsReached(place)) return place;
        return null;
    }

    private IAdDisplayer? FindDisplayer(string place)
    {
        // Remembers the displayer it finds for GetRecentAdapter and GetRecentPlace, even when the
        // caller only asks for a network's name. A search without a result leaves the former one
        // in place.
        foreach (var displayer in AdDisplayers)
            if (displayer.HasPlace(place)) return RecentAdDisplayer = displayer;
        return null;
    }
}
