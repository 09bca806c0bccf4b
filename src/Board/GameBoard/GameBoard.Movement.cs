/*
 * Moves elements and answers questions about where they can go.
 * UpdatePreCollectionMovementElements scans the board and hands each fitting element to
 * UpdateMovementElement; if at least one moved, it changes the board's state and may let type
 * changers update. IsMatched reads the current step's data and serves as a filter in
 * UpdateAvailablePillows.
 */
namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    public bool UpdateMovableElements(bool afterSwappables) => throw new NotImplementedException();

    /// <summary>Moves those that also move inside a collection step.</summary>
    public void UpdatePreCollectionMovementElements()
    {
        bool moved = false;
        bool changesType = false;
        for (int y = 0; y < boardHeight; y++)
        {
            for (int x = 0; x < boardWidth; x++)
            {
                // Empty cells fail the pattern as well, so no separate null check is needed.
                if (gameBoard[x, y] is not { HasAbilities: true } element || element is not IPreCollectionMovable) continue;
                // Noted whether or not this element goes on to move: if a type changer stays put
                // and another piece moves, the type changers are still updated below.
                changesType |= element is ITypeChanger;
                // The |= operator makes the call even when moved is already true, so later
                // elements get their turn; a short-circuiting || would stop at the first that
                // moved.
                moved |= UpdateMovementElement(element, false);
            }
        }
        // Without a move the state stays as it was and the type changers are left alone, even if
        // one was seen.
        if (!moved) return;
        state = BoardState.Moving;
        if (changesType) UpdateTypeChangerElements(false);
    }

    public bool UpdateMovementElement(Element? e, bool countMatched) => throw new NotImplementedException();

    public List<Position> GetPositionsAllowedToMoveTo(IMovable movable) => throw new NotImplementedException();

    public static bool CheckProximityRequirements(
        int minDiff,
        Position startPosition,
        Position endPosition) => throw new NotImplementedException();

    /// <summary>
    /// Goes by id among the elements recorded as Matched in the current step, so the answer for the
    /// same piece can change from step to step.
    /// </summary>
    public bool IsMatched(Element p) => ListContainsId(p.Id, -1, StepData.Get(GameBoardStepData.CollectionType.Matched));

    public Position PickNeighboringPosition(Position from, Predicate<Position>? check) => throw new NotImplementedException();

    /// <summary>
    /// Static, so the board's size comes in as arguments and not from the fields of the same names;
    /// check may be null.
    /// </summary>
    public static List<Position> GetNeighbourPositions(
        Position from,
        Predicate<Position>? check,
        int boardWidth,
        int boardHeight) => throw new NotImplementedException();

    public bool PositionCheckMovableCross(Position pos) => throw new NotImplementedException();

    public void RequestMovement(Element toMove, Position toPosition) => throw new NotImplementedException();
}
