namespace Noxa.StateFlow;

/// <summary>Shows how the player is known.</summary>
public sealed class AccountsPopup : InteractivePopup
{
    public bool ShowFacebook;
    public bool ShowApple;

    /// <summary>Sets the two above by where the player is logged in; the social network goes first.</summary>
    public bool FollowsLogin;

    public override void Start()
    {
        if (FollowsLogin)
        {
            ShowFacebook = Facebook.instance?.IsLoggedIn == true;
            ShowApple = !ShowFacebook && AppleSignIn.instance?.IsLoggedIn == true;
        }
        base.Start();
    }
}
