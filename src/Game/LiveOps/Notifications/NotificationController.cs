/*
 * Chooses and plans the messages that call the player back. Initialize must come first: without a
 * manager, ScheduleAtLaunch and the changes of focus do nothing. Losing focus or quitting goes
 * through UpdateNotifications, which stops at the first message planned, while ScheduleAtLaunch
 * starts a routine that tries each gift. Both end in UpdateNotification, which asks
 * NotificationEventChecker whether and when. A return of focus looks for a click and then clears
 * what was planned.
 */
using System.Collections;
using Noxa.Backend;
using Noxa.StateFlow;
using static Noxa.LocalNotificationType;

namespace Noxa;

/// <summary>Calls the player back: plans one message whenever they look elsewhere, and a newcomer's gifts when the game starts.</summary>
public sealed partial class NotificationController : Component
{
    public enum NotificationUpdateReason
    {
        Unknown = 0,
        FocusLost = 1,
        Quit = 2,
        FocusSwitchedToAd = 3,
    }

    /// <summary>
    /// The order here decides only between equal priorities, as InOrder sorts by Priority, lowest
    /// first, and that sort is stable.
    /// </summary>
    private static readonly LocalNotificationType[] Notifications = [FullLives, EpisodeUnlock, GoldMineFull, ComeBack];
    private static readonly LocalNotificationType[] NotificationsAtLaunch = [GiftAfter24H, GiftAfter3Days, GiftAfter5Days, GiftAfter7Days];

    /// <summary>
    /// Tracking hears of each disabled reason once in the life of this controller, however often
    /// the player leaves.
    /// </summary>
    private readonly HashSet<string> DisabledReasonsTracked = [];

    public static NotificationController? Instance { get; private set; }

    public static IEnumerable<LocalNotification> AllNotifications => InOrder(Notifications).Concat(InOrder(NotificationsAtLaunch));

    [NotCopied]
    public INotificationManager? NotificationManager { get; private set; }

    [NotCopied]
    public ITrackingEvents? Tracking { get; set; }

    /// <summary>
    /// Gifts get their name appended; a type that is neither listed nor a gift yields an empty
    /// text, which NotificationClicked logs as an error.
    /// </summary>
    public static string GetNotificationTrackingReason(LocalNotificationType type) => type switch
    {
        FullLives => "full_lives",
        EpisodeUnlock => "episode_unlock",
        GoldMineFull => "gold_mine_full",
        ComeBack => "come_back",
        _ => GiftAfterTimeLocalNotificationLogic.Gifts.TryGetValue(type, out var gift) ? "gift_after_" + gift.Name : "",
    };

    public void Initialize(INotificationManager manager)
    {
        NotificationManager = manager;
        manager.Clicked += LookForClick;
        StartRoutine(HandleLaunchFromNotificationDelayed(0));
    }

    public void ScheduleAtLaunch()
    {
        if (NotificationManager is not null) StartRoutine(UpdateLaunchNotifications());
    }

    /// <summary>Asks the player for leave to send messages, once they have come far enough to want them.</summary>
    public void UpdatePermissions(Level currentLevel) => NotificationManager?.UpdatePermissions(currentLevel);

    /// <summary>
    /// NotificationEventChecker uses the player, the progress and the gold mine without a null
    /// check, so nothing may be planned or clicked before this holds.
    /// </summary>
    public bool SystemsInitialized() => Tracking is not null && Synchronization.instance is not null && PlayerProgress.instance is not null
        && Player.instance is not null && PlayerPrefsWrapper.instance is not null && GoldMineFeature.GoldMine.instance is not null;

    protected override void Awake()
    {
        if (!Instance.IsAlive()) Instance = this;
    }

    protected override void OnFocus(bool focused)
    {
        if (NotificationManager is null) return;
        // An ad takes the focus too. Both reasons plan alike and differ only in the log.
        if (focused) LookForClick();
        else if (Flow.instance?.HasCurrentAction(typeof(WatchAd), ignoreSubType: false) == true)
            UpdateNotifications(NotificationUpdateReason.FocusSwitchedToAd);
        else UpdateNotifications(NotificationUpdateReason.FocusLost);
    }

    protected override void OnQuit() => UpdateNotifications(NotificationUpdateReason.Quit);

    private static IEnumerable<LocalNotification> InOrder(LocalNotificationType[] types) =>
        types.Select(type => LocalNotification.Shipped[type]).OrderBy(notification => notification.Priority);

    private static string GetCurrentActionInfo() =>
        Flow.instance?.CurrentAction is IAction action ? $"{action.Name} {action.Description}" : "none";

    private void UpdateNotifications(NotificationUpdateReason reason)
    {
        if (NotificationManager is null || !SystemsInitialized()) return;
        Logger.Log($"Starting notification update because: {reason}! Current action: {GetCurrentActionInfo()}");
        // A type that has nothing to tell, or was planned within the last seconds, gives way to
        // the next one.
        foreach (var notification in InOrder(Notifications))
            if (UpdateNotification(notification)) return;
    }

    private IEnumerator UpdateLaunchNotifications()
    {
        while (!NotificationManager!.RegistrationCompleted() || !SystemsInitialized()) yield return null;
        Logger.Log("Starting notification update at launch!");
        // The result is ignored on purpose of the loop: unlike on leaving, one planned gift does
        // not keep the others from being planned.
        foreach (var notification in InOrder(NotificationsAtLaunch)) UpdateNotification(notification);
    }

    /// <returns>Whether it was planned.</returns>
    private bool UpdateNotification(LocalNotification notification)
    {
        var type = notification.Id;
        if (!NotificationEventChecker.EventOccured(type) || !NotificationManager!.EnoughTimePassed(type)) return false;
        string reason = GetNotificationTrackingReason(type);
        // Asked only after the event has occurred, so tracking learns of messages that would
        // really have been sent. The false lets the caller go on, so one pass can report several
        // types.
        if (!NotificationManager.AreNotificationsEnabled())
        {
            Logger.Log($"Notification disabled - {type}");
            if (DisabledReasonsTracked.Add(reason)) Tracking!.NotificationDisabled(reason);
            return false;
        }
        Logger.Log($"Selected next notification - {type}");
        // For FullLives with 5 lives at most, 2 left, 1800 seconds per life and 600 to the next
        // one: 1800 * 2 + 600 = 4200.
        int seconds = NotificationEventChecker.GetEventTime(type);
        notification.SetTime(seconds);
        notification.BigPicture = NotificationEventChecker.GetEventBigImage(type);
        NotificationEventChecker.ApplyCustomParameters(notification);
        // Time, picture and parameters must be set by now, since the manager is handed the
        // notification here.
        NotificationManager.ScheduleNotification(notification);
        Tracking!.NotificationOrdered(reason);
        // Comes after the planning, so a gift is not marked as scheduled when a check above has
        // turned it down.
        NotificationEventChecker.EventScheduled(type);
        Logger.Log($"Notification queued! - time - {seconds}");
        return true;
    }
}
