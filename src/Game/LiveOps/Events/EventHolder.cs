using Noxa.Backend.Events;

namespace Noxa;

/// <summary>A long event that runs.</summary>
public sealed class EventHolder(Event e, float seconds, bool isInfinite)
{
    public Event Event { get; } = e;

    /// <summary>In UTC: a local clock leaps an hour when summer begins.</summary>
    public DateTime Expire { get; } = EndTime.After(seconds);

    public float SecondsLeft => (float)Math.Max(0, (Expire - Machine.Clock.UtcNow).TotalSeconds);

    public bool IsInfiniteEvent { get; } = isInfinite;

    public bool IsOver(DateTime now) => !IsInfiniteEvent && Expire <= now;
}
