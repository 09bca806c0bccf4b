/*
 * Base for events with a time limit or none, and with a place where they show. The constructor
 * sets the starting values, and LoadDataFromJson then overrides those that the data names.
 * RunningEventsManager takes the time and the endless flag from here when it adds an event, and
 * sets Expired when it ends one whose time is up.
 */
namespace Noxa.Backend.Events;

/// <summary>An offer or event that goes on for a while after it came.</summary>
public abstract class LongEvent : Event
{
    public enum Visibility
    {
        Map = 0,
        Popup = 1,
        All = 2,
        None = 3,
        EndSwipe = 4,
        NoLives = 5,
    }

    public const int Infinite = int.MaxValue;

    /// <summary>
    /// Searched in both directions. VisibilityToString throws for a value without an entry, so a
    /// new Visibility needs one here too.
    /// </summary>
    private static readonly (Visibility Value, string Name)[] Names =
    [
        (Visibility.Map, "map"), (Visibility.Popup, "popup"), (Visibility.All, "all"), (Visibility.EndSwipe, "endSwipe"),
        (Visibility.NoLives, "noLives"), (Visibility.None, "none"),
    ];

    protected LongEvent(float timeInSeconds, string? visibility, EventId id, bool infinite) : base(id)
    {
        (TimeLeftInSeconds, IsInfinite) = (timeInSeconds, infinite);
        SetVisibility(visibility);
    }

    public Visibility EventVisibility { get; set; }

    /// <summary>Its time ran out while it waited.</summary>
    public bool Expired { get; set; }

    public bool IsInfinite { get; set; }

    /// <summary>As it was when the event came.</summary>
    public float TimeLeftInSeconds { get; set; }

    /// <summary>In exactly this letter case.</summary>
    public static Visibility VisibilityFromString(string text)
    {
        foreach (var (value, name) in Names)
            if (name == text) return value;
        return Visibility.None;
    }

    public static string VisibilityToString(Visibility visibility) => Names.First(entry => entry.Value == visibility).Name;

    /// <summary>Knows the four places by name, in any letter case.</summary>
    public void SetVisibility(string? text)
    {
        // Null keeps the present place, so data without "show" leaves the constructor's choice
        // standing.
        if (text is not null) EventVisibility = VisibilityFromString(text.ToLowerInvariant());
    }

    public virtual bool IsVisible(Visibility vis) => vis == EventVisibility || EventVisibility == Visibility.All;

    public override void LoadDataFromJson(JsonNode data)
    {
        bool hasTime = data.Has("timeleft");
        // With "timeleft" the flag's own value decides. Without it, an event is endless if
        // "is_infinite" is missing too, and the time stays as it was.
        IsInfinite = hasTime ? data["is_infinite"].AsBool : !data.Has("is_infinite");
        if (hasTime) TimeLeftInSeconds = data["timeleft"].AsFloat;
        SetVisibility(data["show"].TextOrNone);
    }

    public override JsonNode SaveDataToJson() =>
        JsonNode.NewObject(("is_infinite", IsInfinite), ("timeleft", TimeLeftInSeconds),
            ("show", EventVisibility.ToString().ToLowerInvariant()));
}
