namespace Noxa;

public enum NotificationPermission
{
    NotRequested = 0,
    Allowed = 1,
    Denied = 2,
    DeniedDontAskAgain = 3,
    RequestPending = 4,

    /// <summary>Also where there is nothing that could show them.</summary>
    NotificationsBlockedForApp = 5,
}
