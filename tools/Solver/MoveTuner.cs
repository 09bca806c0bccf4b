namespace Noxa.Solver;

/// <summary>Finds the fewest moves with which careful and ordinary players win often enough.</summary>
internal sealed class MoveTuner(Func<LevelFile, Trial> playCarefully, Func<LevelFile, Trial> playOrdinarily)
{
    private const int MostMoves = 99;
    private const int FirstStep = 8;

    private readonly Dictionary<int, Curve> rates = [];

    /// <returns>The limit, and the rates that it leads to.</returns>
    /// <exception cref="FormatException">No number of moves is enough.</exception>
    public (int Moves, Curve Rates) Find(LevelFile level, Curve wanted)
    {
        rates.Clear();
        var (tooFew, enough) = (0, MostMoves + 1);
        for (int moves = Math.Clamp(level.Moves, 1, MostMoves); enough - tooFew > 1; moves = Next(moves, tooFew, enough))
        {
            if (Suffices(level with { Moves = moves }, wanted)) enough = moves;
            else tooFew = moves;
        }
        if (enough > MostMoves) throw new FormatException($"{level.Name}: not even {MostMoves} moves are enough");
        return (enough, rates[enough]);
    }

    /// <summary>Steps out from the limit that the level has, and narrows down once the right one lies between two.</summary>
    private static int Next(int moves, int tooFew, int enough)
    {
        int step = Math.Max(1, moves / FirstStep);
        if (enough > MostMoves) return Math.Min(moves + step, MostMoves);
        return tooFew == 0 ? Math.Max(moves - step, 1) : (tooFew + enough) / 2;
    }

    private bool Suffices(LevelFile level, Curve wanted)
    {
        var reached = new Curve(playCarefully(level).WinRate, playOrdinarily(level).WinRate);
        rates[level.Moves] = reached;
        return reached.Careful >= wanted.Careful && reached.Ordinary >= wanted.Ordinary;
    }
}
