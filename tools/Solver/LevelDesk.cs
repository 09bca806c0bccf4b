/*
 * Plays each level many times with different kinds of players and turns the results into a table
 * row or into numbers written back to the level's file. All the trials go through Trial.Run, with
 * a factory that makes the player for a game. Play compares four kinds of players, ShowMoves reads
 * move limits off one trial with a raised limit, Tune lets MoveTuner search by way of Measure, and
 * WriteStars sets score marks from careful games and games with boosters.
 */
using Noxa.Levels;
using Noxa.Switcher;

namespace Noxa.Solver;

/// <summary>Answers what authors of levels ask, by playing.</summary>
/// <param name="threads">-1 for as many as there are cores.</param>
internal sealed class LevelDesk(int games, int threads)
{
    /// <summary>A goal that is open in fewer of the lost games than that decides nothing.</summary>
    private const double LeastDecisive = 0.05;

    /// <summary>
    /// With 20 lost games, a goal open in one of them has a share of 0.05, which isn't below
    /// LeastDecisive, so only a goal met in all 20 is named.
    /// </summary>
    private const int LossesThatTell = 20;

    /// <summary>Seeing how long a level can last takes more moves than it has.</summary>
    private const int Plenty = 4;

    /// <summary>
    /// The columns of ShowMoves, in rising order, each a share of all games played and not just of
    /// those won.
    /// </summary>
    private static readonly double[] WinRates = [0.5, 0.6, 0.7, 0.8, 0.9, 0.97];

    /// <summary>How often each kind of player wins, and what the board does to them.</summary>
    /// <returns>False when a game threw.</returns>
    public bool Play(IEnumerable<string> files)
    {
        Console.WriteLine("level                        careful ordinary careless  hints   moves left   narrow  rescues  empty   remarks");
        bool isSound = true;
        foreach (string file in files)
        {
            var level = LevelFile.Read(file);
            var (careful, ordinary) = (Try(level), TryOrdinary(level));
            var careless = TryCareless(level);
            var led = Trial.Run(level, games, (_, _) => new HintPlayer(), threads);
            // Remarks takes the first two for the careful and the ordinary player, so the order
            // counts.
            Trial[] all = [careful, ordinary, careless, led];
            Game[] errors = [.. all.SelectMany(trial => trial.Errors)];
            // Narrow turns, rescues and empty cells are those of the ordinary player, while the
            // moves left are the careful one's.
            var supply = ordinary.Supply;
            Console.WriteLine(
                $"{Title(level)} {careful.WinRate,7:P0} {ordinary.WinRate,8:P0} {careless.WinRate,8:P0} {led.WinRate,6:P0} "
                + $"{careful.MovesLeft,6:F1} of {level.Moves,-3} {(double)supply.NarrowTurns / supply.Turns,7:P0} "
                + $"{(double)supply.Rescues / games,8:F1} {(double)supply.EmptyCells / supply.Turns,6:F1}   "
                + string.Join(", ", Remarks(level, all, errors)));
            // Equal errors share a line, at most five lines a level, with the seed of a game in
            // which to see each again.
            foreach (var kind in errors.GroupBy(game => game.Error).Take(5)) Console.WriteLine($"  seed {kind.First().Seed}: {kind.Key}");
            // One bad level makes the result false for good, but the levels after it are still
            // played.
            isSound &= errors.Length == 0;
        }
        return isSound;
    }

    /// <summary>The move limits that would lead to certain win rates, as far as the end of a level plays no part.</summary>
    public void ShowMoves(IEnumerable<string> files)
    {
        Console.WriteLine($"{"level",-28}{string.Concat(WinRates.Select(rate => $"{rate,7:P0}"))}    now");
        foreach (string file in files)
        {
            var level = LevelFile.Read(file);
            int limit = level.Moves * Plenty;
            var won = Try(level with { Moves = limit }).Games.Where(game => game.IsWon);
            // What a won game used up: with a limit of 80 and 55 left it took 25. In rising order,
            // entry n - 1 is the limit with which n of these games are won.
            int[] needed = [.. won.Select(game => limit - game.MovesLeft).Order()];
            // Of 200 games, a rate of 0.6 asks for 120 wins and so reads needed[119]. A dash means
            // that too few games were won even with the raised limit.
            var limits = WinRates.Select(rate => (int)Math.Ceiling(rate * games))
                .Select(wins => wins <= needed.Length ? $"{needed[wins - 1],7}" : "      -");
            Console.WriteLine($"{Title(level)} {string.Concat(limits)}    {level.Moves}");
        }
    }

