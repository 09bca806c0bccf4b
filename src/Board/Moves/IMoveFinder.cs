namespace Noxa.Switcher;

public interface IMoveFinder
{
    /// <summary>The move to suggest; null when the board offers none.</summary>
    Move? FindMove(Element?[,] elements);

    /// <summary>Is there any move? Needs no best one, so it may stop at the first.</summary>
    bool HasMove(Element?[,] elements) => FindMove(elements) is not null;

    /// <summary>The list belongs to the finder and changes with the next call.</summary>
    List<Move> FindMoves(Element?[,] gameBoard);
}
