namespace Noxa;

public static class TimeUtil
{
    public static long UnixTimestamp => new TimeProvider().UnixTimestamp;

    /// <summary>Seconds since 1970 with the fraction cut off; the date counts as UTC whatever it says.</summary>
    public static long TotalSeconds(DateTime dateTime) => (dateTime.Ticks - DateTime.UnixEpoch.Ticks) / TimeSpan.TicksPerSecond;

    /// <summary>Seconds until the moment; negative once it has passed.</summary>
    public static long GetTimeLeft(long timestamp) => timestamp - TotalSeconds(Machine.Clock.UtcNow);
}
