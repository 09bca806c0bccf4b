using System.Diagnostics;
using Noxa.Engine;

namespace Noxa.Benchmarks;

/// <summary>Plays levels from the start screen on and draws some of the frames: what each screen takes of memory, and of the driver's time.</summary>
internal static class Trip
{
    private const int Megabyte = 1 << 20;
    private const int FramesBetweenPictures = 15;

    public static void Measure((int First, int Last) levels)
    {
        Logger.Sink = (_, _, _) => { };
        using var game = new Rehearsal(draws: true);
        var screens = new Dictionary<string, Costs>();
        game.Host.World.OnPhase(FramePhase.Render, () =>
        {
            if (Time.FrameCount % FramesBetweenPictures != 0) return;
            if (!screens.TryGetValue(game.Screen, out var costs)) screens[game.Screen] = costs = new Costs();
            long start = Stopwatch.GetTimestamp();
            game.Host.Draw();
            costs.Milliseconds.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            costs.Bytes = Math.Max(costs.Bytes, Environment.WorkingSet);
        });
        game.WaitForRest();
        PlayerProgress.instance!.DebugResetProgressTo(new Level(levels.First), withRocket: false);
        new Journey(game, new Solver.GreedyPlayer().Choose).PlayThrough(levels.Last);

        foreach (var (screen, costs) in screens)
        {
            var times = costs.Milliseconds.Order().ToList();
            Console.WriteLine($"{screen,-14} at most {costs.Bytes / Megabyte} MB; {times.Count} frames drawn, half of them under {times[times.Count / 2]:0.0} ms, "
                + $"one in a hundred over {times[times.Count * 99 / 100]:0.0} ms, the longest {times[^1]:0.0} ms");
        }
    }

    private sealed class Costs
    {
        public readonly List<double> Milliseconds = [];
        public long Bytes;
    }
}
