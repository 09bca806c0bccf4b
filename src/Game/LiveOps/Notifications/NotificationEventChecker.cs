using System.Globalization;
using Noxa.GoldMineFeature;
using static Noxa.LocalNotificationType;
using Gift = Noxa.GiftAfterTimeLocalNotificationLogic;

namespace Noxa;

/// <summary>Whether there is something to call the player back for, and when.</summary>
public static class NotificationEventChecker
{
    private static IPlayer Player => Noxa.Player.instance!;

    private static PlayerProgress Progress => PlayerProgress.instance!;

    /// <summary>A short spell of it is over before anybody would want to hear of that.</summary>
    private static bool IsImmortalForLong => Player.ImmortalityTimeLeftInSeconds > TimePeriod.Hour;

    /// <summary>Beyond the one that is on its way: a single missing life is not worth a message.</summary>
    private static int FurtherLivesMissing => Player.MaxLives - Player.Lives - 1;

    public static bool EventOccured(LocalNotificationType type) => type switch
    {
        FullLives => FurtherLivesMissing > 0 || IsImmortalForLong,
        EpisodeUnlock => GetEventTime(type) > 0,
        GoldMineFull => GoldMine.instance!.CurrentState == GoldMineState.Producing && GetEventTime(type) > 0,
        ComeBack => ComeBackLocalNotificationLogic.EventOccured(),
        _ => Gift.IsGift(type) && Gift.EventOccured(type),
    };

    /// <returns>Seconds from now.</returns>
    public static int GetEventTime(LocalNotificationType type) => type switch
    {
        FullLives when IsImmortalForLong => (int)Player.ImmortalityTimeLeftInSeconds,
        FullLives => Player.LifeRegenerationIntervalSeconds * FurtherLivesMissing + (int)Player.NextLifeRegenerationInSeconds,
        EpisodeUnlock => Progress.GetSecondsToUnlockNextLevel(Progress.CurrentLevel),
        GoldMineFull => GoldMine.instance!.SecondsToFull,
        ComeBack => ComeBackLocalNotificationLogic.Delay,
        _ => Gift.Gifts.GetValueOrDefault(type).Seconds,
    };

    public static string GetEventBigImage(LocalNotificationType type) =>
        type == EpisodeUnlock ? $"Episodes/worldLand{Progress.LevelToUnlock.EpisodeId}.jpg" : "";

    public static void ApplyCustomParameters(LocalNotification notification)
    {
        if (notification.Id == EpisodeUnlock)
            notification.Parameters = [Progress.LevelToUnlock.EpisodeId.ToString(CultureInfo.InvariantCulture)];
    }

    public static void EventScheduled(LocalNotificationType type)
    {
        if (Gift.IsGift(type)) Gift.EventScheduled(type);
    }
}
