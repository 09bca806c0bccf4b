namespace Noxa.Engine;

/// <summary>Time that passes only when a test lets it pass.</summary>
public sealed class TestClock : IClock
{
    public double RealtimeSinceStartup { get; private set; }

    public DateTime UtcNow { get; set; } = new(2026, 3, 14, 12, 0, 0, DateTimeKind.Utc);

    public void Advance(double seconds)
    {
        RealtimeSinceStartup += seconds;
        UtcNow = UtcNow.AddSeconds(seconds);
    }
}
