/*
 * Tests each pair of neighbouring cells for a swap that leaves a match on the board. Read takes a
 * snapshot of colours and swappable elements, and SwapWouldCauseMatch tries swaps on the colours
 * alone. HasMove stops at the first hit, while FindAll also performs each successful swap on the
 * caller's array, has it valued, and undoes it. Subclasses change the choice through
 * EstimateBoardValue and GetBestMove. The snapshot and the lists are shared fields, so a search
 * must finish before the next begins on the same instance.
 */
namespace Noxa.Switcher;

/// <summary>Finds every swap that makes a match. Prefers purple lines, then swaps from side to side.</summary>
public class MoveFinder(IMatchFinder matchFinder) : IMoveFinder
{
    /// <summary>
    /// Right and down are enough: the swap to the left or upwards is the same pair seen from the
    /// other cell. IsHorizontal relies on the first entry being the step to the right.
    /// </summary>
    private static readonly Position[] Steps = [new(1, 0), new(0, 1)];

    private readonly MatchColors colors = new();
    /// <summary>
    /// Kept apart from allMoves, so that FindMove doesn't overwrite a list that FindMoves has
    /// handed out.
    /// </summary>
    private readonly List<Move> found = [];
    private readonly List<Move> allMoves = [];
    private readonly List<Move> movesThatWillCausePurpleMatch = [];

    /// <summary>What each cell offers to a swap; null when it can't be swapped.</summary>
    private Element?[,] swappable = new Element?[0, 0];
    private bool hasPurple;
    /// <summary>
    /// Set when the board has a match before any swap. Such a match counts for the swaps too, which
    /// makes SwapWouldCauseMatch look beyond the two cells.
    /// </summary>
    private bool hasStandingMatch;

    protected IMatchFinder MatchFinder { get; } = matchFinder;

    public Move? FindMove(Element?[,] elements)
    {
        FindAll(elements, found);
        return GetBestMove(found, movesThatWillCausePurpleMatch);
    }

    /// <summary>
    /// Works on the snapshot only: the caller's array isn't touched and no move is valued, which
    /// makes it cheaper than FindMove.
    /// </summary>
    public bool HasMove(Element?[,] elements)
    {
        Read(elements);
        for (int y = 0; y < colors.Height; y++)
            for (int x = 0; x < colors.Width; x++)
                if (SwapWouldCauseMatch(new(x, y), new(x + 1, y)) || SwapWouldCauseMatch(new(x, y), new(x, y + 1))) return true;
        return false;
    }

    public List<Move> FindMoves(Element?[,] gameBoard)
    {
        FindAll(gameBoard, allMoves);
        return allMoves;
    }

    /// <summary>What a cell shows to the player.</summary>
    protected static Element? GetElementAt(Element?[,] elements, Position position)
    {
        if (!GameBoard.CheckIfPositionIsOnBoard(position, elements.GetLength(0), elements.GetLength(1))) return null;
        var element = elements[position.x, position.y];
        return element?.PassThru is { } cover && cover.IsPassThru() ? cover.GetElementUnderneath() : element;
    }

    /// <summary>What the board is worth after a swap.</summary>
    protected virtual int EstimateBoardValue(Element?[,] elements) => 0;

    /// <summary>
    /// Returns null for an empty list. Only a strictly better move replaces the best, so of equals
    /// the first in scan order stays: upper rows first, then from left to right.
    /// </summary>
    protected virtual Move? GetBestMove(List<Move> moves, List<Move> purpleMoves)
    {
        Move? best = null;
        foreach (var move in moves)
            if (best is null || IsBetter(move, best, purpleMoves)) best = move;
        return best;
    }

    private static bool IsBetter(Move move, Move best, List<Move> purpleMoves)
    {
        bool isPurple = purpleMoves.Contains(move);
        // Purple decides first, and the direction matters only between two moves that agree on it.
        // The lookup goes by the cells of a move, not its value.
        if (isPurple != purpleMoves.Contains(best)) return isPurple;
        return IsHorizontal(move) && !IsHorizontal(best);
    }

