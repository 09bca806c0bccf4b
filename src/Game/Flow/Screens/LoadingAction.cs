using System.Collections;

namespace Noxa.StateFlow;

/// <summary>Shows a loading scene in place of everything while it works, and ends with its work.</summary>
public abstract class LoadingAction : Action
{
    public SceneReference LoadingScene;
    public bool ForceSwitchToLoading;
    public bool CanTriggerStateReset = true;

    private readonly Profiler Loading = new();
    private bool Done;

    public override bool IsDone => Done;

    public override bool TriggersStateReset => CanTriggerStateReset && ForceSwitchToLoading;

    public override string Description => "(LoadingAction)";

    public override void Start()
    {
        Loading.Start();
        PerformanceUtil.RecordMemory();
        Flow.RoutineHost.HostRoutine(StartLoadAsync());
    }

    /// <summary>The work, behind the loading scene.</summary>
    protected abstract IEnumerator LoadAsync();

    protected virtual void TrackLoadingTime(float seconds, float sleepSeconds)
    {
    }

    private IEnumerator StartLoadAsync()
    {
        yield return World.Current.Scenes.Load(LoadingScene.SceneName ?? "");
        var work = Flow.RoutineHost.HostRoutine(LoadAsync());
        // A fault is in the log by then. Whatever is queued goes on: the loading scene must not stay for ever.
        while (!work.IsDone) yield return null;
        Loading.End();
        TrackLoadingTime(Loading.TotalSeconds, Loading.SleepSeconds);
        Done = true;
    }
}
