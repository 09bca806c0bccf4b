namespace Noxa.Switcher;

/// <summary>Where pieces stand and come again, as long as certain cells are closed.</summary>
internal sealed class LevelGround
{
    public const int LineLength = 3;

    public static readonly Position[] Around = [new(0, -1), new(-1, 0), new(1, 0), new(0, 1)];

    private readonly Preset preset;
    private readonly HashSet<Position> walls;
    private readonly HashSet<Position> fed = [];

    public LevelGround(Preset preset, HashSet<Position> walls)
    {
        (this.preset, this.walls) = (preset, walls);
        foreach (var cell in CellsOf(preset))
            if (IsOpen(cell) && IsReached(cell)) fed.Add(cell);
    }

    /// <summary>Row by row.</summary>
    public static IEnumerable<Position> CellsOf(Preset preset) =>
        Enumerable.Range(0, preset.Columns * preset.Rows).Select(i => new Position(i % preset.Columns, i / preset.Columns));

    /// <summary>New pieces come into the cell, or through it.</summary>
    public bool IsFed(Position cell) => fed.Contains(cell);

    public bool IsHole(Position cell) => FloorOf(cell) == GameBoard.CellState.Blocked;

    /// <summary>How many matches can be made with pieces of these cells at most.</summary>
    public float MatchesAt(IReadOnlyCollection<Position> cells)
    {
        if (cells.Any(IsFed)) return float.PositiveInfinity;
        // The pieces of the start are all that such a place has.
        var region = new HashSet<Position>();
        var next = new Stack<Position>(cells.Where(IsOpen));
        bool isShut = true;
        while (next.TryPop(out var cell))
        {
            if (IsFed(cell)) isShut = false;
            else if (region.Add(cell))
                foreach (var step in Around)
                    if (IsOpen(cell + step)) next.Push(cell + step);
        }
        return isShut ? region.Count / LineLength : region.Count;
    }

    /// <summary>The board has room for a match there.</summary>
    public bool HasLine(Position cell) => Room(cell, new(1, 0)) >= LineLength || Room(cell, new(0, 1)) >= LineLength;

    private bool IsReached(Position cell)
    {
        bool isGap = FloorOf(cell) == GameBoard.CellState.Passable;
        if (cell.y == 0) return !isGap;
        return IsFed(cell + new Position(0, -1)) || (!isGap && (Slides(new(-1, -1)) || Slides(new(1, -1))));

        bool Slides(Position from) => IsFed(cell + from) && FloorOf(cell + from) != GameBoard.CellState.Passable;
    }

    private int Room(Position cell, Position step) => 1 + Reach(cell, step) + Reach(cell, default(Position) - step);

    private int Reach(Position cell, Position step)
    {
        for (int reach = 0; ; reach++)
            if (!IsOpen(cell += step) || FloorOf(cell) == GameBoard.CellState.Passable) return reach;
    }

    public bool IsOpen(Position cell) => !IsHole(cell) && !walls.Contains(cell);

    private GameBoard.CellState FloorOf(Position cell) => LevelCheck.StateAt(preset, cell.x, cell.y);
}
