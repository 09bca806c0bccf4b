/*
 * Checks on a drawn board how covers of several kinds open and what becomes of the piece inside.
 * Each test builds a board from text, lets a match or gold act on it, and compares the remaining
 * pieces with a second drawing.
 */
namespace Noxa.Switcher.Tests;

public class CageTests
{
    [Theory]
    [InlineData("Box", "B")]
    [InlineData("Bubble", "B")]
    [InlineData("Donut", "B")]
    [InlineData("FurHat", "B")]
    [InlineData("Coin", ".")]
    [InlineData("Diamond", ".")]
    public void AMatchedCageLeavesOrKeepsItsPiece(string cage, string after)
    {
        // The covered B at x 1 joins the three open ones in a line of four, so the cover takes
        // part in the match itself.
        var board = TestBoard.From($"B {cage}(B) B B\nR G O P");
        board.CollectMatches();
        board.AssertPieces($". {after} . .\nR G O P");
    }

    [Fact]
    public void AnEggBreaksOnGoldAndLeavesWithItsPieceWhenTheGoldIsCashedIn()
    {
        var board = TestBoard.From("B ColorEgg(G) B B B\nR G O P R");
        board.SpawnTile(Element.Create(ElementType.GoldTile, ElementColor.None), new Position(1, 0));
        var egg = board.GetPillowAtPosition(new(1, 0))!;
        egg.GoldTileCreated();
        Assert.False(egg.CanBeRemoved());
        Assert.Equal(ElementColor.Green, ((ICollectedByGold)egg).GetColor());
        egg.GoldTileCollected();
        Assert.True(egg.CanBeRemoved());
    }

    [Fact]
    public void AFishJumpsFromTankToTankAndOpensThemUntilNoneIsLeft()
    {
        var board = TestBoard.From(
            """
            G B B B G
            R Aquarium(Fish) G Aquarium R
            G P O P G
            """);
        board.UpdateEmptyCages();

        board.CollectMatches();
        board.AssertPieces("G . . . G\nR . G Aquarium(Fish) R\nG P O P G");

        // The first match emptied x 1 to 3 of the top row, so three new blue pieces are laid there
        // to touch the second tank. With no further tank to jump to, the fish goes as that one
        // opens.
        for (int x = 1; x < 4; x++) board.SpawnElement(Element.Create(ElementType.Pillow, ElementColor.Blue), new(x, 0));
        board.State = GameBoard.BoardState.Matching;
        board.CollectMatches();
        board.AssertPieces("G . . . G\nR . G . R\nG P O P G");
    }
}
