using Noxa.Backend;

namespace Noxa;

/// <summary>
/// Plans the messages that a device shows while the game is closed. A build for such a device puts it beside the start-up component;
/// desktops have none.
/// </summary>
public interface INotificationController
{
    /// <summary>Hears which message has brought the player back.</summary>
    ITrackingEvents? Tracking { get; set; }

    void Initialize();

    /// <summary>The player is back: what was planned to call them is planned anew.</summary>
    void ScheduleAtLaunch();

    /// <summary>Asks the player for leave to send messages, once they have come far enough to want them.</summary>
    void UpdatePermissions(Level currentLevel);
}

/// <summary>Holds the controller of the run.</summary>
public static class NotificationController
{
    public static INotificationController? instance;
}
