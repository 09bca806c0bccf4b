using Noxa.Backend.Events;

namespace Noxa;

/// <summary>A long event that runs.</summary>
public sealed class EventHolder(Event e, float seconds, bool isInfinite)
{
    public Event Event { get; } = e;

    /// <summary>In UTC: a local clock leaps an hour when summer begins.</summary>
    public DateTime Expire { get; } = EndTime.After(seconds);

    public bool IsInfiniteEvent { get; } = isInfinite;
}
