namespace Noxa.Backend;

public enum TimingCategory
{
    Boot = 0,

    /// <summary>Until the player does something.</summary>
    FirstInteraction = 1,
}

/// <summary>Times what happens once in a run.</summary>
public sealed class TimingTracker
{
    public static TimingTracker? instance;

    private readonly Dictionary<TimingCategory, Profiler> profilers = [];

    /// <param name="category">What begins; a second start begins anew.</param>
    /// <param name="sinceStartup">Counts from the program's start.</param>
    public void Start(TimingCategory category, bool sinceStartup)
    {
        if (!profilers.TryGetValue(category, out var profiler)) profilers.Add(category, profiler = new Profiler());
        profiler.Start(sinceStartup ? new TimeProvider().RealtimeSinceStartup : 0);
    }

    public void End(TimingCategory category) => profilers.GetValueOrDefault(category)?.End();

    /// <summary>As of the last end.</summary>
    public float GetTotalSeconds(TimingCategory category) => profilers.GetValueOrDefault(category)?.TotalSeconds ?? 0;

    public float GetSleepSeconds(TimingCategory category) => profilers.GetValueOrDefault(category)?.SleepSeconds ?? 0;
}
