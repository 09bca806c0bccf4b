/*
 * Tests how pieces fall. Each call of MovePillows is one pass that moves a piece by at most one
 * cell and returns how many moved, so a full fall takes repeated calls. MovePillows does not
 * refill the board; that is left to SpawnNewPillows.
 */
namespace Noxa.Switcher.Tests;

public class GravityTests
{
    /// <summary>
    /// In the second case the R at (0,2) slips under the blocker first and drops to the bottom,
    /// then the G from the right fills the cell above it. Both side columns sink by one.
    /// </summary>
    public static TheoryData<string, string, string> Falls => new()
    {
        {
            "pieces fall straight down, and aside where they cannot",
            """
            B R .
            . G .
            . . .
            """,
            """
            . . .
            . . .
            B G R
            """
        },
        {
            "cells under a blocker are filled from the sides, in turn",
            """
            B # P
            R # G
            R GrainTile(O) G
            # . #
            # . #
            """,
            """
            . # .
            B # P
            R GrainTile(O) G
            # G #
            # R #
            """
        },
        {
            "holes stop a fall",
            """
            B
            #
            .
            """,
            """
            B
            #
            .
            """
        },
    };

    [Theory]
    [MemberData(nameof(Falls))]
    public void Pieces_come_to_rest(string rule, string before, string after)
    {
        var board = TestBoard.From(before);
        // Ends with the first pass that moves nothing; the work is done in the condition.
        while (board.MovePillows() > 0)
        {
        }
        Assert.NotEmpty(rule);
        board.AssertPieces(after);
    }

    [Fact]
    public void Each_pass_moves_a_piece_by_one_cell_and_tells_of_it()
    {
        var board = TestBoard.From("B\n.\n.");
        var falls = new List<(Position, Position)>();
        board.OnPillowFall += (_, from, to, _, _, _, _, _, _) => falls.Add((from, to));

        Assert.Equal(1, board.MovePillows());
        board.AssertPieces(".\nB\n.");
        Assert.Equal([(new Position(0, 0), new Position(0, 1))], falls);
    }

    [Fact]
    public void Rests_only_after_two_quiet_passes_without_an_empty_top()
    {
        var board = TestBoard.From("B\n.");
        board.State = GameBoard.BoardState.Moving;

        board.MovePillows();
        board.MovePillows();
        board.MovePillows();
        // The first pass moved the B and the next two were quiet, but the top cell is empty, so
        // the board does not rest yet. Once it is filled, one more quiet pass is enough.
        Assert.True(board.PillowsStillFalling());

        board.SpawnNewPillows();
        board.MovePillows();
        Assert.False(board.PillowsStillFalling());
    }
}
