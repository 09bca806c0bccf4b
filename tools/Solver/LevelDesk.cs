using Noxa.Levels;

namespace Noxa.Solver;

/// <summary>Answers what authors of levels ask, by playing.</summary>
/// <param name="threads">-1 for as many as there are cores.</param>
internal sealed class LevelDesk(int games, int threads)
{
    /// <summary>Of the poorest win: people play less well than the solver, and a win without a star feels like a loss.</summary>
    private const double OneStar = 0.6;

    private const double TwoStars = 0.5, ThreeStars = 0.85;

    /// <summary>Seeing how long a level can last takes more moves than it has.</summary>
    private const int Plenty = 4;

    private static readonly double[] WinRates = [0.5, 0.6, 0.7, 0.8, 0.9, 0.97];

    /// <summary>How often an attentive player, a careless one and one who follows the hints win, and with what scores.</summary>
    /// <returns>False when a game threw.</returns>
    public bool Play(IEnumerable<string> files)
    {
        Console.WriteLine("level                        greedy  random  hints   moves left   score at 10 %, 50 %, 85 %   stuck  errors");
        bool isSound = true;
        foreach (string file in files)
        {
            var level = LevelFile.Read(file);
            var greedy = Try(level);
            var careless = Trial.Run(level, games, (_, seed) => new RandomPlayer(seed), threads);
            var led = Trial.Run(level, games, (_, _) => new HintPlayer(), threads);
            Game[] errors = [.. greedy.Errors, .. careless.Errors, .. led.Errors];
            string rates = $"{greedy.WinRate,6:P0} {careless.WinRate,7:P0} {led.WinRate,6:P0} {greedy.MovesLeft,6:F1} of {level.Moves,-3}";
            string scores = string.Join(' ', Scores(greedy).Select(score => $"{score,8}"));
            Console.WriteLine($"{Title(level)} {rates}   {scores}   {greedy.Stuck,7} {errors.Length,7}");
            foreach (var kind in errors.GroupBy(game => game.Error).Take(5)) Console.WriteLine($"  seed {kind.First().Seed}: {kind.Key}");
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
            int[] needed = [.. won.Select(game => limit - game.MovesLeft).Order()];
            var limits = WinRates.Select(rate => (int)Math.Ceiling(rate * games))
                .Select(wins => wins <= needed.Length ? $"{needed[wins - 1],7}" : "      -");
            Console.WriteLine($"{Title(level)} {string.Concat(limits)}    {level.Moves}");
        }
    }

    /// <summary>Writes the move limit that comes nearest to a win rate.</summary>
    public void Tune(string file, double rate)
    {
        var level = LevelFile.Read(file);
        var rates = new SortedDictionary<int, double>();
        int moves = level.Moves;
        // The rate grows with the limit: step towards the wish until it lies between two neighbours.
        while (!rates.ContainsKey(moves))
        {
            rates[moves] = Try(level with { Moves = moves }).WinRate;
            moves += rates[moves] < rate ? 1 : -1;
        }
        int best = rates.MinBy(entry => Math.Abs(entry.Value - rate)).Key;
        LevelDrawing.WriteMoves(file, best);
        Console.WriteLine($"{Title(level)} {best,3} moves: {rates[best]:P0}");
    }

    public void WriteStars(IEnumerable<string> files)
    {
        foreach (string file in files) LevelDrawing.WriteStars(file, Stars(Try(LevelFile.Read(file))));
    }

    public static IEnumerable<int> Stars(Trial trial) => Scores(trial).Select(score => score / 100 * 100);

    private static string Title(LevelFile level) => $"{level.Number,2} {level.Name,-24}";

    private static IEnumerable<int> Scores(Trial trial) =>
        [(int)(OneStar * trial.WinningScore(0)), trial.WinningScore(TwoStars), trial.WinningScore(ThreeStars)];

    public Trial Try(LevelFile level) => Trial.Run(level, games, (_, _) => new GreedyPlayer(), threads);
}
