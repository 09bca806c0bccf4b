/*
 * Answers ITime from the machine's clock, counting Unix time from its UTC reading.
 */
namespace Noxa;

public sealed class TimeProvider : ITime
{
    public float RealtimeSinceStartup => (float)Machine.Clock.RealtimeSinceStartup;

    /// <summary>
    /// Rounds to the nearest second, where TimeUtil.TotalSeconds cuts off: 10.6 seconds give 11
    /// here and 10 there.
    /// </summary>
    public long UnixTimestamp => (long)Math.Round(SinceEpoch.TotalSeconds);

    public long UnixTimestampMiliseconds => (long)Math.Round(SinceEpoch.TotalMilliseconds);

    private static TimeSpan SinceEpoch => Machine.Clock.UtcNow - DateTime.UnixEpoch;

    public DateTime GetLocalDateTime(double additionalSeconds) => Machine.Clock.UtcNow.AddSeconds(additionalSeconds).ToLocalTime();

    public DateTime UnixTimeStampToDateTime(long unixTimeStamp) => DateTime.UnixEpoch.AddSeconds(unixTimeStamp);
}
