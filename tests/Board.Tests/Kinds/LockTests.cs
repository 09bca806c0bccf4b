/*
 * Checks elements that open or leave only when all their partners have done their part: a monster
 * and its donuts, doors and their panels, tents and their keys. After loading, the partners are
 * hit or matched, then Settle runs a few more collecting steps so that delayed openings show.
 */
namespace Noxa.Switcher.Tests;

public class LockTests
{
    [Fact]
    public void ADonutMonsterLeavesWhenEachDonutIsOpenedAndEaten()
    {
        var board = TestBoard.From(
            """
            B Donut(B) B P R
            G O R DonutMonster .
            R R Donut(R) . .
            G O P G O
            """);
        board.UpdateAfterLoading();
        var monster = (DependencyEater)board.GetPillowAtPosition(new(3, 1))!;

        // Both donuts open in this one pass: the B in row 0 and the R in row 2 each complete a
        // line of three.
        board.CollectMatches();
        Assert.Equal((2f, 2f), (monster.TriggerCount.Needed, monster.TriggerCount.Current));
        Settle(board);
        Assert.Equal(ElementType.None, monster.Type);
    }

    [Fact]
    public void DoorsOpenWhenAllPanelsAreChargedAndThePanelsLeaveWithThem()
    {
        var board = TestBoard.From("FuturisticPanel G FuturisticPanel\nR FuturisticDoor(B) P\nG O R");
        board.UpdateAfterLoading();
        var panels = new[] { board.GetPillowAtPosition(new(0, 0))!, board.GetPillowAtPosition(new(2, 0))! };
        // Two charges fill the first panel. The door must stay shut, since the other one has none
        // yet.
        for (int charge = 0; charge < 2; charge++)
        {
            panels[0].GoldTileCreated();
            Settle(board);
        }
        board.AssertPieces("FuturisticPanel G FuturisticPanel\nR FuturisticDoor(B) P\nG O R");

        // Only now are both panels full. The panels and the door leave together, and the B behind
        // the door stays.
        for (int charge = 0; charge < 2; charge++) panels[1].GoldTileCreated();
        Settle(board);
        board.AssertPieces(". G .\nR B P\nG O R");
    }

    // A lock whose keys were never there stays shut; the remembered colour is the key's, the asked one the lock's.
    [Theory]
    [InlineData("Tent:R(B)", "B")]
    [InlineData("Tent(B)", "Tent(B)")]
    public void ALockWithoutKeysStaysShutUnlessItHasAColour(string tent, string after)
    {
        var board = TestBoard.From($"G {tent} R\nR G P\nG O R");
        board.UpdateAfterLoading();
        Settle(board);
        board.AssertPieces($"G {after} R\nR G P\nG O R");
    }

    private static void Settle(GameBoard board)
    {
        // Several steps are run, so that a lock still shut afterwards is shut for good and not
        // merely slow. The state is set back to Matching before each one.
        for (int step = 0; step < 4; step++)
        {
            board.State = GameBoard.BoardState.Matching;
            board.CollectMatches();
        }
    }
}
