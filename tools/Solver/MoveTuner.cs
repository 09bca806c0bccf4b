namespace Noxa.Solver;

/// <summary>Finds the fewest moves with which all kinds of players win often enough.</summary>
/// <param name="play">Plays a level and tells how often they win it.</param>
internal sealed class MoveTuner(Func<LevelFile, Curve> play)
{
    private const int MostMoves = 99;
    private const int FirstStep = 8;

    /// <returns>The limit, and the rates that it leads to; null when no number of moves is enough.</returns>
    public (int Moves, Curve Rates)? Find(LevelFile level, Curve wanted)
    {
        var reached = default(Curve);
        var (tooFew, enough) = (0, MostMoves + 1);
        for (int moves = Math.Clamp(level.Moves, 1, MostMoves); enough - tooFew > 1; moves = Next(moves, tooFew, enough))
        {
            var rates = play(level with { Moves = moves });
            if (rates.Reaches(wanted)) (enough, reached) = (moves, rates);
            else tooFew = moves;
        }
        return enough <= MostMoves ? (enough, reached) : null;
    }

    /// <summary>Steps out from the limit that the level has, and narrows down once the right one lies between two.</summary>
    private static int Next(int moves, int tooFew, int enough)
    {
        int step = Math.Max(1, moves / FirstStep);
        if (enough > MostMoves) return Math.Min(moves + step, MostMoves);
        return tooFew == 0 ? Math.Max(moves - step, 1) : (tooFew + enough) / 2;
    }
}
