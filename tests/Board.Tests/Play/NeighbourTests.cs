/*
 * Makes matches next to blockers on small drawn boards and checks how often a blocker hears of
 * them. The tests put a witness on a TestBoard, run CollectMatches or HandleNeighbourActivation
 * and then read what the witness noted or how many hits it took. The last test needs no witness:
 * it calls RemoveElement with a position and an id and looks at the types that remain.
 */
namespace Noxa.Switcher.Tests;

public class NeighbourTests
{
    [Fact]
    public void A_blocker_hears_of_each_touching_match_once_and_of_each_touching_cell()
    {
        // The row and the column of B share a corner, so they are one combination of two matches.
        // Cell (1,1) touches one B above and one to its left, hence two neighbours and two "match"
        // entries. Cell (3,1) touches only O and R, which match nothing.
        var board = TestBoard.From(
            """
            B B B O
            B . R .
            B P R O
            O R G G
            """);
        var inCorner = board.Put(new Witness(), 1, 1);
        var apart = board.Put(new Witness(), 3, 1);

        board.CollectMatches();

        Assert.Equal(["combinations 1, neighbours 2", "match", "match"], inCorner.Heard);
        Assert.Empty(apart.Heard);
    }

    [Fact]
    public void A_blocker_that_has_had_enough_is_hit_no_more()
    {
        // Two matches of B touch (1,1) again, but the first hit uses up HitsToLeave, so the second
        // must find nothing left to hit.
        var board = TestBoard.From("B B B\nB . R\nB R G");
        var blocker = board.Put(new Witness { HitsToLeave = 1 }, 1, 1);

        board.CollectMatches();

        Assert.Equal(1, blocker.Hits);
        Assert.Equal(ElementType.None, blocker.Type);
    }

    [Fact]
    public void A_big_element_is_hit_once_by_all_that_touches_it()
    {
        // The rows of B and G are two combinations, one above and one below the four blank cells,
        // yet they may bring only one "match".
        var board = TestBoard.From(
            """
            B B B O
            . . R R
            . . P O
            G G G R
            """);
        var big = board.Put(new BigWitness(), 0, 1);

        board.CollectMatches();

        Assert.Equal(["combinations 2, neighbours 2", "match"], big.Heard);
    }

    [Fact]
    public void The_sweep_of_a_bonus_hits_each_time_but_counts_once()
    {
        var board = TestBoard.From("B R\nR B");
        var blocker = board.Put(new Witness(), 0, 0);

        // Both calls share one StepData that is not reset in between, so the second adds a hit but
        // no further combination or neighbour.
        board.HandleNeighbourActivation(board.StepData, default, true);
        board.HandleNeighbourActivation(board.StepData, default, true);

        Assert.Equal(["combinations 1, neighbours 1", "match", "match"], blocker.Heard);
    }

    [Fact]
    public void Removes_only_what_still_stands_there()
    {
        var board = TestBoard.From("B WandBooster(R)");
        var piece = board.GetPillowAtPosition(default)!;
        var wand = board.GetPillowAtPosition(new(1, 0))!;
        var content = wand.Cage!.ElementInCage!;

        // The id is the wand's but the cell is the piece's, so nothing may go.
        board.RemoveElement(default, wand.Id, GameBoard.BoardLayer.Pillows);
        Assert.Equal(ElementType.Pillow, piece.Type);

        // Cell and id agree now, and the cage takes its content along.
        board.RemoveElement(new(1, 0), wand.Id, GameBoard.BoardLayer.Pillows);
        Assert.Equal((ElementType.None, ElementType.None), (wand.Type, content.Type));
    }
}
