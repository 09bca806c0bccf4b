namespace Noxa.Switcher;

public sealed class BoardShuffler(IMatchFinder matchFinder, IMoveFinder moveFinder) : IShuffler
{
    private readonly IMatchFinder MatchFinder = matchFinder;
    private readonly IMoveFinder MoveFinder = moveFinder;

    public List<Move> GetMoves(Element?[,] elements, int seed, int tryCount, bool moveBlockers, bool moveCagedPillows) =>
        throw new NotImplementedException();

    public Element?[,] GetResult(Element?[,] elements, int seed) => throw new NotImplementedException();
}
