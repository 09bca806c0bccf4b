/*
 * Plays a sketched level with greedy and ordinary players and compares the result with what the
 * check says about its goals. Levels without goals, with a fatal problem or with problems placed
 * only elsewhere are passed over.
 */
using Noxa.Switcher;

namespace Noxa.Solver.Stress;

/// <summary>Names the sketched levels over which the players and the check disagree.</summary>
public static class SketchRun
{
    private const int Games = 30;

    /// <returns>Null when they agree, or when the check names something else than the goals.</returns>
    public static string? Judge(int seed)
    {
        var level = LevelMixer.Sketch(seed);
        LevelProblem[] problems = [.. LevelCheck.Problems(level.Data)];
        string? refusal = problems.FirstOrDefault(problem => problem.Place == LevelCheck.Goals).Text;
        var goals = RequirementsParser.Parse(level.Data, seed, false)!;
        if (goals.Length == 0 || problems.Any(problem => problem.IsFatal) || (refusal is null && problems.Length > 0)) return null;
        uint open = uint.MaxValue;
        for (int i = 0; i < (refusal is null ? Games : Games / 10); i++)
        {
            // Every third game goes to the ordinary player; a refused level gets 30 / 10 = 3
            // games, so both kinds still play.
            var game = Game.Play(level, seed + i, run => i % 3 == 2 ? new OrdinaryPlayer(seed + i) : new GreedyPlayer());
            if (game.Error is { } error) return $"{level.Name}: {error}";
            if (game.IsWon) return refusal is null ? null : $"{level.Name}: is won, although: {refusal}\n{level.Data}";
            // Bit i stands for goals[i]. Only goals left open in all games keep their bit: 011 and
            // 110 leave 010, the second goal.
            open &= game.OpenGoals;
        }
        var vain = goals.Where((_, i) => (open >> i & 1) != 0).Select(goal => goal.Type);
        return refusal is null ? $"{level.Name}: nobody wins, for want of {string.Join(", ", vain)}\n{level.Data}" : null;
    }
}
