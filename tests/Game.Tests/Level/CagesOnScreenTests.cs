/*
 * Plays small levels and checks that covers, locks and collectors change on screen at the right
 * moment, although the board's state is already further on. Most tests draw a board with `Play`,
 * which puts one thing at `Left` and one at `Right`, strike `Left` with a wand, and step the host
 * until a view reaches the state in question. They then compare views with each other, and many
 * end in `AssertRests`, which lets the level settle and audits it. Views should be fetched before
 * the strike, since `ViewAt` goes through the piece that lies in the cell at that moment.
 */
using System.Numerics;
using Noxa.Switcher;
using Noxa.Switcher.View;

namespace Noxa.Tests;

/// <summary>The rules are done with a step at once; covers, locks and collectors show it in the order in which it makes sense.</summary>
public class CagesOnScreenTests
{
    /// <summary>
    /// The cells of L and R in the board that `Play` draws; they must change together with it.
    /// </summary>
    private static readonly Position Left = new(1, 1), Right = new(6, 1);

    [Theory]
    [InlineData("MagicKey red 1", ElementType.MagicKeyLocker, "red", 1)]
    [InlineData("FrozenStar red", ElementType.FrozenStarLocker, "red", 3)]
    [InlineData("Compass", ElementType.Tent, "", 4)]
    [InlineData("FuturisticPanel", ElementType.FuturisticDoor, "", 2)]
    public void ALockKeepsItsPieceHiddenUntilItsKeyWasSeenToTurn(string key, ElementType locker, string colour, int hits)
    {
        using var stage = Play(key, $"blue + {locker} {colour}");
        var turning = (IKeyView)ViewAt(stage, Left);
        var piece = ((CageElementView)ViewAt(stage, Right)).ElementInCage!.SceneObject;
        // All hits but the last are struck here, and the wand deals the last one. A FrozenStar
        // with 3 hits gets two strikes first, a MagicKey with 1 gets none.
        for (int i = 1; i < hits; i++) stage.Strike(Left);
        Assert.False(piece.Active);

        stage.Aim(BoosterType.Wand, Left);
        stage.Host.WaitUntil(() => piece.Active);
        // Asked in the frame in which the piece appears: by then the key must have finished
        // turning.
        Assert.True(turning.IsUnlocked());
        AssertRests(stage);
    }

    [Fact]
    public void ANumberGoesDownAsEachPieceLandsAlsoInTheLastDelivery()
    {
        using var stage = Play("Slingshot", "blue + Wall 2");
        var wall = (WallView)ViewAt(stage, Right);
        // The number the wall shows before each of its two deliveries; the second one brings it to
        // 0 and ends the wall.
        foreach (int left in (int[])[2, 1])
        {
            stage.Aim(BoosterType.Wand, Left);
            stage.Host.WaitUntil(() => wall.Collecting.Intake.IsBusy);
            // A moment into the delivery the pieces are still on their way, so the badge must show
            // the old number.
            stage.Host.Wait(0.1);
            Assert.Equal(left, wall.Badge.Number);
            Assert.False(wall.ElementInCage!.SceneObject.Active);
            stage.Host.WaitUntil(() => !wall.Collecting.Intake.IsBusy);
            Assert.Equal(left - 1, wall.Badge.Number);
            AssertRests(stage);
        }
        Assert.False(wall.IsAlive());
    }

    [Theory]
    [InlineData(LockerType.Box)]
    [InlineData(LockerType.Bee)]
    public void ACageThatFallsInBringsItsPieceAlong(LockerType cage)
    {
        // Adds a drop with this cage's number to the JSON of the plain level by putting it in
        // front of the "gatherers" key.
        string level = LevelStage.PlainLevel.Replace("\"gatherers\"", $"\"drops\": [[-1,0,0,{(int)cage},0,2]], \"gatherers\"");
        using var stage = new LevelStage(level);
        stage.Settle();
        // The sequence is lazy: a move is played only when `First` asks for the next list, so play
        // stops as soon as a cage has come in. If three moves bring none, `First` throws and the
        // test fails.
        var fallen = Enumerable.Range(0, 3).Select(_ =>
        {
            stage.PlayOn();
            stage.Settle();
            return Views(stage).OfType<CageElementView>().ToList();
        }).First(cages => cages.Count > 0);
        foreach (var view in fallen)
            Assert.InRange(Apart(view.ElementInCage!.Transform.Position, view.Transform.Position), 0, 0.01f);
    }

