using Noxa.Backend.Events;

namespace Noxa;

/// <summary>The long events that run, one of each kind. They are forgotten with the run: the server sends them again.</summary>
public sealed class RunningEventsManager : IRunningEventsManager
{
    public delegate void RunningEventEnd(EventId id, EndReason reason);

    public delegate void RunningEventUpdate(EventId id);

    public enum EndReason
    {
        Expired = 0,
        Removed = 1,
    }

    private readonly List<EventHolder> RunningEvents = [];

    public static event RunningEventEnd? OnEventEnded;

    public static event RunningEventUpdate? OnEventUpdated;

    public bool Has(Event e) => Has(e.Id);

    public bool Has(EventId id) => GetEvent(id) is not null;

    public List<EventHolder> GetAll() => RunningEvents;

    public EventHolder? GetEvent(EventId id) => RunningEvents.Find(holder => holder.Event.Id == id);

    /// <summary>One that is over makes room for the next of its kind.</summary>
    public void AddEvent(LongEvent e)
    {
        UpdateLongRunningEvents(Machine.Clock.UtcNow);
        if (!Has(e)) RunningEvents.Add(new EventHolder(e, e.TimeLeftInSeconds, e.IsInfinite));
    }

    /// <summary>Also called in each frame, for whatever ends while the player looks at it or while the computer sleeps.</summary>
    public void UpdateLongRunningEvents(DateTime now)
    {
        foreach (var holder in RunningEvents)
        {
            if (!holder.IsOver(now)) continue;
            EndThoseBefore(now);
            return;
        }
    }

    public void RemoveEvent(EventId id) => End(holder => holder.Event.Id == id, EndReason.Removed);

    public void UpdateEvent(EventId id)
    {
        if (Has(id)) OnEventUpdated?.Invoke(id);
    }

    private void EndThoseBefore(DateTime now) => End(holder => holder.IsOver(now), EndReason.Expired);

    private void End(Predicate<EventHolder> condition, EndReason reason)
    {
        var ended = RunningEvents.FindAll(condition);
        RunningEvents.RemoveAll(condition);
        foreach (var holder in ended)
        {
            if (reason == EndReason.Expired && holder.Event is LongEvent e) e.Expired = true;
            OnEventEnded?.Invoke(holder.Event.Id, reason);
        }
    }
}
