/*
 * Fills the prebuilt rows of the shop from a GoldBuyPopup: it chooses the packages, gives each row
 * its product, hides the rows left over and reports the opening if the shop has a variant. Rows
 * and offers are matched by index, so the order of the offers is the order on screen.
 */
using Noxa.Backend;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>Fills the gold shop. What is too small for a purchase that the player wants is greyed out.</summary>
public sealed class StorePopupConfigurator : PopupConfigurator
{
    /// <summary>The entries from top to bottom.</summary>
    public GoldProductConfigurator[] Configurators = [];

    protected override bool CanConfigure => GoldProducts.instance is not null && Player.instance is not null;

    protected override void Configure(object? action)
    {
        if (action is not GoldBuyPopup shop) return;
        var packages = GoldProducts.instance!;
        IReadOnlyList<GoldProductId> offers = shop.Products is { Count: > 0 } ? shop.Products
            : packages.GetRecommendedProducts(Player.instance!.IsPaying);
        // Small packages are greyed out only if some offer covers the missing gold. With 500
        // missing, offers of 100 and 600 grey out the 100, while offers of 100 and 200 both stay
        // as they are.
        bool isEnoughOnOffer = offers.Any(id => packages.Get(id)?.Amount >= shop.GoldMissing);
        for (int i = 0; i < Configurators.Length; i++)
        {
            var product = i < offers.Count ? packages.Get(offers[i]) : null;
            Configurators[i].SceneObject.Active = product is not null;
            if (product is null) continue;
            Configurators[i].Product = product.Id;
            Configurators[i].Configure();
            if (isEnoughOnOffer) Configurators[i].Toggle(product.Amount >= shop.GoldMissing);
        }
        if (shop.Variant != "") TrackingEvents.instance?.ShopOpen(shop.Variant, shop.Source, wasFallback: false, shop.SceneName);
    }
}
