using System.Diagnostics;
using System.Globalization;
using Noxa.Levels;
using Noxa.Solver;
using Noxa.Solver.Stress;

const string Usage = """
    play <level file or folder>… [--games 200] [--threads N]    win rate, moves left, score percentiles, stuck boards and errors of each level
    moves <level file or folder>… [--games 200] [--threads N]   how many moves a level takes: the limits for different win rates
    tune <level drawing> <win rate in percent>                  writes the move limit that comes nearest to it
    stars <level drawing or folder>… [--games 200]              writes the scores that one, two and three stars ask for into the drawings
    stress [--games 10000] [--first 0]                          random small levels that mix all kinds of elements
    """;

try
{
    switch (args)
    {
        case ["play", ..]: return Play();
        case ["moves", ..]: return SuggestMoves();
        case ["tune", var file, var percent, ..]: return Tune(file, int.Parse(percent, CultureInfo.InvariantCulture) / 100.0);
        case ["stars", ..]: return WriteStars();
        case ["stress", ..]: return Stress();
    }
}
catch (FormatException fault)
{
    Console.Error.WriteLine(fault.Message);
    return 1;
}
Console.Error.WriteLine(Usage);
return 2;

int Play()
{
    Console.WriteLine("level                        greedy  random   moves left   score at 10 %, 50 %, 85 %   stuck  errors");
    bool isSound = true;
    foreach (string file in Files())
    {
        var level = LevelFile.Read(file);
        var greedy = Try(level);
        var careless = Trial.Run(level, greedy.Games.Count, (_, seed) => new RandomPlayer(seed), Option("--threads", -1));
        Game[] errors = [.. greedy.Errors, .. careless.Errors];
        Console.WriteLine(string.Create(
            CultureInfo.InvariantCulture,
            $"{level.Number,2} {level.Name,-24} {greedy.WinRate,6:P0} {careless.WinRate,7:P0} {greedy.MovesLeft,6:F1} of {level.Moves,-3}   {greedy.WinningScore(0.1),8} {greedy.WinningScore(0.5),8} {greedy.WinningScore(0.85),8}   {greedy.Stuck,7} {errors.Length,7}"));
        foreach (var kind in errors.GroupBy(game => game.Error).Take(5)) Console.WriteLine($"  seed {kind.First().Seed}: {kind.Key}");
        isSound &= errors.Length == 0;
    }
    return isSound ? 0 : 1;
}

int SuggestMoves()
{
    const int Plenty = 4;
    double[] rates = [0.5, 0.6, 0.7, 0.8, 0.9, 0.97];
    Console.WriteLine($"{"level",-28}{string.Join("", rates.Select(rate => $"{rate,7:P0}"))}    now");
    foreach (string file in Files())
    {
        var level = LevelFile.Read(file);
        var trial = Try(level with { Moves = level.Moves * Plenty });
        int[] needed = [.. trial.Games.Select(game => game.IsWon ? level.Moves * Plenty - game.MovesLeft : int.MaxValue).Order()];
        string Limit(double rate) => needed[(int)Math.Ceiling(rate * needed.Length) - 1] is var moves and < int.MaxValue ? $"{moves,7}" : "      -";
        Console.WriteLine($"{level.Number,2} {level.Name,-24} {string.Join("", rates.Select(Limit))}    {level.Moves}");
    }
    return 0;
}

int Tune(string file, double rate)
{
    var level = LevelFile.Read(file);
    var rates = new SortedDictionary<int, double>();
    int moves = level.Moves;
    // The rate only grows with the limit: step towards the wish until it lies between two neighbours.
    while (!rates.ContainsKey(moves))
    {
        rates[moves] = Try(level with { Moves = moves }).WinRate;
        moves += rates[moves] < rate ? 1 : -1;
    }
    int best = rates.MinBy(entry => Math.Abs(entry.Value - rate)).Key;
    LevelDrawing.WriteMoves(file, best);
    Console.WriteLine($"{level.Number,2} {level.Name,-24} {best,3} moves: {rates[best]:P0}");
    return 0;
}

int WriteStars()
{
    foreach (string file in Files())
    {
        var trial = Try(LevelFile.Read(file));
        LevelDrawing.WriteStars(file, new[] { 0.1, 0.5, 0.85 }.Select(share => trial.WinningScore(share) / 100 * 100));
    }
    return 0;
}

Trial Try(LevelFile level) => Trial.Run(level, Option("--games", 200), (_, _) => new GreedyPlayer(), Option("--threads", -1));

IEnumerable<string> Files() => args.Skip(1).TakeWhile(argument => !argument.StartsWith("--"))
    .SelectMany(path => Directory.Exists(path) ? LevelDrawing.FindFiles(path) : [path]);

int Stress()
{
    int count = Option("--games", 10_000);
    var watch = Stopwatch.StartNew();
    var failures = StressRun.Play(Option("--first", 0), count);
    foreach (var kind in failures.GroupBy(failure => failure.Kind).OrderByDescending(kind => kind.Count()))
        Console.WriteLine($"{kind.Count()} × {kind.Key}\n{kind.First()}\n");
    Console.WriteLine($"{count} games in {watch.Elapsed.TotalSeconds:F0} s, {failures.Count} failed");
    return failures.Count == 0 ? 0 : 1;
}

int Option(string name, int otherwise)
{
    int index = Array.IndexOf(args, name);
    return index >= 0 && index + 1 < args.Length ? int.Parse(args[index + 1], CultureInfo.InvariantCulture) : otherwise;
}
