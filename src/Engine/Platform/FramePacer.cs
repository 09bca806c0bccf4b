using System.Diagnostics;
using static SDL.SDL3;

namespace Noxa.Engine;

/// <summary>
/// Keeps sixty frames a second. A display of about that rate sets the beat itself, then the pacer only keeps clear of it; for all others
/// it keeps an even beat of its own.
/// </summary>
public sealed class FramePacer
{
    private const double Frame = 1 / 60.0;
    private readonly Func<double> clock;
    private readonly Action<double> sleep;
    private double last, due;

    public FramePacer() : this(() => Stopwatch.GetTimestamp() / (double)Stopwatch.Frequency, seconds => SDL_DelayNS((ulong)(seconds * 1e9)))
    {
    }

    /// <param name="clock">Seconds since any moment.</param>
    /// <param name="sleep">Waits so many seconds.</param>
    public FramePacer(Func<double> clock, Action<double> sleep)
    {
        (this.clock, this.sleep) = (clock, sleep);
        Restart();
    }

    /// <summary>After a pause: the next frame is due at once and short.</summary>
    public void Restart() => last = due = clock() - Frame;

    /// <summary>Sleeps until the next frame is due; answers the seconds since the last one.</summary>
    /// <param name="refreshRate">Of the display; 0 when unknown.</param>
    /// <param name="waits">False when the next frame is due at once.</param>
    public double Next(double refreshRate, bool waits = true)
    {
        double now = clock();
        due = refreshRate is > 55 and < 65 ? last + 0.9 / refreshRate : due + Frame;
        if (!waits) due = now;
        if (due > now)
        {
            sleep(due - now);
            now = clock();
        }
        else if (now - due > Frame) due = now;
        double passed = now - last;
        last = now;
        return passed;
    }
}