    /// <summary>Writes the fewest moves with which players win as often as they should.</summary>
    /// <param name="careful">Null for what the curve says.</param>
    /// <param name="ordinary">Null for what the curve says.</param>
    /// <returns>False when a level can't be won often enough.</returns>
    public bool Tune(IEnumerable<string> files, double? careful, double? ordinary)
    {
        var tuner = new MoveTuner(Measure);
        bool isFair = true;
        foreach (string file in files)
        {
            var level = LevelFile.Read(file);
            var curve = Curve.At(level.Number);
            // A rate from the command line replaces the curve's; the rest of the curve stays.
            curve = curve with { Careful = careful ?? curve.Careful, Ordinary = ordinary ?? curve.Ordinary };
            // Without a result the file keeps its moves, and the next level still gets its turn.
            if (tuner.Find(level, curve) is var (moves, rates))
            {
                LevelDrawing.WriteMoves(file, moves);
                string change = $"{moves,3} moves instead of {level.Moves}";
                Console.WriteLine($"{Title(level)} {change}: {rates.Careful:P0} careful, {rates.Ordinary:P0} ordinary");
            }
            else
            {
                isFair = false;
                Console.WriteLine($"{Title(level)} no number of moves is enough: ask for less");
            }
        }
        return isFair;
    }

    /// <summary>
    /// One careful trial serves both to set the marks and to show how its own wins fare with them.
    /// </summary>
    public void WriteStars(IEnumerable<string> files)
    {
        Console.WriteLine("level                        score for 1, 2 and 3 stars   wins with so many   the quickest tenth with 3");
        foreach (string file in files)
        {
            var level = LevelFile.Read(file);
            var trial = Try(level);
            int[] marks = MarkStars(level, trial);
            LevelDrawing.WriteStars(file, marks);
            Game[] wins = [.. trial.Games.Where(game => game.IsWon).OrderByDescending(game => game.MovesLeft)];
            // A tenth rounded up: 41 wins give 5, and a single win still gives 1.
            Game[] quickest = wins[..((wins.Length + 9) / 10)];
            var shares = Enumerable.Range(1, marks.Length).Select(stars => $"{Share(wins, marks, stars),6:P0}");
            Console.WriteLine(
                $"{Title(level)} {string.Concat(marks.Select(mark => $"{mark,8}"))}     {string.Concat(shares)} "
                + $"{Share(quickest, marks, marks.Length),20:P0}");
        }
    }

    /// <summary>
    /// The careful player of the tables.
    /// </summary>
    public Trial Try(LevelFile level) => Trial.Run(level, games, (_, _) => new GreedyPlayer(), threads);

    /// <summary>
    /// Takes the careful trial from the caller, who may need it further, and plays only the games
    /// with boosters itself.
    /// </summary>
    public int[] MarkStars(LevelFile level, Trial trial) => StarMarks.Of(trial, BoosterPlayer.Try(level, games, threads));

    /// <summary>
    /// Careless players are tried only up to level Curve.Lessons; beyond it their rate is given as
    /// 0, which saves a trial for each limit that the tuner tests.
    /// </summary>
    private Curve Measure(LevelFile level) =>
        new(Try(level).WinRate, TryOrdinary(level).WinRate, level.Number <= Curve.Lessons ? TryCareless(level).WinRate : 0);

    /// <summary>
    /// Counts wins with exactly that many stars: with marks of 100, 200 and 300, a score of 250
    /// reaches two and counts for 2 alone.
    /// </summary>
    private static double Share(Game[] wins, int[] marks, int stars) =>
        (double)wins.Count(game => marks.Count(mark => game.Score >= mark) == stars) / wins.Length;

    /// <summary>
    /// These 27 characters and the space that callers add fill the 28 of the headings; a longer
    /// name pushes its row to the right.
    /// </summary>
    private static string Title(LevelFile level) => $"{level.Number,2} {level.Name,-24}";

    private static IEnumerable<string> Remarks(LevelFile level, Trial[] trials, Game[] errors)
    {
        if (errors.Length > 0) yield return $"{errors.Length} errors";
        if (trials.Sum(trial => trial.Stuck) is > 0 and var stuck) yield return $"{stuck} stuck";
        // Only games that ran out of moves tell which goal was missing; stuck games and errors are
        // left out.
        var lost = trials[..2].SelectMany(trial => trial.Games).Where(game => game.Outcome == LevelOutcome.OutOfMoves).ToArray();
        if (lost.Length < LossesThatTell) yield break;
        // The level is started just to list its goals; their order gives the bits of OpenGoals.
        var goals = level.Start(0).State.Requirements;
        for (int i = 0; i < goals.Count; i++)
        {
            // Bit i stands for goal i, so for i = 2 the mask is 4; the shift binds tighter than
            // the &.
            double open = (double)lost.Count(game => (game.OpenGoals & 1u << i) != 0) / lost.Length;
            string name = goals[i].Type == ElementType.Pillow ? $"{goals[i].Color}" : $"{goals[i].Type}";
            if (open < LeastDecisive) yield return $"{name} is met in {1 - open:P0} of lost games";
        }
    }

    /// <summary>
    /// The player draws from the game's seed, so the same seed brings the same draws again.
    /// </summary>
    private Trial TryOrdinary(LevelFile level) => Trial.Run(level, games, (_, seed) => new OrdinaryPlayer(seed), threads);

    private Trial TryCareless(LevelFile level) => Trial.Run(level, games, (_, seed) => new RandomPlayer(seed), threads);
}
