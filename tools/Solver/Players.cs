using Noxa.Switcher;

namespace Noxa.Solver;

/// <summary>Chooses what to swap next.</summary>
public abstract class Player
{
    private static readonly Position[] Steps = [new(1, 0), new(0, 1)];

    /// <summary>Null when the board offers nothing.</summary>
    public Move? Choose(LevelRun run)
    {
        var pieces = run.Board.GetBoardForLayer(GameBoard.BoardLayer.Pillows);
        return ChooseMatch(pieces) ?? FindBooster(run.Board, pieces);
    }

    protected abstract Move? ChooseMatch(Element?[,] pieces);

    private static Move? FindBooster(GameBoard board, Element?[,] pieces)
    {
        for (int y = 0; y < pieces.GetLength(1); y++)
        {
            for (int x = 0; x < pieces.GetLength(0); x++)
            {
                var from = new Position(x, y);
                foreach (var step in Steps)
                    if (board.SwapWouldActivateBooster(from, from + step)) return new Move(from, from + step);
            }
        }
        return null;
    }
}

/// <summary>Takes the move that does most for the goals at once, as an attentive player would.</summary>
public sealed class GreedyPlayer(IGameState state) : Player
{
    private readonly ScoringMoveFinder finder = new(new MatchFinder(), state);

    protected override Move? ChooseMatch(Element?[,] pieces) => finder.FindMove(pieces);
}

/// <summary>Takes any move.</summary>
public sealed class RandomPlayer(int seed) : Player
{
    private readonly Random random = new(seed);
    private readonly MoveFinder finder = new(new MatchFinder());

    protected override Move? ChooseMatch(Element?[,] pieces) => finder.FindMoves(pieces) is { Count: > 0 } moves ? moves[random.Next(moves.Count)] : null;
}
