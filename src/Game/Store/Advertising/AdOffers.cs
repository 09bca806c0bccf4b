using Noxa.StateFlow;

namespace Noxa;

/// <summary>
/// The ad that a popup offers. An offer is counted once, also when its popup is filled anew or comes back after a look into the shop.
/// </summary>
public static class AdOffers
{
    /// <summary>Who can show the place's ad now.</summary>
    public static IAdDisplayer? FindAd(this InteractivePopup? popup, string place) =>
        Ads.instance?.GetAdDisplayer(place, ignoreMaxOffers: popup?.AdOffered == true, ignoreMaxStarts: false);

    /// <summary>There is an ad, or the player may be asked about ads once more.</summary>
    public static bool CanOfferAd(this InteractivePopup? popup, string place) =>
        popup.FindAd(place) is not null || Ads.instance?.CanRetriggerCMP(place, isOffered: popup?.AdOffered == true) == true;

    public static void CountAdOffer(this InteractivePopup? popup, string place)
    {
        if (popup?.AdOffered != true) Ads.instance?.Offered(place);
        popup?.AdOffered = true;
    }

    /// <summary>Counts the offer and lets its ad load.</summary>
    /// <returns>Whether there is anything to offer.</returns>
    public static bool OfferAd(this InteractivePopup? popup, string place)
    {
        if (!popup.CanOfferAd(place)) return false;
        popup.FindAd(place)?.PreloadAd(place);
        popup.CountAdOffer(place);
        return true;
    }
}
