/*
 * Builds the sale popup and the template for its entries. Build lays out bunting, hint, list and
 * the sold-out column, then hands them to a SpecialSalePopupConfigurator, which fills and switches
 * them while the popup is open. Entry builds a single stall and connects its buttons to the
 * handlers of SpecialSaleItemEntry.
 */
using Noxa.Assets;
using Noxa.Design;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

/// <summary>A fair under bunting, whose stalls open one after the other.</summary>
public static class SpecialSalePopup
{
    public const string Name = "PopupSpecialSale";

    private static readonly Template EntryTemplate = new("SaleEntry", () => Entry().SceneObject);

    [Scene(Name)]
    public static PopupPanel Build()
    {
        var list = Scroll(16).Named("List").Fill();
        // The first entry's lock springs up over its edge.
        list.Content!.GetComponent<Stack>()!.Padding((0, 16));
        var hint = Row(12, Figure(Pictures.Characters.Guide, 110), Say("popup.special_sale.hint", Lettering.Caption).Wrap().FillWidth())
            .Named("Hint").Height(116);
        // Shares its layers with the list and starts asleep. The configurator wakes it when no
        // definitions are left.
        var soldOut = Column(24, Figure(Pictures.Offers.Stall, 260), Explain("popup.special_sale.sold_out"), Okay())
            .Named("SoldOut").Width(520).At(Corner.Middle).Sounding(Sounds.Fanfare).Asleep();
        var themes = new PopupThemeSelector();
        var top = Make<RectTransform>("Bunting").FillWidth().Height(72).Sounding(Sounds.ShopBell)
            .Containing(Figure(Pictures.Offers.Bunting, 576).At(Corner.Middle))
            .Containing(Ornament(72).At(Corner.Left, 12), Ornament(72).At(Corner.Right, -12));
        // EndsIn hands out the countdown while the layout is being built, before FilledBy passes
        // it to the configurator.
        return Popup("popup.special_sale.header",
                Column(12, top, hint, Layers(list, soldOut.Containing(Cheer())), EndsIn(out var countdown)).Height(880))
            .Padding(top: 76)
            .Closable()
            .HangingAt(200)
            .With(themes)
            .FilledBy(new SpecialSalePopupConfigurator
            {
                ScrollRect = list,
                ProductEntryTemplate = EntryTemplate,
                Countdown = countdown,
                ThemeSelector = themes,
                Tutorial = hint.SceneObject,
                SoldOut = soldOut.SceneObject,
            });
    }

    /// <summary>
    /// The ThemeSelector is what an entry's SetTheme looks for among its children, so ornaments
    /// inside an entry follow the theme of the sale.
    /// </summary>
    private static Image Ornament(float size) => Picture(Pictures.Interface.Crown, size).Named("Ornament")
        .With(new ThemeSelector { Category = "Ornament", ThemeConfigurator = ThemeConfigurator.Shipped });

    private static SpecialSaleItemEntry Entry()
    {
        var entry = Make<SpecialSaleItemEntry>("Entry").FillWidth().Height(136);
        // The order of the layers is the order of the frames: Configure picks 1 for the plain
        // ground and 2 for the golden one.
        var ground = Layers(Inset().Fill(), GoldCard(Ornament(44).At(Corner.TopLeft, 24, 22)).Fill());
        // Buying has to stay first and claiming second, as Configure shows frame 1 for a gold
        // product and frame 2 for a free step.
        var buttons = Layers(
            MoneyButton(out entry.BuyButton, 34).Fill().Does(entry.OnBuyButton),
            PriceButton(Say("popup.special_sale.free", Lettering.OnGreen)).Named("Claim").Fill().Does(entry.OnClaimButton));
        var padlock = Figure(Pictures.Offers.Padlock, 56).Named("Lock").At(Corner.Right, -28, -42);
        var arrow = Picture(Pictures.Interface.Pointer, 52).Named("Arrow").At(Corner.Top, 0, 0);
        entry.BackgroundSwitcher = ground.SceneObject.Add<FrameSwitcher>(it => it.TotalFrames = 2);
        entry.ButtonSwitcher = buttons.SceneObject.Add<FrameSwitcher>(it => it.TotalFrames = 2);
        (entry.ItemController, entry.LockAnimation, entry.Arrow) =
            (ItemStrip(perLine: 2, height: 68, Align.Center), padlock.Puppet, arrow.SceneObject);
        // It lies over the button, so that a tap on that rattles the lock as well.
        padlock.Containing(Make<Button>("Locked").Size(560, 128).At(Corner.Middle, -256, 42).Does(entry.ShakeLock));
        // Padlock and arrow come last, so that they lie above the ground and the buttons.
        return entry.Containing(
            ground, entry.ItemController.Width(320).At(Corner.Left, 180),
            buttons.Named("Buttons").Size(200, 96).At(Corner.Right, -120), padlock, arrow);
    }
}
