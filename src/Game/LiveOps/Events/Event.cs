namespace Noxa.Backend.Events;

/// <summary>
/// Something that happened or is on offer, sent by the server or noted by the game itself, and acted on when the map is entered next.
/// Kinds with more to say derive from this.
/// </summary>
public partial class Event(EventId id)
{
    private const string IdKey = "Id";
    private const string DataKey = "Data";

    private readonly HeldRewards held = new();

    public EventId Id { get; set; } = id;

    /// <summary>When the event wants to be acted on, if not with all others.</summary>
    public Noxa.Events.When When { get; set; }

    /// <summary>What it brings, or what it only promises.</summary>
    public virtual List<RewardItem> Rewards { get; protected set; } = [];

    /// <summary>Where the rewards come from, as reports say. Null when they aren't the player's as soon as the event comes.</summary>
    public virtual RewardSource? GivenAs => null;

    /// <summary>The map's counters wait for its popup already.</summary>
    public bool IsHeldBack => held.Any;

    /// <summary>All else in a late answer of the server is out of date, or the device has worked it out itself.</summary>
    public virtual bool IsSaidOnce => GivenAs is not null;

    /// <summary>Whether the event still counts after the game was closed.</summary>
    public virtual bool ShouldSave => true;

    /// <summary>What the player has as soon as the event comes.</summary>
    protected virtual IEnumerable<RewardItem> Given => GivenAs is null ? [] : Rewards;

    /// <summary>Reads an event as the game keeps it.</summary>
    public static Event LoadFromJson(JsonNode node) => Create((EventId)node[IdKey].AsInt, node[DataKey]);

    public JsonNode SaveToJson() => JsonNode.NewObject((IdKey, (int)Id), (DataKey, SaveDataToJson()));

    /// <summary>Whether another event of the same kind says the same.</summary>
    public virtual bool IsEqualTo(Event rhs) => true;

    public virtual void LoadDataFromJson(JsonNode data)
    {
    }

    public virtual JsonNode SaveDataToJson() => JsonNode.NewObject();

    /// <summary>
    /// For rewards that are the player's at once: the map's counters go without them until the event's popup hands them over.
    /// </summary>
    public void SetModifiers() => held.Hold(Given);

    /// <summary>No popup is going to come.</summary>
    public void RemoveModifiers() => held.Release();

    /// <summary>Takes over what a later event of the same kind adds.</summary>
    public virtual void MergeFrom(Event e)
    {
    }

    /// <summary>Whether this event gives way to an equal one that came later.</summary>
    public virtual bool ShouldReplace(Event e) => false;

    public override string ToString() => $"Event(Id: {Id})";

    public static bool operator ==(Event? a, Event? b) =>
        ReferenceEquals(a, b) || (a is not null && b is not null && a.Id == b.Id && a.IsEqualTo(b));

    public static bool operator !=(Event? a, Event? b) => !(a == b);
}
