namespace Noxa.StateFlow;

/// <summary>Logs out of the social network, and says so once that is certain.</summary>
public sealed class FacebookDisconnect : InteractivePopup
{
    public override void Start()
    {
        Facebook.instance!.OnLoggedOut += OnLoggedOut;
        Facebook.instance.Logout();
    }

    private void OnLoggedOut()
    {
        Facebook.instance!.OnLoggedOut -= OnLoggedOut;
        if (State == ActionState.NotStarted) base.Start();
    }
}
