namespace Noxa.StateFlow;

/// <summary>A popup that shows a loading scene while it works, and hands over to one of its result actions.</summary>
public abstract class LoadingPopup : PopupBase
{
    public SceneReference LoadingScene;
    public Action? OnSuccess;
    public Action? OnFailure;
    public Action? OnError;

    public override void Start() => Start(LoadingScene.SceneName ?? "");

    protected override void PopupOpened(SceneObject popupRoot)
    {
        base.PopupOpened(popupRoot);
        try
        {
            LoadingStart();
        }
        catch (Exception error)
        {
            // No answer will come to close the loading scene, and the player can't.
            Logger.LogException(error);
            if (!CloseWhenReady && OnError is not null) Flow.QueueAction(Copy(OnError));
            Close();
        }
    }

    /// <summary>The work; it begins once the loading scene is open.</summary>
    protected abstract void LoadingStart();
}
