/*
 * Asks TimeLeft for the remaining seconds in each update and writes them to the Text on the same
 * object, but only when the whole second has changed.
 */
using System.Globalization;

namespace Noxa;

/// <summary>Counts down on the text beside it.</summary>
public sealed class TimeLeftText : Component
{
    private const int SecondsInHour = 3600;

    /// <summary>In seconds.</summary>
    public Func<float>? TimeLeft;

    /// <summary>
    /// No countdown at or above zero matches −1, so the first update writes its text even at 0.
    /// </summary>
    private int shown = -1;

    /// <summary>As on a clock: 4:05, or 1:04:05 when it takes hours.</summary>
    public static string Format(int seconds)
    {
        var time = TimeSpan.FromSeconds(Math.Max(0, seconds));
        // Total hours are used because the Hours part starts again after a day: 90000 seconds give
        // 25:00:00.
        return time.TotalSeconds < SecondsInHour
            ? string.Create(CultureInfo.InvariantCulture, $"{time.Minutes}:{time.Seconds:00}")
            : string.Create(CultureInfo.InvariantCulture, $"{(int)time.TotalHours}:{time.Minutes:00}:{time.Seconds:00}");
    }

    protected override void Update()
    {
        // Rounding up keeps 0:01 on show until the time has really run out; without a TimeLeft it
        // counts as 0.
        int now = (int)MathF.Ceiling(TimeLeft?.Invoke() ?? 0);
        if (now == shown) return;
        shown = now;
        if (GetComponent<Text>() is { } text) text.Value = Format(now);
    }
}
