/*
 * Compares the turns a second of one thread with those of many, and counts the bytes that games
 * allocate. Show discards a warm-up, takes rounds of one thread and then many, and reports the
 * middle ratio before it turns to garbage. Measure starts the threads, each of which plays whole
 * games through PlayUntil and Play until the time is up. The threads share the level, but each
 * game has its own run and player.
 */
using System.Diagnostics;
using Noxa.Switcher;

namespace Noxa.Solver;

/// <summary>
/// Measures how much more several boards play than one: whole games with their set-up, after the code has warmed up. One thread and many
/// take turns, so that a change in the machine's load meets both.
/// </summary>
internal sealed class ScalingMeter(LevelFile level, int threads)
{
    /// <summary>
    /// An odd number, so that the sorted ratios have a true middle: index 2 of five.
    /// </summary>
    private const int Rounds = 5;
    private const int SettledTurns = 2000;

    private static readonly TimeSpan WarmUp = TimeSpan.FromSeconds(3);
    private static readonly TimeSpan Round = TimeSpan.FromSeconds(1);

    public void Show()
    {
        // The result is dropped; the call only gets the code warm.
        Measure(threads, WarmUp);
        var scalings = new double[Rounds];
        Console.WriteLine($"turns a second:   1 thread {threads,2} threads   scaling   cores got   in collections");
        for (int i = 0; i < Rounds; i++)
        {
            var (one, many) = (Measure(1, Round), Measure(threads, Round));
            scalings[i] = many.Rate / one.Rate;
            Console.WriteLine($"{one.Rate,26:F0} {many.Rate,10:F0} {scalings[i],9:F2} {many.Cores,11:F2} {many.Paused,16:P1}");
        }
        Array.Sort(scalings);
        Console.WriteLine($"scaling {scalings[Rounds / 2]:F2} in the middle; with fewer than {threads} cores got, the machine was busy");
        Console.WriteLine(
            $"garbage: {BytesOfGame()} bytes for a whole game with its set-up, {BytesOfTurn()} for a turn on a board in play");
    }

    /// <summary>
    /// Returns the swaps that went through. It ends with the game, at the given number of turns, or
    /// when the player finds no move or the board refuses one.
    /// </summary>
    private static int Play(LevelRun run, Player player, int most = int.MaxValue)
    {
        int turns = 0;
        while (turns < most && run.Outcome == LevelOutcome.Playing && player.Choose(run) is { } move && run.Swap(move.From, move.To))
            turns++;
        return turns;
    }

    private (double Rate, double Cores, double Paused) Measure(int count, TimeSpan time)
    {
        // Both totals cover the whole process and only ever grow, so the difference over the
        // elapsed time is this measurement's share: 8 s of processor time in 1 s are 8 cores.
        var (paused, worked) = (GC.GetTotalPauseDuration(), Environment.CpuUsage.TotalTime);
        var watch = Stopwatch.StartNew();
        long turns = 0;
        // Each thread adds its sum once, at its end, so the shared counter doesn't slow the play
        // that is measured.
        Thread[] workers =
        [
            .. Enumerable.Range(0, count).Select(_ => new Thread(() => Interlocked.Add(ref turns, PlayUntil(watch, time)))),
        ];
        foreach (var worker in workers) worker.Start();
        foreach (var worker in workers) worker.Join();
        // Longer than the time asked for, as each thread finishes its last game; the rates
        // therefore divide by this.
        var took = watch.Elapsed;
        return (turns / took.TotalSeconds, (Environment.CpuUsage.TotalTime - worked) / took, (GC.GetTotalPauseDuration() - paused) / took);
    }

    /// <summary>Every thread plays the same games.</summary>
    private int PlayUntil(Stopwatch watch, TimeSpan end)
    {
        int turns = 0;
        // The clock is read only between games.
        for (int seed = 0; watch.Elapsed < end; seed++) turns += Play(level.Start(seed), new GreedyPlayer());
        return turns;
    }

    private long BytesOfGame()
    {
        const int Games = 100;
        // The counter belongs to this thread, so the games must be played on it too.
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int seed = 0; seed < Games; seed++) Play(level.Start(seed), new GreedyPlayer());
        return (GC.GetAllocatedBytesForCurrentThread() - before) / Games;
    }

    /// <summary>In a game that can't be won, after the board's lists have grown to their size.</summary>
    private long BytesOfTurn()
    {
        var (run, player) = ((level with { Moves = int.MaxValue }).Start(0), new GreedyPlayer());
        run.State.AddRequirement(RequirementsParser.Uncountable, ElementColor.None, 1);
        // Not counted: these turns let the lists grow, and the same run then goes on below.
        Play(run, player, SettledTurns);
        long before = GC.GetAllocatedBytesForCurrentThread();
        int turns = Play(run, player, SettledTurns);
        // At least 1, for a run that has no turn left to play.
        return (GC.GetAllocatedBytesForCurrentThread() - before) / Math.Max(turns, 1);
    }
}
