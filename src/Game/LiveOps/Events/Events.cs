using Noxa.Backend.Events;

namespace Noxa;

/// <summary>
/// Events come at any moment and are acted on when the map is entered. Here they wait, in the order in which the player shall see them,
/// and outlast the run.
/// </summary>
public sealed partial class Events : IEventsState
{
    /// <summary>The moments at which events are acted on.</summary>
    public enum When
    {
        None = 0,
        PreMapEntered = 1,
        MapEntered = 2,
        SyncFinished = 4,
    }

    public const string CacheName = "Noxa.Events.dat";
    private const string ListKey = "EventsPending";

    public static Events? instance;

    /// <summary>Kinds that old servers send and nobody acts on any more.</summary>
    public static readonly IReadOnlyList<EventId> Deprecated =
    [
        EventId.MassInvite, EventId.FacebookSaleEvent, EventId.ItemRecommendation, EventId.SendInvites, EventId.LikeOnFacebook,
        EventId.EventSuggest,
    ];

    /// <summary>Kinds that others than the processor act on.</summary>
    public static readonly IReadOnlyList<EventId> Ignored =
    [
        EventId.LifeAskFromFriend, EventId.LifeReceiveFromFriend, EventId.LifeReceivedBackForAskFromFriend, EventId.AskForItemSuggestion,
    ];

    /// <summary>These come in this order, after all others.</summary>
    private static readonly EventId[] Priority =
    [
        EventId.NightmareHatsRewardReceived, EventId.JustGotAHat, EventId.LevelLocked, EventId.SpecialModeUnlock, EventId.LevelUnlocked,
        EventId.EpisodeCompleted, EventId.SendExtraLives,
    ];

    private readonly StateDocument Document;
    private readonly List<Event> EventsPending = [];
    private readonly List<EventId> EventsToSkip = [];

    public Events(IStatePersistence persistence)
    {
        Document = new StateDocument(CacheName, persistence);
        foreach (var kept in Document.Load("Failed to load local event cache.")[ListKey])
            Guard(() => EventsPending.Add(Event.LoadFromJson(kept)));
    }

    public int Count => EventsPending.Count;

    public RunningEventsManager RunningEvents { get; } = new();

    public bool HasEvent(Event e) => EventsPending.Exists(pending => pending == e);

    public bool HasEvent(EventId id) => EventsPending.Exists(pending => pending.Id == id);

    public void AddEvent(Event e, bool saveImmediately)
    {
        int equal = EventsPending.FindIndex(pending => pending == e);
        // The foremost event may be on its way to the screen already, so the server's news of it comes too late.
        bool replaces = equal > 0 && EventsPending[equal].ShouldReplace(e);
        // What still waits of a sale that is over says nothing of the next one.
        replaces |= equal >= 0 && e is SpecialSaleEvent && !RunningEvents.Has(e);
        if (equal < 0) EventsPending.Insert(FirstAvailableIndex(e.Id), e);
        else if (replaces) EventsPending[equal] = e;
        if (saveImmediately && (equal < 0 || replaces)) Save();
        if (e is LongEvent longEvent) RunningEvents.AddEvent(longEvent);
    }

    public void MergeEvent(Event e, bool saveImmediately)
    {
        if (EventsPending.Find(pending => pending.Id == e.Id) is { } waiting) waiting.MergeFrom(e);
        else AddEvent(e, saveImmediately: false);
        if (saveImmediately) Save();
    }

    public void RemoveEventsOfType(EventId eventId, bool saveImmediately)
    {
        Drop(pending => pending.Id == eventId);
        RunningEvents.RemoveEvent(eventId);
        if (saveImmediately) Save();
    }

    public void RemoveEvents(Predicate<Event> condition)
    {
        Drop(condition);
        foreach (var running in RunningEvents.GetAll().FindAll(holder => condition(holder.Event)))
            RunningEvents.RemoveEvent(running.Event.Id);
        Save();
    }

    /// <summary>The next event of this kind is dropped instead of being acted on.</summary>
    public void SkipNextEventOfType(EventId eventId) => EventsToSkip.Add(eventId);

    public void TriggerEventUpdate(EventId id) => RunningEvents.UpdateEvent(id);

    public void Save() => Document.Save(JsonNode.NewObject(
        (ListKey, JsonNode.NewArray(EventsPending.Where(pending => pending.ShouldSave).Select(pending => pending.SaveToJson())))));

    private void Drop(Predicate<Event> condition)
    {
        foreach (var gone in EventsPending.FindAll(condition)) gone.RemoveModifiers();
        EventsPending.RemoveAll(condition);
    }

    /// <summary>Behind those of higher priority; the team's news always last.</summary>
    private int FirstAvailableIndex(EventId id)
    {
        if (id == EventId.OrvioTeam) return EventsPending.Count;
        int rank = Array.IndexOf(Priority, id);
        return rank < 0 ? 0 : EventsPending.FindLastIndex(pending => Array.IndexOf(Priority, pending.Id, 0, rank) >= 0) + 1;
    }
}
