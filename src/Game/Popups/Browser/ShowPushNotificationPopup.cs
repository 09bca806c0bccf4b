/*
 * Carries the sign-up page's path; PushNotificationPopupConfigurator replaces an empty one by its
 * default.
 */
namespace Noxa.StateFlow;

public sealed class ShowPushNotificationPopup : InteractivePopup
{
    public string Url = "";
}
