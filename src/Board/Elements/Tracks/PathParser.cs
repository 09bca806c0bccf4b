/*
 * Groups the path tiles of a board into chains, each with its own ChainRoot, and sets the pictures
 * of the ends. Parse scans the board; for a tile not yet in a chain FindEdge looks for a starting
 * tile, ProcessPath collects the chain from there, and CheckForLoops decides whether it is closed.
 * Open chains get both ends rewritten by ConvertEnds. The two sets are shared by the whole scan,
 * so an instance serves one run, which ParsePaths ensures by making a new one.
 */
namespace Noxa.Switcher;

/// <summary>Joins the track tiles of the floor to tracks: rows of tiles from one end to the other, or loops.</summary>
public sealed class PathParser
{
    private static readonly Position Up = new(0, -1);
    private static readonly Position Down = new(0, 1);
    private static readonly Position Left = new(-1, 0);
    private static readonly Position Right = new(1, 0);

    private readonly Element?[,] tiles;
    private readonly int rows;
    private readonly int cols;
    /// <summary>
    /// Tiles already in a chain; the scan skips them, so a track is not built again from its next
    /// tile.
    /// </summary>
    private readonly HashSet<PathTile> parsedElements = [];
    /// <summary>
    /// Tiles that FindEdge has stepped on. The set is not cleared between walks, so starting on
    /// such a tile again yields INVALID at once.
    /// </summary>
    private readonly HashSet<PathTile> edgeSearch = [];

    private PathParser(Element?[,] tiles, int rows, int cols)
    {
        this.tiles = tiles;
        this.rows = rows;
        this.cols = cols;
    }

    public static void ParsePaths(Element?[,] tiles, int rows, int cols) => new PathParser(tiles, rows, cols).Parse();

    /// <summary>The two sides that a tile connects; the ends of a track connect the first only.</summary>
    private static (Position First, Position Second)? GetSides(ChainElement.ChainLayout layout) => layout switch
    {
        ChainElement.ChainLayout.Down => (Right, Up),
        ChainElement.ChainLayout.Left => (Down, Right),
        ChainElement.ChainLayout.Up => (Left, Down),
        ChainElement.ChainLayout.Right => (Up, Left),
        ChainElement.ChainLayout.UpDown => (Up, Down),
        ChainElement.ChainLayout.RightLeft => (Left, Right),
        _ => null,
    };

    private static bool IsStraight(PathTile tile) => tile.Layout is ChainElement.ChainLayout.UpDown or ChainElement.ChainLayout.RightLeft;

    /// <summary>The picture of an end whose only neighbour lies on one side.</summary>
    private static ChainElement.ChainLayout GetEndLayout(ChainElement.ChainLayout layout, Position neighbour) => layout switch
    {
        ChainElement.ChainLayout.Down when neighbour == Right => ChainElement.ChainLayout.Left,
        ChainElement.ChainLayout.Left when neighbour == Down => ChainElement.ChainLayout.Up,
        ChainElement.ChainLayout.Up when neighbour == Left => ChainElement.ChainLayout.Left,
        ChainElement.ChainLayout.Right when neighbour == Up => ChainElement.ChainLayout.Down,
        ChainElement.ChainLayout.UpDown when neighbour == Up => ChainElement.ChainLayout.Down,
        ChainElement.ChainLayout.UpDown when neighbour == Down => ChainElement.ChainLayout.Up,
        ChainElement.ChainLayout.RightLeft when neighbour == Left => ChainElement.ChainLayout.Right,
        ChainElement.ChainLayout.RightLeft when neighbour == Right => ChainElement.ChainLayout.Left,
        _ => layout,
    };

