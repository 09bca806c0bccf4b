namespace Noxa;

/// <summary>Times one section of work after the other, and how much of it the game spent paused.</summary>
public sealed class Profiler
{
    private double start;
    private double sleptBefore;
    private float SecondsSinceStartup;

    /// <summary>The offset given to <see cref="Start"/> and all time since then, pauses included.</summary>
    public float TotalSeconds { get; set; }

    public float SleepSeconds { get; set; }

    private static double Now => Machine.Clock.RealtimeSinceStartup;

    public void Start(float secondsSinceStartup = 0) =>
        (start, sleptBefore, SecondsSinceStartup) = (Now, ApplicationPauseNotifier.SecondsPaused, secondsSinceStartup);

    public float End()
    {
        SleepSeconds = (float)(ApplicationPauseNotifier.SecondsPaused - sleptBefore);
        TotalSeconds = SecondsSinceStartup + (float)(Now - start);
        return TotalSeconds;
    }

    public float End(Logger.Category category, string label)
    {
        End();
        Logger.Log(category, $"{label} took {TotalSeconds}s");
        return TotalSeconds;
    }
}
