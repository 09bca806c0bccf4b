namespace Noxa;

/// <summary>A button among the settings that leads into the social network, or out of it.</summary>
public sealed class FacebookOptionButtonController : LoginListener
{
    /// <summary>Marks the button while the player is connected.</summary>
    public Image? DisabledImage;

    public FacebookConnectSetup? ConnectSetup;
    public FlowAction? DisconnectAction;

    public void Click()
    {
        if (IsOnFacebook) this.Queue(DisconnectAction);
        else ConnectSetup?.QueueAction();
    }

    protected override void Refresh() => Show(IsOnFacebook, DisabledImage?.SceneObject);
}
