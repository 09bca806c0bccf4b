namespace Noxa.Backend;

/// <summary>What is reported only once in a run.</summary>
public static class OneTimeTracking
{
    public const float NoTime = -1;

    /// <summary>The time from the program's start to the first map or level was reported.</summary>
    [field: PerRun]
    public static bool CompleteTimeMapOrLevelTracked { get; set; }

    /// <summary>The time from the program's start to the first synchronization was reported.</summary>
    [field: PerRun]
    public static bool CompleteTimeSyncTracked { get; set; }

    /// <summary>The real time since the program started, for the first who asks; <see cref="NoTime"/> for all others.</summary>
    public static float TakeTimeSinceStartup()
    {
        if (CompleteTimeMapOrLevelTracked) return NoTime;
        CompleteTimeMapOrLevelTracked = true;
        return new TimeProvider().RealtimeSinceStartup;
    }
}
