/*
 * Puts the moves of one collection into their order of release, in place. SortElements orders them
 * by cell; the list is then rebuilt, with other pieces pulled forward to the first pillow on their
 * row or column.
 */
using Noxa.Switcher;

namespace Noxa;

/// <summary>The order in which the pieces of one collection leave the board.</summary>
public static partial class TweenHelper
{
    /// <summary>
    /// Scratch lists shared by all calls and emptied before and after use, so calls must not
    /// overlap.
    /// </summary>
    [PerRun] private static readonly List<MoveData> helperList = [];
    [PerRun] private static readonly List<MoveData> secondHelperList = [];

    public static bool HasPillowMoveData(MoveData move) => move.Type == ElementType.Pillow;

    /// <summary>From the right column to the left and downwards; what shares a line with a plain piece goes just before it.</summary>
    public static void SortCollectedPillowsToAnimateThemInRightOrder(List<MoveData> list)
    {
        var sorted = helperList;
        var placed = secondHelperList;
        sorted.Clear();
        placed.Clear();
        sorted.AddRange(list);
        SortElements(sorted);
        list.Clear();
        foreach (var move in sorted)
        {
            if (HasPillowMoveData(move))
                foreach (var other in sorted)
                    if (other != move && !HasPillowMoveData(other) && ShareLine(move.BoardPosition, other.BoardPosition)) Place(other);
            Place(move);
        }
        sorted.Clear();
        placed.Clear();

        void Place(MoveData move)
        {
            if (placed.Contains(move)) return;
            placed.Add(move);
            list.Add(move);
        }
    }

    /// <summary>
    /// Exactly one coordinate has to match: (5, 2) and (3, 2) share a line, two moves in one cell
    /// don't.
    /// </summary>
    private static bool ShareLine(Position a, Position b) => (a.x == b.x) != (a.y == b.y);

    private static void SortElements(List<MoveData> moves)
    {
        for (int i = 0; i < moves.Count - 1; i++)
            for (int j = i + 1; j < moves.Count; j++)
                if (ComesBefore(moves[j], moves[i])) (moves[i], moves[j]) = (moves[j], moves[i]);
    }

    /// <summary>
    /// In one cell, a counting move precedes one that doesn't count. Two that don't count each
    /// precede the other, which plain swapping tolerates.
    /// </summary>
    private static bool ComesBefore(MoveData move, MoveData other)
    {
        var (a, b) = (move.BoardPosition, other.BoardPosition);
        if (a.x != b.x) return a.x > b.x;
        return a.y != b.y ? a.y < b.y : !other.DecreasesAmount;
    }
}
