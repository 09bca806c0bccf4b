using System.Collections;
using System.Numerics;
using Noxa.GoldMineFeature;

namespace Noxa;

/// <summary>
/// Stands for an episode on the map. When the view comes near, it loads the land's picture and lays the episode out; when the view is far
/// away, it takes everything down again.
/// </summary>
public sealed partial class MapEpisodeAsyncLoader : Component, ILoadIndicator
{
    public enum State
    {
        Loading,
        Loaded,
        Unloading,
        Unloaded,

        /// <summary>The player can't come here yet, so nothing is loaded.</summary>
        Ignored,
    }

    private const int ComingSoonId = 999;

    /// <summary>How far beyond the view, in halves of its height, the way up is prepared.</summary>
    private const float PhoneForesight = 2.9f, Foresight = 2;

    /// <summary>
    /// How near the view comes before a land is loaded: enough for its gate, and so little that two lands are held at most.
    /// </summary>
    private const float Margin = 3.8f;

    public MapController Controller = null!;
    public Level FirstEpisodeLevel;

    /// <summary>The text of the episode's layout.</summary>
    public string EpisodeJson = "";

    public Template EpisodeTemplate = null!;
    public Template LastEpisodeTemplate = null!;

    /// <summary>Stands for all episodes that are still to be made.</summary>
    public bool IsCommingSoon;

    /// <summary>The land, in the loader's own space.</summary>
    public Rect Area;

    private Rect BaseBounds;
    private Rect ExpandedBounds;
    private SceneObject? SpawnedEpisode;
    private int EpisodeId;

    public State CurrentState { get; private set; } = State.Unloaded;

    /// <summary>The land in the world.</summary>
    public Rect Box => Area.Transform(Transform.WorldMatrix);

    public bool IsLoaded => CurrentState is State.Loaded or State.Ignored;

    private int PicturedEpisode => IsCommingSoon ? PlayerProgress.instance!.LastLevel.EpisodeId + 1 : EpisodeId;

    private static float ForesightUp =>
        Machine.Application.Platform is PlatformKind.Android or PlatformKind.IOS ? PhoneForesight : Foresight;

    /// <summary>To be called after the loader was moved.</summary>
    public void RefreshBounds()
    {
        BaseBounds = Box;
        ExpandedBounds = BaseBounds.Grow(Margin);
    }

    public void OnMapWillMove(float bottomEdge)
    {
        float half = Controller.HalfHeight;
        var (down, centre, up) =
            (new Vector2(0, bottomEdge), new Vector2(0, bottomEdge + half), new Vector2(0, bottomEdge + half * ForesightUp));
        if (!IsNear(bottomEdge))
        {
            if (CurrentState == State.Loaded) StartRoutine(UnloadAsync());
            return;
        }
        if (CurrentState == State.Unloaded) StartRoutine(LoadAsync());
        if (!IsLoaded)
        {
            if (BaseBounds.Contains(up)) Controller.PreventMoveUp(this);
            else if (BaseBounds.Contains(down)) Controller.PreventMoveDown(this);
        }
        if (CurrentState != State.Ignored && !IsCommingSoon && EpisodeId >= 1 && BaseBounds.Contains(centre))
            Controller.SetCurrentEpisode(EpisodeId);
    }

    protected override void OnEnable()
    {
        RefreshBounds();
        Controller.OnWillMove += OnMapWillMove;
        var mine = GoldMine.instance;
        mine?.StateChanged += OnMineChanged;
        UntilDisabled(() => mine?.StateChanged -= OnMineChanged);
    }

    protected override void OnDisable() => Controller.OnWillMove -= OnMapWillMove;

    /// <summary>In a tall window a land can lie between the view's edges.</summary>
    private bool IsNear(float bottomEdge) =>
        bottomEdge <= ExpandedBounds.Top && bottomEdge + Controller.HalfHeight * ForesightUp >= ExpandedBounds.Y;

    private IEnumerator LoadAsync()
    {
        CurrentState = State.Loading;
        var timer = new Profiler();
        timer.Start();
        while (AssetBundles.instance is not { BaseLoaded: true } || PlayerProgress.instance is null || EpisodeTextures.instance is null)
            yield return null;
        if (!IsCommingSoon && PlayerProgress.instance.LastLevel.EpisodeId < FirstEpisodeLevel.EpisodeId)
        {
            CurrentState = State.Ignored;
            Controller.UpdateBlockade();
            yield break;
        }
        EpisodeId = IsCommingSoon ? ComingSoonId : FirstEpisodeLevel.EpisodeId;
        yield return LoadPicture(EpisodeTextures.instance, PicturedEpisode);
        Spawn(EpisodeTextures.instance.GetMap(PicturedEpisode));

        timer.End(Logger.Category.SceneLoading, $"Episode map loading {EpisodeId}");
        PerformanceUtil.AddAsyncSceneLoadingTime(timer.TotalSeconds);
        PerformanceUtil.RecordMemory();
        CurrentState = State.Loaded;
        Controller.UpdateBlockade();
    }

    /// <summary>Somebody else may be loading it already; if they fail, it is tried once more.</summary>
    private static IEnumerator LoadPicture(EpisodeTextures textures, int episode)
    {
        while (!textures.IsMapLoaded(episode) && textures.IsMapLoadedOrLoading(episode)) yield return null;
        if (textures.IsMapLoaded(episode)) yield break;
        yield return textures.LoadMap(episode);
        // The picture has had this frame's time.
        yield return null;
    }

    private IEnumerator UnloadAsync()
    {
        yield return Wait.EndOfFrame;
        while (!Controller.OkToMove) yield return null;
        // Each further move away asks again. A leap into a land that wasn't there yet has led nowhere.
        if (CurrentState != State.Loaded || IsNear(Controller.BottomEdge)) yield break;
        CurrentState = State.Unloading;
        var timer = new Profiler();
        timer.Start();
        if (SpawnedEpisode.IsAlive()) SpawnedEpisode.Destroy();
        EpisodeTextures.instance?.UnloadMap(PicturedEpisode);
        timer.End(Logger.Category.SceneLoading, $"Episode map unloading {EpisodeId}");
        CurrentState = State.Unloaded;
        // Else the creatures of all lands that were passed would stay.
        yield return null;
        Drawing.ForgetUnusedSoon();
    }
}
