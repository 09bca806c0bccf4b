using Noxa.Remote;

namespace Noxa;

public abstract class NativeAppStore : INativeAppStore
{
    public static INativeAppStore? instance;

    /// <summary>Whoever was there once is not asked again, unless the game's operators want that.</summary>
    public void Rate()
    {
        if (RemoteConfig.instance?.AppRatingMultiple != true)
            CookieManager.instance?.Set(new Cookie(Cookie.RATING_SUGGEST_SHOWED, bool.TrueString));
        Platform.OpenURL(GetAppUri() + GetRateUri());
    }

    public void Update() => Platform.OpenURL(GetAppUri());

    public abstract void RateReview();

    public abstract string GetStorePingAdress();

    protected abstract string GetAppUri();

    /// <summary>Appended to the game's page, it leads to the reviews.</summary>
    protected abstract string GetRateUri();
}
