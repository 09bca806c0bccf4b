using Noxa.Backend.Events;

namespace Noxa;

/// <summary>A long event that runs.</summary>
public sealed class EventHolder(Event e, float seconds, bool isInfinite)
{
    public Event Event { get; } = e;

    /// <summary>By the machine's local clock.</summary>
    public DateTime Expire { get; } = EndTime.After(seconds).ToLocalTime();

    public bool IsInfiniteEvent { get; } = isInfinite;
}
