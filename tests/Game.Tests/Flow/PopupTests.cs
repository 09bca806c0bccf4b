/*
 * Drives the flow frame by frame with popup actions and checks what hangs under the PopupHost,
 * which scenes stay loaded and what the flow still holds. The constructor enters a screen with a
 * host and an indicator; a test then queues or starts popups, lets frames pass and looks at Flow
 * and Errors. The private actions fail at chosen moments, and SlowBundles writes down its calls
 * and takes a second for each load.
 */
using System.Collections;
using Noxa.Performance;
using Noxa.StateFlow;

namespace Noxa.Tests;

public class PopupTests : GameTest
{
    private readonly SceneObject screen;

    /// <summary>
    /// Runs once, while the test runner makes a new instance for each test. The scenes are
    /// registered as factories, so each call builds new objects. BarePopup has no PopupIdentifier,
    /// which makes it a scene that exists but cannot serve as a popup.
    /// </summary>
    static PopupTests()
    {
        SceneManager.Register("TestPopup", () => new SceneObject("Scene").Containing(
            new SceneObject("Root").With<PopupIdentifier>().Containing(new SceneObject("Button"))));
        SceneManager.Register("BarePopup", () => new SceneObject("Scene"));
    }

    public PopupTests() => screen = new SceneObject("Screen").With<PopupHost>().With<LoadingIndicator>().Enter();

    [Fact]
    public void OpensUnderTheHostAndClosesInTwoUpdates()
    {
        var popup = Queue("TestPopup");
        Frames(4);
        var root = PopupHost.instance!.Transform.Children.Single();
        Assert.Equal("Root", root.Name);
        Assert.Same(popup, root.GetComponent<PopupIdentifier>()!.Popup);
        // The root now belongs to the host, so the scene that brought it must be gone.
        Assert.Null(World.Scenes.Find("TestPopup"));

        popup.Close();
        Frames();
        Assert.True(root.IsAlive());
        Frames();
        Assert.False(root.IsAlive());
        Assert.False(Flow.IsBusy);
        Assert.Empty(Errors);
    }

    [Fact]
    public void ACoveredPopupWaitsForItsTurnToClose()
    {
        var lower = Queue("TestPopup");
        Frames(4);
        var upper = new InteractivePopup { Popup = "TestPopup" };
        // StartAction puts the popup on top of the running one, where QueueAction would let it
        // wait behind.
        Flow.StartAction(upper);
        lower.Close();
        // An uncovered popup is gone after two updates, so one that is still there after five is
        // really waiting. The active actions are listed from the top down.
        Frames(5);
        Assert.Equal([upper, lower], Flow.ActiveActions);
        upper.Close();
        Frames(5);
        Assert.False(Flow.IsBusy);
    }

    [Fact]
    public void AClickOnTheScreenLapsesWithThePopupThatCoversIt()
    {
        // The first wish waits before the popup starts and is dropped by it; the second comes
        // while the popup is open and isn't even taken in.
        Flow.QueueWish(new IgnoreEventAction());
        Flow.StartAction(new InteractivePopup { Popup = "TestPopup" });
        Assert.Empty(Flow.QueuedActions);
        Flow.QueueWish(new IgnoreEventAction());
        Assert.Empty(Flow.QueuedActions);
    }

    [Fact]
    public void TwoPopupsMayOpenTheSameSceneAtOnce()
    {
        _ = new PerformanceMonitoring();
        Queue("TestPopup");
        // One frame only: the first popup is still being opened when the second asks for the same
        // scene.
        Frames();
        Flow.StartAction(new InteractivePopup { Popup = "TestPopup" });
        Frames(4);
        Assert.Equal(2, PopupHost.instance!.Transform.Children.Count());
        Assert.Empty(Errors);
    }

