/*
 * Answers whether a cell, or a shape of cells, suits a mover or a new element. The public checks
 * either hand a test for one cell to Every or Any, or measure the shape and scan the columns
 * beside or below it. The tests read the grid through At, which gives null both for a hole and for
 * a cell off the board. A shape is indexed from its top left cell, which lies at the given
 * position. The object holds on to the grid it was built with, so UseGrids makes a new one for new
 * grids.
 */
namespace Noxa.Switcher;

/// <summary>What a cell must offer to movers and new elements. A missing shape stands for a single cell.</summary>
public sealed class GameBoardConstraints(Element?[,] gameBoard)
{
    /// <summary>
    /// The number of cells that HasPiecesAhead wants in a row.
    /// </summary>
    private const int LineLength = 3;

    /// <summary>
    /// Rows count downwards, so up is minus one in y.
    /// </summary>
    private static readonly Position Up = new(0, -1);
    private static readonly Position Down = new(0, 1);
    private static readonly Position Left = new(-1, 0);
    private static readonly Position Right = new(1, 0);

    /// <summary>The four lines around a cell, each from a corner on.</summary>
    private static readonly (Position Corner, Position Step)[] Borders =
        [(Up + Left, Right), (Up + Right, Down), (Down + Right, Left), (Down + Left, Up)];

    /// <summary>
    /// True from two columns or two rows apart: (1, 1) is too near, (2, 0) is far enough.
    /// </summary>
    public static bool Minimum2FieldsDistance(Position startPosition, Position newPosition)
    {
        var way = newPosition - startPosition;
        return Math.Abs(way.x) > 1 || Math.Abs(way.y) > 1;
    }

    /// <summary>
    /// Cells that the shape leaves out are not looked at.
    /// </summary>
    public bool IsPillow(bool[,]? shape, Position pos) => Every(shape, pos, static (board, cell) => board.IsPillow(cell));

    public bool CanGenerateOnField(bool[,]? shape, Position pos) => IsPillow(shape, pos);

    /// <summary>Could a piece of the right colour complete a line here?</summary>
    public bool CanCreateMatch(bool[,]? shape, Position pos) => Any(shape, pos, static (board, cell) =>
        board.CanBeMatched(cell, Right) || board.CanBeMatched(cell, Down) || board.CanBeMatched(cell, Left)
        || board.CanBeMatched(cell, Up));

    /// <summary>Could a match beside it hit the element?</summary>
    public bool CanBeActivatedByNeighbour(bool[,]? shape, Position pos) => Any(shape, pos, static (board, cell) =>
    {
        // Walks the ring around the cell side by side. For the cell (4, 4) the first side needs a
        // usable corner at (3, 3) and matchable pieces at (4, 3) and (5, 3).
        foreach (var (corner, step) in Borders)
            if (board.CanBeMatched(cell + corner, step)) return true;
        return false;
    });

    /// <summary>Is there room beside it for a line at all?</summary>
    public bool CheckAdjacentRequirements(bool[,]? shape, Position pos) => Any(shape, pos, static (board, cell) =>
    {
        // Weaker than CanBeMatched: the two cells after the corner need only hold some element,
        // whatever it is.
        foreach (var (corner, step) in Borders)
            if (board.IsUsableCorner(cell + corner) && board.At(cell + corner + step) is not null
                && board.At(cell + corner + step + step) is not null)
                return true;
        return false;
    });

    /// <summary>Could a match send gold tiles here?</summary>
    public bool CanCreateGoldTileByMatch(bool[,]? shape, Position pos) => Any(shape, pos, static (board, cell) =>
        board.HasPiecesAhead(cell, Up) || board.HasPiecesAhead(cell, Right) || board.HasPiecesAhead(cell, Down)
        || board.HasPiecesAhead(cell, Left));

    /// <summary>On how many sides does nothing stand fast?</summary>
    public int CountCanMoveOnSides(bool[,]? shape, Position pos)
    {
        // At x = 3 and a width of 2, the columns 2 and 5 are checked. The board's edge counts as
        // standing fast, because At gives null there.
        var (width, height) = Measure(shape);
        return (CanMoveOnSide(pos.x - 1, pos.y, height) ? 1 : 0) + (CanMoveOnSide(pos.x + width, pos.y, height) ? 1 : 0);
    }

    /// <summary>One side without holes is enough.</summary>
    public bool NoEmptyFieldsOnSides(bool[,]? shape, Position pos)
    {
        var (width, height) = Measure(shape);
        return NoEmptyFieldOnSide(pos.x - 1, pos.y, height) || NoEmptyFieldOnSide(pos.x + width, pos.y, height);
    }

    /// <summary>Does nothing beside it live on what slides past the cell?</summary>
    public bool DiagonalMovementNotBlocked(bool[,]? shape, Position pos) => Every(shape, pos, static (board, cell) =>
        cell.y == 0 || board.At(cell + Up) is not null
        || !(board.IsHoleUnderElement(cell + Left) || board.IsHoleUnderElement(cell + Right)));

    /// <summary>
    /// Looks to the left and right only; the same type above or below does no harm.
    /// </summary>
    public bool NoSameElementInRowNearby(ElementType type, bool[,]? shape, Position pos)
    {
        var (width, height) = Measure(shape);
        for (int i = 0; i < width; i++)
        {
            for (int j = 0; j < height; j++)
            {
                // Without a shape the comparison is null == false, which is false, so the single
                // cell is checked.
                if (shape?[i, j] == false) continue;
                var cell = new Position(pos.x + i, pos.y + j);
                if (At(cell + Left)?.Type == type || At(cell + Right)?.Type == type) return false;
            }
        }
        return true;
    }

