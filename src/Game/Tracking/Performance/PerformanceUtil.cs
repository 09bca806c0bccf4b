/*
 * Collects samples in one shared TimingData and gives them out as a report at intervals. The Add
 * and Set methods fill the current period from wherever the game measures something.
 * PerformanceReporter asks ShouldSendReport during its updates and, when that holds, calls
 * GetStatsAndClear, which writes the JSON, sets the next due time and begins an empty period.
 */
namespace Noxa;

/// <summary>Gathers how the game performs on the player's machine, one report period at a time.</summary>
public static partial class PerformanceUtil
{
    private const float DefaultSendInterval = 120;

    private static TimingData Data = new();
    /// <summary>
    /// Seconds on the clock of Now. It starts at 0, so the first report does not wait for an
    /// interval to pass.
    /// </summary>
    private static float NextSendTime;

    /// <summary>Set by every finished change of scene; a report before the first one would say nothing.</summary>
    public static bool SceneChangedFromLastReport { get; set; }

    /// <summary>
    /// Read when a report is taken, so a new value leaves the present due time as it is and counts
    /// from the next report on.
    /// </summary>
    public static float SendIntervalSeconds { get; set; } = DefaultSendInterval;

    public static uint FramesCollected => Data.FrameTimes.Total;

    /// <summary>
    /// Without a frame the minimum would still be float.MaxValue, so an empty period is not due
    /// however late it is.
    /// </summary>
    public static bool ShouldSendReport => Now >= NextSendTime && FramesCollected != 0 && SceneChangedFromLastReport;

    private static float Now => (float)Machine.Clock.RealtimeSinceStartup;

    /// <summary>
    /// PerformanceReporter leaves out times of zero or less; a zero here would stay the minimum for
    /// the rest of the period.
    /// </summary>
    public static void AddFrameTime(float secondsSinceLastFrame)
    {
        Data.FrameTimes.Add(secondsSinceLastFrame);
        Data.MinFrameTime = Math.Min(Data.MinFrameTime, secondsSinceLastFrame);
        Data.MaxFrameTime = Math.Max(Data.MaxFrameTime, secondsSinceLastFrame);
    }

    public static void AddBackendRequestTime(float seconds) => Data.BackendRequestTimes.Add(seconds);

    public static void AddBundleDownloadTime(float seconds) => Data.BundleDownloadTimes.Add(seconds);

    public static void AddBundleLoadTime(float seconds) => Data.BundleLoadTimes.Add(seconds);

    public static void AddBundleCacheTime(float seconds) => Data.BundleCacheTimes.Add(seconds);

    public static void AddAsyncSceneLoadingTime(float seconds) => AddSceneLoadingTime(Data.AsyncSceneLoadingTimes, seconds);

    public static void AddSyncSceneLoadingTime(float seconds) => AddSceneLoadingTime(Data.SyncSceneLoadingTimes, seconds);

    public static void AddMemoryUsage(int kilobytes) => Data.MemoryUsageKb.Add(kilobytes);

    public static void SetMaxMemoryUsage(int kilobytes) => Data.MaxMemoryUsageKb = Math.Max(Data.MaxMemoryUsageKb, kilobytes);

    /// <summary>Counts what the game uses now, and the most that it ever used.</summary>
    public static void RecordMemory()
    {
        AddMemoryUsage(MemoryUtil.GetMemoryUsedKb());
        SetMaxMemoryUsage(MemoryUtil.GetMemoryHighWatermarkKb());
    }

    public static void SetMaxSystemMemory(int kilobytes) => Data.MaxSystemMemoryKb = kilobytes;

    /// <summary>The report as JSON text; a new period begins.</summary>
    public static string GetStatsAndClear()
    {
        Data.SecondsSinceStartup = Now;
        string report = Data.ToJson().ToString();
        // Counted from now and not from the former due time: a report taken at 300 s with an
        // interval of 120 s makes the next one due at 420 s.
        NextSendTime = Now + SendIntervalSeconds;
        // The machine's memory is carried over, or it would read 0 until SetMaxSystemMemory is
        // called again. The other fields go back to their starting values, MaxMemoryUsageKb
        // included.
        Data = new TimingData { MaxSystemMemoryKb = Data.MaxSystemMemoryKb };
        return report;
    }

    /// <summary>
    /// Both kinds of loading have their own histogram but share one maximum.
    /// </summary>
    private static void AddSceneLoadingTime(Histogram times, float seconds)
    {
        times.Add(seconds);
        Data.MaxSceneLoadingTime = Math.Max(Data.MaxSceneLoadingTime, seconds);
    }

    /// <summary>
    /// The values here must match the initialisers above, and a new static field has to be added to
    /// both.
    /// </summary>
    [PerRun]
    private static void StartClean() =>
        (Data, NextSendTime, SceneChangedFromLastReport, SendIntervalSeconds) = (new(), 0, false, DefaultSendInterval);
}
