using System.Runtime;

namespace Noxa;

/// <summary>How long the frames of a game take, the graphics driver's share aside.</summary>
public sealed class FrameTimes
{
    private const int LongestToTell = 8;

    /// <summary>Room for ten minutes, so that measuring leaves no garbage of its own.</summary>
    private readonly List<Frame> frames = new(36_000);

    private Frame start;

    public IReadOnlyList<Frame> Frames => frames;

    private static Frame Now => new(
        ThreadClock.Milliseconds, JitInfo.GetCompilationTime(currentThread: true).TotalMilliseconds,
        GC.GetAllocatedBytesForCurrentThread());

    public void Begin() => start = Now;

    public void End()
    {
        var end = Now;
        frames.Add(new Frame(end.Milliseconds - start.Milliseconds, end.Compiling - start.Compiling, end.Bytes - start.Bytes));
    }

    public void Clear() => frames.Clear();

    /// <summary>The time that so many of a hundred frames stay under.</summary>
    public double Percentile(int percent) =>
        frames.Select(frame => frame.Milliseconds).Order().ElementAt(Math.Min(frames.Count * percent / 100, frames.Count - 1));

    public override string ToString() => frames.Count == 0
        ? "no frames"
        : $"{frames.Count} frames: half of them under {Percentile(50):0.00} ms, one in a hundred over {Percentile(99):0.00} ms; "
        + $"{frames.Average(frame => frame.Bytes) / 1024:0.0} KB each\n    the longest, and how much of each was compiling: "
        + string.Join(", ", frames.Index().OrderByDescending(it => it.Item.Milliseconds).Take(LongestToTell)
            .Select(it => $"#{it.Index} {it.Item.Milliseconds:0.0} ({it.Item.Compiling:0.0})"));

    /// <param name="Milliseconds">Of the thread's own work.</param>
    /// <param name="Compiling">Milliseconds that passed while the thread compiled code.</param>
    /// <param name="Bytes">Taken from the heap.</param>
    public readonly record struct Frame(double Milliseconds, double Compiling, long Bytes);
}
