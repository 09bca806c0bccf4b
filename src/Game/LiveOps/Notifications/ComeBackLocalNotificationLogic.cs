/*
 * Decides whether a player who leaves should get a come-back message. EventOccured says yes for a
 * run shorter than three minutes, unless the stored time for the next call is still ahead.
 * UpdateNextTime sets that time.
 */
using System.Globalization;

namespace Noxa;

/// <summary>Who leaves right after coming is called back soon; who has followed that call is left in peace for the day.</summary>
public static class ComeBackLocalNotificationLogic
{
    public const int Delay = 2 * TimePeriod.Minute;
    private const int ShortVisit = 3 * TimePeriod.Minute, ComeBackNextTime = 23 * TimePeriod.Hour;
    private const string PREFS_COME_BACK_NEXT = "Noxa.ComeBack.Next";

    private static long Now => TimeUtil.UnixTimestamp;

    public static bool EventOccured()
    {
        double seconds = Machine.Clock.RealtimeSinceStartup;
        Logger.Log($"Come back notification {(long)seconds}");
        if (seconds >= ShortVisit) return false;
        // Nothing stored means no pause was ever set, so the call may go out; an unreadable value
        // below counts the same.
        if (PlayerPrefsWrapper.instance!.GetString(PREFS_COME_BACK_NEXT, null) is not { } text) return true;
        if (!long.TryParse(text, CultureInfo.InvariantCulture, out long next))
        {
            Logger.LogError($"Can't parse next time of comeback notification! Error: '{text}' is no number.");
            return true;
        }
        Logger.Log($"Come back notification next time {next}, current {Now}");
        return Now >= next;
    }

    /// <summary>
    /// A pause set at 10:00 ends at 9:00 the next day.
    /// </summary>
    public static void UpdateNextTime() => PlayerPrefsWrapper.instance!.SetLong(PREFS_COME_BACK_NEXT, Now + ComeBackNextTime);
}
