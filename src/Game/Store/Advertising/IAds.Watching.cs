namespace Noxa;

public partial interface IAds
{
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
}
