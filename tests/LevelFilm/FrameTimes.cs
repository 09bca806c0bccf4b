using System.Diagnostics;
using Noxa.Engine;

namespace Noxa.LevelFilm;

/// <summary>How long the frames of a game take, the graphics driver's share aside.</summary>
internal sealed class FrameTimes
{
    private readonly List<(double Milliseconds, long Bytes)> frames = [];
    private long start;
    private long memory;

    public FrameTimes(World world)
    {
        world.OnPhase(FramePhase.Input, () => (start, memory) = (Stopwatch.GetTimestamp(), GC.GetAllocatedBytesForCurrentThread()));
        world.OnPhase(FramePhase.Render, () => frames.Add((Stopwatch.GetElapsedTime(start).TotalMilliseconds, GC.GetAllocatedBytesForCurrentThread() - memory)));
    }

    public void Report()
    {
        var sorted = frames.Select(frame => frame.Milliseconds).Order().ToList();
        if (sorted.Count == 0) return;
        Console.WriteLine($"{sorted.Count} frames: half of them under {sorted[sorted.Count / 2]:0.00} ms, one in a hundred over {sorted[sorted.Count * 99 / 100]:0.00} ms, "
            + $"the longest {sorted[^1]:0.00} ms; {frames.Average(frame => frame.Bytes) / 1024:0.0} KB each, the last one {frames[^1].Bytes} bytes");
    }
}
