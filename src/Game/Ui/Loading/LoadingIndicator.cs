namespace Noxa;

/// <summary>Takes no clicks while something is under way, and shows an animation when it takes long.</summary>
public sealed class LoadingIndicator : Component
{
    public PointerReceiver? GraphicsRaycaster;

    /// <summary>
    /// Lies over a screen of several canvases, or one with a world behind them: there a deaf canvas would let clicks through.
    /// </summary>
    public SceneObject? Cover;


    public SceneObject? LoadingAnimation;

    public static LoadingIndicator? Instance { get; private set; }

    public void BlockUI() => SetBlocked(true);

    public void ShowLoadingIndicator() => SetAnimation(true);

    public void Reset()
    {
        SetBlocked(false);
        SetAnimation(false);
    }

    protected override void OnEnable() => Instance = this;

    protected override void OnDisable()
    {
        if (ReferenceEquals(Instance, this)) Instance = SingleInstance.FindRunning<LoadingIndicator>();
    }

    private void SetBlocked(bool blocked)
    {
        if (GraphicsRaycaster.IsAlive()) GraphicsRaycaster.Enabled = !blocked;
        if (Cover.IsAlive()) Cover.Active = blocked;
    }

    private void SetAnimation(bool shown)
    {
        if (LoadingAnimation.IsAlive()) LoadingAnimation.Active = shown;
    }
}
