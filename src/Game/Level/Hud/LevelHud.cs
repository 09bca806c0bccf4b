/*
 * Assembles the screen around the board. Build makes the parts with the other builders of this
 * class, ties their controllers to the one board it is given and gathers them on a canvas in the
 * GameGUI layer. What has to show over the pieces goes through AbovePieces, which gives it a
 * canvas in the UI layer. The drawer has to be built before BoosterShow, which searches it for its
 * buttons.
 */
using System.Numerics;
using Noxa.Animation;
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
        var (quit, score, goals, drawer) =
            (QuitButton(board).At(56, 56), ScoreBar().At(408, 58), GoalPanel(board).At(360, 212), BoosterDrawer.Build(board));
        score.With(new GivesWay { Place = SharedPlace.Top });
        var collectibles = Collectibles(board);
        // ResultShows gets each part with an offset: 400 up for what is above the board, 400 down
        // for what is below, and only 10 down for the board's parent.
        var (up, down) = (new Vector3(0, 400, 0), new Vector3(0, -400, 0));
        // Over the goals nothing is pressed: on the board it would catch swaps.
        var offers = Make<RectTransform>("Offers").Size(720, 200).At(360, 212).Containing(AbovePieces("Sheet").With(
            new FlyingAdSpawner { GameBoardController = board, FlyingBoosterMachine = FlyingBoosterMachine.Template }));
        var sheet = Canvas("Screen", SafeArea(
            quit,
            score,
            goals,
            collectibles,
            BoosterShow(drawer, board),
            drawer,
            offers,
            ResultShows.Build((quit.Transform, up), (score.Transform, up), (goals.Transform, up),
                (collectibles, down), (drawer.Transform, down), (board.Transform.Parent!, new Vector3(0, -10, 0))),
            SkipCue(board).At(Corner.Bottom, 0, -112)));
        sheet.SortingLayer = Layers.GameGUI;
        return sheet;
    }

    private static Button QuitButton(GameBoardController board)
    {
        // With the board given here, the button searches the scene for one only when this one is
        // no longer alive.
        var quit = new Switcher.GameQuitButton { GameBoard = board };
        var button = RoundButton(Picture(Pictures.Interface.Exit, 36), 80).Named("Quit")
            .With(quit).Does(quit.OnClick).Queues(ActionTemplates.AskToLeaveLevel);
        var activity = button.SceneObject.Add<UIButtonAcitivityController>(it => it.Target = button);
        // The board gets the activity controller, not the button. The list is set as a whole, so
        // another button to be disabled belongs in this same assignment.
        board.ButtonsToDisableIfBusy = [activity];
        return button;
    }

    /// <summary>What the drawer's boosters want to be aimed at.</summary>
    private static RectTransform BoosterShow(Image drawer, GameBoardController board)
    {
        var veil = Area(Palette.Veil).Named("Dimmed").With(new WindowCover());
        var show = new FullScreenUIBoosterAnimationController { BackgroundImage = veil };
        var place = Make<RectTransform>("BoosterShow").Fill().Containing(veil);
        // Inactive buttons are included, as one that sleeps while the screen is built still needs
        // its sign.
        foreach (var button in drawer.GetComponentsInChildren<InGameBoosterButton>(includeInactive: true))
        {
            // A booster that isn't selectable gets neither the controller nor a sign.
            if (!button.Booster.IsSelectable) continue;
            button.FullscreenAnimationController = show;
            // The star ball hits everything.
            string hint = button.Booster.BoosterType == Switcher.BoosterType.StarBall ? "game.booster.release" : "game.booster.aim";
            // The sign lies over the goal panel, at the same 360, 212, and with 680 by 192 stays
            // just inside its 688 by 200.
            var sign = Area(Art.Find(Pictures.Interface.Plate), Color.White).Size(680, 192).At(360, 212).With(Stitches()).Containing(
                    Row(24,
                        Figure(BoosterUIData.Of(button.Booster.BoosterType).Drawing, 150),
                        Say(hint, Lettering.OnViolet with { Size = 44 }).Wrap().Width(400)).Align(Align.Center).Fill())
                .With(new CanvasGroup()).SceneObject.Add<Animator>(it => it.Plan = HudMotions.Sign);
            show.Animations[button.Booster.BoosterType] = sign;
            place.Containing(sign);
        }
        // The star ball has nothing to aim at, so it gets a button to confirm it instead, asleep
        // at first.
        var ball = StarBall(board);
        show.Confirmations[Switcher.BoosterType.StarBall] = ball.SceneObject;
        return place.Containing(AbovePieces("Confirmations", ball)).With(show);
    }

    /// <summary>It waits where it will go off.</summary>
    private static Button StarBall(GameBoardController board)
    {
        // One reference serves both the confirmation and the centring, so they can't end up with
        // different boards.
        var reference = new BoardControllerReference { Controller = board };
        var confirmation = new ConfirmBoosterActivation { BoardReference = reference };
        var ball = Picture(Pictures.Effects.Glow, 340).Color(Palette.Gold).Named("Confirm").At(Corner.Middle).Asleep()
            .Containing(
                Figure(BoosterUIData.Of(Switcher.BoosterType.StarBall).Drawing, 170).At(Corner.Middle).With(new Floating { Seconds = 2 }));
        return Touchable(ball).With(reference).With(confirmation).With(new CenterPositionToBoard { BoardReference = reference })
            .Does(confirmation.Confirm);
    }

    private static RectTransform SkipCue(GameBoardController board)
    {
        // Only the inner cue sleeps. GameSkipController sits on the outer node, which stays awake,
        // so it can hear the board while the cue is hidden.
        var cue = AbovePieces("Cue", Say("game.skip", Lettering.OnViolet with { Size = 30 }).At(Corner.Middle)).Asleep()
            .With(new TakesPlace { Place = SharedPlace.Bottom });
        cue.SortingOrder = 2;
        return Make<RectTransform>("Skip").Size(600, 60).Containing(cue)
            .With(new Switcher.GameSkipController { Skip = cue.SceneObject, GameBoard = board });
    }

    /// <summary>What it holds is drawn above the pieces.</summary>
    private static Canvas AbovePieces(string name, params ReadOnlySpan<Node> children)
    {
        // The override lets this canvas sort in its own layer though it hangs inside the GameGUI
        // one.
        var sheet = Canvas(name, children).Fill();
        (sheet.OverrideSorting, sheet.SortingLayer) = (true, Layers.UI);
        return sheet;
    }
}
