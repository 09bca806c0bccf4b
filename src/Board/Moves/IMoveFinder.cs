namespace Noxa.Switcher;

public interface IMoveFinder
{
    /// <summary>The move to suggest; null when the board offers none.</summary>
    Move? FindMove(Element?[,] elements);

    List<Move> FindMoves(Element?[,] gameBoard);
}
