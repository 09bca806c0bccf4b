using Noxa.StateFlow;

namespace Noxa;

/// <summary>
/// The world map: a strip of episodes, one above the other, and the camera that travels over it. Places are counted from the lower edge of
/// the first episode.
/// </summary>
public sealed partial class MapController : Component, IQuitGuard
{
    public static class Config
    {
        public const string SeasonalPreloaderMinLevel = "assets.seasonal_preloader.minlevel";
    }

    /// <summary>Name of the loader that stands for the episodes to come.</summary>
    public const string ComingSoonName = "Episode999";

    private const string UseSeasonalPreloader = "Noxa.UseSeasonalPreloader";

    public Camera MapCamera = null!;

    /// <summary>Holds a loader for each episode.</summary>
    public Transform EpisodesRoot = null!;

    public MapLevelPins LevelPinData = new();

    /// <summary>How far the map's root is raised.</summary>
    public float MapOffsetY = 0.76f;

    private GameBoardTutorialController? tutorial;
    private Rect ScrollableArea;

    public static MapController? Instance { get; private set; }

    /// <summary>The player sees the map, and no loading screen any more.</summary>
    public static bool IsShown => Instance is { } map && ReferenceEquals(World.Current.Scenes.Active, map.SceneObject.Scene);

    /// <summary>The map is still on its way to the player, or waits for an episode that is being loaded.</summary>
    public bool IsBusy =>
        BlockerAbove is { IsLoaded: false } || BlockerBelow is { IsLoaded: false } || !CameraTransform.IsAlive() || !ScrolledToActualLevel;

    public void SetCurrentEpisode(int episodeId) => MapState.CurrentEpisodeId = episodeId;

    public bool IsQuitAllowed() => true;

    public void ResetTutorialRequirements()
    {
    }

    protected override void OnEnable()
    {
        Instance = this;
        PlayerProgress.OnProgressChanged += OnProgressChanged;
        if (!PlayerPreviousLevel.IsValid() && PlayerProgress.instance is { } progress) PlayerPreviousLevel = progress.CurrentLevel;
        ChoosePreloader();
        var flow = Flow.instance;
        flow?.OnActionEnded += OnOneActionEnds;
        UntilDisabled(() =>
        {
            PlayerProgress.OnProgressChanged -= OnProgressChanged;
            flow?.OnActionEnded -= OnOneActionEnds;
        });
        AllowProgressAnimation = false;

        MeasureScrollableArea();
        CameraTransform = MapCamera.Transform;
        BasePosition = CameraTransform.LocalPosition;
        OnCameraProjectionChanged(MapCamera.OrthographicSize * Screen.Visible.Height / Screen.Height);
        ResetTracking();
        StartRoutine(RunUpdateLevelAnimation());
    }

    protected override void OnDisable()
    {
        if (ReferenceEquals(Instance, this)) Instance = null;
        AllowProgressAnimation = false;
    }

    protected override void Start()
    {
        Logger.Log("MapController start");
        tutorial = GetComponent<GameBoardTutorialController>();
        if (tutorial is not null)
        {
            OnUiButtonClicked += tutorial.OnUIButtonClicked;
            UntilDestroyed(() => OnUiButtonClicked -= tutorial.OnUIButtonClicked);
        }
        StartRoutine(ScrollToActualLevel());
    }

    /// <summary>The next start is shown in another dress to those who have come far enough.</summary>
    private static void ChoosePreloader()
    {
        if (Noxa.Config.instance is not { } config || PlayerProgress.instance is not { } progress) return;
        bool isSeasonal = progress.CurrentLevel > new Level(config.GetInt(Config.SeasonalPreloaderMinLevel));
        Machine.Preferences.SetInt(UseSeasonalPreloader, isSeasonal ? 1 : 0);
    }

    /// <summary>The episodes that the player can reach, and above them the one that stands for all to come.</summary>
    private void MeasureScrollableArea()
    {
        ScrollableArea = default;
        if (PlayerProgress.instance is not { } progress) return;
        var last = progress.LastLevel;
        foreach (var loader in EpisodesRoot.SceneObject.GetComponentsInChildren<MapEpisodeAsyncLoader>())
            if (!loader.IsCommingSoon && loader.FirstEpisodeLevel.EpisodeId <= last.EpisodeId)
                ScrollableArea = Join(ScrollableArea, loader.Box);

        if (EpisodesRoot.SceneObject.Find(ComingSoonName)?.GetComponent<MapEpisodeAsyncLoader>() is not { } comingSoon) return;
        float y = last.IsLastInEpisode() ? ScrollableArea.Height : LevelPinData.GetPinWorldPos(last.Next()).Y;
        comingSoon.Transform.Position = comingSoon.Transform.Position with { Y = y };
        comingSoon.RefreshBounds();
        // What a land has above its last level so far is nothing to travel through.
        ScrollableArea = ScrollableArea with { Height = comingSoon.Box.Top - ScrollableArea.Y };
    }

    private static Rect Join(Rect a, Rect b) =>
        Rect.FromEdges(Math.Min(a.X, b.X), Math.Min(a.Y, b.Y), Math.Max(a.Right, b.Right), Math.Max(a.Top, b.Top));
}
