/*
 * Builds two popups for players in a browser: one leads to the phone stores, the other to a page
 * for notifications. Both methods create the configurator first, because the buttons need its
 * methods, then build the panel and join the two with FilledBy. The texts that depend on the
 * action stay for the configurator to fill.
 */
using Noxa.Assets;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

/// <summary>What a server proposes to those who play in a browser.</summary>
public static class BrowserPopups
{
    public const string Phone = "PopupPromoMobile";
    public const string News = "PopupPushNotification";

    [Scene(Phone)]
    public static PopupPanel BuildPhone()
    {
        // Empty until the configurator writes the gold, such as "x500" for an amount of 500.
        var amount = Write("", Lettering.OnViolet with { Color = Palette.Gold, Size = 72 }).At(Corner.Middle, 150, 70);
        var description = Explain("popup.promo_mobile.description", "");
        var configurator = new PromoMobilePopupConfigurator
        {
            GoldCounter = amount, Panel3Description = description.GetComponent<LocalizedText>(),
        };
        var first = BlueButton(Say("popup.promo_mobile.android", Lettering.OnBlue)).Named("Android").Height(96)
            .Does(configurator.OpenGooglePlay);
        var second = BlueButton(Say("popup.promo_mobile.ios", Lettering.OnBlue)).Named("IOS").Height(96).Does(configurator.OpenAppStore);
        // The configurator's header is this panel's title, so it can be assigned only after the
        // panel is built.
        var panel = Popup("popup.promo_mobile.header",
            RewardPopups.Shine(Picture(Pictures.Interface.GoldStack, 220).At(Corner.Middle), amount),
            description, Row(16, first, second)).Closable();
        (configurator.Header, configurator.GoogleButton, configurator.AppleButton) = (panel.Title, first.SceneObject, second.SceneObject);
        return panel.FilledBy(configurator);
    }

    [Scene(News)]
    public static PopupPanel BuildNews()
    {
        var configurator = new PushNotificationPopupConfigurator();
        // One press both opens the page and closes the popup.
        return Popup("popup.push.header", Figure(Pictures.Characters.Guide, 240), Explain("popup.push.description"),
                MainButton("button.yes").Named("Yes").Size(416, 112).Does(configurator.OpenUrlIfNotNull).ClosesPopup())
            .Closable().FilledBy(configurator);
    }
}
