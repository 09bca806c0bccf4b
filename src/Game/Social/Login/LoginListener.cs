/*
 * Keeps a component in step with the logins: Start subscribes the subclass's Refresh to login and
 * logout of both services, then calls it once for the present state. A service that is missing
 * counts as not logged in.
 */
namespace Noxa;

/// <summary>Something on a screen that depends on where the player is logged in. It follows even while its object is hidden.</summary>
public abstract class LoginListener : Component
{
    protected static bool IsOnFacebook => Facebook.instance?.IsLoggedIn == true;

    protected static bool IsOnApple => AppleSignIn.instance?.IsLoggedIn == true;

    protected static bool HasApple => AppleSignIn.instance?.IsSupported == true;

    protected static bool WasEverOnFacebook => CookieManager.instance?.Get(Cookie.EVER_LOGGED_TO_FB);

    /// <summary>
    /// Entries that are unset or destroyed are skipped, so subclasses can pass optional fields
    /// unchecked.
    /// </summary>
    protected static void Show(bool isShown, params ReadOnlySpan<SceneObject?> objects)
    {
        foreach (var shown in objects)
            if (shown.IsAlive()) shown.Active = isShown;
    }

    protected abstract void Refresh();

    protected override void Start()
    {
        // Held in locals so that the cleanup unsubscribes from the same objects, even if the
        // instances have been replaced by then.
        var (network, signIn) = (Facebook.instance, AppleSignIn.instance);
        network?.OnLoggedIn += Refresh;
        network?.OnLoggedOut += Refresh;
        signIn?.OnLoggedIn += Refresh;
        signIn?.OnLoggedOut += Refresh;
        UntilDestroyed(() =>
        {
            network?.OnLoggedIn -= Refresh;
            network?.OnLoggedOut -= Refresh;
            signIn?.OnLoggedIn -= Refresh;
            signIn?.OnLoggedOut -= Refresh;
        });
        Refresh();
    }
}
