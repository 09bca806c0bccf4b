namespace Noxa.Switcher;

/// <summary>What a cell must offer to movers and new elements. A missing shape stands for a single cell.</summary>
public sealed class GameBoardConstraints(Element?[,] gameBoard, Element?[,] tiles, int boardWidth, int boardHeight)
{
    private readonly Element?[,] gameBoard = gameBoard;
    private readonly int boardWidth = boardWidth;
    private readonly int boardHeight = boardHeight;

    public static bool Minimum2FieldsDistance(Position startPosition, Position newPosition) => throw new NotImplementedException();

    public bool IsPillow(bool[,]? shape, Position pos) => throw new NotImplementedException();

    public bool CanCreateMatch(bool[,]? shape, Position pos) => throw new NotImplementedException();

    public bool CanBeActivatedByNeighbour(bool[,]? shape, Position pos) => throw new NotImplementedException();

    public bool CheckAdjacentRequirements(bool[,]? shape, Position pos) => throw new NotImplementedException();

    public bool CanCreateGoldTileByMatch(bool[,]? shape, Position pos) => throw new NotImplementedException();

    public int CountCanMoveOnSides(bool[,]? shape, Position pos) => throw new NotImplementedException();

    public bool NoEmptyFieldsOnSides(bool[,]? shape, Position pos) => throw new NotImplementedException();

    public bool DiagonalMovementNotBlocked(bool[,]? shape, Position pos) => throw new NotImplementedException();

    public bool NoSameElementInRowNearby(ElementType type, bool[,]? shape, Position pos) => throw new NotImplementedException();

    public bool HasPillowOnEachSide(Position pos) => throw new NotImplementedException();

    public bool CanGenerateOnField(bool[,]? shape, Position pos) => throw new NotImplementedException();

    public bool CollectorUnder(bool[,]? shape, Position pos) => throw new NotImplementedException();
}
