/*
 * Holds a cell's two coordinates as a value, with the arithmetic, comparisons and searches that
 * work on cells. Equals and both operators go by x and y alone, and GetHashCode agrees with them,
 * so equal cells find each other in sets and dictionaries. Both FindClosestPosition overloads
 * share ClosestIndex, which measures with Distance. Because y grows downwards, the cell above has
 * the smaller y.
 */
namespace Noxa.Switcher;

/// <summary>A cell of the board: x counts columns from the left, y rows from the top.</summary>
public struct Position(int x, int y) : IEquatable<Position>
{
    /// <summary>Stands for no cell.</summary>
    public static readonly Position INVALID = new(-1, -1);

    public int x = x;
    public int y = y;

    /// <summary>
    /// Straight-line length: from (1,1) to (4,5) it is 5, where Difference counts 3 + 4 = 7 steps
    /// along rows and columns.
    /// </summary>
    public static float Distance(Position a, Position b)
    {
        float dx = b.x - a.x;
        float dy = b.y - a.y;
        return MathF.Sqrt(dx * dx + dy * dy);
    }

    public static int Difference(Position a, Position b) => Math.Abs(a.x - b.x) + Math.Abs(a.y - b.y);

    /// <summary>
    /// Needs at least one position, since the index it looks up is 0 even for an empty span. The
    /// list overload answers an empty list with the target itself.
    /// </summary>
    public static Position FindClosestPosition(Position target, ReadOnlySpan<Position> positions) =>
        positions[ClosestIndex(target, positions)];

    public static Position FindClosestPosition(Position target, List<Position> positions) =>
        positions.Count == 0
            ? target
            : positions[ClosestIndex(target, System.Runtime.InteropServices.CollectionsMarshal.AsSpan(positions))];

    /// <summary>The middle of the box around the cells.</summary>
    public static Position CalculateCenter(ReadOnlySpan<Position> positions)
    {
        // The maxima start at 0, so the cells must not have negative coordinates.
        int minX = int.MaxValue, minY = int.MaxValue, maxX = 0, maxY = 0;
        foreach (var position in positions)
        {
            minX = Math.Min(minX, position.x);
            minY = Math.Min(minY, position.y);
            maxX = Math.Max(maxX, position.x);
            maxY = Math.Max(maxY, position.y);
        }
        // Integer division drops the half: columns 1 and 4 give 2.
        return new((minX + maxX) / 2, (minY + maxY) / 2);
    }

    /// <summary>
    /// True only within the same column and never for the cell itself; the three checks below are
    /// just as strict.
    /// </summary>
    public static bool IsAbove(Position center, Position check) => check.x == center.x && check.y < center.y;

    public static bool IsBelow(Position center, Position check) => check.x == center.x && check.y > center.y;

    public static bool IsOnLeft(Position center, Position check) => check.y == center.y && check.x < center.x;

    public static bool IsOnRight(Position center, Position check) => check.y == center.y && check.x > center.x;

    public static bool operator ==(Position left, Position right) => left.x == right.x && left.y == right.y;

    public static bool operator !=(Position left, Position right) => !(left == right);

    public static Position operator +(Position left, Position right) => new(left.x + right.x, left.y + right.y);

    public static Position operator -(Position left, Position right) => new(left.x - right.x, left.y - right.y);

    public readonly bool Equals(Position other) => this == other;

    public override readonly bool Equals(object? o) => o is Position other && this == other;

    /// <summary>
    /// Distinct for rows 0 to 9999, as (3,7) gives 30007; unchecked lets large values wrap instead
    /// of throwing.
    /// </summary>
    public override readonly int GetHashCode() => unchecked(y + x * 10000);

    public override readonly string ToString() => $"({x},{y})";

    private static int ClosestIndex(Position target, ReadOnlySpan<Position> positions)
    {
        float best = float.MaxValue;
        int index = 0;
        for (int i = 0; i < positions.Length; i++)
        {
            float distance = Distance(target, positions[i]);
            // Skipping equal distances lets the earliest of several closest cells win, so the
            // result depends on the order of the list.
            if (distance >= best) continue;
            best = distance;
            index = i;
        }
        return index;
    }
}