    [Fact]
    public void HoneyIsGoneInItsPotWhileThePotStillWobbles()
    {
        // Honey lies at (1, 0), the blue piece to be struck at (1, 1) and the pot at (1, 2). The
        // six plain rows fill the board up to nine.
        string rest = string.Concat(Enumerable.Repeat(". . . . . . . . .\n", 6));
        string board = $". H . . . . . . .\n. b . . . . . . .\n. P . . . . . . .\n{rest}H = Honey\nP = HoneyPot 2";
        using var stage = new LevelStage(LevelStage.Drawn(board), number: 51);
        stage.Settle();
        var (drop, pot) = (ViewAt(stage, new Position(1, 0)), (HoneyPotView)ViewAt(stage, new Position(1, 2)));

        stage.Aim(BoosterType.Wand, Left);
        // Stops in the first frame in which the honey is gone, whether its view was destroyed or
        // only switched off. The pot must then still be moving and its badge have gone from 2 to
        // 1.
        stage.Host.WaitUntil(() => !drop.IsAlive() || !drop.SceneObject.Active);
        Assert.True(pot.IsUpdating);
        Assert.Equal(1, pot.Badge.Number);
        Assert.InRange(Apart(drop.Transform.Position, pot.Transform.Position), 0, 0.15f);
        AssertRests(stage);
    }

    [Fact]
    public void ACandyStaysOnItsPlateUntilTheTongueHasReachedIt()
    {
        using var stage = Play("Frog", "FrogPlate 2");
        var (frog, plate) = ((FrogView)ViewAt(stage, Left), ViewAt(stage, Right));
        stage.Aim(BoosterType.Wand, Left);
        stage.Host.WaitUntil(() => frog.Collecting.Intake.IsBusy);
        // The candy in flight is a plate view of its own, so it is told from the plate on the
        // board by leaving that one out.
        var candy = Views(stage).OfType<FrogPlateView>().Single(view => view != plate);
        stage.Host.WaitUntil(() => frog.Tongue.HasCaught);
        var tongue = frog.GetComponentInChildren<StretchedLine>()!;
        Assert.InRange(Apart(plate.Transform.Position, candy.Transform.Position), 0, 0.01f);
        // From the catch until the candy is gone, the tip of the tongue and the candy have to stay
        // together in each frame, not just at the end.
        while (candy.IsAlive())
        {
            Assert.InRange(Apart(tongue.End, candy.Transform.Position), 0, 0.2f);
            stage.Host.Step();
        }
        Assert.Equal(0, tongue.Share);
        AssertRests(stage);
    }

    [Fact]
    public void ATongueWaitsForTheGoldThatSetsItOff()
    {
        using var stage = LevelStage.Settled(LevelStage.Drawn("""
            . . . . . . . . .
            . . . . . . . . .
            . . . . . . . . .
            . . . . g . . . .
            . . r r b g . . F
            . . . . r . . . .
            . . . . . . . . .
            . . . . . . . . .
            P . . . . . . . .
            F = Frog
            P = FrogPlate 2
            """), number: 51);
        var tongue = Views(stage).OfType<FrogView>().Single().GetComponentInChildren<StretchedLine>()!;
        // The red piece at (4, 5) moves up beside those at (2, 4) and (3, 4) and completes a row
        // of three. The frog sits in the same row at (8, 4).
        stage.Swap(new Position(4, 5), new Position(4, 4));
        stage.Host.WaitUntil(() => tongue.Share > 0);
        // Checked in the first frame in which the tongue shows any length: the gold must have
        // reached the frog's cell by then.
        Assert.True(stage.Controller.TilesElements.HasGoldTileAt(new Position(8, 4), ignoreRecentMatch: false));
    }

    [Fact]
    public void ACoverThatIsThrownLeavesItsPieceInPlaceUntilItHasLanded()
    {
        using var stage = Play("AntHill 2", "blue");
        CageElementView? ant = null;
        stage.Aim(BoosterType.Wand, Left);
        // The condition also keeps the view it finds, so `ant` is set once the wait is over.
        stage.Host.WaitUntil(() => (ant = Views(stage).OfType<AntView>().FirstOrDefault(view => view.SceneObject.Active)) is not null);
        var piece = ant!.ElementInCage!;
        // The cell is noted while the ant is on its way, because both the piece and the ant are
        // measured against it after the landing.
        var cell = piece.Transform.Position;
        stage.Host.Wait(0.05);
        Assert.True(piece.SceneObject.Active);
        stage.Host.WaitUntil(() => !piece.SceneObject.Active);
        // The two distances are added, so together they may make up no more than 0.01.
        Assert.InRange(Apart(cell, piece.Transform.Position) + Apart(cell, ant.Transform.Position), 0, 0.01f);
    }

