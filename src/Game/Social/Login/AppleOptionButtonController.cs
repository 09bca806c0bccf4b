namespace Noxa;

/// <summary>A button among the settings for the system's sign-in. Who is in the social network has no need of it.</summary>
public sealed class AppleOptionButtonController : LoginListener
{
    /// <summary>Marks the button while the player is signed in.</summary>
    public Image? DisabledImage;

    public AppleSignInSetup? ConnectSetup;
    public FlowAction? DisconnectAction;

    public void Click()
    {
        if (IsOnApple) this.Queue(DisconnectAction);
        else ConnectSetup?.QueueAction();
    }

    protected override void Refresh()
    {
        Show(IsOnApple, DisabledImage?.SceneObject);
        Show(!IsOnFacebook && HasApple, SceneObject);
    }
}
