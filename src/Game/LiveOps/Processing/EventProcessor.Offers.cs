/*
 * Acts on events about the shop, gold packages, sales and ads for rewards. The handler table calls
 * a method here with the event; the method passes its data on to the service concerned and, if a
 * popup is due, queues a filled copy of a template through Queue. A result of true does not prove
 * that a popup was queued: SetUpShop, ShowPackage and OfferAds each have a path that returns it
 * without one.
 */
using Noxa.Backend.Events;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>What the server wants to sell or to advertise.</summary>
public sealed partial class EventProcessor
{
    private const string GoldAdPlace = AdPlaces.REWARD_FOR_AD;

    /// <summary>
    /// Set once a package popup is queued; it then blocks further ones for the life of this
    /// processor, which MapEventProcessor drops when disabled.
    /// </summary>
    private bool ShowedSpecialGoldPackagePopup;

    private static bool IsRunning(Event e) => Events.instance?.RunningEvents.Has(e) == true;

    private static bool WantsPopup(LongEvent offer) => offer.IsVisible(LongEvent.Visibility.Popup) && !offer.Expired;

    private bool SetUpShop(GoldProductsSetup setup)
    {
        if (GoldProducts.instance is not IGoldProductsState shop) return false;
        shop.SetRecommendedProducts(setup.Products);
        shop.SetRecommendedLayout(setup.Layout);
        shop.SetVersion(setup.Version);
        shop.SetDisplayedRows(setup.DisplayedRows);
        shop.SetVariant(setup.Variant);
        shop.Save();
        return !setup.Show || !Store.TakesMoney || Queue<GoldBuy>(setup.Id, popup => popup.Products = [.. setup.Products]);
    }

    private bool ShowPackage(SpecialGoldPackageWithTimerEvent package)
    {
        if (!IsRunning(package) || ShowedSpecialGoldPackagePopup || package.Counter == 0) return false;
        // The flag takes the result of the whole expression, so an expired offer or an unfitting
        // template leaves it false and a later event may try again.
        if (GoldProducts.instance?.Get(package.SpecialGoldProductId) is not null)
            return ShowedSpecialGoldPackagePopup = WantsPopup(package) && Queue<FlowAction>(package.Id);
        Logger.LogError($"Processing sale event with no gold product {package.SpecialGoldProductId}. Removing from running events.");
        Events.instance!.RunningEvents.RemoveEvent(package.Id);
        return true;
    }

    private bool ShowSale(SpecialSaleEvent sale)
    {
        // Theme and products go to the service even if the popup is hidden or expired.
        SpecialSaleService.Instance?.SetPopupTheme(sale.PopupTheme);
        SpecialSaleService.Instance?.UpdateProductsDefinitions(sale.TotalProductsCount, sale.ProductDefinitions);
        return WantsPopup(sale) && Queue<FlowAction>(sale.Id);
    }

    private bool OfferAds(AdsEvent news)
    {
        if (Ads.instance is not { } ads) return false;
        foreach (var place in news.AdPlaces.OfType<RewardAdPlace>())
        {
            if (!ShowUtil.ShowsPopup(place.Show) || !ads.RequirementsMet(place.Name)) continue;
            // Nobody would pay it: the server gives gold only for the ad after a win.
            if (ProductHelper.IsGoldProduct(place.Reward.Item)) continue;
            if (!AmuletOffers.IsOfUse(place.Reward, PlayerProgress.instance?.CurrentLevel ?? Level.Invalid)) continue;
            ads.Countdown(place.Name);
            // No displayer counts as no need to ask, which picks the FanpageRewardReceived
            // template.
            bool asksFirst =
                ads.GetAdDisplayer(place.Name, ignoreMaxOffers: false, ignoreMaxStarts: false)?.NeedsConfirmation(place.Name) == true;
            Queue<ItemPopup>(asksFirst ? EventId.ShowAdShowConfirmPopup : EventId.FanpageRewardReceived, popup =>
            {
                (popup.Product, popup.Amount) = place.Reward;
                (popup.AdPlace, popup.HideDescription, popup.RewardState) = (place.Name, true, Reward.State.Received);
            });
        }
        return true;
    }

    private static void OfferMoreForAd(ItemPopup popup)
    {
        // If neither holds, the popup keeps the ad place of its template.
        if (Ads.instance is { } ads
            && (ads.GetAdDisplayer(GoldAdPlace, ignoreMaxOffers: false, ignoreMaxStarts: false) is not null
                || ads.CanRetriggerCMP(GoldAdPlace)))
            popup.AdPlace = GoldAdPlace;
    }
}
