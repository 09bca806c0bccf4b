/*
 * Tests how blockers, floors and timed elements wear down, each on a small drawn board or on a
 * single element. No stepper runs here: the tests call CollectMatches, PlayerMoved or
 * UpdateTimedElements themselves, so the order of these calls stands for the course of a turn.
 */
using static Noxa.Switcher.GameBoardStepData;

namespace Noxa.Switcher.Tests;

public class BlockerTests
{
    // The blocker stands in the inner corner of an L of five: two matched cells, two lines, one combination.
    [Theory]
    [InlineData("Nut", "Nut")]
    [InlineData("Chicken", ".")]
    [InlineData("Bell", ".")]
    [InlineData("PuzzlePiece", "PuzzlePiece")]
    [InlineData("Clock", "Clock")]
    [InlineData("SilverMoon", "Moon")]
    [InlineData("Acorn", "Acorn")]
    public void EachKindCountsMatchesInItsOwnWay(string before, string after)
    {
        var board = TestBoard.From($"B B B\nB {before} R\nB G O");
        // The five blue pieces go in one call; nothing falls or spawns afterwards, so their cells
        // stay empty in the expected board.
        board.CollectMatches();
        board.AssertPieces($". . .\n. {after} R\n. G O");
    }

    [Theory]
    [InlineData(ElementType.FrozenGrass, "FrozenGrass Grass -")]
    [InlineData(ElementType.SnowTile, "SnowTile SnowTile -")]
    [InlineData(ElementType.MaroccanTile, "- - MaroccanTile")]
    [InlineData(ElementType.DirtTile, "- - -")]
    public void AFloorGivesWayInItsOwnTime(ElementType floor, string collected)
    {
        var board = TestBoard.From("B B B\nR G O");
        board.SpawnTile(Element.Create(floor, ElementColor.None), new Position(1, 0));
        var steps = new List<string>();
        // A step that collects no floor adds "-", so the expected text has one entry for each of
        // the three rounds: FrozenGrass goes first, the Grass it leaves second, and the third
        // round finds nothing.
        board.OnElementsCollected += step => steps.Add(step.Get(CollectionType.Tiles) is [var tile, ..] ? tile.Type.ToString() : "-");
        for (int i = 0; i < 3; i++)
        {
            // Lays a fresh blue row over the floor, as the last round has cleared the cells.
            for (int x = 0; x < 3; x++) board.SpawnElement(Element.Create(ElementType.Pillow, ElementColor.Blue), new Position(x, 0));
            board.State = GameBoard.BoardState.Matching;
            board.CollectMatches();
        }
        Assert.Equal(collected, string.Join(' ', steps));
    }

    [Fact]
    public void ASickPieceHealsAfterThreeMoves()
    {
        var sick = (SickPillow)Element.Create(ElementType.BurnedPillow, ElementColor.Red);
        // While sick the piece has no colour of its own; red is kept for the piece that replaces
        // it.
        Assert.Equal((ElementColor.None, ElementColor.Red), (sick.Color, sick.GetReplacementColor()));
        for (int move = 1; move <= 3; move++)
        {
            Assert.False(sick.ShouldReplace());
            sick.PlayerMoved();
            // A move counts here as PlayerMoved followed by the late update; the piece must still
            // be sick before the third and ready after it.
            sick.ElementLateUpdate();
        }
        Assert.True(sick.ShouldReplace());
    }

    [Theory]
    [InlineData(0, 3)]
    [InlineData(5, 5)]
    public void AFallingStarNeedsWhatTheLevelSays(int param, int hits)
    {
        var star = Element.Create(ElementType.FallingStar, ElementColor.None, additionalParam: param);
        for (int i = 0; i < hits; i++)
        {
            Assert.False(star.CanBeRemoved());
            star.GoldTileCreated();
        }
        Assert.True(star.CanBeRemoved());
    }

    [Fact]
    public void AButterflyFliesAwayAfterTwoMovesAndLeavesItsPiece()
    {
        var board = TestBoard.From("Butterfly(R) G O\nR B G");
        var left = new List<ElementType>();
        board.OnElementsCollected += step => left.AddRange(step.Get(CollectionType.Other).Select(element => element.Type));
        board.InitTimedElements();
        for (int move = 0; move < 2; move++)
        {
            Assert.Empty(left);
            // The same two cells are swapped in both moves, so G and O are back in their places at
            // the end, and neither move makes a match.
            board.MakeMove(new Position(1, 0), new Position(2, 0));
            board.UpdateTimedElements();
            board.UpdateTimedElements();
        }
        // What is recorded as leaving is a NotCollectable, while the red piece from inside stays
        // in the cell.
        Assert.Equal([ElementType.NotCollectable], left);
        board.AssertPieces("R G O\nR B G");
    }
}
