/*
 * Answers each question about ads with null, false or an empty collection, so that callers find
 * nothing to offer. Reports such as Started or Offered are dropped. The one call with an effect is
 * Skip, which raises OnAdSkipped.
 */
namespace Noxa;

/// <summary>No place shows ads.</summary>
internal sealed class NoAds : IAds
{
    /// <summary>
    /// The empty accessors keep no handler, as nothing here raises this event.
    /// </summary>
    public event AdPlaceCallback? OnAfterAdClosed
    {
        add { }
        remove { }
    }

    public event AdPlaceCallback? OnAdLoadFailed
    {
        add { }
        remove { }
    }

    public event AdPlaceCallback? OnAdWatchCompleted
    {
        add { }
        remove { }
    }

    /// <summary>
    /// A real event, unlike the three above, because Skip raises it.
    /// </summary>
    public event AdPlaceCallback? OnAdSkipped;

    public IReadOnlyCollection<AdPlace> AllPlaces => [];

    /// <summary>
    /// Empty, so reading it by key throws: ask with TryGetValue or ContainsKey.
    /// </summary>
    public IReadOnlyDictionary<string, int> Seen { get; } = new Dictionary<string, int>();

    public AdPlace? GetPlace(string placeId) => null;

    public AdCounter? GetCounter(string placeId) => null;

    public AdCountdown? GetCountdown(string placeId) => null;

    public void PassWatching(string placeId)
    {
    }

    public void Skip(string placeId) => OnAdSkipped?.Invoke(placeId);

    public IAdDisplayer? GetAdDisplayer(string placeId, bool ignoreMaxOffers, bool ignoreMaxStarts) => null;

    public bool CanRetriggerCMP(string placeId) => false;

    public bool RequirementsMet(string placeId) => false;

    public IGameAdPlace? GetGameAdPlace(string placeId) => null;

    public void Started(string placeId)
    {
    }

    public void ToggleAds(AdPlace[] places)
    {
    }

    public void ClearEnabled()
    {
    }

    public bool PreloadAd(string place) => false;

    public void Offered(string place)
    {
    }

    public void Countdown(string place)
    {
    }
}
