using Noxa.Switcher;

namespace Noxa.Solver;

/// <summary>How one game ended. A level that threw has an error and no outcome of its own.</summary>
/// <param name="OpenGoals">A bit for each goal that was not met, in the level's order.</param>
public readonly record struct Game(
    int Seed, LevelOutcome Outcome, int Score, int MovesLeft, Supply Supply = default, uint OpenGoals = 0, string? Error = null)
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
            var supply = default(Supply);
            run.OnStep += activity => supply += new Supply(0, 0, activity == BoardActivity.Rescued ? 1 : 0, 0);
            while (run.Outcome == LevelOutcome.Playing && player.Choose(run) is { } move)
            {
                supply += Supply.Of(run.Board, player.MovesSeen);
                movesLeft = run.State.Moves - 1;
                if (!run.Swap(move.From, move.To)) break;
            }
            return new Game(seed, run.Outcome, run.State.Score, movesLeft, supply, OpenGoalsOf(run.State));
        }
        catch (Exception exception)
        {
            return new Game(seed, LevelOutcome.Playing, 0, 0, Error: exception.ToString());
        }
    }

    private static uint OpenGoalsOf(GameState state)
    {
        uint open = 0;
        for (int i = 0; i < state.Requirements.Count; i++)
            if (state.Requirements[i].Amount > 0) open |= 1u << i;
        return open;
    }
}
