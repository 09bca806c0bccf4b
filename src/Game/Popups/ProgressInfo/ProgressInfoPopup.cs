/*
 * Builds the popup with two texts, one for levels still left and one for an open feature, and lets
 * ProgressInfoPopupConfigurator choose between them.
 */
using Noxa.Assets;
using Noxa.Design;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

/// <summary>The way to a feature that is still closed.</summary>
public static class ProgressInfoPopup
{
    public const string Name = "PopupProgressInfo";

    [Scene(Name)]
    public static PopupPanel Build()
    {
        var prize = Picture(Pictures.Interface.Gift, 200).At(Corner.Middle);
        var (left, open) = (Explain("popup.progress_info.description", ""), Explain("popup.progress_info.open").Asleep());
        // The first flag is for the configurator's OnTheWay and the second for Arrived.
        var frames = new PopupFrameCustomizer { Customs = [new(left.SceneObject, true, false), new(open.SceneObject, false, true)] };
        var filling = new ProgressInfoPopupConfigurator
        {
            FrameSwitcher = frames, Description = left.GetComponent<LocalizedText>(), Prize = prize,
        };
        var panel = Popup("popup.progress_info.header",
                RewardPopups.Shine(prize), Tally(Picture(Pictures.Board.Feather, 72), out filling.Counter), left, open, Okay())
            .Closable().With(frames).FilledBy(filling);
        // The title exists only once the panel is built, so it is handed over last.
        filling.Header = panel.Title;
        return panel;
    }
}
