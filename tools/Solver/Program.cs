using System.Diagnostics;
using System.Globalization;
using Noxa.Solver;
using Noxa.Solver.Stress;

const string Usage = """
    play <level file or folder>… [--games 200]   win rate, moves left, score percentiles, stuck boards and errors of each level
    stress [--games 10000] [--first 0]           random small levels that mix all kinds of elements
    """;

if (args is not [var command, .. var rest] || command is not ("play" or "stress"))
{
    Console.Error.WriteLine(Usage);
    return 2;
}
return command == "play" ? Play() : Stress();

int Play()
{
    int count = Option("--games", 200);
    var files = rest.TakeWhile(argument => !argument.StartsWith("--"))
        .SelectMany(path => Directory.Exists(path) ? Directory.GetFiles(path, "*.json") : [path])
        .Select(LevelFile.Read)
        .OrderBy(level => level.Number);
    Console.WriteLine("level          player   won   moves left   score at 10 %, 50 %, 85 %   stuck  errors");
    bool isSound = true;
    foreach (var level in files)
    {
        foreach (string name in new[] { "greedy", "random" })
        {
            var trial = Trial.Run(level, count, (run, seed) => name == "greedy" ? new GreedyPlayer(run.State) : new RandomPlayer(seed));
            var errors = trial.Errors.ToList();
            Console.WriteLine(string.Create(
                CultureInfo.InvariantCulture,
                $"{level.Name,-14} {name}  {trial.WinRate,4:P0} {trial.MovesLeft,9:F1}     {trial.WinningScore(0.1),8} {trial.WinningScore(0.5),8} {trial.WinningScore(0.85),8}   {trial.Stuck,7} {errors.Count,7}"));
            foreach (var kind in errors.GroupBy(game => game.Error).Take(5)) Console.WriteLine($"  seed {kind.First().Seed}: {kind.Key}");
            isSound &= errors.Count == 0;
        }
    }
    return isSound ? 0 : 1;
}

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
    int index = Array.IndexOf(rest, name);
    return index >= 0 && index + 1 < rest.Length ? int.Parse(rest[index + 1], CultureInfo.InvariantCulture) : otherwise;
}
