using System.Collections;
using Gift = Noxa.GiftAfterTimeLocalNotificationLogic;

namespace Noxa;

/// <summary>The player is back, perhaps by a click on a message.</summary>
public sealed partial class NotificationController
{
    /// <summary>The system tells of the window and of the click in either order.</summary>
    private const float ClickDelay = 0.5f;

    private void LookForClick() => StartRoutine(HandleLaunchFromNotificationDelayed(ClickDelay));

    private IEnumerator HandleLaunchFromNotificationDelayed(float delay)
    {
        yield return Wait.Seconds(delay);
        while (!SystemsInitialized()) yield return null;
        var clicked = NotificationManager!.TakeReceivedNotificationTypes();
        Logger.Log($"Is launched from notification: {clicked.Count > 0}");
        foreach (var type in clicked) NotificationClicked(type);
        // Who has only passed through the window is away again, and still to be called back.
        if (World.Current.HasFocus) NotificationManager.ClearAllNotifications();
    }

    private void NotificationClicked(LocalNotificationType type)
    {
        Logger.Log($"Launched from notification {(int)type}");
        if (Gift.IsGift(type)) TakeGift(type);
        else if (type == LocalNotificationType.ComeBack) ComeBackLocalNotificationLogic.UpdateNextTime();
        if (GetNotificationTrackingReason(type) is { Length: > 0 } reason) Tracking!.NotificationClicked(reason);
        else Logger.LogError("Notification reason should not be empty!");
    }

    private void TakeGift(LocalNotificationType clicked)
    {
        bool isActive = Gift.IsActive(clicked);
        Logger.Log($"Notification reward {Gift.Gifts[clicked].Name} is active: {isActive}");
        if (isActive && Gift.Reward is { Length: > 0 } code) Synchronization.instance!.SetReward(code);
        foreach (var gift in Gift.Gifts.Keys)
        {
            Gift.Deactivate(gift);
            NotificationManager!.RemoveNotification(gift);
        }
    }
}
