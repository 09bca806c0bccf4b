/*
 * Recomputes which login buttons and related objects are visible, at the start and after each
 * login or logout that LoginListener hears of. The calls run in order, so an object in several
 * lists ends up as the last one sets it.
 */
namespace Noxa;

/// <summary>Takes away the ways to log in that the player has no use for.</summary>
public sealed class SocialButtonHider : LoginListener
{
    public SceneObject? FacebookConnectButton;
    public SceneObject? AppleConnectButton;
    public SceneObject[] HideWhenConnectedToFacebook = [];
    public SceneObject[] HideWhenEverConnectedToFacebook = [];
    public SceneObject[] HideWhenConnectedToApple = [];
    public SceneObject[] HideWhenConnectedToAny = [];

    protected override void Refresh()
    {
        Show(!IsOnFacebook, [FacebookConnectButton, .. HideWhenConnectedToFacebook]);
        Show(!WasEverOnFacebook, HideWhenEverConnectedToFacebook);
        // A login with either service hides this button, while the Facebook button stays when just
        // Apple is connected.
        Show(!IsOnFacebook && !IsOnApple && HasApple, AppleConnectButton);
        Show(!IsOnApple, HideWhenConnectedToApple);
        Show(!IsOnFacebook && !IsOnApple, HideWhenConnectedToAny);
    }
}
