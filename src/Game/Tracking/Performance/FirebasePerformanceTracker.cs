using Noxa.Tracking;

namespace Noxa.Performance;

/// <summary>Puts each finished measurement into the outbox.</summary>
public sealed class FirebasePerformanceTracker(ReportOutbox outbox) : IPerformanceTracker
{
    public const string Service = "performance";

    private readonly Dictionary<object, double> begun = [];

    private static double Now => Machine.Clock.RealtimeSinceStartup * 1000;

    public void Track(object key, long additionalTime) => begun[key] = Now - additionalTime;

    public MeasuredTime EndTrack(object key, long sleepTime)
    {
        if (!begun.Remove(key, out double start)) return default;
        var measured = new MeasuredTime((long)(Now - start), sleepTime);
        // An address is measured by its path: its query may hold a token.
        outbox.Add(Service, "trace", key.ToString()?.Split('?')[0], ("ms", measured.TotalMilliseconds), ("sleepMs", sleepTime));
        return measured;
    }

    public void Report(object key, long ms) => outbox.Add(Service, "report", key.ToString(), ("ms", ms));
}
