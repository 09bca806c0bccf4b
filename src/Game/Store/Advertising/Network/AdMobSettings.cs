namespace Noxa;

/// <summary>How the ad network knows the game.</summary>
public static class AdMobSettings
{
    public static string GetAppId() => Config.instance?.GetString("ads.app_id") ?? "";
}
