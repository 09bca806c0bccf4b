using System.Globalization;

namespace Noxa.Backend.Events;

/// <summary>Events are kept with the time of their end, so that they go on counting while the game is closed.</summary>
internal static class EndTime
{
    /// <summary>No end lies further away; a calendar has its limits, and a server's number has none.</summary>
    private const double MostSeconds = int.MaxValue;

    public static double Limit(double seconds) => double.IsNaN(seconds) ? 0 : Math.Clamp(seconds, -MostSeconds, MostSeconds);

    public static DateTime After(double seconds) => Machine.Clock.UtcNow.AddSeconds(Limit(seconds));

    public static string Write(double secondsLeft) => After(Math.Truncate(secondsLeft)).ToString("s", CultureInfo.InvariantCulture);

    /// <returns>What is left; nothing when no time is written there.</returns>
    public static TimeSpan? Read(JsonNode text) => DateTime.TryParse(
        text.TextOrNone, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal, out var end)
        ? end - Machine.Clock.UtcNow
        : null;
}
