/*
 * Builds one offer of the gold shop: GoldOffer makes the parts, lays them out in a row inside a
 * frame, and hands them to a GoldProductConfigurator. Amount and prices start empty, and marks,
 * frame and gifts start asleep, since the configurator's Configure fills and shows them from the
 * product's data. Nothing here calls Configure, so the caller does, again after each change of
 * product.
 */
using Noxa.Design;
using static Noxa.Engine.UiBuilder;

namespace Noxa.Ui;

public static partial class Widgets
{
    private const float OfferHeight = 172;
    /// <summary>
    /// The gift cells are made in advance, so this is how many an offer has to fill.
    /// </summary>
    private const int MostGifts = 3;

    /// <summary>A package of gold with its price.</summary>
    /// <param name="product">The package; another one can be set later.</param>
    /// <param name="purchase">What buys it, an <see cref="IGoldPurchase"/>.</param>
    public static Image GoldOffer(GoldProductId product, FlowAction? purchase)
    {
        var icon = Make<GoldProductIcon>("Icon").Size(144, 144);
        var amount = Write("", Lettering.Label with { Size = 60, OutlineColor = Color.White }).Left().Height(68);
        // The stroke sits inside the text, so it disappears along with an old price that Configure
        // hides.
        var oldPrice = Write("", Lettering.Caption with { Size = 24 }).Named("OldPrice")
            .Containing(Area(Palette.Alarm).Named("Stroke").Height(3).Turn(5));
        // The "0" only stands until Configure puts in the discount.
        var extra = Say("popup.shop.extra", Lettering.Plain with { Size = 26 }, "0");
        var discount = Tag(extra, Palette.Bargain).Asleep();
        var popular = Tag(Say("popup.shop.popular", Lettering.Plain with { Size = 26 }), Palette.Bargain).Asleep();
        var best = Tag(Say("popup.shop.best_value", Lettering.Plain with { Size = 26 }), Palette.Alarm).Asleep();
        var price = Write("", Lettering.OnGreen with { Size = 36 });
        // The button gets the price text to write to, but no ProductIcon: the configurator sets
        // and redraws the icon itself.
        var button = PriceButton(price).Named("Buy").Size(200, 96)
            .With(new BuyGoldProductButton { Product = product, OnBuy = purchase, Price = price });

        // Listed in BestValueObjects with the tag, so both show and hide together.
        var frame = GoldCard().Named("Best").Fill().Asleep();
        // The array matters: the row and the configurator must hold the same cells, and a lazy
        // sequence would build new ones for each.
        var gifts = Enumerable.Range(0, MostGifts).Select(_ => Gift()).ToArray();
        // The configurator sits on the row itself, so Configure hides the whole row when the
        // product has no items.
        var items = Row(2, [.. gifts]).Named("Gifts").Align(Align.Start).Asleep().SceneObject.Add<ProductGroupConfigurator>();
        items.Products = gifts;
        // The three tags can share a row because Configure shows at most one of them.
        var contents = Column(2, amount, items, Row(discount, popular, best).Align(Align.Start)).Across(Align.Start).FillWidth();
        return Inset(frame, Row(10, icon, contents, Column(4, oldPrice, button).Width(200)).Padding((10, 0)).Fill())
            .Named("Offer").Height(OfferHeight)
            .With(new GoldProductConfigurator
            {
                Product = product,
                Icon = icon,
                Amount = amount,
                OldPrice = oldPrice,
                Items = items,
                BuyButton = button.GetComponent<BuyGoldProductButton>(),
                Discounts = [extra.GetComponent<LocalizedText>()!],
                NormalDiscountObjects = [discount.SceneObject],
                MostPopularObjects = [popular.SceneObject],
                BestValueObjects = [best.SceneObject, frame.SceneObject],
            });
    }

    /// <summary>What comes with the gold: its picture, and how much of it.</summary>
    private static ProductConfigurator Gift()
    {
        var icon = Make<ProductIcon>("Icon").Size(44, 44).At(Corner.Left, 20, -2);
        var amount = Write("", Lettering.Label with { Size = 24, OutlineColor = Color.White }).At(Corner.Left, 44, 12);
        var gift = Make<ProductConfigurator>("Gift").Size(60, 48).Containing(icon, amount);
        (gift.IconHolder, gift.AmountText) = (icon, amount);
        return gift;
    }
}
