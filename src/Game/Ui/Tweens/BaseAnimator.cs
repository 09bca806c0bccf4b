/*
 * Drives a timed progress and passes it to subclasses through hooks and to outsiders through
 * events. StartAnimation begins it, Update adds scaled time and reports, and FinishAnimation,
 * reached by time or called early, reports the last progress, ends and removes the component. The
 * hooks are skipped when IsRunning is false, but the events are raised regardless.
 */
namespace Noxa.Animation;

/// <summary>
/// A passing effect on a scene object: assigned, set up by chained calls, started; then it runs once and removes itself. An object that
/// was made only to carry it goes too.
/// </summary>
public abstract class BaseAnimator : Component, IBaseAnimator
{
    private const int ComponentsOfCarrier = 2;

    private float CurrentTime;
    private AnimState State;

    public delegate void AnimationStart(SceneObject? instance);

    public delegate void AnimationEnd(SceneObject? instance);

    public delegate void AnimationProgress(SceneObject? instance, float progress);

    public event AnimationEnd? OnAnimationEnd;

    public event AnimationStart? OnAnimationStart;

    public event AnimationProgress? OnAnimationProgress;

    public enum AnimState
    {
        Stop,
        Start,
        Pause,
        Finished,
    }

    public float TimeScale = 1;

    /// <summary>What is animated; the component's own object unless another is set.</summary>
    public SceneObject? ObjectInstance;

    /// <summary>Seconds from progress 0 to 1.</summary>
    public float Duration = 1;

    /// <summary>Seconds before the progress grows.</summary>
    public float Delay;

    /// <summary>Ends here, between 0 and 1.</summary>
    public float ProgressEnd = 1;

    [NotCopied]
    public float Progress { get; private set; }

    public void StopAt(float progressEnd)
    {
        if (progressEnd > 1) Logger.LogWarning("Progress shouldn't be bigger than 1");
        if (progressEnd < 0) Logger.LogWarning("Progress shouldn't be lower than 0");
        ProgressEnd = Math.Clamp(progressEnd, 0, 1);
    }

    public virtual void Speed(float timeScale) => TimeScale = timeScale;

    public virtual void StartAnimation()
    {
        ObjectInstance ??= SceneObject;
        // A second call while running changes nothing, so the progress does not jump back.
        if (State == AnimState.Start) return;
        (Progress, State) = (0, AnimState.Start);
        if (IsRunning) OnStart(ObjectInstance);
        OnAnimationStart?.Invoke(ObjectInstance);
        Report(0);
    }

    public virtual void FinishAnimation()
    {
        if (State != AnimState.Finished)
        {
            // Set before the callbacks, so a handler that calls FinishAnimation again cannot raise
            // the end twice.
            State = AnimState.Finished;
            Report(ProgressEnd);
            if (IsRunning) OnEnd(ObjectInstance);
            OnAnimationEnd?.Invoke(ObjectInstance);
        }
        // A handler may have destroyed the component already.
        if (!this.IsAlive()) return;
        // An object with children or with more than two components loses only this animator;
        // otherwise the whole object goes.
        if (Transform.ChildCount > 0 || SceneObject.Components.Count > ComponentsOfCarrier) SceneObject.Destroy(this);
        else SceneObject.Destroy();
    }

    protected internal virtual void OnStart(SceneObject? instance)
    {
    }

    protected internal virtual void OnProgress(SceneObject? instance, float progress)
    {
    }

    protected internal virtual void OnEnd(SceneObject? instance)
    {
    }

    protected virtual void UpdateAnimation()
    {
        if (State != AnimState.Start) return;
        CurrentTime += Time.SmoothDeltaTime * TimeScale;
        float passed = CurrentTime - Delay;
        // With Delay 0.5 and Duration 2, a CurrentTime of 1.5 gives (1.5 - 0.5) / 2 = 0.5.
        // TimeScale has acted on the delay as well. A Duration of 0 gives infinity, which ends the
        // animation as soon as the delay is over.
        float progress = passed > 0 ? passed / Duration : 0;
        if (progress >= ProgressEnd) FinishAnimation();
        else Report(progress);
    }

    protected override void Update() => UpdateAnimation();

    protected override void OnDestroy() => ObjectInstance = null;

    private void Report(float progress)
    {
        // Stored first, so that a hook or handler reading Progress sees the new value.
        Progress = progress;
        if (IsRunning) OnProgress(ObjectInstance, progress);
        OnAnimationProgress?.Invoke(ObjectInstance, progress);
    }
}