    private static bool IsHorizontal(Move move) => move.To - move.From == Steps[0];

    private static void Swap(Element?[,] elements, Position from, Position to) =>
        (elements[from.x, from.y], elements[to.x, to.y]) = (elements[to.x, to.y], elements[from.x, from.y]);

    private void FindAll(Element?[,] elements, List<Move> moves)
    {
        moves.Clear();
        movesThatWillCausePurpleMatch.Clear();
        Read(elements);
        for (int y = 0; y < colors.Height; y++)
        {
            for (int x = 0; x < colors.Width; x++)
            {
                foreach (var step in Steps)
                {
                    var from = new Position(x, y);
                    var to = from + step;
                    if (!SwapWouldCauseMatch(from, to)) continue;
                    // Valuing and the purple test read the array as it is after the swap, so both
                    // must come before the swap back. The next pair then starts from the original
                    // board.
                    Swap(elements, from, to);
                    var move = Move.ToNeighbour(from, step.x != 0, EstimateBoardValue(elements));
                    moves.Add(move);
                    if (hasPurple && HasPurpleMatch(elements)) movesThatWillCausePurpleMatch.Add(move);
                    Swap(elements, from, to);
                }
            }
        }
    }

    /// <summary>
    /// The colours come first: their size shapes swappable, and HasMatch at the end reads them. An
    /// array of the right size is reused, since each of its cells is overwritten.
    /// </summary>
    private void Read(Element?[,] elements)
    {
        colors.Read(elements);
        if (swappable.GetLength(0) != colors.Width || swappable.GetLength(1) != colors.Height)
            swappable = new Element?[colors.Width, colors.Height];
        hasPurple = false;
        for (int x = 0; x < colors.Width; x++)
        {
            for (int y = 0; y < colors.Height; y++)
            {
                var element = GetElementAt(elements, new(x, y));
                swappable[x, y] = Element.CanSwap(element) ? element : null;
                // Without a purple element on show, FindAll can skip a search of the whole board
                // for each move.
                hasPurple |= element?.Color == ElementColor.Purple;
            }
        }
        hasStandingMatch = HasMatch();
    }

    private bool SwapWouldCauseMatch(Position from, Position to)
    {
        // Only the right and bottom edges need a check, as callers pass a cell of the board and
        // its neighbour to the right or below.
        if (to.x >= colors.Width || to.y >= colors.Height) return false;
        if (swappable[from.x, from.y] is not { } first || swappable[to.x, to.y] is not { } second || first == second) return false;
        byte firstColor = colors[from.x, from.y];
        byte secondColor = colors[to.x, to.y];
        // Swapping equal colours leaves the picture as it was, so it can have a match only if one
        // stood before.
        if (firstColor == secondColor && !hasStandingMatch) return false;
        // In a row 1 1 2 1, swapping the last two gives 1 1 1 2, and the third cell now has two
        // equals to its left. The answer is kept in a local so that both colours can be restored
        // before returning; later pairs depend on that.
        colors[from.x, from.y] = secondColor;
        colors[to.x, to.y] = firstColor;

        // A new line runs through one of the two cells. One that stood before counts as well, wherever it is.
        bool matches = colors.IsInLine(from.x, from.y) || colors.IsInLine(to.x, to.y) || (hasStandingMatch && HasMatch());
        colors[from.x, from.y] = firstColor;
        colors[to.x, to.y] = secondColor;
        return matches;
    }

    private bool HasMatch()
    {
        for (int y = 0; y < colors.Height; y++)
            for (int x = 0; x < colors.Width; x++)
                if (colors.IsInLine(x, y)) return true;
        return false;
    }

    private bool HasPurpleMatch(Element?[,] elements)
    {
        // The first cell of a match speaks for all, because a line consists of one colour number.
        foreach (var match in MatchFinder.FindMatches(elements, true, -1, -1, -1, -1))
            if (GetElementAt(elements, match.Position)?.Color == ElementColor.Purple) return true;
        return false;
    }
}
