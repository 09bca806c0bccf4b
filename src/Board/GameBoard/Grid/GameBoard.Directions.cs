/*
 * Translates directions into steps on a grid whose y grows downwards, and tests positions against
 * a direction or the edges of the board.
 */
namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    /// <summary>The step to the next cell; INVALID for a direction that is none.</summary>
    public static Position DirectionToPositionDirection(Direction direction) => direction switch
    {
        Direction.Down or Direction.UpDown => new(0, 1),
        Direction.Up => new(0, -1),
        Direction.Left => new(-1, 0),
        Direction.Right or Direction.LeftRight => new(1, 0),
        _ => Position.INVALID,
    };

    /// <summary>
    /// Down gives Up through the last case, and so do None, UpDown and LeftRight, which have no
    /// reverse of their own.
    /// </summary>
    public static Direction GetReverseDirection(Direction dir) => dir switch
    {
        Direction.Up => Direction.Down,
        Direction.Left => Direction.Right,
        Direction.Right => Direction.Left,
        _ => Direction.Up,
    };

    /// <summary>
    /// The two double directions ask only for the same column or row, so the start itself passes.
    /// </summary>
    public static bool IsPositionInDesiredDirection(Position position, Position startFrom, Direction direction) => direction switch
    {
        Direction.None => true,
        Direction.Down => Position.IsBelow(startFrom, position),
        Direction.Up => Position.IsAbove(startFrom, position),
        Direction.Left => Position.IsOnLeft(startFrom, position),
        Direction.Right => Position.IsOnRight(startFrom, position),
        Direction.UpDown => position.x == startFrom.x,
        Direction.LeftRight => position.y == startFrom.y,
        _ => false,
    };

    /// <summary>
    /// As an unsigned number -1 becomes 4294967295, so one comparison for each axis rejects
    /// negative values too.
    /// </summary>
    public static bool CheckIfPositionIsOnBoard(Position position, int boardWidth, int boardHeight) =>
        (uint)position.x < (uint)boardWidth && (uint)position.y < (uint)boardHeight;

    private bool IsOnBoard(Position position) => CheckIfPositionIsOnBoard(position, boardWidth, boardHeight);
}
