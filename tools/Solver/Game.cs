using Noxa.Switcher;

namespace Noxa.Solver;

/// <summary>How one game ended. A level that threw has an error and no outcome of its own.</summary>
public readonly record struct Game(int Seed, LevelOutcome Outcome, int Score, int MovesLeft, string? Error = null)
{
    public bool IsWon => Outcome == LevelOutcome.Won;

    /// <summary>Neither won nor lost: the player had nothing to do.</summary>
    public bool IsStuck => Error is null && Outcome is LevelOutcome.Playing or LevelOutcome.NoMoreMoves;

    public static Game Play(LevelFile level, int seed, Func<LevelRun, Player> invite)
    {
        try
        {
            var run = level.Start(seed);
            var player = invite(run);
            int movesLeft = run.State.Moves;
            while (run.Outcome == LevelOutcome.Playing && player.Choose(run) is { } move)
            {
                movesLeft = run.State.Moves - 1;
                if (!run.Swap(move.From, move.To)) break;
            }
            return new Game(seed, run.Outcome, run.State.Score, movesLeft);
        }
        catch (Exception exception)
        {
            return new Game(seed, LevelOutcome.Playing, 0, 0, exception.ToString());
        }
    }
}
