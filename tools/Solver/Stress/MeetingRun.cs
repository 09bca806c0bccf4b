using Noxa.Switcher;

namespace Noxa.Solver.Stress;

/// <summary>
/// Lets any two kinds meet, and names the levels that nobody wins although the check finds nothing wrong with them, or the other way round.
/// </summary>
public static class MeetingRun
{
    private const int Games = 3;

    /// <summary>Every kind with all that it needs, and without.</summary>
    public static IEnumerable<Meeting> Singles =>
        from isAlone in new[] { false, true } from kind in LevelMixer.Goals select new Meeting(kind, kind, ElementType.None, isAlone);

    /// <summary>The same under each cover, and then every kind beside every other one.</summary>
    public static IEnumerable<Meeting> All =>
    [
        .. Singles,
        .. from cover in LevelMixer.AllCovers from kind in LevelMixer.Goals select new Meeting(kind, kind, cover),
        .. from step in Enumerable.Range(1, LevelMixer.Goals.Length - 1)
           from i in Enumerable.Range(0, LevelMixer.Goals.Length)
           select new Meeting(LevelMixer.Goals[i], LevelMixer.Goals[(i + step) % LevelMixer.Goals.Length], ElementType.None),
    ];

    /// <param name="trustsCheck">Doesn't play what the check has named.</param>
    /// <returns>Where the games and the check disagree; null when they don't, or the kinds can't be laid out.</returns>
    public static string? Judge(Meeting meeting, bool trustsCheck, int seed = 1)
    {
        if (LevelMixer.Meet(meeting, seed) is not { } level) return null;
        var preset = PresetParser.Parse(level.Data, seed, false);
        var problem = LevelCheck.Problems(preset).Concat(LevelCheck.Problems(preset, RequirementsParser.Parse(level.Data, seed, false)!))
            .Where(problem => problem is { Place: not "drops", IsGift: false }).Select(it => $"{it}").FirstOrDefault();
        if (trustsCheck && problem is not null) return null;
        for (int i = 0; i < Games; i++)
        {
            var game = Game.Play(level, seed + i, run => i == 1 ? new RandomPlayer(seed) : new GreedyPlayer());
            if (game.Error is { } error) return $"{meeting}: {error}";
            // Under a cover a taker may leave something over.
            if (game.IsWon) return problem is null || meeting.Cover != ElementType.None ? null : $"{meeting}: is won, although {problem}";
        }
        return problem is null ? $"{meeting}: nobody wins" : null;
    }
}
