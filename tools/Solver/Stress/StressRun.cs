/*
 * Runs many seeded stress games in parallel and gathers the failures in order of their seeds. Each
 * game turns its exceptions into a StressFailure, while a timer watches the start times for games
 * that don't return.
 */
using System.Diagnostics;

namespace Noxa.Solver.Stress;

/// <summary>A game that went wrong, with all that is needed to play it again.</summary>
public sealed record StressFailure(int Seed, string Kind, string Error, LevelFile Level)
{
    public override string ToString() => $"stress --first {Seed} --games 1\n{Level.Data}\n{Error}";
}

/// <summary>Plays mixed levels with random moves and boosters and audits the board whenever it rests.</summary>
public static class StressRun
{
    private static readonly TimeSpan LongestGame = TimeSpan.FromSeconds(60);

    public static IReadOnlyList<StressFailure> Play(int first, int count, int threads = -1)
    {
        var failures = new StressFailure?[count];
        // Start time of each running game, zero before and after it. The timer reads it from
        // another thread, hence the volatile access.
        var started = new long[count];
        // Looks first after 60 seconds and then every 15, so a hang is usually noticed 60 to 75
        // seconds after the game began.
        using var watchdog = new Timer(_ => FindHang(first, started), null, LongestGame, LongestGame / 4);
        Parallel.For(0, count, new ParallelOptions { MaxDegreeOfParallelism = threads }, i =>
        {
            Volatile.Write(ref started[i], Stopwatch.GetTimestamp());
            failures[i] = Play(first + i);
            Volatile.Write(ref started[i], 0);
        });
        return [.. failures.OfType<StressFailure>()];
    }

    private static StressFailure? Play(int seed)
    {
        // Stands in until the mixing succeeds, so that a failure in the mixer itself can be
        // reported too.
        var level = new LevelFile("unmixed", 0, 0, "");
        try
        {
            level = LevelMixer.Mix(seed);
            new StressGame(level, seed).Play();
            return null;
        }
        catch (Exception exception)
        {
            return new StressFailure(seed, KindOf(exception), exception.ToString(), level);
        }
    }

    /// <summary>Where it was thrown says more than the message, which may name cells and ids.</summary>
    private static string KindOf(Exception exception)
    {
        string place = exception.StackTrace?.Split('\n').Select(line => line.Trim()).FirstOrDefault(line => line.Contains("Noxa.")) ?? "";
        // Cuts the message at its first colon: "Nobody has heard of X: details" becomes "Nobody
        // has heard of X", and failures that differ only in details share a kind.
        return $"{exception.GetType().Name}: {exception.Message.Split(':')[0]} {place}";
    }

    private static void FindHang(int first, long[] started)
    {
        for (int i = 0; i < started.Length; i++)
        {
            long start = Volatile.Read(ref started[i]);
            if (start == 0 || Stopwatch.GetElapsedTime(start) < LongestGame) continue;
            // A hanging game can't hand over its level, so it is mixed again from the seed.
            // Exiting ends the whole process, and the failures gathered so far are not returned.
            Console.Error.WriteLine($"Hangs: stress --first {first + i} --games 1\n{LevelMixer.Mix(first + i).Data}");
            Environment.Exit(1);
        }
    }
}