    private void Parse()
    {
        for (int y = 0; y < rows; y++)
        {
            for (int x = 0; x < cols; x++)
            {
                if (TileAt(new(x, y)) is not { } tile || parsedElements.Contains(tile)) continue;
                var edge = FindEdge(new(x, y));
                var root = new ChainRoot();
                // INVALID means that FindEdge had no sides to follow or had stepped on this tile
                // in an earlier walk; the chain then starts at the tile itself.
                ProcessPath(root, edge == Position.INVALID ? new(x, y) : edge);
                if (root.Length < 2) continue;
                // Two tiles side by side can lead to each other and would pass for a loop, so
                // closing needs at least three. The check comes before ConvertEnds, which rewrites
                // the layouts it reads.
                if (root.Length > 2 && CheckForLoops(root))
                {
                    root.MarkAsLoop();
                    continue;
                }
                ConvertEnds(root.Chain[0], root.Chain[1]);
                ConvertEnds(root.Chain[^1], root.Chain[^2]);
            }
        }
    }

    private PathTile? TileAt(Position position) =>
        GameBoard.CheckIfPositionIsOnBoard(position, cols, rows) ? tiles[position.x, position.y] as PathTile : null;

    /// <summary>Walks along the track to one of its ends.</summary>
    private Position FindEdge(Position position)
    {
        // On a loop the walk ends where the connected tiles are all searched. Four body curves
        // around a square, begun at (0,0), lead over (0,1) and (1,1) to (1,0), whose two sides are
        // both searched, so (1,0) is returned.
        while (TileAt(position) is { } tile && edgeSearch.Add(tile))
        {
            if (GetSides(tile.Layout) is not { } sides) return Position.INVALID;
            bool isFollowed = tile.IsBody() || !IsStraight(tile);
            if (isFollowed && IsUnsearched(position + sides.First, tile)) position += sides.First;
            else if (tile.IsBody() && IsUnsearched(position + sides.Second, tile)) position += sides.Second;
            else return position;
        }
        return Position.INVALID;
    }

    private bool IsUnsearched(Position position, PathTile current) =>
        TileAt(position) is { } tile && tile.Type == current.Type && !edgeSearch.Contains(tile);

    private void ProcessPath(ChainRoot root, Position position)
    {
        // Stops off the track, at a tile of another type and at one already in this chain; the
        // last keeps the recursion from turning back or circling for ever.
        if (TileAt(position) is not { } tile || tile.ChainRoot == root || (root.GetHead() is { } head && head.Type != tile.Type)) return;
        root.Add(tile);
        tile.ChainRoot = root;
        parsedElements.Add(tile);
        if (GetSides(tile.Layout) is not { } sides || (!tile.IsBody() && IsStraight(tile))) return;
        ProcessPath(root, position + sides.First);
        if (tile.IsBody()) ProcessPath(root, position + sides.Second);
    }

    /// <summary>Does the last tile lead to the first?</summary>
    private bool CheckForLoops(ChainRoot root)
    {
        var head = root.Chain[0];
        var tail = root.Chain[^1];
        if (GetSides(tail.Layout) is not { } sides) return false;
        var position = FindTilePosition(tail);
        if (tail.IsBody()) return TileAt(position + sides.First) == head || TileAt(position + sides.Second) == head;

        // The end of a curve looks to its second side.
        return !IsStraight((PathTile)tail) && TileAt(position + sides.Second) == head;
    }

    /// <summary>
    /// The difference of the two positions is the side on which the neighbour lies: an UpDown end
    /// at (3,2) with its neighbour at (3,3) gives (0,1), which is Down, and gets the layout Up.
    /// </summary>
    private void ConvertEnds(ChainElement end, ChainElement neighbour)
    {
        end.TypeOfChain = ChainElement.ChainType.Head;
        end.Layout = GetEndLayout(end.Layout, FindTilePosition(neighbour) - FindTilePosition(end));
    }

    private Position FindTilePosition(ChainElement tile)
    {
        for (int y = 0; y < rows; y++)
            for (int x = 0; x < cols; x++)
                if (tiles[x, y] == tile) return new(x, y);
        return Position.INVALID;
    }
}
