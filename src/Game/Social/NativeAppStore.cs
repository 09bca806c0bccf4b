using Noxa.Remote;

namespace Noxa;

/// <summary>The page in the web that the game comes from.</summary>
/// <param name="page">Its address.</param>
public sealed class NativeAppStore(string page) : INativeAppStore
{
    public static INativeAppStore? instance;

    /// <summary>Whoever was there once is not asked again, unless the game's operators want that.</summary>
    public void Rate()
    {
        if (RemoteConfig.instance?.AppRatingMultiple != true)
            CookieManager.instance?.Set(new Cookie(Cookie.RATING_SUGGEST_SHOWED, bool.TrueString));
        Platform.OpenURL(page);
    }
}