    [Fact]
    public void OpenPopupsComeBackFromTheLowestToTheHighest()
    {
        var lower = Queue("TestPopup");
        Frames(4);
        // The two popups differ only in this bundle name. It tells them apart later, when new
        // actions have taken their place: the one without it was the lower.
        var upper = new InteractivePopup { Popup = "TestPopup", AdditionalBundles = ["upper"] };
        Flow.StartAction(upper);
        Frames(4);
        Flow.CloseAndQueueActivePopups();
        // Enough frames to close both and open the lower again, while the upper waits in the queue
        // for its turn.
        Frames(8);
        var again = Assert.IsType<InteractivePopup>(Assert.Single(Flow.ActiveActions));
        Assert.NotSame(lower, again);
        Assert.Empty(again.AdditionalBundles);
        Assert.Equal(["upper"], Assert.IsType<InteractivePopup>(Flow.QueuedActions.Single()).AdditionalBundles);
    }

    [Theory]
    [InlineData("BarePopup")]
    [InlineData("NoSuchScene")]
    public void APopupThatCannotOpenDoesNotHoldUpTheGame(string scene)
    {
        Queue(scene);
        Queue("TestPopup");
        // The first popup must give up within these frames, or the one queued behind it would not
        // be open yet.
        Frames(4);
        Assert.Single(PopupHost.instance!.Transform.Children);
        // Waits behind the open popup, so the flow comes to rest only if the queue goes on after
        // the close.
        Flow.QueueAction(new IgnoreEventAction());
        ((PopupBase)Flow.CurrentAction!).Close();
        Frames(8);
        Assert.False(Flow.IsBusy);
        // BarePopup does get loaded before it turns out to be useless, and must not stay behind.
        Assert.Null(World.Scenes.Find(scene));
        Assert.Contains(Errors, error => error.Contains(scene));
    }

    [Fact]
    public void ALostHostEndsWhatItWasOpeningAndAnotherTakesOver()
    {
        Queue("TestPopup");
        // After one frame the popup is still opening, so destroying the screen interrupts it.
        Frames();
        // Entering a second host while the first lives is reported, with the newer one named
        // first. That is the first error; the interruption becomes the second.
        var other = new SceneObject("Other").With<PopupHost>().Enter();
        Assert.Contains("Current instance on 'Other'\nPrevious instance on 'Screen'", Assert.Single(Errors));
        screen.Destroy();
        Frames(4);
        Assert.Contains("interrupted", Errors[1]);
        Assert.Same(other.GetComponent<PopupHost>(), PopupHost.instance);
        Assert.False(Flow.IsBusy);
        Assert.Null(World.Scenes.Find("TestPopup"));

        // Now there is no host at all, and a queued popup has to end instead of keeping the flow
        // busy.
        other.Destroy();
        Queue("TestPopup");
        Frames(4);
        Assert.False(Flow.IsBusy);
    }

    [Fact]
    public void ASlowBundleShowsTheIndicatorAndIsUnloadedWithThePopup()
    {
        var bundles = new SlowBundles();
        AssetBundles.instance = bundles;
        var indicator = LoadingIndicator.Instance!;
        indicator.LoadingAnimation = new SceneObject("Animation") { Active = false };
        indicator.GraphicsRaycaster = screen.Add<PointerReceiver>();
        // SlowBundles.All doesn't list the second name, so it must be passed over without a call
        // to Load.
        var popup = new InteractivePopup { Popup = "TestPopup", AdditionalBundles = ["extra", "unknown"] };
        Flow.QueueAction(popup);
        // Two loads of a second each are watched at three moments. After 30 frames input is
        // blocked but no animation shows yet, so short loads don't flicker; after 90 the animation
        // runs; after 150 both loads are over and input is free again.
        Frames(30);
        Assert.Equal((false, false), (indicator.LoadingAnimation.Active, indicator.GraphicsRaycaster.Enabled));
        Frames(60);
        Assert.Equal((true, false), (indicator.LoadingAnimation.Active, indicator.GraphicsRaycaster.Enabled));
        Frames(60);
        Assert.Equal((false, true), (indicator.LoadingAnimation.Active, indicator.GraphicsRaycaster.Enabled));
        popup.Close();
        Frames(2);
        // Bundles are let go in the reverse order of their loading, and the popup's own bundle
        // goes by its scene name in lower case.
        Assert.Equal(["load extra", "load testpopup", "unload testpopup", "unload extra"], bundles.Calls);
    }

