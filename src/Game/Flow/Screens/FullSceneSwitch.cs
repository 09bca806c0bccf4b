using System.Collections;
using Noxa.Performance;

namespace Noxa.StateFlow;

/// <summary>
/// Goes from one screen to another: a loading scene takes the place of everything, the target's content and scene load, and the loading
/// scene leaves. Nothing of the former screen's flow survives it.
/// </summary>
public abstract partial class FullSceneSwitch : Action
{
    public SceneReference LoadingScene;

    /// <summary>Further scenes that go at the end.</summary>
    public SceneReference[] ScenesToUnload = [];

    public SceneReference TargetScene;

    /// <summary>Switches even when the target is already shown.</summary>
    public bool ForceSwitchToLoading;

    public bool CanTriggerStateReset = true;

    /// <summary>False leaves the present scenes standing until the end, in place of a loading scene.</summary>
    public bool ShouldLoadLoadingScene = true;

    public bool ShouldClearSkeletonData = true;

    private readonly Profiler Loading = new();
    private bool Done;

    /// <summary>The main camera when the loading began.</summary>
    protected Camera? LoadingCamera { get; private set; }

    /// <summary>The screen from which the switch started.</summary>
    protected string CurrentSceneName { get; private set; } = "";

    public override bool IsDone => Done;

    public override bool TriggersStateReset => CanTriggerStateReset && IsSwitch;

    public override string Description => $"(SceneName:{GetTargetScene().SceneName})";

    private static SceneManager Scenes => World.Current.Scenes;

    internal bool IsTargetShown => Scenes.Active.Name == GetTargetScene().SceneName;

    private bool IsSwitch => ForceSwitchToLoading || !IsTargetShown;

    private string MeasuredAs => "Scene: " + CurrentSceneName;

    public override void Start()
    {
        CurrentSceneName = Scenes.Active.Name;
        if (!IsSwitch)
        {
            Done = true;
            return;
        }
        Loading.Start();
        PerformanceMonitoring.Instance?.Track(MeasuredAs, 0);
        PerformanceUtil.RecordMemory();
        Flow.RoutineHost.HostRoutine(SwitchOrGoBack());
    }

    /// <summary>Loads what the target needs, its scene included.</summary>
    protected abstract IEnumerator LoadAsync();

    /// <summary>The former scenes are gone.</summary>
    protected virtual void Unload()
    {
    }

    protected virtual void TrackLoadingTime(float seconds, float sleepSeconds)
    {
    }

    protected virtual SceneReference GetTargetScene() => TargetScene;

    /// <summary>Where the player goes when the target cannot be reached, or nowhere.</summary>
    protected virtual FullSceneSwitch? GetRefuge() => ActionTemplates.ToMap;

    /// <summary>A switch that fails halfway would leave the player before a loading scene for ever.</summary>
    private IEnumerator SwitchOrGoBack()
    {
        var work = Flow.RoutineHost.HostRoutine(Switch());
        while (!work.IsDone) yield return null;
        if (Done) yield break;
        Loading.End();
        PerformanceMonitoring.Instance?.EndTrack(MeasuredAs, 0);
        Logger.LogError($"{GetTargetScene().SceneName} cannot be shown.");
        FatalError.CreateForPlatform().ShowFatalError(FatalError.InPlainWords(work.Fault));
        if (GetRefuge() is { } template)
        {
            var refuge = Copy(template);
            refuge.ForceSwitchToLoading = true;
            Flow.QueueAction(refuge);
        }
        Done = true;
    }

    private IEnumerator Switch()
    {
        if (ShouldLoadLoadingScene) yield return Scenes.Load(LoadingScene.SceneName ?? "");
        LoadingCamera = Camera.Main;
        AudioClip.ForgetUnused();
        yield return LoadAsync();
        // Sorting out all that was just made takes several frames' time: better now, before a still picture, than when the player moves.
        Memory.Sweep();

        if (Scenes.Find(GetTargetScene().SceneName ?? "") is { } target) Scenes.SetActive(target);
        foreach (var scene in ScenesToUnload.Prepend(LoadingScene))
            if (Scenes.Find(scene.SceneName ?? "") is { } former) yield return Scenes.Unload(former);
        Unload();

        PerformanceMonitoring.Instance?.EndTrack(MeasuredAs, 0);
        Loading.End(Logger.Category.SceneLoading, "FullScene loading " + GetTargetScene().SceneName);
        PerformanceUtil.AddSyncSceneLoadingTime(Loading.TotalSeconds);
        PerformanceUtil.RecordMemory();
        PerformanceUtil.SceneChangedFromLastReport = true;
        PerformanceReporter.instance?.OnSceneSwitched(CurrentSceneName, GetTargetScene().SceneName ?? "", Loading.TotalSeconds);
        TrackLoadingTime(Loading.TotalSeconds, Loading.SleepSeconds);
        Done = true;
    }
}
