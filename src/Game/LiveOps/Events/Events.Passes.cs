using Noxa.Backend;

namespace Noxa;

/// <summary>
/// How the waiting events are acted on. One that fails is dropped like those that worked: kept, it would fail again at every visit of the
/// map and never let the player in.
/// </summary>
public sealed partial class Events
{
    /// <param name="when">The moment that has come.</param>
    /// <param name="eventProcessor">Who acts on them.</param>
    /// <param name="onlyForPlace">Takes only the events that wait for this very moment; otherwise all.</param>
    public void ProcessAt(When when, IEventProcessor eventProcessor, bool onlyForPlace)
    {
        if (EventsPending.FindAll(pending => pending.Id == EventId.CoinsStartOrContinue).Count > 1)
            TrackingEvents.instance?.CoinsDuplicatedError("duplicated coins event");
        // Whoever acts on an event may add others, which then have their turn in this pass.
        for (int i = 0; i < EventsPending.Count; i++)
        {
            var e = EventsPending[i];
            if (onlyForPlace)
            {
                if (e.When != when) continue;
                EventsPending.RemoveAt(i--);
            }
            bool isShown = false;
            if (!EventsToSkip.Remove(e.Id)) Guard(() => isShown = eventProcessor.ProcessEvent(e));
            if (!isShown) e.RemoveModifiers();
        }
        if (onlyForPlace) return;
        Guard(eventProcessor.Finish);
        EventsToSkip.Clear();
        EventsPending.Clear();
        Save();
    }

    private static void Guard(Action step)
    {
        try
        {
            step();
        }
        catch (Exception error)
        {
            Logger.LogException(error);
        }
    }
}
