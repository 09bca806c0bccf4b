namespace Noxa;

/// <summary>
/// A newcomer is called back with a gift four times. Each call is planned once, and the first that is followed ends them all.
/// </summary>
public static class GiftAfterTimeLocalNotificationLogic
{
    public static IReadOnlyDictionary<LocalNotificationType, (string Name, int Seconds)> Gifts { get; } =
        new Dictionary<LocalNotificationType, (string, int)>
        {
            [LocalNotificationType.GiftAfter24H] = ("24h", TimePeriod.Day),
            [LocalNotificationType.GiftAfter3Days] = ("3d", 3 * TimePeriod.Day),
            [LocalNotificationType.GiftAfter5Days] = ("5d", 5 * TimePeriod.Day),
            [LocalNotificationType.GiftAfter7Days] = ("7d", TimePeriod.Week),
        };

    /// <summary>The code that the server pays the gift for; empty where no server could.</summary>
    [field: PerRun]
    public static string? Reward { get; set; }

    private static IPlayerPrefs Prefs => PlayerPrefsWrapper.instance!;

    public static bool IsGift(LocalNotificationType type) => Gifts.ContainsKey(type);

    /// <summary>A click on its message earns the reward.</summary>
    public static bool IsActive(LocalNotificationType gift) => Prefs.HasKey(EndKey(gift));

    public static bool EventOccured(LocalNotificationType gift)
    {
        if (PlayerProgress.instance!.CurrentLevel > NotificationConst.GIFT_OCCURED_LEVEL) Prefs.SetInt(DispatchedKey(gift), 1);
        return !string.IsNullOrEmpty(Reward) && !Prefs.HasKey(DispatchedKey(gift));
    }

    public static void EventScheduled(LocalNotificationType gift)
    {
        Logger.Log("Notification reward scheduled: " + Gifts[gift].Name);
        Prefs.SetLong(EndKey(gift), TimeUtil.UnixTimestamp + TimePeriod.Day);
        Prefs.SetInt(DispatchedKey(gift), 1);
    }

    public static void Deactivate(LocalNotificationType gift)
    {
        Logger.Log("Notification reward deactivated: " + Gifts[gift].Name);
        Prefs.DeleteKey(EndKey(gift));
    }

    private static string EndKey(LocalNotificationType gift) => $"Noxa.GiftAfter{Gifts[gift].Name}.End";

    private static string DispatchedKey(LocalNotificationType gift) => $"Noxa.GiftAfter{Gifts[gift].Name}.Dispatched";
}
