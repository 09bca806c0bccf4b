/*
 * Builds the sign-up address when the popup is configured, and opens it on request. It joins the
 * backend's address, the action's path or a default one, and the session id. Showing, clicking and
 * closing are each reported to tracking.
 */
using Noxa.Backend;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>Leads to the server's page on which a browser signs up for news.</summary>
public sealed class PushNotificationPopupConfigurator : PopupConfigurator
{
    private const string URL_FORMAT = "webpush/subscribe?_session={0}";

    private string Url = "";

    /// <summary>
    /// Configure uses both instances without a null check and relies on this.
    /// </summary>
    protected override bool CanConfigure => Config.instance is not null && TrackingEvents.instance is not null;

    public void OpenUrlIfNotNull()
    {
        // Empty until Configure has run; such a press is logged and not tracked as a click.
        if (Url == "")
        {
            Logger.LogError("Empty URL in push notification popup!");
            return;
        }
        Track(WebPushNotificationRegisterStatus.CLICK);
        URLOpener.instance?.OpenUrl(Url);
    }

    public void Close()
    {
        Track(WebPushNotificationRegisterStatus.CLOSE);
        Actions.CloseThisPopup();
    }

    protected override void Configure(object? action)
    {
        ConfigureCloseButtons(Close, includeInactive: false);
        Track(WebPushNotificationRegisterStatus.SHOW);
        // Another action, or a null or empty Url, gives null and so the default path. With session
        // "7", "news?s={0}" becomes "news?s=7".
        string? path = action is ShowPushNotificationPopup { Url.Length: > 0 } question ? question.Url : null;
        if (path is null) Logger.LogWarning("Setting fallback URL for push notifications");
        // The path comes from outside: other braces in it are no places to fill.
        Url = Config.instance!.GetString("backend.url") + (path ?? URL_FORMAT).Replace("{0}", TrackingEvents.instance!.SessionId);
    }

    private static void Track(WebPushNotificationRegisterStatus status) => TrackingEvents.instance?.WebPushNotificationRegister(status);
}
