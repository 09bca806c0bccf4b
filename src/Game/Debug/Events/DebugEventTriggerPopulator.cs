/*
 * Offers sample events as buttons and runs them through the game's own event handling. Furnish
 * makes the buttons and keeps them in triggers, where a button's active state also decides whether
 * TriggerAll includes it. Trigger adds the events to Events, and a routine then has them processed
 * into actions on the Flow. This works on the map only, as MakeProcessor refuses any other scene.
 */
using System.Collections;
using System.Text.RegularExpressions;
using Noxa.StateFlow;
using Noxa.Ui;
using static Noxa.DebugWidgets;

namespace Noxa;

/// <summary>A button for each canned event.</summary>
public sealed class DebugEventTriggerPopulator : Component, IDebugSection
{
    /// <summary>These change the player's state more than they show anything.</summary>
    private static readonly EventId[] defaultHidden =
    [
        EventId.AdsToggle, EventId.NightmareHatsRewardReceived, EventId.RocketJourney, EventId.SendExtraLives, EventId.SpecialModeUnlock,
        EventId.UnlimitedNightmareUnlock,
    ];

    private readonly OrderedDictionary<EventId, SceneObject> triggers = [];

    public static EventProcessor MakeProcessor() => World.Current.Scenes.Active.Name == SceneNames.Map
        ? new EventProcessor(Need(Flow.instance), ActionTemplates.ToMap.EventToActionMap!)
        : throw new DebugRefusal("Events are shown on the map.");

    public Node[] Furnish()
    {
        foreach (var id in CannedEvents.Ids.OrderBy(id => $"{id}", SortUtil.Natural))
            triggers[id] = Deed(Regex.Replace($"{id}", @"(\B[A-Z])", " $1"), () => Trigger(id)).SceneObject;
        // Must follow the loop, which fills triggers.
        ShowHidden(false);
        return
        [
            Flag("Also the rare ones", Widgets.Switch(), ShowHidden), Deed("All of these", TriggerAll),
            Deeds([.. triggers.Values.Select(button => (Node)button)]),
        ];
    }

    public void TriggerAll() => Trigger([.. triggers.Where(trigger => trigger.Value.Active).Select(trigger => trigger.Key)]);

    /// <summary>One that fails doesn't keep the others back.</summary>
    public void Trigger(params EventId[] ids)
    {
        // The processor comes first, so that a refusal away from the map leaves no event added and
        // saved.
        var (processor, events) = (MakeProcessor(), Need(Events.instance));
        foreach (var id in ids) Try(() => events.AddEvent(CannedEvents.Make(id), saveImmediately: true));
        RoutineHost.instance!.HostRoutine(Process(events, processor));
        this.ClosePanel();
    }

    private static IEnumerator Process(Events events, EventProcessor processor)
    {
        yield return Wait.EndOfFrame;
        // Compared with the count after processing: if no action was added, the tester is told so,
        // instead of seeing nothing happen.
        int before = Flow.instance!.QueuedActions.Count();
        events.ProcessAt(Events.When.None, processor, onlyForPlace: false);
        if (Flow.instance.QueuedActions.Count() == before) Report("The game has the event, and shows no popup for it now.");
    }

    private void ShowHidden(bool isShown)
    {
        // Each id listed there needs a canned event, or this lookup throws.
        foreach (var id in defaultHidden) triggers[id].Active = isShown;
    }
}