    /// <summary>Two puppets show them, and their drawings are of different heights.</summary>
    [Theory]
    [InlineData(ElementType.Diamond)]
    [InlineData(ElementType.MapleLeaf)]
    public void WhatAPieceWearsLeapsWithItInAProposedMove(ElementType worn)
    {
        using var stage = Play($"blue + {worn}", "blue");
        var cage = (CageElementView)ViewAt(stage, Left);
        stage.Controller.Elements.SetSuggestion([cage.BaseElement.Id], 0, boosters: false);
        stage.Host.Wait(0.12);
        var (wearer, thing) = (PoseOf(cage.ElementInCage!), PoseOf(cage));
        // Makes sure that the piece is squeezed at this moment. At rest both poses could agree
        // without proving anything.
        Assert.InRange(wearer.M22, 0.5f, 0.95f);
        // A point 0.6 above the origin is put through both poses. That compares the movements
        // alone, whatever the heights of the drawings.
        var top = new Vector2(0, 0.6f);
        Assert.InRange(Vector2.Distance(Vector2.Transform(top, wearer), Vector2.Transform(top, thing)), 0, 0.03f);

        static Matrix3x2 PoseOf(ElementView view) => ((AnimatedElementView)view).Body!.FindPart("all")!.Place;
    }

    /// <summary>The picture is a view without an element, and must keep quiet about that.</summary>
    [Fact]
    public void ATvSetCanShowAnyKind()
    {
        using var stage = Play("blue", "blue");
        foreach (var kind in Showroom.Kinds)
        {
            var set = (TvSetView)Make(ElementType.TvSet);
            set.SetElement(Element.Create(ElementType.TvSet, ElementColor.None, additionalParam: 3));
            var picture = Make(kind);
            // Has to be told before it goes into the set, since no `SetElement` was called on it.
            picture.SetIntoDynamicCollector();
            set.SetInsideElement(picture.SceneObject);
            stage.Host.Wait(0.05);
            // Checked within the loop, so that the message names the kind that was shown when the
            // error came up.
            Assert.True(stage.Errors.Count == 0, $"{kind}: {string.Join('\n', stage.Errors)}");
            set.SceneObject.Destroy();
        }
    }

    private static LevelStage Play(string left, string right)
    {
        // One plain row, the row with L and R, and seven more make nine. L stands in column 1 and
        // R in column 6 of row 1.
        string plain = ". . . . . . . . .\n", rest = string.Concat(Enumerable.Repeat(plain, 7));
        return LevelStage.Settled(LevelStage.Drawn($"{plain}. L . . . . R . .\n{rest}L = {left}\nR = {right}"), number: 51);
    }

    private static ElementView Make(ElementType kind) =>
        ElementTemplates.Find(new ElementKey(kind, ElementColor.None))!.Instantiate<ElementView>();

    private static void AssertRests(LevelStage stage)
    {
        // Settling comes first, so that views still in motion are not reported as being out of
        // step with the board.
        stage.Settle();
        Assert.Empty(ViewAudit.Check(stage.Controller).Concat(stage.Errors));
    }

    /// <summary>
    /// Goes from the cell to the piece on the pillow layer and from its id to the view. An empty
    /// cell has no id to ask for and fails here.
    /// </summary>
    private static ElementView ViewAt(LevelStage stage, Position cell) =>
        stage.Controller.Elements.GetElementView(stage.Board.GetBoardForLayer(GameBoard.BoardLayer.Pillows)[cell.x, cell.y]!.Id)!;

    private static IEnumerable<ElementView> Views(LevelStage stage) => stage.Controller.Elements.GetElementViews().Values;

    /// <summary>
    /// Depth is left out: views that cover each other may lie at different Z.
    /// </summary>
    private static float Apart(Vector3 one, Vector3 other) => ((one - other) with { Z = 0 }).Length();
}
