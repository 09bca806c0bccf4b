namespace Noxa;

/// <summary>The places where ads may be shown. Whoever wants to offer one asks here first.</summary>
public interface IAds
{
    /// <summary>A reward was earned.</summary>
    event AdPlaceCallback? OnAdWatchCompleted;

    event AdPlaceCallback? OnAfterAdClosed;

    /// <summary>The player did not want an ad, or there was none.</summary>
    event AdPlaceCallback? OnAdSkipped;

    event AdPlaceCallback? OnAdLoadFailed;

    IReadOnlyCollection<AdPlace> AllPlaces { get; }

    /// <summary>How often the ads of each place were seen.</summary>
    IReadOnlyDictionary<string, int> Seen { get; }

    /// <summary>These, and no others.</summary>
    void ToggleAds(AdPlace[] places);

    void ClearEnabled();

    /// <summary>Null for a place that is not in use.</summary>
    AdPlace? GetPlace(string placeId);

    AdCounter? GetCounter(string placeId);

    AdCountdown? GetCountdown(string placeId);

    bool RequirementsMet(string placeId);

    /// <summary>Who can show an ad of the place now; none when there is nobody or the player has seen enough.</summary>
    IAdDisplayer? GetAdDisplayer(string placeId, bool ignoreMaxOffers, bool ignoreMaxStarts);

    /// <summary>The player has not agreed to ads, but may be asked again.</summary>
    /// <param name="placeId">The place.</param>
    /// <param name="isOffered">The offer is counted already.</param>
    bool CanRetriggerCMP(string placeId, bool isOffered = false);

    /// <returns>Whether loading has begun.</returns>
    bool PreloadAd(string place);

    /// <summary>Counts an offer of a place.</summary>
    void Offered(string place);

    /// <summary>Counts something that leads to an offer, such as the machine that flies by.</summary>
    void Started(string placeId);

    /// <summary>Counts an ad that starts.</summary>
    void PassWatching(string placeId);

    /// <summary>Brings a place that waits for so many chances one of them nearer.</summary>
    void Countdown(string place);

    void Skip(string placeId);

    /// <summary>Who served the last ad, and where.</summary>
    string? GetRecentAdapter();

    string? GetRecentPlace();
}
