namespace Noxa;

/// <summary>Leads to what friends have sent, or to the social network that it would come through.</summary>
public sealed class MapNotificationsButtonController : Component
{
    public FlowAction? OnShowNotifications;
    public FlowAction? OnNotConnected;

    public void Open()
    {
        if ((Facebook.instance is { IsLoggedIn: true } ? OnShowNotifications : OnNotConnected) is { } action)
            (GetComponent<ActionHandler>() ?? SceneObject.Add<ActionHandler>()).QueueAction(action);
    }
}
