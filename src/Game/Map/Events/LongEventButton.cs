/*
 * The button goes at whichever comes first: the end of its own wait, the end of its event, or an
 * update after which the event no longer shows on the map. Configure may be called again with
 * other seconds or another event. News of events reaches it only while it is enabled.
 */
using System.Collections;
using Noxa.Backend.Events;

namespace Noxa;

/// <summary>The button of an event that goes on for a while. It goes with its event.</summary>
public class LongEventButton : Component
{
    public TimeCountdown? Timer;
    public EventId Id;

    private Routine? ending;

    protected Event? RunningEvent => Events.instance?.RunningEvents.GetEvent(Id)?.Event;

    public virtual void Configure(int seconds, EventId id, bool isInfinite)
    {
        Id = id;
        // An earlier wait would otherwise still remove the button at the old time.
        StopRoutine(ending);
        if (Timer.IsAlive()) Timer.IsInfinite = isInfinite;
        if (isInfinite) return;
        ending = StartRoutine(RemoveAfter(seconds));
        if (Timer.IsAlive()) Timer.EndAt(Machine.Clock.UtcNow.AddSeconds(seconds));
    }

    public void Remove()
    {
        if (this.IsAlive()) SceneObject.Destroy();
    }

    protected override void OnEnable()
    {
        RunningEventsManager.OnEventEnded += OnRemoved;
        RunningEventsManager.OnEventUpdated += OnUpdated;
    }

    protected override void OnDisable()
    {
        RunningEventsManager.OnEventEnded -= OnRemoved;
        RunningEventsManager.OnEventUpdated -= OnUpdated;
    }

    private IEnumerator RemoveAfter(int seconds)
    {
        yield return Wait.RealSeconds(seconds);
        Remove();
    }

    private void OnRemoved(EventId id, RunningEventsManager.EndReason reason)
    {
        if (id == Id) Remove();
    }

    private void OnUpdated(EventId id)
    {
        // If no LongEvent is running under this id, the button stays; its removal is left to
        // OnRemoved or the wait.
        if (id == Id && RunningEvent is LongEvent running && !running.IsVisible(LongEvent.Visibility.Map)) Remove();
    }
}