    /// <summary>
    /// On the edge of the board this is false, since a cell off the board is no pillow.
    /// </summary>
    public bool HasPillowOnEachSide(Position pos) =>
        IsPillow(pos + Up) && IsPillow(pos + Down) && IsPillow(pos + Left) && IsPillow(pos + Right);

    /// <summary>Does anything below it need to come up this way?</summary>
    public bool CollectorUnder(bool[,]? shape, Position pos)
    {
        // Starts in the row below the shape's full height and goes down to the bottom, in every
        // column of its width, even where the shape has gaps.
        var (width, height) = Measure(shape);
        for (int i = 0; i < width; i++)
            for (int y = pos.y + height; y < gameBoard.GetLength(1); y++)
                if (At(new(pos.x + i, y)) is { } element && (element is ISwappableCartCollector || element.Type == ElementType.Rocket))
                    return true;
        return false;
    }

    private static (int Width, int Height) Measure(bool[,]? shape) => shape is null ? (1, 1) : (shape.GetLength(0), shape.GetLength(1));

    /// <summary>
    /// Callers may pass neighbours without checking bounds first. Whoever must tell a hole from the
    /// outside asks for the bounds too, as IsHoleUnderElement does.
    /// </summary>
    private Element? At(Position cell) =>
        GameBoard.CheckIfPositionIsOnBoard(cell, gameBoard.GetLength(0), gameBoard.GetLength(1)) ? gameBoard[cell.x, cell.y] : null;

    /// <summary>
    /// The test gets this object as an argument, so the lambdas can be static and need no closure
    /// on each call. A shape without any set cell passes.
    /// </summary>
    private bool Every(bool[,]? shape, Position pos, Func<GameBoardConstraints, Position, bool> check)
    {
        if (shape is null) return check(this, pos);
        for (int i = 0; i < shape.GetLength(0); i++)
            for (int j = 0; j < shape.GetLength(1); j++)
                if (shape[i, j] && !check(this, new(pos.x + i, pos.y + j))) return false;
        return true;
    }

    /// <summary>
    /// The counterpart of Every stops at the first hit; a shape without any set cell fails here.
    /// </summary>
    private bool Any(bool[,]? shape, Position pos, Func<GameBoardConstraints, Position, bool> check)
    {
        if (shape is null) return check(this, pos);
        for (int i = 0; i < shape.GetLength(0); i++)
            for (int j = 0; j < shape.GetLength(1); j++)
                if (shape[i, j] && check(this, new(pos.x + i, pos.y + j))) return true;
        return false;
    }

    private bool IsPillow(Position cell) => At(cell)?.Type == ElementType.Pillow;

    /// <summary>
    /// Colours are not compared, so two matchable neighbours need not match each other.
    /// </summary>
    private bool IsMatchable(Position cell) =>
        At(cell) is { } element && (element.Type == ElementType.Pillow || (element.Matchable is { } matchable && matchable.CanBeMatched()));

    /// <summary>
    /// The type is asked first, so an empty cell is usable whatever it says about blocking.
    /// </summary>
    private bool IsUsableCorner(Position cell) =>
        At(cell) is { } element && (element.Type == ElementType.None || !element.IsBlockingTilesCreation());

    /// <summary>
    /// The corner need not be matchable itself, as the missing piece may still come there.
    /// CanCreateMatch passes the cell itself as the corner.
    /// </summary>
    private bool CanBeMatched(Position corner, Position step) =>
        IsUsableCorner(corner) && IsMatchable(corner + step) && IsMatchable(corner + step + step);

    /// <summary>
    /// The start cell is not tested. From (4, 4) upwards the cells (4, 3), (4, 2) and (4, 1) count;
    /// from y = 2 the third lies off the board and the answer is false.
    /// </summary>
    private bool HasPiecesAhead(Position pos, Position step)
    {
        var cell = pos;
        for (int count = 0; count < LineLength; count++)
        {
            cell += step;
            if (At(cell) is not { } element || (element.IsBlockingTilesCreation() && element.Type != ElementType.None)) return false;
            // A caged piece counts by what is inside, and a cage without content by its own type.
            if ((element.Cage?.ElementInCage ?? element).Type != ElementType.Pillow) return false;
        }
        return true;
    }

    /// <summary>
    /// One hole, one cell off the board or one fixed piece in these rows spoils the whole side.
    /// </summary>
    private bool CanMoveOnSide(int x, int posY, int height)
    {
        for (int y = posY; y < posY + height; y++)
            if (At(new(x, y)) is not { } element || !(element.CanMove() || element.Type == ElementType.None)) return false;
        return true;
    }

    private bool NoEmptyFieldOnSide(int x, int posY, int height)
    {
        for (int y = posY; y < posY + height; y++)
            if (At(new(x, y)) is null) return false;
        return true;
    }

    /// <summary>
    /// Only a hole on the board counts, and only with an element right above it.
    /// </summary>
    private bool IsHoleUnderElement(Position cell) =>
        GameBoard.CheckIfPositionIsOnBoard(cell, gameBoard.GetLength(0), gameBoard.GetLength(1)) && At(cell) is null
        && At(cell + Up) is not null;
}
