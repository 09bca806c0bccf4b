namespace Noxa;

/// <summary>Takes no clicks while something is under way, and shows an animation when it takes long.</summary>
public sealed class LoadingIndicator : Component
{
    public PointerReceiver? GraphicsRaycaster;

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
    }

    private void SetAnimation(bool shown)
    {
        if (LoadingAnimation.IsAlive()) LoadingAnimation.Active = shown;
    }
}
