/*
 * Builds the popups for things collected in levels, which differ only in scene name and header.
 * Build gives both the same configurator, which finds out from the popup's action which event to
 * show.
 */
using Noxa.Assets;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

/// <summary>Events in which levels hold things to collect.</summary>
public static class CollectingPopups
{
    public const string Coins = "PopupCoins";
    public const string SpecialItems = "PopupSpecialItems";

    [Scene(Coins)]
    public static PopupPanel BuildCoins() => Build("popup.coins.header");

    [Scene(SpecialItems)]
    public static PopupPanel BuildSpecialItems() => Build("popup.special_items.header");

    private static PopupPanel Build(string header)
    {
        var (item, description) = (Picture(Pictures.Items.GoldCoin, 80).Size(80, 80), Explain("popup.collecting.description", ""));
        // The picture goes into the bar and also to the configurator, which puts the event's icon
        // on it. The out values are the parts that need filling, while the returned widgets are
        // only placed.
        var (progress, countdown) = (Tally(item, out var tally), Countdown(out var time));
        return Popup(header, RewardPopups.Shine(Picture(Pictures.Interface.Gift, 200).At(Corner.Middle)), description, progress, countdown, Okay())
            .Closable()
            .FilledBy(new CollectingEventConfigurator { Item = item, Description = description.GetComponent<LocalizedText>(), Progress = tally, Time = time });
    }
}
