namespace Noxa;

/// <summary>The places where ads may be shown.</summary>
public interface IAds
{
    /// <summary>These, and no others.</summary>
    void ToggleAds(AdPlace[] places);

    void ClearEnabled();

    /// <returns>Whether loading has begun.</returns>
    bool PreloadAd(string place);

    event AdPlaceCallback? OnAfterAdClosed;

    event AdPlaceCallback? OnAdLoadFailed;

    /// <summary>Who can show an ad of the place now; none when there is nobody or the player has seen enough.</summary>
    IAdDisplayer? GetAdDisplayer(string placeId, bool ignoreMaxOffers, bool ignoreMaxStarts);

    /// <summary>The player has not agreed to ads, but may be asked again.</summary>
    bool CanRetriggerCMP(string placeId);

    bool RequirementsMet(string placeId);

    /// <summary>Null for other places.</summary>
    IGameAdPlace? GetGameAdPlace(string placeId);

    /// <summary>The ad was offered.</summary>
    void Started(string placeId);

    /// <summary>A reward was earned.</summary>
    event AdPlaceCallback? OnAdWatchCompleted;

    /// <summary>The player did not want an ad, or there was none.</summary>
    event AdPlaceCallback? OnAdSkipped;

    IReadOnlyCollection<AdPlace> AllPlaces { get; }

    /// <summary>How often the ads of each place were seen.</summary>
    IReadOnlyDictionary<string, int> Seen { get; }

    /// <summary>Null for a place that is not in use.</summary>
    AdPlace? GetPlace(string placeId);

    AdCounter? GetCounter(string placeId);

    AdCountdown? GetCountdown(string placeId);

    /// <summary>Counts an ad that starts.</summary>
    void PassWatching(string placeId);

    void Skip(string placeId);

    /// <summary>Counts an offer of a place.</summary>
    void Offered(string place);

    /// <summary>Brings a place that waits for so many chances one of them nearer.</summary>
    void Countdown(string place);
}
