/*
 * Builds one row of the gold shop: icon, amount with its badges, and the old price with the buy
 * button. Amount and prices start as empty texts; the configurator gets references to them along
 * with the product. The badges start asleep and reach it as lists of objects, one list for each
 * kind of offer.
 */
using Noxa.Assets;
using static Noxa.Engine.UiBuilder;

namespace Noxa.Ui;

public static partial class Widgets
{
    private const float OfferHeight = 172;

    /// <summary>A package of gold with its price.</summary>
    /// <param name="product">The package; another one can be set later.</param>
    /// <param name="purchase">What buys it, an <see cref="IGoldPurchase"/>.</param>
    public static Image GoldOffer(GoldProductId product, FlowAction? purchase)
    {
        var icon = Make<GoldProductIcon>("Icon").Size(144, 144);
        var amount = Write("", Lettering.Label with { Size = 60 }).Left();
        var oldPrice = Write("", Lettering.Caption).Named("OldPrice");
        // The 0 only fills the text's numbered place at first. The configurator gets this text to
        // write the discount, and the tag around it separately.
        var extra = Say("popup.shop.extra", Lettering.Plain with { Size = 26 }, "0");
        var discount = Tag(extra, Palette.Caption).Asleep();
        var popular = Tag(Say("popup.shop.popular", Lettering.Plain with { Size = 26 }), Palette.Caption).Asleep();
        var best = Tag(Say("popup.shop.best_value", Lettering.Plain with { Size = 26 }), Palette.Alarm).Asleep();
        var price = Write("", Lettering.OnGreen);
        var button = PriceButton(price).Named("Buy").Size(192, 96).With(new BuyGoldProductButton { Product = product, OnBuy = purchase, Price = price });

        // Goes into the same list as the best-value tag, so the configurator handles the two
        // together.
        var frame = GoldCard().Named("Best").Fill();
        return Inset(frame, Row(16, icon, Column(6, amount, Row(discount, popular, best).Align(Align.Start)).Across(Align.Start).FillWidth(), Column(4, oldPrice, button).Width(192)).Padding((14, 0)).Fill())
            .Named("Offer").Height(OfferHeight)
            .With(new GoldProductConfigurator
            {
                Product = product,
                Icon = icon,
                Amount = amount,
                OldPrice = oldPrice,
                BuyButton = button.GetComponent<BuyGoldProductButton>(),
                Discounts = [extra.GetComponent<LocalizedText>()!],
                NormalDiscountObjects = [discount.SceneObject],
                MostPopularObjects = [popular.SceneObject],
                BestValueObjects = [best.SceneObject, frame.SceneObject],
            });
    }
}
