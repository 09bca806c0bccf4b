/*
 * Plans a sample, all of the game's notifications or a single gift after the delay the tester
 * enters. SendNow and SendGift read Delay once and pass each shipped notification to Schedule,
 * which completes a copy and hands it to the manager. The manager is looked up at each use.
 */
using Noxa.Ui;
using static Noxa.DebugWidgets;

namespace Noxa;

/// <summary>Plans the game's notifications for soon. It changes copies of them only.</summary>
public sealed class DebugLocalNotification : Component, IDebugSection
{
    private const long Second = 1000, Gap = 30 * Second;

    private readonly Toggle DelayToggle = Widgets.Switch(true);
    private readonly InputField DelayValue = Entry("5");

    private static INotificationManager Manager => Need(NotificationController.Instance?.NotificationManager);

    /// <summary>Milliseconds.</summary>
    private long Delay => DelayToggle.IsOn && int.TryParse(DelayValue.Value, out int seconds) ? seconds * Second : 1;

    public Node[] Furnish() =>
    [
        Flag("Delay", DelayToggle), Labelled("Seconds", DelayValue),
        Deeds(
            Deed("Send all", SendNow), Deed("Cancel all", () => Manager.ClearAllNotifications()),
            Deed("Gift after 24 hours", () => SendGift(LocalNotificationType.GiftAfter24H)),
            Deed("Gift after 3 days", () => SendGift(LocalNotificationType.GiftAfter3Days)),
            Deed("Gift after 5 days", () => SendGift(LocalNotificationType.GiftAfter5Days)),
            Deed("Gift after 7 days", () => SendGift(LocalNotificationType.GiftAfter7Days))),
    ];

    public void SendNow()
    {
        // Delay is 1 ms when the switch is off or the entry isn't a whole number.
        long delay = Delay;
        var sample = LocalNotification.Shipped[LocalNotificationType.Debug].CopyFor(delay);
        (sample.TitleOverride, sample.TickerOverride) = ("Debug notification", "Some awesome ticker");
        sample.BodyOverride = "Some awesome notification body";
        Manager.ScheduleNotification(sample);
        // The gap is added before each call, so they don't arrive together: after a sample at 5 s
        // the next come at 35 s and 65 s.
        foreach (var notification in NotificationController.AllNotifications) Schedule(notification, delay += Gap);
    }

    public void SendGift(LocalNotificationType type)
    {
        Schedule(LocalNotification.Shipped[type], Delay);
        // The checker is told of the gift as well, which SendNow doesn't do for its notifications.
        NotificationEventChecker.EventScheduled(type);
    }

    private static void Schedule(LocalNotification notification, long delay)
    {
        var copy = notification.CopyFor(delay);
        // Picture and parameters are set before the manager gets the copy.
        copy.BigPicture = NotificationEventChecker.GetEventBigImage(copy.Id);
        NotificationEventChecker.ApplyCustomParameters(copy);
        Manager.ScheduleNotification(copy);
        Report("It is planned.");
    }
}
