/*
 * Gives a board without moves a new one by recolouring a single plain piece. CreateMove chooses
 * the side to start from and runs Colorize over up to two column ranges, and CheckFieldColorize
 * tries the other colours on each candidate. A colour is accepted when the board reports no match
 * in the row and column around the cell but a swap nearby that would make one. The accepted colour
 * stays on the piece, so a successful call has already changed the board.
 */
namespace Noxa.Switcher;

/// <summary>
/// Searches the board from the bottom up, in turn from the right and from the left, for a piece whose new colour makes a move possible.
/// </summary>
public sealed class MoveCreator : IMoveCreator
{
    /// <summary>
    /// A line of three through a cell reaches at most two cells away from it.
    /// </summary>
    private const int Reach = 2;

    private bool colorizeStartRight;

    public ElementData CreateMove(GameBoard board)
    {
        // Flipped on each call, so the first call starts from the right and the next from the
        // left.
        colorizeStartRight = !colorizeStartRight;
        int half = board.BoardWidth / 2;
        int step = colorizeStartRight ? -1 : 1;
        int first = colorizeStartRight ? board.BoardWidth - 1 : 0;

        // First the half on the starting side, then from the middle on.
        var created = Colorize(board, first, x => colorizeStartRight ? x > half : x <= half, step);
        // On a board 9 wide half is 4. From the right the passes cover columns 8 to 5, then 4 to
        // 0; from the left 0 to 4, then 4 to 8. The second pass starts again at the bottom row.
        return created != ElementData.INVALID ? created : Colorize(board, half, x => x >= 0 && x < board.BoardWidth, step);
    }

    private static ElementData Colorize(GameBoard board, int firstColumn, Predicate<int> isInside, int step)
    {
        for (int y = board.BoardHeight - 1; y >= 0; y--)
        {
            for (int x = firstColumn; isInside(x); x += step)
            {
                var created = CheckFieldColorize(x, y, board);
                if (created != ElementData.INVALID) return created;
            }
        }
        return ElementData.INVALID;
    }

    /// <summary>
    /// Tries the colours at indices 1 to MaxColors of the mapping. The trial colour is written to
    /// the piece itself, because both checks question the board; if none fits, the old colour must
    /// be put back before returning INVALID.
    /// </summary>
    private static ElementData CheckFieldColorize(int x, int y, GameBoard board)
    {
        if (board.GetPillowAtPosition(new(x, y)) is not { Type: ElementType.Pillow, Cage: null } piece) return ElementData.INVALID;
        // The area is clamped to the board: for x = 1 on a board 9 wide it spans columns 0 to 3.
        var from = new Position(Math.Max(x - Reach, 0), Math.Max(y - Reach, 0));
        var to = new Position(Math.Min(x + Reach, board.BoardWidth - 1), Math.Min(y + Reach, board.BoardHeight - 1));
        var before = piece.Color;
        for (int i = 1; i <= board.MaxColors; i++)
        {
            if (board.ColorMapping[i] == before) continue;
            piece.Color = board.ColorMapping[i];
            if (!FindAnyInArea(x, y, from, to, board) && MovePossibleInArea(from, to, board)) return new ElementData(piece, new(x, y));
        }
        piece.Color = before;
        return ElementData.INVALID;
    }

    /// <summary>
    /// Asks only along the row and the column of the repainted cell, as a line that its new colour
    /// completes must run through it.
    /// </summary>
    private static bool FindAnyInArea(int x, int y, Position from, Position to, GameBoard board)
    {
        for (int column = from.x; column <= to.x; column++)
            if (board.MatchExists(column + Reach, column, y, y)) return true;
        for (int row = from.y; row <= to.y; row++)
            if (board.MatchExists(x, x, row, row)) return true;
        return false;
    }

    private static bool MovePossibleInArea(Position from, Position to, GameBoard board)
    {
        // Stopping before to.x and to.y keeps the partner at x + 1 or y + 1 inside the area, and
        // so on the board.
        for (int x = from.x; x < to.x; x++)
            for (int y = from.y; y < to.y; y++)
                if (board.SwapWouldCauseMatch(new(x, y), new(x + 1, y))) return true;
        for (int y = from.y; y < to.y; y++)
            for (int x = from.x; x < to.x; x++)
                if (board.SwapWouldCauseMatch(new(x, y), new(x, y + 1))) return true;
        return false;
    }
}
