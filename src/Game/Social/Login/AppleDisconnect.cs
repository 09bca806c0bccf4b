namespace Noxa.StateFlow;

/// <summary>Logs out of the system's sign-in, which takes no time, and says so.</summary>
public sealed class AppleDisconnect : InteractivePopup
{
    public override void Start()
    {
        AppleSignIn.instance!.Logout();
        base.Start();
    }
}
