/*
 * Keeps the time at which each notification type was last planned, and the received types until
 * somebody takes them. NotificationController asks EnoughTimePassed before ScheduleNotification,
 * and fetches the types after Clicked was raised. ClearAllNotifications forgets the times, so a
 * type may be planned again at once.
 */
namespace Noxa;

/// <summary>Remembers what was planned when. By itself it is a platform that agrees to everything and shows nothing.</summary>
public abstract class NotificationManager(ITime time) : INotificationManager
{
    private const int RepeatSeconds = 10;

    private readonly Dictionary<LocalNotificationType, long> LastScheduleTimes = [];
    private List<LocalNotificationType> received = [];

    public event Action? Clicked;

    public static bool CanClearScheduledNotification(LocalNotificationType type) =>
        type != LocalNotificationType.Invalid && !GiftAfterTimeLocalNotificationLogic.IsGift(type);

    public virtual void ScheduleNotification(LocalNotification notification) => LastScheduleTimes[notification.Id] = time.UnixTimestamp;

    public virtual void RemoveNotification(LocalNotificationType type)
    {
    }

    public virtual void ClearAllNotifications() => LastScheduleTimes.Clear();

    public IReadOnlyList<LocalNotificationType> TakeReceivedNotificationTypes() => Interlocked.Exchange(ref received, []);

    public virtual bool AreNotificationsEnabled() => true;

    public virtual bool RegistrationCompleted() => true;

    /// <summary>
    /// Planned at 100, a type is refused at 110 and allowed again at 111; one without a time is
    /// allowed.
    /// </summary>
    public bool EnoughTimePassed(LocalNotificationType type) =>
        !LastScheduleTimes.TryGetValue(type, out long last) || time.UnixTimestamp - last > RepeatSeconds;

    public virtual void UpdatePermissions(Level level)
    {
    }

    protected void Receive(LocalNotificationType type)
    {
        // Stored before the event is raised, so that a listener finds it in the list.
        received.Add(type);
        Clicked?.Invoke();
    }
}

/// <summary>This platform gets no messages.</summary>
public sealed class NotificationIosManager(ITime time) : NotificationManager(time);
