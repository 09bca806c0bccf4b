namespace Noxa.Switcher;

public interface IShuffler
{
    /// <summary>Swaps that, made one after another, give a board without matches and with a move; empty when no try did.</summary>
    List<Move> GetMoves(Element?[,] elements, int seed, int tryCount, bool moveBlockers, bool moveCagedPillows);

    /// <summary>A shuffled copy.</summary>
    Element?[,] GetResult(Element?[,] elements, int seed);
}
