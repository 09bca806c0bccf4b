namespace Noxa;

/// <summary>Times one section of work after the other, and how much of it the game spent paused.</summary>
public sealed class Profiler
{
    private double start;
    private double slept;
    private double? asleepSince;
    private float SecondsSinceStartup;

    /// <summary>The offset given to <see cref="Start"/> and all time since then, pauses included.</summary>
    public float TotalSeconds { get; set; }

    public float SleepSeconds { get; set; }

    private static double Now => Machine.Clock.RealtimeSinceStartup;

    public void Start(float secondsSinceStartup = 0)
    {
        Unsubscribe();
        ApplicationPauseNotifier.OnAppPaused += FallAsleep;
        ApplicationPauseNotifier.OnAppResumed += WakeUp;
        SecondsSinceStartup = secondsSinceStartup;
        (start, slept, asleepSince) = (Now, 0, null);
    }

    public float End()
    {
        Unsubscribe();
        WakeUp();
        SleepSeconds = (float)slept;
        TotalSeconds = SecondsSinceStartup + (float)(Now - start);
        return TotalSeconds;
    }

    public float End(Logger.Category category, string label)
    {
        End();
        Logger.Log(category, $"{label} took {TotalSeconds}s");
        return TotalSeconds;
    }

    private void FallAsleep() => asleepSince ??= Now;

    private void WakeUp()
    {
        if (asleepSince is { } since) slept += Now - since;
        asleepSince = null;
    }

    private void Unsubscribe()
    {
        ApplicationPauseNotifier.OnAppPaused -= FallAsleep;
        ApplicationPauseNotifier.OnAppResumed -= WakeUp;
    }
}
