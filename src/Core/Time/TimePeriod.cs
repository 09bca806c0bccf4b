/*
 * Derives the longer units from the shorter ones, a month being 30 days or 2,592,000 seconds.
 */
namespace Noxa;

/// <summary>Lengths of time in seconds.</summary>
public static class TimePeriod
{
    public const int Minute = 60;
    public const int Hour = 60 * Minute;
    public const int Day = 24 * Hour;
    public const int Week = 7 * Day;
    public const int Month = 30 * Day;
}
