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

    /// <summary>Takes the shop's place while it is closed.</summary>
    public const string Closed = "PopupNoGold";

    private const int Offers = 5;

    [Scene(Shop)]
    public static PopupPanel BuildShop()
    {
        var offers = Enumerable.Range(0, Offers).Select(_ => GoldOffer(GoldProductId.Invalid, ActionTemplates.BuyGold)).ToArray();
        return Popup("popup.shop.header", Column(16, [.. offers])).Closable().HangingAt(184).Beside(GoldCounter(canGetMore: false))
            .FilledBy(
                new StorePopupConfigurator { Configurators = [.. offers.Select(offer => offer.GetComponent<GoldProductConfigurator>()!)] });
    }

    [Scene(Done)]
    public static PopupPanel BuildDone()
    {
        var icon = Make<GoldProductIcon>("Icon").Size(240, 240);
        var amount = Write("", Lettering.OnViolet with { Color = Palette.Gold });
        return Popup("popup.shop.done",
            RewardPopups.Shine(icon.At(Corner.Middle)), amount,
            Explain("popup.shop.success"), Okay())
            .Sounding(Sounds.Purchase)
            .FilledBy(new StorePurchaseResultConfigurator { Icon = icon, Amount = amount });
    }

    [Scene(Failed)]
    public static PopupPanel BuildFailed() => BackToShop("popup.error.header", Pictures.Interface.CloudSad, "popup.shop.failure");

    [Scene(Cancelled)]
    public static PopupPanel BuildCancelled() => BackToShop("popup.shop.header", Pictures.Interface.GoldPouch, "popup.shop.cancelled");

    [Scene(Closed)]
    public static PopupPanel BuildClosed()
    {
        var missing = Say("popup.buy_item.no_gold", Lettering.Label, "0").Wrap().Height(56);
        return Popup("popup.no_gold.header", Picture(Pictures.Interface.GoldBar, 180),
            missing, Explain("popup.no_gold.description"), Okay()).Closable()
            .FilledBy(new MissingGoldConfigurator { Missing = missing.GetComponent<LocalizedText>() });
    }

    private static PopupPanel BackToShop(string header, string picture, string description)
    {
        var back = MainButton("button.ok").Named("OK").Size(320, 112).With(new CloseButtonConfigurator());
        return Popup(header, Picture(picture, 220), Explain(description), back)
            .FilledBy(new PurchaseFailedConfigurator { GoldBuyLatestAction = ActionTemplates.ShowLatestGoldShop });
    }
}
