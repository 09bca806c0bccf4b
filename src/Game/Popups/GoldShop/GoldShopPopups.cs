/*
 * Builds the popups around buying gold: the shop, the outcomes of a purchase and the notice for a
 * closed shop. The Scene attribute ties each builder to one of the name constants. Where the
 * content depends on the action, the builder passes its widgets to a configurator through
 * FilledBy, and that fills them when the popup is configured. Until then they hold placeholders,
 * such as an invalid product or a "0". The failed and the cancelled popup share BackToShop, which
 * leads the player to the shop again.
 */
using Noxa.Assets;
using Noxa.StateFlow;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

/// <summary>Gold for money, and how a purchase went.</summary>
public static class GoldShopPopups
{
    public const string Shop = "PopupGoldShop";
    public const string Done = "PopupPurchaseDone";
    public const string Failed = "PopupPurchaseFailed";
    public const string Cancelled = "PopupPurchaseCancelled";

    /// <summary>The payment has arrived, and the server can't be asked for the gold.</summary>
    public const string Late = "PopupPurchaseLate";

    /// <summary>The server doesn't accept the payment, and there is no gold for it.</summary>
    public const string Refused = "PopupPurchaseRefused";

    /// <summary>Takes the shop's place while it is closed.</summary>
    public const string Closed = "PopupNoGold";

    /// <summary>
    /// The number of rows that are built. StorePopupConfigurator hides those without a product, and
    /// offers beyond this number get no row.
    /// </summary>
    private const int Offers = 5;

    [Scene(Shop)]
    public static PopupPanel BuildShop()
    {
        // The rows start without a real product, which StorePopupConfigurator assigns later. The
        // array is needed because the offers are walked several times, and a lazy query would
        // build new rows on each pass.
        var offers = Enumerable.Range(0, Offers).Select(_ => GoldOffer(GoldProductId.Invalid, ActionTemplates.BuyGold)).ToArray();
        foreach (var offer in offers) offer.GetComponent<GoldProductConfigurator>()!.BuyButton!.LeavesShop = true;
        return Popup("popup.shop.header", Column(16, [.. offers]).Sounding(Sounds.ShopBell)).Closable().HangingAt(184)
            .Beside(GoldCounter(canGetMore: false))
            .FilledBy(
                new StorePopupConfigurator { Configurators = [.. offers.Select(offer => offer.GetComponent<GoldProductConfigurator>()!)] });
    }

    [Scene(Done)]
    public static PopupPanel BuildDone()
    {
        var treasure = Figure(Pictures.Offers.Treasure, 340).At(Corner.Middle);
        var (amount, items) = (PrizeAmount(84), ItemStrip(perLine: 5, height: 60, Align.Center));
        var shower = PopupEffects.GoldShower().At(Corner.Middle).Sounding(Sounds.CoinsPour);
        return Popup("popup.shop.done",
                Make<RectTransform>("Scene").FillWidth().Height(300)
                    .Containing(Figure(Pictures.Interface.Burst, 460).At(Corner.Middle), treasure, shower),
                Column(8, amount, items), Explain("popup.shop.success"), Okay())
            .Sounding(Sounds.Purchase)
            .Beside(GoldCounter(canGetMore: false))
            .FilledBy(new StorePurchaseResultConfigurator { Armature = treasure.Puppet, Amount = amount, Items = items });
    }

    /// <summary>
    /// The prefix makes a package whose id ends in 3 play "sad3"; an id without a size of its own
    /// plays plain "sad".
    /// </summary>
    [Scene(Failed)]
    public static PopupPanel BuildFailed() =>
        BackToShop("popup.error.header", Pictures.Offers.Purse, "popup.shop.failure", new() { ArmatureAnimationPrefix = "sad" });

    /// <summary>
    /// A single animation fixes the size at 2, so "shrug2" plays whatever package was cancelled.
    /// </summary>
    [Scene(Cancelled)]
    public static PopupPanel BuildCancelled() => BackToShop(
        "popup.shop.header", Pictures.Offers.Basket, "popup.shop.cancelled",
        new() { ArmatureAnimationPrefix = "shrug", UseOnlyOneAnimation = true });

    [Scene(Late)]
    public static PopupPanel BuildLate() =>
        Popup("popup.shop.late.header", Figure(Pictures.Offers.Treasure, 260), Explain("popup.shop.late").Height(192), Okay());

    [Scene(Refused)]
    public static PopupPanel BuildRefused() =>
        Popup("popup.error.header", Figure(Pictures.Offers.Purse, 260), Explain("popup.shop.refused").Height(192), Okay());

    [Scene(Closed)]
    public static PopupPanel BuildClosed()
    {
        var missing = Say("popup.buy_item.no_gold", Lettering.Label, "0").Wrap().Height(56);
        // MissingGoldConfigurator makes exactly one of these two active: the treasure for a player
        // who has gold and lacks none, otherwise the purse.
        var (purse, treasure) = (Figure(Pictures.Offers.Purse, 220).Asleep(), Picture(Pictures.Interface.GoldStack, 220).Asleep());
        // Whether the store takes money is asked first, so the nightmare mode changes the advice
        // only while it takes none.
        string advice = Store.TakesMoney ? "popup.no_gold.offline"
            : NightmareMode.instance?.IsActive() == true ? "popup.no_gold.nightmares" : "popup.no_gold.description";
        return Popup("popup.no_gold.header", purse, treasure, missing, Explain(advice), Okay()).Closable()
            .FilledBy(new MissingGoldConfigurator
            {
                Missing = missing.GetComponent<LocalizedText>(), Purse = purse.SceneObject, Treasure = treasure.SceneObject,
            });
    }

    /// <summary>
    /// Writes the figure's puppet and the follow-up action into the configurator, so each caller
    /// has to pass a new one.
    /// </summary>
    private static PopupPanel BackToShop(string header, string drawing, string description, PurchaseFailedConfigurator configurator)
    {
        var figure = Figure(drawing, 260).Sounding(Sounds.Sigh);
        (configurator.Armature, configurator.GoldBuyLatestAction) = (figure.Puppet, ActionTemplates.ShowLatestGoldShop);
        // The button has no action of its own, because PurchaseFailedConfigurator sets OnClose for
        // the close buttons.
        var back = MainButton("button.ok").Named("OK").Size(320, 112).With(new CloseButtonConfigurator());
        return Popup(header, figure, Explain(description), back).FilledBy(configurator);
    }
}
