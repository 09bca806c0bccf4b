/*
 * Builds the two wheel popups, which share one layout and one configurator class. BuildWheel and
 * BuildGoldWheel each make the configurator and its main button, then hand over to Build, which
 * adds the disc, frame, prizes and remaining buttons. What tells them apart at run time is
 * BuyButton: only the golden wheel sets it, and Configure then looks for a running offer.
 */
using Noxa.Assets;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

/// <summary>A coloured wheel for a free spin, and a golden one that decides how much a package holds.</summary>
public static class WheelPopups
{
    public const string Wheel = "PopupWheel";
    public const string GoldWheel = "PopupGoldWheel";

    private const int Sectors = 8;

    [Scene(Wheel)]
    public static PopupPanel BuildWheel()
    {
        var wheel = new WheelOfFortunePopupConfigurator();
        wheel.SpinButton = MainButton("popup.wheel.spin").Named("Spin").Size(416, 120).Does(wheel.Spin);
        return Build(wheel, "popup.wheel.header", Pictures.Events.DiscColours, Explain("popup.wheel.description"), null);
    }

    [Scene(GoldWheel)]
    public static PopupPanel BuildGoldWheel()
    {
        var wheel = new WheelOfFortunePopupConfigurator { CounterText = Write("", Lettering.Plain) };
        // The tag is also the CounterHolder, which is hidden when the offer's counter is negative.
        var left = Tag(wheel.CounterText, Palette.Bargain).Named("Left").Height(48).At(Corner.TopRight, -20, 6);
        wheel.SpinButton = MoneyButton(out var buyer).Size(416, 120).Containing(left).Does(wheel.Buy);
        (wheel.BuyButton, wheel.CounterHolder) = (buyer, left.SceneObject);
        buyer.RunImmediately = buyer.SkipOnSuccessAction = true;
        var countdown = EndsIn(out var timer);
        wheel.TimeleftCountdown = timer;
        // The two empty texts hold the places of the smallest and largest amount, which are filled
        // in when the offer is taken.
        var description = Explain("popup.wheel.gold_description", "", "");
        return Build(wheel, "popup.wheel.gold_header", Pictures.Events.DiscGold, description, countdown);
    }

    private static PopupPanel Build(
        WheelOfFortunePopupConfigurator configurator, string header, string colours, Text description, Stack? countdown)
    {
        var prizes = Enumerable.Range(0, Sectors).Select(_ => EventReward(84)).ToArray();
        var disc = Picture(colours, 480).Named("Disc").At(Corner.Middle, 0, 7);
        // Each prize sits above the disc's middle and is turned into its sector in steps of 45
        // degrees. Sector 0 gets -90, and sector 2 gets 0 and so stays on top. This has to agree
        // with FortuneWheel, whose Pointed gives (90 - 0) * 8 / 360 = 2 for an unturned disc.
        foreach (var (sector, prize) in prizes.Index())
            disc.Containing(Layers(prize.At(Corner.Middle, 0, -178)).Turn(sector * 360f / Sectors - 90));
        var frame = Figure(Pictures.Events.WheelFrame, 566).At(Corner.Middle);
        // Asleep until a turn ends with nothing left on offer. The coloured wheel has no event
        // holder, so there this button follows each spin.
        var done = MainButton("button.continue").Named("Continue").Size(416, 120).ClosesPopup().Asleep();
        configurator.Wheel = new FortuneWheel { Sectors = prizes, Disc = disc.Transform, Frame = frame.Puppet };
        (configurator.Description, configurator.DoneButton) = (description.GetComponent<LocalizedText>()!, done.SceneObject);
        configurator.Cheer = PopupEffects.FeatherBurst().At(Corner.Middle, 0, -160);
        var panel = Popup(header,
                Make<RectTransform>("Wheel").FillWidth().Height(566).Containing(disc, frame, configurator.Cheer).With(configurator.Wheel)
                    .Sounding(Sounds.Fanfare),
                description.Height(96), countdown, configurator.SpinButton, done)
            .Padding(top: 72).Closable();
        configurator.CloseButton = panel.Close!;
        return panel.FilledBy(configurator);
    }
}
