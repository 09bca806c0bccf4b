using Noxa.Backend;
using Noxa.Tracking;

namespace Noxa;

/// <summary>
/// Counts the minutes of the very first run: each of the first ten, then every fifth. No frame runs in a pause, so none counts. The first
/// report, that the run has begun, waits until the player is known.
/// </summary>
public sealed class FirstSessionTimeTracking : Component
{
    private const int EachMinuteUpTo = 10, LaterEvery = 5, LastMinute = 30, SecondsPerDay = 86400;

    private double SecondsPassed;
    private int TotalMinutesPassed = -1;

    protected override void Update()
    {
        if (SystemFingerprint.instance is not { } installation) return;
        int minutes = (int)((SecondsPassed += Time.UnscaledDeltaTime) / 60);
        Enabled = installation.IsFirstLaunch && minutes <= LastMinute && Machine.Clock.RealtimeSinceStartup <= SecondsPerDay;
        if (!Enabled || minutes == TotalMinutesPassed) return;
        if (TotalMinutesPassed < 0)
        {
            if (DevToDevService.Started is null) return;
            minutes = 0;
        }
        TotalMinutesPassed = minutes;
        if (minutes <= EachMinuteUpTo || minutes % LaterEvery == 0) TrackingEvents.instance?.SetFirstSessionTime(minutes);
    }
}
