/*
 * Loads the asset bundles and then switches to the first screen. PrepareOrGiveUp runs the loading
 * and catches its failure, while ContinueWhenReady waits for two flags: the bundles loaded and the
 * initial data there. Then mobile builds go to DoneOnMobile, and browser builds to the first level
 * or to DoneOnWeb. Both ways end in GoTo, which starts a copy of the scene switch on Flow.
 */
using System.Collections;
using Noxa.Performance;
using Noxa.Remote;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>The way from the services to the first screen.</summary>
public sealed partial class SystemInitializer
{
    private const string BasePrefix = "base";
    private const string LevelEditorPrefix = "level-editor";
    private const int FramesPerSecond = 60;

    private IAssetBundles Bundles { get; set; } = null!;

    private bool AssetBundlesLoaded { get; set; }

    /// <summary>Set by the browser build's first answers of the server; nothing waits for it elsewhere.</summary>
    private bool GotInitialData { get; set; }

    /// <summary>
    /// Only a hosted browser build outside the level editor has to wait for GotInitialData; for all
    /// others this is true from the first frame.
    /// </summary>
    private bool HasInitialData => GotInitialData || !IsHosted || IsLevelEditor;

    /// <summary>
    /// The error handler gets a function, not a value, so it asks at the time of the error whether
    /// the first loading is still going on.
    /// </summary>
    private void CreateAssetBundles() =>
        AssetBundles.instance = Bundles = AssetBundles.CreateForPlatform(
            new MissingBundleError(FatalErrorHandler, () => !AssetBundlesLoaded), Config.GetString(Config.AssetsUrl));

    private void StartPreparingAssetBundles() => StartRoutine(PrepareOrGiveUp());

    private IEnumerator PrepareOrGiveUp()
    {
        // Loading runs as a routine of its own, so that an exception in it ends up in Fault, where
        // it can be passed to GiveUp.
        var work = StartRoutine(PrepareAssetBundles());
        while (!work.IsDone) yield return null;
        if (work.Fault is { } fault) GiveUp(fault);
    }

    private IEnumerator WaitForInit()
    {
        while (!HasInitialData) yield return null;
    }

    /// <summary>
    /// Moves the progress bar five times: after the CRCs, the manifest, the base bundles, the wait
    /// for initial data and the platform bundles. A step added or removed here changes that count.
    /// </summary>
    private IEnumerator PrepareAssetBundles()
    {
        Logger.Log("Loading asset bundles CRCs");
        yield return Load("Bundles CRCs", "Initial CRCs", Bundles.LoadCrcs());
        StepProgressBar();
        Logger.Log("Loading asset bundles Manifest");
        yield return Load("Bundles manifest", "Initial manifest", Bundles.LoadManifest());
        StepProgressBar();
        Logger.Log($"Loading asset bundles with \"{BasePrefix}\" prefix");
        yield return Load("Base bundles", "Initial base* loading", Bundles.LoadBundlesWithPrefix(BasePrefix));
        if (IsLevelEditor) yield return Bundles.LoadBundlesWithPrefix(LevelEditorPrefix);
        StepProgressBar();

        // The names of the extra bundles are read from Config only after this wait, when the first
        // answers are in.
        yield return WaitForInit();
        StepProgressBar();
        Logger.Log("Loading extra asset bundles (if any)");
        yield return Load("Extra bundles", "Initial extra", LoadExtraBundles());
        string prefix = Platform.AssetPrefix;
        Logger.Log($"Loading asset bundles for platform with {prefix} prefix");
        yield return Load(prefix + "bundles", "Initial platform", Bundles.LoadBundlesWithPrefix(prefix));
        StepProgressBar();
        // Set last, since it lets ContinueWhenReady go on and tells the error handler that the
        // first loading is over.
        AssetBundlesLoaded = true;
        Logger.Log("Loading initial asset bundles completed!");
    }

    /// <summary>Runs and times one part of the loading.</summary>
    private static IEnumerator Load(string measuredAs, string label, IEnumerator work)
    {
        // The body begins only when the routine is run, not when Load is called, so the time
        // covers just this part of the work.
        var timer = new Profiler();
        timer.Start();
        PerformanceMonitoring.Instance?.Track(measuredAs, 0);
        yield return work;
        PerformanceMonitoring.Instance?.EndTrack(measuredAs, 0);
        timer.End(Logger.Category.LoadingTimes, label);
    }

    private IEnumerator LoadExtraBundles()
    {
        foreach (string name in Config.GetStringArray(Config.AssetsExtraBundles))
        {
            // A name without a bundle is passed over and does not end the loading.
            if (!Bundles.Exists(name)) continue;
            Logger.Log(Logger.Category.AssetBundles, "Loading extra bundle: " + name);
            yield return Bundles.LoadPersistent(name);
        }
    }

    private IEnumerator ContinueWhenReady()
    {
        while (!AssetBundlesLoaded || !HasInitialData) yield return null;
        if (Platform.IsWeb) ContinueOnWeb();
        else
        {
            Machine.Application.SetUpScreen(mayRotate: false, maySleep: false, FramesPerSecond);
            GoTo(DoneOnMobile);
        }
        TrackArrival();
    }

    /// <summary>A browser has no start screen: a newcomer is in the first level at once, everybody else on the map.</summary>
    private void ContinueOnWeb()
    {
        // Without a DoneOnWeb scene nothing is switched, not even to the first level.
        if (DoneOnWeb is null) return;
        RemoteConfig.instance?.Activate();
        if (IsLevelEditor || StartGameLevel is null || !Progress!.ShouldStartFirstLevel())
        {
            GoOn(startsLevel: false);
            return;
        }
        var game = Game.instance!;
        (game.CurrentLevel, game.LastLevel) = (Level.Min, Progress.LastLevel);
        // Any result other than Started leads to the map, so a newcomer whose level cannot start
        // is not left on the start-up scene.
        game.Start(result => GoOn(result == GameStartResult.Started));

        void GoOn(bool startsLevel)
        {
            Logger.Log(startsLevel ? "Trying to start first level." : "Trying to load map.");
            GoTo(startsLevel ? StartGameLevel : DoneOnWeb);
        }
    }

    /// <summary>
    /// Forgets StartGameLevel in any case, even when there is no scene to go to. The argument has
    /// been read by then, so passing StartGameLevel itself works.
    /// </summary>
    private void GoTo(FullSceneSwitch? first)
    {
        if (first is not null) PrepareAndStartSwitchAction(first);
        StartGameLevel = null;
    }

    /// <summary>
    /// The start-up scene stands in for the loading scene, so that the player sees one picture until the first screen is there.
    /// </summary>
    private void PrepareAndStartSwitchAction(FullSceneSwitch actionTemplate)
    {
        // The template is a shared asset; the changes below are made to a copy and leave it as it
        // was.
        var action = DataAsset.Copy(actionTemplate);
        // Turned off so that the start-up scene's event system handles no input during the switch.
        if (EventSystem.IsAlive()) EventSystem.SceneObject.Active = false;
        action.ShouldLoadLoadingScene = false;
        action.ShouldClearSkeletonData = false;
        action.LoadingScene.SceneName = World.Current.Scenes.Active.Name;
        Flow!.StartAction(action, Flow.StartBehavior.AddToStack);
        Milestone.FirstScreen.Complete();
    }
}
