/*
 * Connects the game's notifications to a system service that needs the player's permission.
 * Planned messages go into the schedule, and clicks come back from the service as numbers and are
 * passed to Receive. UpdatePermissions asks once the player is far enough and starts push messages
 * when allowed; RegistrationCompleted reports when the answer is in.
 */
namespace Noxa;

/// <summary>For systems that show the game's messages once the player has allowed it, desktops among them.</summary>
public sealed class NotificationAndroidManager : NotificationManager
{
    private readonly INotificationService Service;
    private readonly NotificationSchedule Schedule;
    private readonly PushService Push;
    /// <summary>
    /// The first allows one request in the life of this object; the second lets the answer be
    /// logged just once.
    /// </summary>
    private bool isRequested, awaitsAnswer;

    public NotificationAndroidManager(INotificationService service, NotificationSchedule schedule, PushService push, ITime time)
        : base(time)
    {
        (Service, Schedule, Push) = (service, schedule, push);
        service.Clicked += OnClicked;
        UpdatePermissions(Level.Invalid);
    }

    /// <summary>There is room for one line only, so it is the ticker that stands below the title.</summary>
    public override void ScheduleNotification(LocalNotification notification)
    {
        base.ScheduleNotification(notification);
        Schedule.Add(notification.Id, notification.GetTitle() ?? Launcher.Title, notification.GetTicker() ?? "", notification.Time);
    }

    public override void RemoveNotification(LocalNotificationType type) => Schedule.Remove(type);

    public override void ClearAllNotifications()
    {
        base.ClearAllNotifications();
        // CanClearScheduledNotification picks the kinds that may go; removing every kind would
        // also take those meant to stay.
        foreach (var type in Enum.GetValues<LocalNotificationType>().Where(CanClearScheduledNotification)) RemoveNotification(type);
    }

    public override bool AreNotificationsEnabled() => Service.Permission == NotificationPermission.Allowed;

    public override bool RegistrationCompleted()
    {
        // Not asked yet and still waiting both count as open; a refusal is an answer and completes
        // the registration.
        if (Service.Permission is NotificationPermission.NotRequested or NotificationPermission.RequestPending) return false;
        if (awaitsAnswer) Logger.Log($"Notification permission request result: {Service.Permission}");
        awaitsAnswer = false;
        return true;
    }

    public override void UpdatePermissions(Level level)
    {
        Logger.Log($"Current notification permission status: {Service.Permission}");
        // The level must be above the limit; one equal to it neither asks nor starts push
        // messages.
        if (!(level > NotificationConst.ASK_PERMISSIONS_LEVEL)) return;
        if (Service.Permission == NotificationPermission.NotRequested && !isRequested)
        {
            isRequested = awaitsAnswer = true;
            Service.RequestPermission();
        }
        // The answer may still be pending right after the request, so push messages may only start
        // at a later call.
        if (AreNotificationsEnabled()) Push.Start();
    }

    private void OnClicked(int id)
    {
        // The service hands over a bare number; one without a kind, such as 9, is ignored.
        if (Enum.IsDefined((LocalNotificationType)id)) Receive((LocalNotificationType)id);
    }
}
