using Noxa.StateFlow;

namespace Noxa;

/// <summary>Ads that fill the booster machine or bring it back.</summary>
internal static class MachineAds
{
    /// <returns>The place, if its ad is on offer now.</returns>
    public static AdPlace? Offer(InteractivePopup? popup, string name) =>
        Ads.instance?.GetPlace(name) is { } place && popup.OfferAd(name) ? place : null;
}
