using Noxa.Solver;
using Noxa.Solver.Stress;

namespace Noxa.Tests;

/// <summary>Plays a small level in which any kinds of elements meet, on screen but without drawing.</summary>
internal static class MixedGame
{
    /// <summary>Small boards of many kinds may feed themselves for a while.</summary>
    private const double LongestCascade = 200;

    /// <returns>Everything that went wrong.</returns>
    public static List<string> Play(int seed, int moves) => Play(LevelMixer.Mix(seed), seed, moves);

    public static List<string> Play(LevelFile level, int seed, int moves)
    {
        using var stage = new LevelStage($$"""{ "moves": {{moves + 1}}, "data": {{level.Data}} }""", seed);
        var problems = new List<string>();
        try
        {
            stage.Settle(LongestCascade);
            problems.AddRange(ViewAudit.Check(stage.Controller).Select(problem => "start: " + problem));
            for (int i = 1; i <= moves && problems.Count == 0 && stage.Errors.Count == 0 && !stage.Controller.IsGameEnding; i++)
            {
                if (stage.PlayOn() is not { } move) break;
                stage.Settle(LongestCascade);
                // A level that ends doesn't wait for the last flights.
                if (stage.Controller.IsGameEnding) break;
                ViewAudit.WaitForCoins(stage);
                problems.AddRange(ViewAudit.Check(stage.Controller).Select(problem => $"move {i} {move.From}-{move.To}: {problem}"));
            }
        }
        catch (TimeoutException hang)
        {
            problems.Add(hang.Message);
        }
        problems.AddRange(stage.Errors);
        return problems;
    }
}
