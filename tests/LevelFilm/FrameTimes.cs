/*
 * Measures what each frame costs between the world's Input and Render phases. The constructor
 * hooks both phases: the first stores a starting point, the second subtracts it and adds a row to
 * the list. Both callbacks must run on the same thread, as the compiling and allocation counters
 * belong to the current one.
 */
using System.Runtime;
using Noxa.Engine;

namespace Noxa.LevelFilm;

/// <summary>How long the frames of a game take, the graphics driver's share aside.</summary>
internal sealed class FrameTimes
{
    private readonly List<(double Milliseconds, double Compiling, long Bytes)> frames = [];
    private double start;
    private long memory;
    private TimeSpan compiled;

    public FrameTimes(World world)
    {
        world.OnPhase(FramePhase.Input, () =>
            (start, memory, compiled) = (ThreadClock.Milliseconds, GC.GetAllocatedBytesForCurrentThread(), JitInfo.GetCompilationTime(currentThread: true)));
        world.OnPhase(FramePhase.Render, () => frames.Add((
            ThreadClock.Milliseconds - start,
            (JitInfo.GetCompilationTime(currentThread: true) - compiled).TotalMilliseconds,
            GC.GetAllocatedBytesForCurrentThread() - memory)));
    }

    public void Report()
    {
        // With 200 frames the median is entry 100 and the slowest hundredth begins at entry 198.
        var sorted = frames.Select(frame => frame.Milliseconds).Order().ToList();
        if (sorted.Count == 0) return;
        Console.WriteLine($"{sorted.Count} frames: half of them under {sorted[sorted.Count / 2]:0.00} ms, one in a hundred over {sorted[sorted.Count * 99 / 100]:0.00} ms, "
            + $"the longest {sorted[^1]:0.00} ms; {frames.Average(frame => frame.Bytes) / 1024:0.0} KB each, the last one {frames[^1].Bytes} bytes");
        // Indexes are given before sorting, so #0 is the first frame recorded.
        Console.WriteLine("the longest, and how much of each was compiling: " + string.Join(", ", frames.Select((frame, index) => (frame, index))
            .OrderByDescending(it => it.frame.Milliseconds).Take(8).Select(it => $"#{it.index} {it.frame.Milliseconds:0.0} ({it.frame.Compiling:0.0})")));
    }
}
