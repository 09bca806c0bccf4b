using Noxa.Assets;
using Noxa.Ui;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa;

/// <summary>What stands around the board: the way out, score, moves, goals and boosters.</summary>
public static class LevelHud
{
    private static readonly Template Goal = new("Goal", MakeGoal);

    public static Canvas Build(GameBoardController board)
    {
        var goals = Row(44).Named("Goals").Size(440, 150);
        goals.With(new LevelRequirementsConfigurator { Template = Goal, GameBoardController = board });
        var moves = Write("0", Lettering.OnViolet);
        var sheet = Canvas("Screen",
            Area(Drawing.Get(Pictures.Interface.Plate).Whole(), Color.White).Size(688, 200).At(360, 212),
            Column(Say("level.moves", Lettering.Plain with { Size = 26 }), moves).Size(176, 150).At(128, 212).With(new MovesCounter { Text = moves }),
            goals.At(452, 212),
            BoosterDrawer.Build(board),
            RoundButton(Picture(Pictures.Interface.Exit, 44), 80).Named("Quit").At(56, 56).With(new LevelEndButton { Reason = LevelEndReason.UserQuit }));
        sheet.SortingLayer = Layers.GameGUI;
        return sheet;
    }

    private static SceneObject MakeGoal()
    {
        var icon = Picture((Sprite?)null, 104).Size(104, 104);
        var amount = Write("0", Lettering.Label with { Size = 44 });
        var check = Picture(Pictures.Interface.Check, 44);
        var counter = Column(icon, Layers(amount, check).Height(44)).Named("Goal").Width(104).SceneObject;
        counter.Add<LevelRequirementCounter>(it => (it.Icon, it.Amount, it.CheckMark) = (icon, amount, check.SceneObject));
        return counter;
    }
}
