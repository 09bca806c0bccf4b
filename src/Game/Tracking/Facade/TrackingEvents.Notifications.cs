/*
 * Passes notification and reward-link reports on to the tracking providers, wrapping each call in
 * a lambda for Tell.
 */
namespace Noxa.Backend;

public sealed partial class TrackingEvents
{
    public void RemoteNotificationReady() => Tell(static provider => provider.RemoteNotificationReady());

    public void NotificationOrdered(string reason) => Tell(provider => provider.NotificationOrdered(reason));

    /// <summary>
    /// Has a body of its own because it must return a string while Tell is used only for its
    /// effect: whatever text a provider returns is dropped, and the caller gets an empty string in
    /// every case.
    /// </summary>
    public string NotificationShown(string reason)
    {
        Tell(provider => provider.NotificationShown(reason));
        return "";
    }

    public void NotificationClicked(string reason) => Tell(provider => provider.NotificationClicked(reason));

    public void NotificationDisabled(string reason) => Tell(provider => provider.NotificationDisabled(reason));

    public void RewardReceived(string? code, string? link, string status, string? item) =>
        Tell(provider => provider.RewardReceived(code, link, status, item));

    public void WebPushNotificationRegister(WebPushNotificationRegisterStatus status) =>
        Tell(provider => provider.WebPushNotificationRegister(status));

    public void PushNotificationClicked() => Tell(static provider => provider.PushNotificationClicked());
}
