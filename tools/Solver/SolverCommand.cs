/*
 * Declares the tool's commands and options, and turns their outcome into an exit code. The
 * constructor ties each command to a handler that reads its values from the parse result and
 * passes the work to LevelDesk, ScalingMeter, BotServer or one of the stress runs. Do registers
 * commands that succeed by finishing, Check those whose answer decides between 0 and 1. Run parses
 * the arguments, invokes the handler and reports bad arguments and bad levels as one line each.
 */
using System.CommandLine;
using System.CommandLine.Invocation;
using System.Diagnostics;
using Noxa.Levels;
using Noxa.Solver.Stress;

namespace Noxa.Solver;

/// <summary>The tool's command line.</summary>
internal sealed class SolverCommand : RootCommand
{
    /// <summary>
    /// How many games are played unless --games says otherwise; LevelDesk plays its number for each
    /// level and kind of player.
    /// </summary>
    private const int GamesOfALevel = 200, GamesOfStress = 10_000;

    /// <summary>The marks hang on a few quick wins, and on the poorest.</summary>
    private const int GamesForStars = 1000;

    private const ushort BotPort = 8417;

    private const string PlayHelp = """
        How often players win, and what the board does to them.

        careful    always takes the best move. From 80 % in the second land to 65 % in the last is right.
        ordinary   takes the best of six moves. From 100 % to 60 % in the first land, later never below 40 %, in a land's last level 30 %.
        careless   takes any move. Who wins half of the games after level 5 does so by luck.
        hints      swaps what the game itself shows after a while. Who trusts it should win 40 % and more.
        narrow     turns with at most two moves to choose from: 10 % is much.
        rescues    how often in a game the board had to repaint or shuffle pieces to offer a move at all: 0.2 is much.
        empty      cells in a turn that no piece reaches: 0.5 is much.

        A goal that is met in all lost games decides nothing.
        """;

    /// <summary>
    /// Kept as fields because Desk, Serve, JudgeAll and Stress read them too, whichever command was
    /// given.
    /// </summary>
    private readonly Option<int?> games = Count("--games",
        $"{GamesOfALevel} of a level, {GamesForStars} for its stars and {GamesOfStress} of stress unless it is given.");
    private readonly Option<int?> threads = Count("--threads", "As many as there are cores unless it is given.");

    public SolverCommand() : base("Plays levels by the thousand.")
    {
        var paths = new Argument<FileSystemInfo[]>("FILE")
        {
            Description = "A level's drawing, or a folder of them.", Arity = ArgumentArity.OneOrMore,
        };
        var file = new Argument<FileInfo>("FILE") { Description = "A level's drawing." };
        var careful = Percent("--careful", "careful");
        var ordinary = Percent("--ordinary", "ordinary");
        var first = new Option<int>("--first") { Description = "The seed of the first game." };
        var port = new Option<ushort>("--port") { Description = "Where it listens on this machine.", DefaultValueFactory = _ => BotPort };
        // A path that doesn't exist becomes a parse error, so Run returns 2 before anything is
        // played.
        paths.AcceptExistingOnly();
        file.AcceptExistingOnly();
        Add(games);
        Add(threads);
        Check(new("play", PlayHelp) { paths },
            line => Desk(line).Play(Files(line)));
        Do(new("moves", "How many moves it takes to win.") { paths }, line => Desk(line).ShowMoves(Files(line)));
        // Whole percents become shares, 60 turning into 0.6. An option that isn't given stays null
        // through the division, and Tune then goes by the curve.
        Check(new("tune", "Writes the fewest moves with which players win as often as the level's place in the game asks for.")
            {
                paths, careful, ordinary,
            },
            line => Desk(line).Tune(Files(line), line.GetValue(careful) / 100.0, line.GetValue(ordinary) / 100.0));
        // Uses more games than the other desk commands, though --games still overrides the number.
        Do(new("stars", "Writes the scores that one, two and three stars ask for.") { paths },
            line => Desk(line, GamesForStars).WriteStars(Files(line)));
        // The meter starts exactly as many threads as it is told, so the -1 used elsewhere won't
        // do; the number of cores is asked for here.
        Do(new("scale", "How much more several threads play than one, and the garbage.") { file },
            line =>
                new ScalingMeter(LevelFile.Read(line.GetValue(file)!.ToString()), line.GetValue(threads) ?? Environment.ProcessorCount)
                    .Show());
        Check(new("stress", "Plays random small levels that mix all kinds of elements.") { first },
            line => Stress(line, line.GetValue(first)));
        // Here --first skips that many meetings in the list instead of naming a seed, and without
        // --games all the rest are judged.
        Check(new("meet", "Lets any two kinds meet, also under covers, and names what nobody wins although the check passes it.") { first },
            line => JudgeAll(
                line,
                [.. MeetingRun.All.Skip(line.GetValue(first)).Take(line.GetValue(games) ?? int.MaxValue)],
                meeting => MeetingRun.Judge(meeting, trustsCheck: false)));
        // The numbers run on from --first: 500 with 100 games gives 500 to 599.
        Check(new("sketch", "Plays levels as a designer might sketch them, and names those over which the players and the check disagree.")
            {
                first,
            },
            line => JudgeAll(
                line, [.. Enumerable.Range(line.GetValue(first), line.GetValue(games) ?? GamesOfStress)], SketchRun.Judge));
        // Ends with 1 if the port can't be used.
        Check(new("serve", "Answers the level editor's bot button until it is stopped.") { port },
            line => Serve(line, line.GetValue(port)));

        // A folder stands for the drawings that LevelDrawing finds in it; a file is taken as it
        // is, whatever its extension, so packed levels can be named one by one.
        IEnumerable<string> Files(ParseResult line) => line.GetValue(paths)!.Select(path => path.ToString())
            .SelectMany(path => Directory.Exists(path) ? LevelDrawing.FindFiles(path) : [path]);
    }

