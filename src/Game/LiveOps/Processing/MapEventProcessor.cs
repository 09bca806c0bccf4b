using System.Collections;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>Turns events into popups while the map is shown, as soon as nothing else is going on.</summary>
public abstract class MapEventProcessor : Component
{
    public EventToActionMap Map = new();

    private bool ProcessingQueued;

    /// <summary>Serves pass after pass, so that what is offered once for a visit is not offered with every answer.</summary>
    private EventProcessor? Processor;

    /// <summary>However often it is asked for meanwhile, one pass runs.</summary>
    protected void ProcessWhenIdle()
    {
        if (!ProcessingQueued) StartRoutine(WaitAndProcess());
    }

    /// <summary>All events that wait have their turn. Who is on the way out hears of them at the next visit.</summary>
    protected void Process(Events.When moment, bool expireRunning)
    {
        if (Events.instance is not { } events || Flow.instance is not { } flow) return;
        if (flow.ActiveActions.Concat(flow.QueuedActions).Any(LeadsAway)) return;
        if (expireRunning) events.RunningEvents.UpdateLongRunningEvents(Machine.Clock.UtcNow);
        events.ProcessAt(moment, Processor ??= new EventProcessor(flow, Map), onlyForPlace: false);
    }

    /// <summary>A pass that waited for its turn is over.</summary>
    protected virtual void OnProcessed()
    {
    }

    protected override void OnDisable() => (ProcessingQueued, Processor) = (false, null);

    private static bool LeadsAway(IAction action) => action is LevelStart or (FullSceneSwitch and not SwitchToMap);

    private IEnumerator WaitAndProcess()
    {
        ProcessingQueued = true;
        while (Flow.instance is not { IsBusy: false }) yield return null;
        Process(Events.When.MapEntered, expireRunning: false);
        ProcessingQueued = false;
        OnProcessed();
    }
}
