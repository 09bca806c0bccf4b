using Noxa.Assets;
using Noxa.StateFlow;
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
            QuitButton(board).At(56, 56),
            ScoreBar().At(408, 58),
            GoalPanel(board).At(360, 212),
            BoosterDrawer.Build(board),
            SkipCue(board).At(Corner.Bottom, 0, -258));
        sheet.SortingLayer = Layers.GameGUI;
        return sheet;
    }

    private static Button QuitButton(GameBoardController board)
    {
        var quit = new Switcher.GameQuitButton { GameBoard = board };
        var button = RoundButton(Picture(Pictures.Interface.Exit, 36), 80).Named("Quit").With(quit).Does(quit.OnClick).Queues(ActionTemplates.AskToLeaveLevel);
        var activity = button.SceneObject.Add<UIButtonAcitivityController>(it => it.Target = button);
        board.ButtonsToDisableIfBusy = [activity];
        return button;
    }

    private static RectTransform SkipCue(GameBoardController board)
    {
        var cue = Tag(Say("game.skip", Lettering.Plain with { Size = 26 }), Palette.DeepViolet).Named("Cue").Hug().Asleep();
        return Make<RectTransform>("Skip").Size(0, 0).Containing(AbovePieces("Sheet", cue.At(Corner.Middle)))
            .With(new Switcher.GameSkipController { Skip = cue.SceneObject, GameBoard = board });
    }

    /// <summary>What it holds is drawn above the pieces.</summary>
    private static Canvas AbovePieces(string name, params ReadOnlySpan<Node> children)
    {
        var sheet = Canvas(name, children).Fill();
        (sheet.OverrideSorting, sheet.SortingLayer) = (true, Layers.UI);
        return sheet;
    }
}
