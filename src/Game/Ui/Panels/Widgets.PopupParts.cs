using Noxa.Assets;
using static Noxa.Engine.UiBuilder;

namespace Noxa.Ui;

/// <summary>What many popups consist of.</summary>
public static partial class Widgets
{
    /// <summary>Where the player's gold stands, on the map and over popups: the one covers the other.</summary>
    public const float GoldPlace = 372;

    /// <summary>A sentence or two on a popup's panel.</summary>
    public static Text Explain(string key, params string[] parameters) =>
        Say(key, Lettering.Label with { Size = 34 }, parameters).Wrap().FillWidth();

    /// <summary>
    /// A window with round corners in a popup's panel. Its view may reach under the frame: where an edge runs through the middle of a
    /// pixel, the card draws more than the mask lets through.
    /// </summary>
    public static Image RoundWindow(params ReadOnlySpan<Node> view) => Area(Palette.Cell).With(new Mask { Padding = new Padding(-1, -1) })
        .Containing(view).Containing(Area(Art.Find(Pictures.Interface.Window), Palette.Panel).Fill(-2));

    /// <summary>Closes a popup that only wanted to be read.</summary>
    public static Button Okay() => WayOut(MainButton("button.ok").Named("OK").Size(320, 112));

    /// <summary>Closes a popup that has something to celebrate.</summary>
    public static Button Onwards() => WayOut(MainButton("button.continue").Named("Continue").Size(448, 120));

    /// <summary>A green button with a product's price in gold. It has no key: who only wants to go on must not buy.</summary>
    /// <param name="purchase">What a click starts, an <see cref="IProductBuyPopup"/>.</param>
    /// <param name="button">What to configure.</param>
    /// <param name="label">What is bought, before the price.</param>
    public static Button BuyButton(FlowAction purchase, out BuyProductButton button, Text? label = null)
    {
        var price = Write("", Lettering.OnGreen with { Size = 48 });
        button = new BuyProductButton { OnBuy = purchase, Price = price };
        return PriceButton(label, Picture(Pictures.Interface.GoldBar, 64), price)
            .Named("Buy").Size(320, 112).With(button);
    }

    private static Button WayOut(Button button)
    {
        button.IsWayOut = true;
        return button.ClosesPopup();
    }
}
