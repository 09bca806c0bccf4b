/*
 * Decides whether a piece may be swapped into a neighbouring cell, and declares the update of
 * swappable elements and a count of fields in a direction.
 */
namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    public bool UpdateSwapableElements(bool collectors, bool cartCollectors) => throw new NotImplementedException();

    /// <summary>
    /// Judges the occupant alone. CanSwapIntoDirection lets a cell without any piece pass before it
    /// asks here.
    /// </summary>
    public static bool CanSwapInto(Element? toSwap) =>
        toSwap.CanMove() || toSwap?.Type == ElementType.None || toSwap is IPassThruWithFallingAllowed;

    /// <summary>Is the way ahead free? It is at the edge of the board, too.</summary>
    public bool CanSwapIntoDirection(Position position, Direction direction) =>
        GetPillowAtPosition(position + DirectionToPositionDirection(direction)) is not { } ahead || CanSwapInto(ahead);

    public int CalculateFieldsInDirection(
        Position position,
        Direction direction,
        bool ignoreElements) => throw new NotImplementedException();
}
