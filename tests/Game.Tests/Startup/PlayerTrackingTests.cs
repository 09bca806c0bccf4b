using Noxa.Backend;
using Noxa.Backend.Internal;

namespace Noxa.Tests;

public class PlayerTrackingTests : ActionRun
{
    private readonly InMemoryStatePersistence store = new();
    private readonly PlayerPrefsWrapper preferences = new();
    private readonly IPlayerTracker tracker;
    private readonly Respondent counter;

    public PlayerTrackingTests() => (tracker, counter) = Respondent.Of<IPlayerTracker>();

    [Fact]
    public void AnotherPlayerOnTheSameDeviceIsReportedOnce()
    {
        Play(7);
        Assert.DoesNotContain(Reports, report => report.StartsWith("InstallChanged"));
        var second = Play(8);
        Assert.Equal(["InstallChangedBackendId(7, 8)"], Reports.FindAll(report => report.StartsWith("InstallChanged")));
        Assert.Contains("\"BackendUserId\":8", counter.Calls.FindLast(call => call.StartsWith("SetTrackingId")));
        Assert.Contains("\"IsOldUser\":true", counter.Calls.FindLast(call => call.StartsWith("SetTrackingId")));
        second.UpdateTrackingId();
        Play(8);
        Assert.Equal(
            ["InstallChangedBackendId(7, 8)", "InstallChangedBackendIdFB(7, 8)"], Reports.FindAll(report => report.StartsWith("InstallChanged")));
    }

    [Theory]
    [InlineData(3147176, "old")]
    [InlineData(3147177, "new")]
    public void TheFirstLaunchCountsAsSoonAsThePlayerHasAnId(long id, string user)
    {
        var first = Track();
        first.TrackInstallAndLaunch();
        Assert.Empty(counter.Calls);
        Become(id);
        first.TrackInstallAndLaunch();
        first.TrackInstallAndLaunch();
        Assert.Equal([$"Install(, {user})", $"LaunchNoxa({user})"], counter.Calls);
        Track().TrackInstallAndLaunch();
        Assert.Equal($"LaunchNoxa({user})", Assert.Single(counter.Calls.Skip(2)));
    }

    /// <summary>The page's own network was ready before the game listened.</summary>
    [Fact]
    public void TheWebPagesNetworkIsNotWaitedForTwice()
    {
        (Facebook.instance, var facebook) = Respondent.Of<IFacebook>();
        var phone = new SceneObject("Handler").With<CustomFacebookJSHandler>().Enter();
        Assert.False(phone.IsAlive());

        Machine.Application = new WebPage();
        var page = new SceneObject("Handler").With<CustomFacebookJSHandler>().Enter();
        Assert.Equal("CustomFacebookJSHandler", page.Name);
        page.GetComponent<CustomFacebookJSHandler>()!.OnInitComplete("");
        Frames(40);
        Assert.Contains("ForceInitFinish()", facebook.Calls);
        Assert.Contains("FacebookInitFaild(True, 0)", Reports);
    }

    private PlayerTracking Play(long id)
    {
        Become(id);
        var tracking = Track();
        tracking.UpdateTrackingId();
        return tracking;
    }

    private void Become(long id) => Player.Merge(new PlayerId(id), 5, 5, 0, 0, 0, false, false);

    /// <summary>Starts the game once more.</summary>
    private PlayerTracking Track() => new(
        TrackingEvents.instance!, preferences, Player,
        new SystemFingerprint(store, null, preferences, new TimeProvider(), "device"), [tracker]);

    private sealed class WebPage : PlainApplication
    {
        public override PlatformKind Platform => PlatformKind.Web;
    }
}
