/*
 * Checks which installs, launches and changes of player are reported, and how the handler of the
 * web page's Facebook network starts. Play and Become give the run's player an id, and Track
 * builds a new PlayerTracking over the same store, preferences and outbox, so only what those keep
 * carries over from one start to the next. Events reads what waits in the outbox, while Reports
 * comes from the base class.
 */
using Noxa.Backend;
using Noxa.Backend.Internal;

namespace Noxa.Tests;

public class PlayerTrackingTests : ActionRun
{
    private readonly InMemoryStatePersistence store = new();
    private readonly PlayerPrefsWrapper preferences = new();
    private readonly Tracking.ReportOutbox outbox = new(() => false);

    private string[] Events => [.. outbox.Waiting.Where(it => it["call"].AsText == "event")
        .Select(it => $"{it["service"].AsText} {it["name"].AsText} {it["values"]["user"].AsText}")];

    [Fact]
    public void AnotherPlayerOnTheSameDeviceIsReportedOnce()
    {
        Play(7);
        Assert.DoesNotContain(Reports, report => report.StartsWith("InstallChanged"));
        // Id 8 follows 7 on the same preferences, so the change is told as (7, 8); the first id
        // had nothing to differ from.
        var second = Play(8);
        Assert.Equal(["InstallChangedBackendId(7, 8)"], Reports.FindAll(report => report.StartsWith("InstallChanged")));
        // Two more updates under id 8 may add the FB report, but neither report a second time.
        second.UpdateTrackingId();
        Play(8);
        Assert.Equal(
            ["InstallChangedBackendId(7, 8)", "InstallChangedBackendIdFB(7, 8)"],
            Reports.FindAll(report => report.StartsWith("InstallChanged")));
    }

    /// <summary>
    /// The two ids are neighbours at the border: 3147176 still counts as old, 3147177 as new.
    /// </summary>
    [Theory]
    [InlineData(3147176, "old")]
    [InlineData(3147177, "new")]
    public void TheFirstLaunchCountsAsSoonAsThePlayerHasAnId(long id, string user)
    {
        var first = Track();
        first.TrackInstallAndLaunch();
        Assert.Empty(Events);
        Become(id);
        first.TrackInstallAndLaunch();
        first.TrackInstallAndLaunch();
        Assert.Equal([$"facebook install_noxa {user}", $"devtodev install_noxa {user}", $"facebook launch_noxa {user}"], Events);
        // A new start adds only its launch: Skip(3) passes over the events above, and Single fails
        // if an install came again.
        Track().TrackInstallAndLaunch();
        Assert.Equal($"facebook launch_noxa {user}", Assert.Single(Events.Skip(3)));
    }

    /// <summary>The page's own network was ready before the game listened.</summary>
    [Fact]
    public void TheWebPagesNetworkIsNotWaitedForTwice()
    {
        (Facebook.instance, var facebook) = Respondent.Of<IFacebook>();
        var phone = new SceneObject("Handler").With<CustomFacebookJSHandler>().Enter();
        Assert.False(phone.IsAlive());

        Machine.Application = new WebPage();
        // The handler looks at the platform on entering, so WebPage must be in place before.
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
        new SystemFingerprint(store, null, preferences, new TimeProvider(), "device"), outbox);

    private sealed class WebPage : PlainApplication
    {
        public override PlatformKind Platform => PlatformKind.Web;
    }
}
