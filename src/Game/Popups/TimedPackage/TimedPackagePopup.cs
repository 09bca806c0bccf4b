/*
 * Builds the popup of the timed package and connects its widgets to
 * StoreSpecialSaleOneConfigurator. The discount, the contents and the winter scene are made first
 * and given to the configurator; its timer and buy button are filled in through out parameters
 * while the panel is put together. The texts and amounts set here are only placeholders until the
 * configurator fills the popup.
 */
using Noxa.Assets;
using Noxa.Design;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

/// <summary>A parcel under a balloon, which will soon have flown by.</summary>
public static class TimedPackagePopup
{
    public const string Name = "PopupTimedPackage";

    private const int MostBoosters = 3;

    [Scene(Name)]
    public static PopupPanel Build()
    {
        var discount = Write("", Lettering.OnRibbon with { Size = 42 });
        var rosette = Rosette(discount, 160).At(476, 96);
        // Lies asleep within the sunset scenery. The Seasons customizer below keeps it off in its
        // first frame and on in the second, which the configurator picks for Christmas.
        var winter = Layers(Picture(Pictures.Offers.SceneWinter).Fill(), Picture(Pictures.Items.ChristmasBall, 84).At(92, 70)).Asleep();
        var left = Say("popup.sale.purchases_left", Lettering.Caption, "1").Height(36);
        // The same array gives the row its children and the group its Products, so the places that
        // are filled are the ones on screen.
        var boosters = Enumerable.Range(0, MostBoosters).Select(_ => Thing()).ToArray();
        var offer = new StoreSpecialSaleOneConfigurator
        {
            Gold = Thing(),
            FirstItem = Thing(),
            Boosters = Row(4, [.. boosters]).Hug().SceneObject.Add<ProductGroupConfigurator>(it => it.Products = boosters),
            Discount = rosette.SceneObject,
            DiscountText = discount,
            EndsIn = left.GetComponent<LocalizedText>()!,
            Seasons = new PopupFrameCustomizer { Customs = [new(winter.SceneObject, false, true)] },
        };
        var panel = Popup("popup.sale.header",
            Scenery(Pictures.Offers.SceneSunset, 320, winter, Figure(Pictures.Offers.AirParcel, 290).At(272, 162), rosette)
                .Sounding(Sounds.Fanfare).Containing(Cheer()),
            Explain("popup.sale.description"),
            Inset(Row(4, offer.Gold, offer.FirstItem, offer.Boosters).Align(Align.Center).Fill(8)).FillWidth().Height(168),
            Column(4, EndsIn(out offer.Timer), left),
            MoneyButton(out offer.BuyButton).Size(448, 120).Does(offer.Buy));
        // The title exists only once the panel is built, so it can't be set in the initializer
        // above. The configurator needs it to switch to the Christmas header.
        offer.Header = panel.Title;
        return panel.Closable().With(offer.Seasons).FilledBy(offer);
    }

    /// <summary>
    /// Makes one place for a product, an icon above its amount. The configurator is attached to the
    /// column, so switching its SceneObject off hides both.
    /// </summary>
    private static ProductConfigurator Thing()
    {
        var thing = new ProductConfigurator
        {
            IconHolder = Make<ProductIcon>("Icon").Size(88, 88),
            AmountText = Write("", Lettering.Label with { Size = 38, OutlineColor = Color.White }).Size(108, 48),
        };
        Column(thing.IconHolder, thing.AmountText).Width(108).With(thing);
        return thing;
    }
}
