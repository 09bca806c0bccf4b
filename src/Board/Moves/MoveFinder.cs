namespace Noxa.Switcher;

public class MoveFinder(IMatchFinder matchFinder) : IMoveFinder
{
    protected IMatchFinder MatchFinder { get; } = matchFinder;

    public Move? FindMove(Element?[,] elements) => throw new NotImplementedException();

    public List<Move> FindMoves(Element?[,] gameBoard) => throw new NotImplementedException();
}
