/*
 * Builds three popups, each a scene under its constant, out of a titled panel, something to look
 * at and one main button. Play and Again close their popup with the StartLevel action; Continue
 * closes it without naming one. LevelPopupTitle goes on the panel itself, because it looks for the
 * PopupPanel on its own object.
 */
using Noxa.Assets;
using Noxa.StateFlow;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

/// <summary>The popups before and after a level.</summary>
public static class LevelPopups
{
    public const string Play = "PopupLevelStart";
    public const string Won = "PopupLevelWon";
    public const string Failed = "PopupLevelFailed";

    [Scene(Play)]
    public static PopupPanel BuildPlay() => Popup("popup.level_start.header",
            Figure(Pictures.Elements.HamsterLarge, 220),
            MainButton("button.play", 64).Named("Play").Size(416, 128).ClosesPopup(ActionTemplates.StartLevel))
        .With(new LevelPopupTitle()).Closable();

    /// <summary>
    /// Gets no corner button, so Continue is the button that leads out.
    /// </summary>
    [Scene(Won)]
    public static PopupPanel BuildWon() => Popup("popup.level_won.header",
            Row(Picture(Pictures.Interface.StarWon, 152), Picture(Pictures.Interface.StarWon, 200), Picture(Pictures.Interface.StarWon, 152)).Align(Align.Center),
            MainButton("button.continue").Named("Continue").Size(448, 120).ClosesPopup())
        .With(new LevelPopupTitle());

    [Scene(Failed)]
    public static PopupPanel BuildFailed() => Popup("popup.level_failed.header",
            Figure(Pictures.Elements.FoxLarge, 220),
            MainButton("button.retry").Named("Again").Size(448, 120).ClosesPopup(ActionTemplates.StartLevel))
        .Closable();
}
