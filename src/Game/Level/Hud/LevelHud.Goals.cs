/*
 * Builds the goal panel, with the moves left, the amulet, the level number and the row of goals,
 * and the separate strip for event collectibles. The row starts empty; its
 * LevelRequirementsConfigurator fills it from the Goal template once the level's requirements are
 * known. The controllers get their texts, pictures and the board by reference while the nodes are
 * made, so a node and the field that points to it have to change together.
 */
using Noxa.Assets;
using Noxa.Design;
using Noxa.Ui;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa;

public static partial class LevelHud
{
    private const float GoalSize = 104;

    /// <summary>Points begin 57 below their place and twice as large, and even then leave the number under the picture free.</summary>
    private const float PointsPlace = 8;

    private static readonly Template Goal = new("Goal", MakeGoal);

    private static Image GoalPanel(GameBoardController board)
    {
        var goals = Row(44).Named("Goals").Hug()
            .With(new LevelRequirementsConfigurator { Template = Goal, GameBoardController = board });
        return Area(Art.Find(Pictures.Interface.Panel), Color.White).Named("GoalPanel").Size(688, 200).With(SoftShadow()).Containing(
            Moves(board).At(112, 100),
            Tag(Say("popup.level_start.header", Lettering.Plain with { Size = 22 }, "").With(new LevelNumber()), Palette.DeepViolet)
                .Named("LevelNumber").Height(30).At(112, 180),
            Layers(goals.At(436, 99)));
    }

    private static Image Moves(GameBoardController board)
    {
        var amulet = AmuletPlace.Build(64).At(180, 138);
        // The board and the moves counter get the same amulet, so both work on one object.
        board.AmuletConfigurator = amulet;
        var moves = Write("0", Lettering.OnViolet).Named("Moves")
            .With(new Animator { Plan = HudMotions.Pulse }).With(new MovesLeftCounter { Amulet = amulet });
        return Area(Art.Find(Pictures.Interface.Plate), Color.White).Named("MovesPlate").Size(176, 150).With(Stitches()).Containing(
            Say("game.moves", Lettering.Plain with { Size = 26, Color = Color.White.WithAlpha(0.8f) }).At(88, 32),
            moves.At(88, 90),
            amulet);
    }

    private static SceneObject MakeGoal()
    {
        var icon = Picture((Sprite?)null, GoalSize).Named("Icon");
        var amount = Write("0", Lettering.Label with { Size = 44 }).Named("Amount");
        var check = Picture(Pictures.Interface.Check, 44).Named("Met");
        // The Points plan switches its object off at the end, so the text starts asleep and
        // DisplayScoreText wakes it before each play.
        var points = Write("", Lettering.OnViolet with { Size = 28 }).Named("Points")
            .With(new CanvasGroup()).With(new Animator { Plan = HudMotions.Points });
        // Amount and check mark share one spot, since LevelRequirementCounter shows the amount
        // above zero and the check mark otherwise.
        return Make<RectTransform>("Goal").Size(GoalSize, 150)
            .Containing(icon.At(52, 52), amount.At(52, 122), check.At(52, 122), AbovePieces("Earned", points.At(52, PointsPlace).Asleep()))
            .With(new LevelRequirementCounter { Icon = icon, Amount = amount, CheckMark = check.SceneObject, Score = points })
            .With(new PopupFrameCustomizer { Customs = [new(amount.SceneObject, true, false), new(check.SceneObject, false, true)] })
            .SceneObject;
    }

    /// <summary>Beside each other between the board and the boosters; shown in levels that hold something of an event.</summary>
    private static RectTransform Collectibles(GameBoardController board)
    {
        // The item has no picture yet, so its size is given outright; the icon comes with the
        // level's Configure.
        var (coin, item) = (Picture(Pictures.Interface.Coin, 60), Picture((Sprite?)null, 60).Size(60, 60));
        var (coins, items) = (Amount(), Amount());
        var panel = Row(24, Box(coin, coins, "Coins"), Box(item, items, "SpecialItems")).Named("Collectibles").Hug().SceneObject
            .Add<CollectibleCounter>(it =>
                (it.CoinImage, it.CoinCounter, it.SpecialItemImage, it.SpecialItemCounter) = (coin, coins, item, items));
        // A point without size, 216 left of x = 360: the waiting line begins here and grows to the
        // right.
        var gathering = Make<RectTransform>("Gathering").Size(0, 0).At(360 - 216, 560);
        // Only the panel sleeps until a level has coins or items; the node with the configurator
        // stays awake.
        return Make<RectTransform>("Events").Fill().Containing(gathering, panel.At(Corner.Bottom, 0, -258).Asleep())
            .With(new LevelCollectiblesConfigurator { Collectibles = panel, ThruObject = gathering, GameBoardController = board });

        // The configurator looks for this Animator beside the text and plays its pulse at each
        // landing.
        Text Amount() => Write("x0", Lettering.Plain).Named("Amount").With(new Animator { Plan = HudMotions.Pulse });

        Image Box(Image picture, Text amount, string name) =>
            Area(Art.Find(Pictures.Interface.Counter), Color.White).Named(name).Size(140, 52)
            .Containing(picture.At(Corner.Left, 18), amount.At(Corner.Middle, 20));
    }
}
