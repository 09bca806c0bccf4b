/*
 * Loads the board scene for the level in the current session. LoadAsync first settles which
 * bundles are wanted, drops the others along with old maps and backgrounds, then loads the
 * bundles, the background and the scene, and ends only when the board controller reports ready. A
 * session must exist before it starts, since the Game property throws without one.
 */
using System.Collections;
using Noxa.Backend;
using Noxa.Tracking;

namespace Noxa.StateFlow;

/// <summary>Goes to the board, for the level that the session has started. It always runs, also from one level to the next.</summary>
public partial class SwitchToGame : FullSceneSwitch
{
    private const string EndSwipeAd = "endSwipe1";

    public SceneReference TargetNightmareScene;

    public BundleToElement? BundleMapping;

    public SwitchToGame() => ForceSwitchToLoading = true;

    protected static Game Game => Game.instance ?? throw new InvalidOperationException("There is no level session.");

    /// <summary>
    /// Asks the instance directly instead of the Game property, so that a missing session yields
    /// the normal scene and no exception.
    /// </summary>
    protected override SceneReference GetTargetScene() => Game.instance?.IsNightmare == true ? TargetNightmareScene : TargetScene;

    protected override IEnumerator LoadAsync()
    {
        InitialTutorialController.ReportLoading(Game.CurrentLevel, "Loading", step: 2);
        // The flag is static and would carry the last board's value into this load.
        GameBoardController.BoardInitialized = false;
        // Has to be known before anything is unloaded, so that bundles shared with the last screen
        // stay in memory.
        var bundles = FindBundles();
        EpisodeTextures.instance?.UnloadMaps();
        // Must precede the start of LoadEpisodeBackground below, or the new background could be
        // thrown out with the old ones.
        EpisodeTextures.instance?.UnloadBackgrounds();
        yield return UnloadBundlesNotOnList(bundles);
        // Unpacking the picture takes longest, and happens beside the game.
        var background = Flow.RoutineHost.HostRoutine(LoadEpisodeBackground(Game.CurrentLevel.EpisodeId));
        yield return UnloadUnusedEngineAssets();
        yield return LoadAllBundlesOnList(bundles);
        // Runs between the two passes because game-tutorial-data belongs to the first batch; the
        // second pass then brings the bundle that was just added.
        AddTutorialBundle(bundles);
        yield return LoadAllBundlesOnList(bundles);
        yield return background;
        yield return LoadScenesAsyncInOrder([GetTargetScene().SceneName ?? ""], enableTargetCamera: true);
        // Notes who will offer extra moves for an ad.
        if (!Platform.IsWeb) Ads.instance?.GetAdDisplayer(EndSwipeAd, ignoreMaxOffers: false, ignoreMaxStarts: false);
        yield return WaitForBoard();
    }

    protected override void Unload() => LoadingScreenTextures.instance?.UnloadScreens();

    protected override void TrackLoadingTime(float seconds, float sleepSeconds)
    {
        // Both must be at the lowest level: someone further on who replays the first level is
        // reported with NoTime, and the time since startup is not taken.
        bool isFirstLevel = PlayerProgress.instance?.CurrentLevel == Level.Min && Game.CurrentLevel == Level.Min;
        float sinceStartup = isFirstLevel ? OneTimeTracking.TakeTimeSinceStartup() : OneTimeTracking.NoTime;
        TrackingEvents.instance?.LevelTime(
            Game.CurrentLevel, seconds, sleepSeconds, sinceStartup, Game.IsNightmare, Game.Hash ?? "");
    }

    protected IEnumerator WaitForBoard()
    {
        var timer = StartTimer();
        var scene = World.Current.Scenes.Find(GetTargetScene().SceneName ?? "");
        var controller = SceneObjectUtil.FindRecursiveInScene<GameBoardController>(scene)
            ?? throw new InvalidOperationException($"{scene?.Name} has no board controller.");
        // Gives the new scene one frame before the controller is first asked.
        yield return null;
        while (!controller.IsReady) yield return null;
        timer.End(Logger.Category.SceneLoading, "Waiting for game board controller");
    }
}
