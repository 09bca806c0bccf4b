/*
 * Runs small scene helpers through simulated frames: two cameras, two event systems and a watch on
 * a loading screen. The tests enter objects into the scene and then look at which stay active or
 * alive, or what was reported.
 */
namespace Noxa.Tests.Startup;

public class SceneHelperTests : GameTest
{
    [Fact]
    public void AScreenOnTopOfAnotherKeepsTheFormerCamera()
    {
        SceneObject Enter() => new SceneObject("Camera") { Tag = "MainCamera" }.With<Camera>().With<CameraDeactivator>().Enter();
        var (first, second) = (Enter(), Enter());
        Assert.Equal((true, false), (first.Active, second.Active));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void OnlyAnEventSystemThatCanBeReplacedGivesWay(bool canBeReplaced)
    {
        var first = new NoxaEventSystem { CanBeReplaced = canBeReplaced };
        // Starts disabled, so that finding it enabled at the end proves the activator's work.
        var second = new NoxaEventSystem { Enabled = false };
        foreach (var events in (NoxaEventSystem[])[first, second])
            new SceneObject("Events").Add(events).SceneObject.With<EventSystemActivator>().Enter();
        Frames();
        Assert.Same(canBeReplaced ? second : first, EventSystem.Current);
        Assert.Equal((!canBeReplaced, canBeReplaced), (first.IsAlive(), second.Enabled));
    }

    [Fact]
    public void AScreenThatStaysTooLongIsReportedOnceAndTimeAwayDoesNotCount()
    {
        List<string> reports = [];
        Crashlytics.Instance = Recorder.Of<ICrashlytics>(reports);
        new SceneObject("Watch").With<TrackFreezeOnLoading>(it => it.Identifier = "Loading").Enter();
        // Only 50 frames pass outside the pause before the empty check, against 120 within it; the
        // 200 that follow bring one report, not one per frame.
        Frames(30);
        World.Pause(true);
        Frames(120);
        World.Pause(false);
        Frames(20);
        Assert.Empty(reports);
        Frames(200);
        Assert.Equal(["Report(Loading is still active after 1, True)"], reports);
    }
}
