namespace Noxa;

/// <summary>The platform's way of showing a message later.</summary>
public interface INotificationManager
{
    /// <summary>The player has clicked one of the game's planned messages.</summary>
    event Action? Clicked;

    /// <summary>Takes the place of a planned one of its kind.</summary>
    void ScheduleNotification(LocalNotification notification);

    /// <summary>Whether it is planned or shown.</summary>
    void RemoveNotification(LocalNotificationType type);

    /// <summary>All but the gifts, which are planned only once.</summary>
    void ClearAllNotifications();

    /// <summary>The messages that were clicked. Each is told once, or every return to the game would count as a click.</summary>
    IReadOnlyList<LocalNotificationType> TakeReceivedNotificationTypes();

    bool AreNotificationsEnabled();

    /// <summary>It is settled whether the player wants messages.</summary>
    bool RegistrationCompleted();

    /// <summary>False for a kind that was planned a moment ago: a game that closes has lost its focus just before.</summary>
    bool EnoughTimePassed(LocalNotificationType type);

    void UpdatePermissions(Level level);
}
