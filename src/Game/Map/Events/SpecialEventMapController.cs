/*
 * Fills the two columns of the map with buttons for the running events. OnEnable and the
 * synchronization handler start routines that wait for the event, product and coin managers,
 * refresh the long-running events and then call UpdateEvents. That goes through the events by
 * priority, and Add drops those that already have a button, aren't visible on the map, have no
 * entry or aren't on offer. Repeated builds therefore add only what is missing.
 */
using System.Collections;
using Noxa.Backend.Events;

namespace Noxa;

/// <summary>
/// Gives each running event its button when the map is shown, or when the server's first word to the player comes only then. One that
/// begins later waits for the next visit.
/// </summary>
public sealed class SpecialEventMapController : Component
{
    /// <summary>A <see cref="MapEventConfigurator"/> with a <see cref="LongEventButton"/>.</summary>
    public Template SpecialEventTemplate = null!;

    public Transform LeftSide = null!;
    public Transform RightSide = null!;
    public SpecialEventButtonMap Map = null!;

    /// <summary>Whose events have their buttons.</summary>
    private PlayerId owner;

    public void UpdateEvents()
    {
        // Remembered so that a later synchronization can tell that another player has logged in.
        owner = Player.instance!.Id;
        // Buttons are appended as they come, so the sorting makes the order of the column. An
        // event without an entry sorts as 0 and is dropped in Add.
        foreach (var holder in Events.instance!.RunningEvents.GetAll().OrderBy(it => Map.GetButton(it.Event.Id)?.Priority ?? 0))
            Add(holder);
    }

    protected override void OnEnable()
    {
        var synchronization = Synchronization.instance;
        synchronization?.OnSynchronized += OnSynchronized;
        // Uses the captured instance, so the handler is taken off the object it was added to, even
        // if the static instance has changed since.
        UntilDisabled(() => synchronization?.OnSynchronized -= OnSynchronized);
        StartRoutine(BuildWhenReady());
    }

    private IEnumerator BuildWhenReady()
    {
        while (Events.instance is null || GoldProducts.instance is null || Coins.instance is null) yield return null;
        yield return null;
        Events.instance.RunningEvents.UpdateLongRunningEvents(Machine.Clock.UtcNow);
        UpdateEvents();
    }

    private void OnSynchronized(SynchronizationResult result, ErrorCause errorCause, int successfulSyncCount)
    {
        if (result != SynchronizationResult.Finished) return;
        // The first success may come while the routine from OnEnable is still waiting; both then
        // build, and HasButton keeps the second from doubling buttons.
        if (successfulSyncCount == 1) StartRoutine(BuildWhenReady());
        else if (owner != Player.instance!.Id) StartRoutine(BuildForNewcomer());
    }

    /// <summary>Some logins build the map anew, and what came up just before would only flash by.</summary>
    private IEnumerator BuildForNewcomer()
    {
        while (StateFlow.Flow.instance is { IsBusy: true }) yield return null;
        yield return BuildWhenReady();
    }

    private bool HasButton(EventId id) => ((Transform[])[LeftSide, RightSide])
        .Any(side => side.SceneObject.GetComponentsInChildren<LongEventButton>(includeInactive: true).Any(button => button.Id == id));

    private void Add(EventHolder holder)
    {
        if (HasButton(holder.Event.Id)) return;
        if (holder.Event is not LongEvent running || !running.IsVisible(LongEvent.Visibility.Map)) return;
        // An entry without a test yields null, which isn't false, so its button is made.
        if (Map.GetButton(running.Id) is not { } entry || entry.IsOnOffer?.Invoke(running) == false) return;

        var button = SpecialEventTemplate.Instantiate(entry.PreferredSide == EventButtonSide.Right ? RightSide : LeftSide);
        button.Name = running.Id.ToString();
        // With priorities -2 and -1, the -2 button is made first and the -1 button then goes in
        // before it.
        if (entry.Priority < 0) button.Transform.SiblingIndex = 0;
        var box = button.GetComponent<MapEventConfigurator>()!;
        (box.EventData, box.ShowCountdown, box.IsHighlighted, box.Action) =
            (running, !holder.IsInfiniteEvent, entry.Highlight, entry.ActionToCall);
        box.PlainText.Say(entry.TranslationKey?.Key);
        // Must come before the loop below: a sale icon brings its own LongEventButton, which is
        // found and configured only if it is already in the box.
        box.UpdateIcon(entry.Button);

        // Fractions are cut off, so 90.7 seconds become 90.
        int seconds = holder.IsInfiniteEvent ? 0 : (int)(holder.Expire - Machine.Clock.UtcNow).TotalSeconds;
        foreach (var part in button.GetComponentsInChildren<LongEventButton>()) part.Configure(seconds, running.Id, holder.IsInfiniteEvent);
    }
}
