/*
 * Reads the seconds until the player's next life, or 0 without a player, and writes them as a
 * short clock text.
 */
using System.Globalization;

namespace Noxa;

/// <summary>Seconds until the next life.</summary>
public class LifeRegenerationModifiedValue : ModifiedIntValue
{
    public override int GetBaseValue() => (int)(Player.instance?.NextLifeRegenerationInSeconds ?? 0);

    /// <summary>Whole days, hours and minutes, or minutes and seconds.</summary>
    public override string StringFromValue(int value)
    {
        // Negative counts read as 00:00. 90,000 seconds give 1d with the odd hour dropped, 3,725
        // give 1:02, and 125 give 02:05.
        var time = TimeSpan.FromSeconds(Math.Max(0, value));
        if (time.Days > 0) return string.Create(CultureInfo.InvariantCulture, $"{time.Days}d");
        return time.Hours > 0
            ? string.Create(CultureInfo.InvariantCulture, $"{time.Hours}:{time.Minutes:00}")
            : string.Create(CultureInfo.InvariantCulture, $"{time.Minutes:00}:{time.Seconds:00}");
    }
}
