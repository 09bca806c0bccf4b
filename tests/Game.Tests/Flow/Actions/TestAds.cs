/*
 * Stands in for both the ads service and its only displayer, so GetAdDisplayer can hand out the
 * object itself. PlayAd merely stores the place and the callback; nothing happens until the test
 * calls Report or Skip, which pass the outcome on to the callback and the events. The settable
 * properties decide what the code under test is told about readiness, confirmation and places.
 */
namespace Noxa.Tests;

/// <summary>An ads service with one displayer, whose ads do what the test wants.</summary>
internal sealed class TestAds : IAds, IAdDisplayer
{
    private Action<AdResult>? callback;
    private string place = "";

    public event AdPlaceCallback? OnAfterAdClosed;

    /// <summary>
    /// Never raised, so the accessors keep no handlers.
    /// </summary>
    public event AdPlaceCallback? OnAdLoadFailed
    {
        add { }
        remove { }
    }

    public event AdPlaceCallback? OnAdWatchCompleted;

    public event AdPlaceCallback? OnAdSkipped;

    public bool HasDisplayer { get; set; } = true;

    public bool IsReady { get; set; } = true;

    public bool AsksFirst { get; set; }

    public AdType Type { get; set; }

    public AdPlace? Place { get; set; }

    public AdCounter? Counter { get; set; }

    public IReadOnlyCollection<AdPlace> AllPlaces => [];

    public IReadOnlyDictionary<string, int> Seen { get; } = new Dictionary<string, int>();

    /// <summary>Reports as an ad network does: first to who plays the ad, then to all others.</summary>
    public void Report(AdResult result)
    {
        // Needs an earlier PlayAd, as there is no callback before it. The callback is kept
        // afterwards, so one ad can report Successful and then Closed.
        callback!(result);
        if (result == AdResult.Closed) OnAfterAdClosed?.Invoke(place);
        if (result == AdResult.Successful) OnAdWatchCompleted?.Invoke(place);
    }

    /// <summary>
    /// Takes its own place instead of the stored one, which lets a test skip an ad that is not the
    /// one being waited for.
    /// </summary>
    public void Skip(string placeId) => OnAdSkipped?.Invoke(placeId);

    public void PlayAd(string place, Action<AdResult> callback) => (this.place, this.callback) = (place, callback);

    /// <summary>
    /// Implemented explicitly because a class cannot have a property and a method of the same name.
    /// </summary>
    bool IAdDisplayer.IsReady(string place) => IsReady;

    public AdType GetAdType(string place) => Type;

    public bool NeedsConfirmation(string place) => AsksFirst;

    public IAdDisplayer? GetAdDisplayer(string placeId, bool ignoreMaxOffers, bool ignoreMaxStarts) => HasDisplayer ? this : null;

    public void ToggleAds(AdPlace[] places) => Place = places.FirstOrDefault();

    public AdPlace? GetPlace(string placeId) => Place;

    public AdCounter? GetCounter(string placeId) => Counter;

    public AdCountdown? GetCountdown(string placeId) => null;

    public bool CanRetriggerCMP(string placeId, bool isOffered) => false;

    public bool RequirementsMet(string placeId) => true;

    public bool HasPlace(string place) => HasDisplayer;

    public bool CanPreload(string place) => true;

    public string GetNetwork(string place) => "test";

    public string? GetRecentAdapter() => null;

    public string? GetRecentPlace() => place;

    /// <summary>
    /// The two interfaces want different return types for the same signature, so both versions have
    /// to be explicit.
    /// </summary>
    bool IAds.PreloadAd(string place) => true;

    void IAdDisplayer.PreloadAd(string place)
    {
    }

    public void PassWatching(string placeId)
    {
    }

    public void Started(string placeId)
    {
    }

    public void ClearEnabled()
    {
    }

    public void Offered(string place)
    {
    }

    public void Countdown(string place)
    {
    }
}
