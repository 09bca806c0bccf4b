/*
 * Logs requests to schedule, remove or clear notifications and adds no delivery of its own;
 * scheduling and clearing still run the base class first, so that whatever it does for them isn't
 * lost.
 */
namespace Noxa;

/// <summary>Only writes down what it is asked.</summary>
public sealed class DummyNotificationManager(ITime time) : NotificationManager(time)
{
    public override void ScheduleNotification(LocalNotification notification)
    {
        base.ScheduleNotification(notification);
        Logger.Log($"Scheduling notification {notification.Id}");
    }

    public override void RemoveNotification(LocalNotificationType type) => Logger.Log($"Removing notification {(int)type}");

    public override void ClearAllNotifications()
    {
        base.ClearAllNotifications();
        Logger.Log("Clearing all notifications.");
    }
}
