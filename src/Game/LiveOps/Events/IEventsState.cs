using Noxa.Backend.Events;

namespace Noxa;

/// <summary>The events that wait until somebody acts on them.</summary>
public interface IEventsState
{
    int Count { get; }

    /// <summary>Nothing happens while an equal one waits.</summary>
    void AddEvent(Event e, bool saveImmediately);

    bool HasEvent(Event e);

    bool HasEvent(EventId id);

    void RemoveEventsOfType(EventId eventId, bool saveImmediately);

    /// <summary>They never happened. Of those that run none goes on.</summary>
    void RemoveEvents(Predicate<Event> condition);

    void Save();

    /// <summary>Joins the event with one of its kind that waits already.</summary>
    void MergeEvent(Event e, bool saveImmediately);
}
