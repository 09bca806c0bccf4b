using Noxa.Switcher;
using static Noxa.Switcher.GameBoard;

namespace Noxa.Solver;

/// <summary>What a board has offered its player over a whole game, in sums over all turns.</summary>
public readonly record struct Supply(int Turns, int NarrowTurns, int Rescues, int EmptyCells)
{
    /// <summary>With no more moves than that, the board chooses and not the player.</summary>
    private const int Narrow = 2;

    public static Supply operator +(Supply one, Supply other) =>
        new(one.Turns + other.Turns, one.NarrowTurns + other.NarrowTurns, one.Rescues + other.Rescues, one.EmptyCells + other.EmptyCells);

    /// <summary>One turn, on a board at rest.</summary>
    public static Supply Of(GameBoard board, int moves) => new(1, moves <= Narrow ? 1 : 0, 0, CountEmpty(board));

    /// <summary>Cells that a piece could fall into, but none does.</summary>
    private static int CountEmpty(GameBoard board)
    {
        int count = 0;
        var floor = board.GetBoardForLayer(BoardLayer.Tiles);
        for (int x = 0; x < board.BoardWidth; x++)
            for (int y = 0; y < board.BoardHeight; y++)
                if (floor[x, y]?.Type != ElementType.PassingTile && board.IsAvailable(x, y)) count++;
        return count;
    }
}
