/*
 * Builds two popups around the wheel picture: one sells a gold package while time lasts, the other
 * is spun for a gift. BuildGoldWheel goes through Offer, which leaves the choice of package to
 * TimedOfferConfigurator. BuildWheel gives its configurator the wheel and both buttons before
 * FilledBy attaches it.
 */
using Noxa.Assets;
using Noxa.StateFlow;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

/// <summary>The wheels of fortune.</summary>
public static class OfferPopups
{
    public const string GoldWheel = "PopupGoldWheel";
    public const string Wheel = "PopupWheel";

    [Scene(GoldWheel)]
    public static PopupPanel BuildGoldWheel() => Offer("popup.wheel.header", Figure(Pictures.Interface.Wheel, 320), "popup.wheel.gold_description");

    [Scene(Wheel)]
    public static PopupPanel BuildWheel()
    {
        var wheel = Figure(Pictures.Interface.Wheel, 440);
        var configurator = new WheelOfFortunePopupConfigurator { Wheel = wheel.Puppet, RewardAction = ActionTemplates.ShowGift };
        // The click needs the configurator and the configurator needs the button, so the button is
        // assigned to an object that already exists.
        configurator.SpinButton = MainButton("popup.wheel.spin").Named("Spin").Size(416, 120).Does(configurator.Spin);
        var panel = Popup("popup.wheel.header", wheel, Explain("popup.wheel.description"), configurator.SpinButton).Closable();
        configurator.CloseButton = panel.Close!;
        return panel.FilledBy(configurator);
    }

    private static PopupPanel Offer(string header, Node picture, string description)
    {
        // Invalid only fills the place until TimedOfferConfigurator.Configure sets the event's
        // product.
        var offer = GoldOffer(GoldProductId.Invalid, ActionTemplates.BuyGold);
        offer.GetComponentInChildren<Button>(includeInactive: true)!.ClosesPopup();
        var countdown = Countdown(out var time);
        return Popup(header, picture, Explain(description), offer, countdown).Closable()
            .FilledBy(new TimedOfferConfigurator { Offer = offer.GetComponent<GoldProductConfigurator>()!, Countdown = countdown.SceneObject, Time = time });
    }
}
