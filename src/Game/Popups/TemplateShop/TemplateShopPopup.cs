/*
 * Builds the gold shop's popup and wires its parts together. The scrolling list and the "more"
 * button go to OrvioShopConfigurator, which makes and shows the rows, and OrvioShopTemplater
 * chooses the offers when the popup is filled.
 */
using Noxa.Assets;
using Noxa.OrvioShop;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

/// <summary>The gold shop whose shelves the server fills, under a striped awning.</summary>
public static class TemplateShopPopup
{
    public const string Name = "PopupTemplateShop";

    /// <summary>
    /// A limit on weight, not on the number of rows: the list grows to at most 5 * 140 = 700.
    /// </summary>
    private const int RowsAtOnce = 5;

    [Scene(Name)]
    public static PopupPanel Build()
    {
        // The spacing must be the Gap that the weights already include, or the list's height won't
        // match its rows.
        var shelves = Scroll(OrvioShopTemplateManager.Gap).Named("List").FillWidth();
        var more = BlueButton(Say("popup.orvio_shop.more", Lettering.OnBlue), Picture(Pictures.Interface.Chevron, 32).Turn(-90))
            .Named("More").Size(400, 96);
        var list = new OrvioShopConfigurator { Scroll = shelves, ShowMoreButton = more.SceneObject, MaxVisibilityWeight = RowsAtOnce };
        return Popup("popup.shop.header",
                Column(8, Picture(Pictures.Offers.Awning).Size(576, 84).Sounding(Sounds.ShopBell), shelves, more.Does(list.ShowAllRows)))
            .Padding(top: 76)
            .Closable()
            .HangingAt(184)
            .Beside(GoldCounter(canGetMore: false))
            .With(list)
            .FilledBy(new OrvioShopTemplater { Configurator = list });
    }
}