    [Fact]
    public void WorkThatFailsAtItsStartLeavesNoLoadingSceneBehind()
    {
        Flow.QueueAction(new FailingWork { LoadingScene = "TestPopup", OnError = new IgnoreEventAction() });
        Frames(10);
        // The action given as OnError follows the failed work, so both end up among the past ones,
        // in that order.
        Assert.Equal([typeof(FailingWork), typeof(IgnoreEventAction)], Flow.PastActions.Select(action => action.GetType()));
        Assert.Empty(PopupHost.instance!.Transform.Children);
        Assert.Null(World.Scenes.Find("TestPopup"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void APopupThatTheFlowGivesUpDoesNotStayOnTheScreen(bool atStart)
    {
        // With AtStart the failure comes while the scene is still being opened, without it in an
        // update after the root has reached the host. Both ways need their own clearing up.
        Flow.QueueAction(new FailingPopup { Popup = "TestPopup", AtStart = atStart });
        Frames(10);
        Assert.False(Flow.IsBusy);
        Assert.Empty(PopupHost.instance!.Transform.Children);
        Assert.Null(World.Scenes.Find("TestPopup"));
        // The failure is told once, and giving up the opening adds no error of its own.
        Assert.Single(Errors);
    }

    /// <summary>
    /// Returns the queued action itself, so that a test can close it or compare it with what the
    /// flow holds.
    /// </summary>
    private InteractivePopup Queue(string scene)
    {
        var popup = new InteractivePopup { Popup = scene };
        Flow.QueueAction(popup);
        return popup;
    }

    private sealed class FailingWork : LoadingPopup
    {
        protected override void CustomizeLoadedPopupScene(PopupIdentifier identifier)
        {
        }

        protected override void LoadingStart() => throw new InvalidOperationException("There is no store.");
    }

    private sealed class FailingPopup : InteractivePopup
    {
        public bool AtStart;

        public override void Start()
        {
            // Opening has to be under way before the exception, otherwise there would be nothing
            // to clear up.
            base.Start();
            if (AtStart) throw new InvalidOperationException("There is no level.");
        }

        /// <summary>
        /// Does nothing until the popup is open, so the failure hits a root that is already on the
        /// screen.
        /// </summary>
        public override void Update()
        {
            if (IsOpen) throw new InvalidOperationException("There is no level.");
        }
    }

    private sealed class SlowBundles : IAssetBundles
    {
        public readonly List<string> Calls = [];

        public bool BaseLoaded => true;

        public IReadOnlyCollection<string> BundlesLoaded => [];

        public IReadOnlyCollection<string> All => ["testpopup", "extra"];

        public bool Exists(string name) => All.Contains(name);

        public IEnumerator Load(string name)
        {
            // In an iterator this runs with the first step of the enumeration, so the list tells
            // when a load began and not when Load was called.
            Calls.Add("load " + name);
            yield return Wait.Seconds(1);
        }

        public void Unload(string name) => Calls.Add("unload " + name);

        public IEnumerator LoadCrcs() => throw new NotSupportedException();

        public IEnumerator LoadManifest() => throw new NotSupportedException();

        public IEnumerator LoadBundlesWithPrefix(string prefix) => throw new NotSupportedException();

        public IEnumerator LoadEpisode(int episodeId) => throw new NotSupportedException();

        public IEnumerator LoadPersistent(string name) => throw new NotSupportedException();

        public void UnloadEpisode(int episodeId) => throw new NotSupportedException();

        public T? LoadAsset<T>(string name) where T : class => null;

        public T? LoadAsset<T>(string assetBundle, string name) where T : class => null;

        public IReadOnlyList<T> LoadAllFromBundle<T>(string bundle) where T : class => [];

        public ulong GetSize(string name) => 0;

        public ulong GetLoadedBundlesSize() => 0;

        public bool IsSceneBundle(string bundle) => false;

        public bool ShoudUnload(string bundleName) => true;

        public bool IsLoading(string name) => false;
    }
}
