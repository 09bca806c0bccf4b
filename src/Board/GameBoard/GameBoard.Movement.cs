namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    public bool UpdateMovableElements(bool afterSwappables) => throw new NotImplementedException();

    public void UpdatePreCollectionMovementElements() => throw new NotImplementedException();

    public bool UpdateMovementElement(Element? e, bool countMatched) => throw new NotImplementedException();

    public List<Position> GetPositionsAllowedToMoveTo(IMovable movable) => throw new NotImplementedException();

    public static bool CheckProximityRequirements(
        int minDiff,
        Position startPosition,
        Position endPosition) => throw new NotImplementedException();

    public bool IsMatched(Element p) => throw new NotImplementedException();

    public Position PickNeighboringPosition(Position from, Predicate<Position>? check) => throw new NotImplementedException();

    public static List<Position> GetNeighbourPositions(
        Position from,
        Predicate<Position>? check,
        int boardWidth,
        int boardHeight) => throw new NotImplementedException();

    public bool PositionCheckMovableCross(Position pos) => throw new NotImplementedException();

    public void RequestMovement(Element toMove, Position toPosition) => throw new NotImplementedException();
}
