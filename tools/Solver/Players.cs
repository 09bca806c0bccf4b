using Noxa.Switcher;

namespace Noxa.Solver;

/// <summary>Chooses what to swap next.</summary>
public abstract class Player
{
    private static readonly Position[] Steps = [new(1, 0), new(0, 1)];

    private readonly MoveFinder finder = new(new MatchFinder());

    /// <summary>How many swaps there were to choose from last.</summary>
    public int MovesSeen { get; private set; }

    /// <summary>Null when the board offers nothing.</summary>
    public virtual Move? Choose(LevelRun run)
    {
        var moves = finder.FindMoves(run.Board.GetBoardForLayer(GameBoard.BoardLayer.Pillows));
        MovesSeen = moves.Count;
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

/// <summary>Sees a few of the moves, like most people, and takes the best of them.</summary>
public sealed class OrdinaryPlayer(int seed) : Player
{
    private const int Sight = 6;

    private readonly Random random = new(seed);
    private readonly GreedyPlayer judge = new();

    protected override Move Choose(LevelRun run, List<Move> moves)
    {
        for (int i = 0; i < Sight && i < moves.Count; i++)
        {
            int other = random.Next(i, moves.Count);
            (moves[i], moves[other]) = (moves[other], moves[i]);
        }
        if (moves.Count > Sight) moves.RemoveRange(Sight, moves.Count - Sight);
        return judge.Best(run.Board, run.State.Requirements, moves)!;
    }
}

/// <summary>Swaps what the game itself shows after a while.</summary>
public sealed class HintPlayer : Player
{
    protected override Move Choose(LevelRun run, List<Move> moves) => run.Board.GetSuggestedMove() ?? moves[0];
}
