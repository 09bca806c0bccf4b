/*
 * Builds the starter package offer in two forms: Build makes a popup of its own, Element a card
 * for another popup. Each creates a StarterPackageBaseConfigurator, gives it the parts it has laid
 * out, partly through Contents, and ties its Buy to the money button. The numbers and icons come
 * later, when the surrounding configurator calls Configure.
 */
using Noxa.Assets;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

/// <summary>A rucksack that is packed for the road.</summary>
public static class StarterPackagePopup
{
    public const string Name = "PopupStarterPackage";

    /// <summary>
    /// The icons are made in advance, so a package with 4 kinds of booster shows the first 3.
    /// </summary>
    private const int MostBoosters = 3;

    [Scene(Name)]
    public static PopupPanel Build()
    {
        var offer = new StarterPackageBaseConfigurator { DiscountText = Write("", Lettering.OnRibbon with { Size = 42 }) };
        var rosette = Rosette(offer.DiscountText, 160).At(480, 92);
        // The whole rosette is the discount, so it disappears together with its text.
        offer.Discount = rosette.SceneObject;
        return Popup("popup.starter.header",
                Scenery(Pictures.Offers.SceneRoad, 320,
                    Figure(Pictures.Characters.Guide, 170).At(92, 224), Figure(Pictures.Offers.Rucksack, 280).At(296, 168), rosette)
                    .Sounding(Sounds.Fanfare).Containing(Cheer()),
                Explain("popup.starter.description"),
                Inset(Contents(offer, iconSize: 84).Fill((16, 8))).FillWidth().Height(176),
                MoneyButton(out offer.BuyButton).Size(448, 120).Does(offer.Buy))
            .Closable()
            .With(offer)
            .FilledBy(new StarterPackagePopupConfigurator { BaseConfigurator = offer });
    }

    /// <summary>The same offer as a card for another popup.</summary>
    public static RectTransform Element(Backend.Events.LongEvent.Visibility place)
    {
        var title = Say("popup.starter.card", Lettering.OnGold with { Size = 30 }, "").Size(500, 40).At(390, 36);
        var offer = new StarterPackageBaseConfigurator
        {
            DiscountWithHeaderText = title.GetComponent<LocalizedText>(), KeepCurrentAction = true,
        };
        var card = GoldCard(
                Figure(Pictures.Offers.Rucksack, 140).At(76, 80), title,
                Contents(offer, iconSize: 52).Size(300, 96).At(296, 112),
                MoneyButton(out offer.BuyButton, 32).Size(192, 84).At(544, 110).Does(offer.Buy))
            .Named("Card").Fill().With(offer).Asleep();
        // The element configurator sits on the outer object, not on the sleeping card, so that it
        // can wake the card when the place has an offer.
        return Make<RectTransform>("Starter").Size(656, 176).Containing(card)
            .With(new StarterPackageElementConfigurator { BaseConfigurator = offer, Visibility = place });
    }

    private static Stack Contents(StarterPackageBaseConfigurator offer, float iconSize)
    {
        // Half the icon's size, but at least 26: icons of 84 give 42, icons of 52 just reach 26.
        var style = Lettering.Label with { Size = Math.Max(26, iconSize / 2), OutlineColor = Color.White };
        (offer.GoldProductIcon, offer.GoldProductCounter) = (Make<GoldProductIcon>("Gold").Size(iconSize, iconSize), Write("", style));
        (offer.Lives, offer.Boosters) = (Things(1), Things(MostBoosters));
        return Row(iconSize / 4, Column(offer.GoldProductIcon, offer.GoldProductCounter).Hug(), offer.Lives, offer.Boosters)
            .Align(Align.Center);

        StarterPackageItemConfigurator Things(int places)
        {
            // ToArray makes the icons once. The row and the configurator both use them, and a lazy
            // sequence would build new ones at each pass.
            var icons = Enumerable.Range(0, places).Select(_ => Make<ProductIcon>("Icon").Size(iconSize, iconSize)).ToArray();
            var things = new StarterPackageItemConfigurator { Products = icons, Counter = Write("", style) };
            // The configurator is attached to the column, so switching off its object hides icons
            // and counter together.
            Column(Row([.. icons]).Hug(), things.Counter).Hug().With(things);
            return things;
        }
    }
}
