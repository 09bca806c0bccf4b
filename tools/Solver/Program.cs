using System.Diagnostics;
using System.Globalization;
using Noxa.Levels;
using Noxa.Solver;
using Noxa.Solver.Stress;

const string Usage = """
    play FILE…           how often an attentive and a careless player win, with what scores, stuck boards and errors
    moves FILE…          how many moves it takes to win
    tune FILE PERCENT    writes the move limit that comes nearest to a win rate
    stars FILE…          writes the scores that one, two and three stars ask for
        FILE is a level's drawing, or a folder of them; [--games 200] [--threads N]
    scale FILE           how much more several threads play than one, and the garbage; [--threads N]
    stress               random small levels that mix all kinds of elements; [--games 10000] [--first 0] [--threads N]
    """;

var desk = new LevelDesk(Option("--games", 200), Option("--threads", -1));
try
{
    switch (args)
    {
        case ["play", ..]:
            return desk.Play(Files()) ? 0 : 1;
        case ["moves", ..]:
            desk.ShowMoves(Files());
            return 0;
        case ["tune", var file, var percent, ..]:
            desk.Tune(file, int.Parse(percent, CultureInfo.InvariantCulture) / 100.0);
            return 0;
        case ["stars", ..]:
            desk.WriteStars(Files());
            return 0;
        case ["scale", var file, ..]:
            new ScalingMeter(LevelFile.Read(file), Option("--threads", Environment.ProcessorCount)).Show();
            return 0;
        case ["stress", ..]:
            return Stress();
    }
}
catch (FormatException fault)
{
    Console.Error.WriteLine(fault.Message);
    return 1;
}
Console.Error.WriteLine(Usage);
return 2;

IEnumerable<string> Files() => args.Skip(1).TakeWhile(argument => !argument.StartsWith("--"))
    .SelectMany(path => Directory.Exists(path) ? LevelDrawing.FindFiles(path) : [path]);

int Stress()
{
    int count = Option("--games", 10_000);
    var watch = Stopwatch.StartNew();
    var failures = StressRun.Play(Option("--first", 0), count, Option("--threads", -1));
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
