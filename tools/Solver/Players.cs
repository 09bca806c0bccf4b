using Noxa.Switcher;

namespace Noxa.Solver;

/// <summary>Chooses what to swap next.</summary>
public abstract class Player
{
    private static readonly Position[] Steps = [new(1, 0), new(0, 1)];

    private readonly MoveFinder finder = new(new MatchFinder());

    /// <summary>Null when the board offers nothing.</summary>
    public Move? Choose(LevelRun run)
    {
        var moves = finder.FindMoves(run.Board.GetBoardForLayer(GameBoard.BoardLayer.Pillows));
        return moves.Count > 0 ? Choose(run, moves) : FindBooster(run.Board);
    }

    protected abstract Move Choose(LevelRun run, List<Move> moves);

    private static Move? FindBooster(GameBoard board)
    {
        for (int y = 0; y < board.BoardHeight; y++)
        {
            for (int x = 0; x < board.BoardWidth; x++)
            {
                var from = new Position(x, y);
                foreach (var step in Steps)
                    if (board.SwapWouldActivateBooster(from, from + step)) return new Move(from, from + step);
            }
        }
        return null;
    }
}

/// <summary>Takes any move.</summary>
public sealed class RandomPlayer(int seed) : Player
{
    private readonly Random random = new(seed);

    protected override Move Choose(LevelRun run, List<Move> moves) => moves[random.Next(moves.Count)];
}

/// <summary>Swaps what the game itself shows after a while.</summary>
public sealed class HintPlayer : Player
{
    protected override Move Choose(LevelRun run, List<Move> moves) => run.Board.GetSuggestedMove() ?? moves[0];
}
