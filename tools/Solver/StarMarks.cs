namespace Noxa.Solver;

/// <summary>
/// The scores that one, two and three stars ask for. Many a level brings more points to who dawdles than for the moves that are left at the
/// end. So the marks are read off the quick wins: who wins with most moves left earns all three.
/// </summary>
public static class StarMarks
{
    /// <summary>Of the poorest win: people play less well than the solver, and a win without a star feels like a loss.</summary>
    private const double OneStar = 0.6;

    /// <summary>Of the poorest win by boosters alone. One in a thousand is much poorer than the rest.</summary>
    private const double OneStarByBoosters = 0.5;

    /// <summary>The share of the wins that counts as quick.</summary>
    private const double Quick = 0.15;

    /// <summary>A few quick wins are poor by sheer luck; they don't lower the mark for everybody.</summary>
    private const double Unlucky = 0.1;

    /// <summary>How far on the way from the first star to the third the second may stand: each wants its own place on the bar.</summary>
    private const double Farthest = 2 / 3.0;

    private const int Rounding = 100;

    /// <param name="trial">Games by hand.</param>
    /// <param name="boosted">Games of a <see cref="BoosterPlayer"/>; null where nobody has boosters yet.</param>
    public static int[] Of(Trial trial, Trial? boosted)
    {
        Game[] wins = [.. trial.Games.Where(game => game.IsWon).OrderByDescending(game => game.MovesLeft)];
        if (wins.Length == 0) return [0, 0, 0];
        int[] quick = [.. wins.Take((int)Math.Ceiling(Quick * wins.Length)).Select(game => game.Score).Order()];
        int poorest = wins.Min(game => game.Score);
        int three = quick[(int)(Unlucky * quick.Length)];
        int one = (int)(OneStar * poorest);
        foreach (var game in boosted?.Games ?? [])
            if (game.IsWon) one = Math.Min(one, (int)(OneStarByBoosters * game.Score));
        int[] marks = [one, Math.Min((poorest + three) / 2, one + (int)(Farthest * (three - one))), three];
        return [.. marks.Select(mark => mark / Rounding * Rounding)];
    }
}
