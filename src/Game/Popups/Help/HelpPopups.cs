/*
 * Builds the help popup: a scrolling list of topics above a row with the rating button and the
 * okay button. Topic lays out each entry, so another one needs only a picture and a text key. No
 * configurator is attached, because the topics don't depend on the action.
 */
using Noxa.Assets;
using Noxa.StateFlow;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

/// <summary>Answers to what a player may ask.</summary>
public static class HelpPopups
{
    public const string Help = "PopupHelp";

    [Scene(Help)]
    public static PopupPanel BuildHelp() => Popup("popup.help.header",
            Scrolling(20,
                Topic(Picture(Pictures.Board.PillowRed, 88), "popup.help.match"),
                Topic(Picture(Pictures.Board.StellarField, 88), "popup.help.bonus"),
                Topic(Picture(Pictures.Board.TileGold, 88), "popup.help.gold_tiles"),
                Topic(Picture(Pictures.Interface.Moves, 88), "popup.help.moves"),
                Topic(Picture(Pictures.Board.Wand, 88), "popup.help.boosters"),
                Topic(Picture(Pictures.Interface.Heart, 88), "popup.help.lives"),
                Topic(Picture(Pictures.Map.Gate, 88), "popup.help.gates")).Height(760),
            Row(16,
                PlainButton("popup.help.rate", 34).Named("Rate").Size(232, 112).With(new RatingOffer())
                    .With(new ButtonAction { Runs = ActionTemplates.AskForRating }),
                Okay()).Align(Align.Center))
        .Closable();

    /// <summary>
    /// The picture keeps its size, and the text fills the rest of the row and wraps when it is too
    /// long.
    /// </summary>
    private static Stack Topic(Image picture, string key) =>
        Row(20, picture, Say(key, Lettering.Label with { Size = 28 }).Wrap().Left().FillWidth());
}
