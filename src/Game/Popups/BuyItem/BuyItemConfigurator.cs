/*
 * Fills the purchase popup from a BuyBoosterByPopup: first the item frame, then the buy button,
 * and last it reports the showing. Frame and button may each be missing, and another action
 * changes nothing.
 */
using Noxa.Backend;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>Presents one product, and sells it for gold.</summary>
public sealed class BuyItemConfigurator : PopupConfigurator
{
    public BuyProductButton? BuyButton;
    public ItemFrameConfigurator? ItemFrame;

    protected override bool CanConfigure =>
        Products.instance is not null && GoldProducts.instance is not null && TrackingEvents.instance is not null;

    protected override void Configure(object? action)
    {
        if (action is not BuyBoosterByPopup offer) return;
        // The number is the catalogue's, "x0" for an unknown product; the offer's own amount goes
        // to the button.
        if (ItemFrame.IsAlive()) ItemFrame.Configure(offer.Product, $"x{Products.instance!.Get(offer.Product)?.Amount ?? 0}");
        if (BuyButton.IsAlive())
        {
            (BuyButton.Product, BuyButton.ProductAmount, BuyButton.Level) = (offer.Product, offer.Amount, offer.Level);
            (BuyButton.PopupName, BuyButton.Nightmare, BuyButton.BuyMode) = (offer.PopupName, offer.Nightmare, offer.BuyMode);
            // Called once the offer's values are on the button.
            BuyButton.Configure(external: true);
        }
        TrackingEvents.instance!.PopupBuyItemShown(offer.Product);
    }
}