    /// <returns>The exit code: 2 for a bad argument.</returns>
    public int Run(string[] args)
    {
        // Without arguments the help is shown, rather than an error about a missing command.
        var line = Parse(args.Length == 0 ? ["--help"] : args);
        try
        {
            // With the library's own handler on, it would catch a FormatException itself, and the
            // catch below would never see it.
            if (line.Action is not ParseErrorAction)
                return line.Invoke(new InvocationConfiguration { EnableDefaultExceptionHandler = false });
            // Only the first error is shown; the handler isn't invoked.
            Console.Error.WriteLine(line.Errors[0].Message);
            return 2;
        }
        catch (FormatException fault)
        {
            // LevelFile.Read has put the path in front of the message, so it can stand alone,
            // without a stack trace. Other exceptions leave this method.
            Console.Error.WriteLine(fault.Message);
            return 1;
        }
    }

    /// <summary>
    /// Recursive lets the option follow any subcommand, as in "play --games 50".
    /// </summary>
    private static Option<int?> Count(string name, string description) => new(name)
    {
        Description = description,
        Recursive = true,
        CustomParser = given =>
        {
            // Text, 0 and negative numbers all end up as the error below, so the handlers can
            // count on a positive number or null.
            if (int.TryParse(given.Tokens[0].Value, out int count) && count > 0) return count;
            given.AddError($"{name} takes a number above 0, not '{given.Tokens[0].Value}'.");
            return null;
        },
    };

    /// <summary>
    /// Null when not given, which leaves the curve's rate in force.
    /// </summary>
    private static Option<int?> Percent(string name, string player) =>
        new(name) { Description = $"How many percent the {player} player should win; as the level's number asks for unless it is given." };

    /// <summary>
    /// The exit code is 0 once the work returns; it has no other way to report failure than to
    /// throw.
    /// </summary>
    private void Do(Command command, Action<ParseResult> work)
    {
        command.SetAction(work);
        Add(command);
    }

    /// <summary>
    /// Lets scripts tell from the exit code whether the levels passed: 0 if so, 1 if not.
    /// </summary>
    private void Check(Command command, Func<ParseResult, bool> passes)
    {
        command.SetAction(line => passes(line) ? 0 : 1);
        Add(command);
    }

    /// <summary>
    /// Reads the options anew for each command, as the usual number of games depends on it; -1
    /// leaves the number of threads to the cores.
    /// </summary>
    private LevelDesk Desk(ParseResult line, int usualGames = GamesOfALevel) =>
        new(line.GetValue(games) ?? usualGames, line.GetValue(threads) ?? -1);

    private bool Serve(ParseResult line, int port)
    {
        try
        {
            using var server = new BotServer(port, line.GetValue(threads) ?? -1);
            Console.WriteLine($"The bot is at {server.Url}");
            // Blocks for as long as the server works; returning sooner would dispose of it.
            server.Work.Wait();
            return true;
        }
        catch (System.Net.HttpListenerException fault)
        {
            Console.Error.WriteLine($"Port {port} can't be used: {fault.Message}");
            return false;
        }
    }

    /// <summary>Names the faults as they come up.</summary>
    private bool JudgeAll<T>(ParseResult line, IReadOnlyCollection<T> levels, Func<T, string?> judge)
    {
        // Several threads raise this at once, hence the Interlocked call; it is read only after
        // the loop has ended.
        int faults = 0;
        Parallel.ForEach(levels, new ParallelOptions { MaxDegreeOfParallelism = line.GetValue(threads) ?? -1 }, level =>
        {
            // Null means that the level passed. The return leaves this level alone, and the others
            // go on.
            if (judge(level) is not { } fault) return;
            Interlocked.Increment(ref faults);
            Console.WriteLine(fault);
        });
        Console.WriteLine($"{levels.Count} levels, {faults} faults");
        return faults == 0;
    }

    private bool Stress(ParseResult line, int first)
    {
        int count = line.GetValue(games) ?? GamesOfStress;
        var watch = Stopwatch.StartNew();
        var failures = StressRun.Play(first, count, line.GetValue(threads) ?? -1);
        // Groups equal failures, the most frequent kind first, with up to 20 seeds to replay and
        // the first failure in full.
        foreach (var kind in failures.GroupBy(failure => failure.Kind).OrderByDescending(kind => kind.Count()))
            Console.WriteLine(
                $"{kind.Count()} × {kind.Key}\nseeds {string.Join(' ', kind.Take(20).Select(it => it.Seed))}\n{kind.First()}\n");
        // The time includes printing the groups above.
        Console.WriteLine($"{count} games in {watch.Elapsed.TotalSeconds:F0} s, {failures.Count} failed");
        return failures.Count == 0;
    }
}
