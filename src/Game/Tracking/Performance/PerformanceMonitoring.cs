/*
 * Keeps running measurements by key and passes begin, end and report on to the added trackers.
 * Track stores the clock, the seconds paused so far and the caller's extra time; EndTrack takes
 * that entry out and works out total and sleep from the differences. The instance constructed last
 * is the one that Instance yields.
 */
namespace Noxa.Performance;

/// <summary>Runs named measurements side by side and tells registered trackers of each.</summary>
public sealed class PerformanceMonitoring : IPerformanceTracker
{
    private readonly Dictionary<object, Measurement> running = [];
    private readonly List<IPerformanceTracker> trackers = [];

    public PerformanceMonitoring() => Instance = this;

    public static IPerformanceTracker? Instance { get; private set; }

    private static double Now => Machine.Clock.RealtimeSinceStartup;

    public void AddTracker(IPerformanceTracker tracker) => trackers.Add(tracker);

    /// <summary>Begins a measurement; one that runs already goes on as it is.</summary>
    public void Track(object key, long additionalTime)
    {
        if (running.ContainsKey(key)) return;
        foreach (var tracker in trackers) tracker.Track(key, 0);
        running[key] = new Measurement(Now, ApplicationPauseNotifier.SecondsPaused, additionalTime);
    }

    public MeasuredTime EndTrack(object key, long sleepTime)
    {
        try
        {
            // The catch below logs this, so ending an unknown key gives the caller a default
            // result and no exception.
            if (!running.Remove(key, out var measured)) throw new InvalidOperationException($"'{key}' is not being measured.");
            long sleep = sleepTime + Milliseconds(ApplicationPauseNotifier.SecondsPaused - measured.SleptBefore);
            // Pauses stay inside the total. Begun at 10 s with 500 ms extra and ended at 12.5 s,
            // it is 3000 ms; a pause of 1 s in between makes sleep 1000 ms more than sleepTime.
            long total = measured.AdditionalTime + Milliseconds(Now - measured.Start);
            // The entry is already removed here, so the key can be begun again even when a tracker
            // throws.
            foreach (var tracker in trackers) tracker.EndTrack(key, sleep);
            return new MeasuredTime(total, sleep);
        }
        catch (Exception error)
        {
            Logger.LogException(error);
            return default;
        }
    }

    public void Report(object key, long ms)
    {
        try
        {
            foreach (var tracker in trackers) tracker.Report(key, ms);
        }
        catch (Exception error)
        {
            Logger.LogException(error);
        }
    }

    private static long Milliseconds(double seconds) => (long)Math.Round(seconds * 1000);

    private readonly record struct Measurement(double Start, double SleptBefore, long AdditionalTime);
}
