/*
 * The start of the remote service is tried with a check that the test answers by hand, early or
 * late, while recorders note the calls it leads to. A late answer still makes the service ready
 * and fetches, but is no longer reported to tracking. A missing library does neither.
 */
using Noxa.Backend;
using Noxa.Remote;

namespace Noxa.Tests;

public class RemoteServiceTests : GameTest
{
    [Theory]
    [InlineData(1, null, true)]
    [InlineData(5, null, false)]
    [InlineData(1, "a library", false)]
    public void TheStartWaitsForTheServiceOnlyAMoment(float seconds, string? missing, bool isReported)
    {
        List<string> calls = [];
        var check = new TaskCompletionSource<string?>();
        var handler = new FirebaseHandler(RoutineHost.instance!, () => check.Task);
        (TrackingEvents.instance = new TrackingEvents()).AddProvider(Recorder.Of<ITrackingEvents>(calls));
        handler.InitializeRemoteConfig(Recorder.Of<IRemoteConfigWrapper>(calls));
        var start = RoutineHost.instance!.HostRoutine(handler.Initialize());
        RoutineHost.instance.HostRoutine(handler.ReportToTracking());

        for (float waited = 0; waited < seconds; waited += 0.1f) World.Step(0.1);
        // The check is still unanswered here: after 1 second the start waits, after 5 it has gone
        // on by itself.
        Assert.Equal(seconds > 4, start.IsDone);
        check.SetResult(missing);
        for (int i = 0; i < 50; i++) World.Step(0.1);
        Assert.Equal((true, missing is null, missing is null), (start.IsDone, handler.IsReady(), calls.Contains("Fetch()")));
        Assert.Equal(isReported, calls.Contains("RemoteNotificationReady()"));
    }
}
