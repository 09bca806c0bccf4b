using System.Diagnostics;

namespace Noxa;

/// <summary>
/// The system's time as it was at the start, and what has passed since. Whoever puts the system's clock right, or wrong, while the game
/// runs changes nothing in it.
/// </summary>
/// <param name="started">In UTC.</param>
/// <param name="uptime">Goes on while the machine sleeps.</param>
public sealed class SystemClock(DateTime started, Func<TimeSpan> uptime) : IClock
{
    private readonly long start = Stopwatch.GetTimestamp();
    private readonly TimeSpan uptimeAtStart = uptime();

    public SystemClock() : this(DateTime.UtcNow, () => Uptime.Now)
    {
    }

    public double RealtimeSinceStartup => Stopwatch.GetElapsedTime(start).TotalSeconds;

    public DateTime UtcNow => started + (uptime() - uptimeAtStart);
}
