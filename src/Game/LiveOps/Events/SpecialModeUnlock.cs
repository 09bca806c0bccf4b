/*
 * Announces the range of levels that is open in the special mode and where the popup for it may
 * show. Loading replaces both bounds and the place given to the constructor, and equality covers
 * exactly these three values.
 */
namespace Noxa.Backend.Events;

/// <summary>A span of levels can be played as nightmares.</summary>
public sealed class SpecialModeUnlock(EventId id, Level from, Level to, ShowOn show) : ShowPopupBase(id, show)
{
    public Level From { get; private set; } = from;

    public Level To { get; private set; } = to;

    public override bool IsSaidOnce => true;

    public override void LoadDataFromJson(JsonNode data)
    {
        From = new Level(data["fromLevel"].AsInt);
        To = new Level(data["toLevel"].AsInt);
        // Without the key the place is Map; All is only the fallback handed over for a text that
        // is there.
        Show = data.Has(ShowKey) ? StringToShowOn(data[ShowKey].AsText, ShowOn.All) : ShowOn.Map;
    }

    public override JsonNode SaveDataToJson() =>
        JsonNode.NewObject(("fromLevel", From.ToInt()), ("toLevel", To.ToInt()), (ShowKey, Show.ToString().ToLowerInvariant()));

    public override bool IsEqualTo(Event rhs) => rhs is SpecialModeUnlock other && (other.From, other.To, other.Show) == (From, To, Show);
}
