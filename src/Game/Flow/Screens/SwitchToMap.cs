using System.Collections;
using Noxa.Backend;

namespace Noxa.StateFlow;

/// <summary>
/// Goes to the world map. On the way everything that has happened since the last visit is turned into popups, which open as soon as the
/// map stands.
/// </summary>
public sealed partial class SwitchToMap : FullSceneSwitch
{
    private const string MapPrefix = "map";
    private const string EpisodeBundle = "episode-template-scene";

    /// <summary>Shown in place of the usual loading scene on the way out of a level.</summary>
    public SceneReference InGameLoadingScene;

    public EventToActionMap EventToActionMap = new();

    /// <summary>Comes after a won level, if anything does.</summary>
    public StartInterstitialAd? InterstitialAd;

    private bool comesFromLevel;

    public override void Start()
    {
        comesFromLevel = World.Current.Scenes.Active.Name.Contains(SceneNames.InGame);
        if (comesFromLevel && InGameLoadingScene.IsValid()) LoadingScene = InGameLoadingScene;
        base.Start();
    }

    protected override IEnumerator LoadAsync()
    {
        var processor = new EventProcessor(Flow, EventToActionMap);
        ProcessEvents(Events.When.PreMapEntered, processor, onlyForPlace: true);
        GameBoardController.GameState = null;
        Log("Start of loading assets");
        string[] bundles = [.. BundleNames.Common(), .. BundleNames.StartingWith(MapPrefix), EpisodeBundle];
        var level = UpdateProgress();
        EpisodeTextures.instance?.UnloadBackgrounds();
        EpisodeTextures.instance?.UnloadMaps();
        yield return UnloadBundlesNotOnList(bundles);
        yield return UnloadUnusedEngineAssets();
        yield return LoadBackgroundsAsync(level);
        yield return LoadAllBundlesOnList(bundles);
        yield return LoadScenesAsyncInOrder([TargetScene.SceneName ?? ""], enableTargetCamera: true);
        if (comesFromLevel && LevelWinAdLogic.instance?.GetAdPlace() == AdPlaces.LEVEL_WIN) yield return ShowAd();
        NotificationController.Instance?.UpdatePermissions(PlayerProgress.instance?.CurrentLevel ?? Level.Invalid);
        ReportCoins();
        ProposeGoldMine();
        ProcessEvents(Events.When.None, processor, onlyForPlace: false);
        ReportShop();
    }

    protected override void Unload()
    {
        LoadingScreenTextures.instance?.UnloadScreens();
        // The loading screen's sky weighs as much as a land.
        Drawing.ForgetUnusedSoon();
    }

    protected override void TrackLoadingTime(float seconds, float sleepSeconds) =>
        TrackingEvents.instance?.MapTime(seconds, sleepSeconds, OneTimeTracking.TakeTimeSinceStartup());

    protected override FullSceneSwitch? GetRefuge() => ActionTemplates.ToStartScreen;

    /// <summary>Levels that the server has opened or closed count from now on.</summary>
    /// <returns>Where the player stands.</returns>
    private static Level UpdateProgress()
    {
        if (PlayerProgress.instance is not { } progress) return Level.Min;
        progress.SetLevelLimitFromRemote();
        Universe.instance?.Trim(progress.RemoteLevelLimit);
        Session.instance?.UpdateNightmareActiveState(false);
        progress.Save();
        return progress.ActualLevel;
    }

    private static void ProcessEvents(Events.When when, EventProcessor processor, bool onlyForPlace)
    {
        if (Events.instance is not { } events) return;
        events.RunningEvents.UpdateLongRunningEvents(Machine.Clock.UtcNow);
        events.ProcessAt(when, processor, onlyForPlace);
    }

    /// <summary>The player's land and the nearer of its neighbours.</summary>
    private static IEnumerator LoadBackgroundsAsync(Level actualLevel)
    {
        if (EpisodeTextures.instance is not { } textures) yield break;
        yield return textures.LoadMap(actualLevel.EpisodeId);
        int neighbour = actualLevel.EpisodeId + (actualLevel.LevelId > Level.LevelsPerEpisode / 2 ? 1 : -1);
        if (neighbour >= 1) yield return textures.LoadMap(neighbour);
    }
}
