using System.Diagnostics;
using System.Globalization;
using Noxa.Levels;
using Noxa.Solver;
using Noxa.Solver.Stress;

const string Usage = """
    play <level file or folder>… [--games 200] [--threads N]    win rate, moves left, score percentiles, stuck boards and errors of each level
    stars <level drawing or folder>… [--games 200]              writes the scores that one, two and three stars ask for into the drawings
    stress [--games 10000] [--first 0]                          random small levels that mix all kinds of elements
    """;

int result = args switch
{
    ["play", ..] => Play(),
    ["stars", ..] => WriteStars(),
    ["stress", ..] => Stress(),
    _ => -1,
};
if (result < 0) Console.Error.WriteLine(Usage);
return result;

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

int WriteStars()
{
    foreach (string file in Files())
    {
        var trial = Try(LevelFile.Read(file));
        LevelDrawing.WriteStars(file, new[] { 0.1, 0.5, 0.85 }.Select(share => trial.WinningScore(share) / 100 * 100));
    }
    return 0;
}

Trial Try(LevelFile level) => Trial.Run(level, Option("--games", 200), (run, _) => new GreedyPlayer(run.State), Option("--threads", -1));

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
