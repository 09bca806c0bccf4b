/*
 * Lets callers ask which events are running and end them by id.
 */
using Noxa.Backend.Events;

namespace Noxa;

public interface IRunningEventsManager
{
    bool Has(Event e);

    bool Has(EventId id);

    List<EventHolder> GetAll();

    void RemoveEvent(EventId id);
}
