namespace Noxa.Backend;

public partial interface ITrackingEvents
{
    /// <summary>The push messaging handler is initialised and ready.</summary>
    void RemoteNotificationReady() { }

    /// <summary>A local notification was scheduled.</summary>
    void NotificationOrdered(string reason) { }

    string NotificationShown(string reason) => "";

    /// <summary>The game was opened from a local notification.</summary>
    void NotificationClicked(string reason) { }

    /// <summary>A local notification could not be scheduled because notifications are disabled.</summary>
    void NotificationDisabled(string reason) { }

    void RewardReceived(string? code, string? link, string status, string? item) { }

    /// <summary>A step of the web push registration prompt.</summary>
    void WebPushNotificationRegister(WebPushNotificationRegisterStatus status) { }

    /// <summary>The game was opened from a push message.</summary>
    void PushNotificationClicked() { }
}
