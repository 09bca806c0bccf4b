/*
 * Types the strings show, click and close for web push registration, so that callers pass a named
 * value, compared by its text.
 */
namespace Noxa.Backend;

public sealed record WebPushNotificationRegisterStatus(string Status)
{
    public static readonly WebPushNotificationRegisterStatus SHOW = new("show");
    public static readonly WebPushNotificationRegisterStatus CLICK = new("click");
    public static readonly WebPushNotificationRegisterStatus CLOSE = new("close");
}
