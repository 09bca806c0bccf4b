using Noxa.Assets;
using Noxa.Ui;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa;

/// <summary>What stands around the board: the way out, score, moves, goals and boosters.</summary>
public static partial class LevelHud
{
    public static Canvas Build(GameBoardController board)
    {
        var sheet = Canvas("Screen",
            RoundButton(Picture(Pictures.Interface.Exit, 36), 80).Named("Quit").At(56, 56).With(new LevelEndButton { Reason = LevelEndReason.UserQuit }),
            ScoreBar().At(408, 58),
            GoalPanel(board).At(360, 212),
            BoosterDrawer.Build(board));
        sheet.SortingLayer = Layers.GameGUI;
        return sheet;
    }

    /// <summary>What it holds is drawn above the pieces.</summary>
    private static Canvas AbovePieces(string name, params ReadOnlySpan<Node> children)
    {
        var sheet = Canvas(name, children).Fill();
        (sheet.OverrideSorting, sheet.SortingLayer) = (true, Layers.UI);
        return sheet;
    }
}
