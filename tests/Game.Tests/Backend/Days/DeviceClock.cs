namespace Noxa.Tests.Backend;

/// <summary>The clock of a device on which the game has just been opened.</summary>
/// <param name="shown">What it shows at that moment, in UTC.</param>
/// <param name="day">Counts the seconds that pass, whatever any clock shows.</param>
internal sealed class DeviceClock(DateTime shown, IClock day) : IClock
{
    private readonly SystemClock clock = new(shown, () => TimeSpan.FromSeconds(day.RealtimeSinceStartup));

    public double RealtimeSinceStartup => day.RealtimeSinceStartup;

    public DateTime UtcNow => clock.UtcNow;
}
