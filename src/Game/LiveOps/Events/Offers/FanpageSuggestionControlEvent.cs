/*
 * Holds the link to the fan page and the places where the game may suggest it.
 */
namespace Noxa.Backend.Events;

/// <summary>When the game may point to its page for fans.</summary>
public sealed class FanpageSuggestionControlEvent(EventId id) : LongEvent(Infinite, "map", id, infinite: true)
{
    private string[] suggestPlaces = [];

    public string? Url { get; private set; }

    /// <summary>
    /// The comparison heeds letter case: "init" counts, "Init" does not.
    /// </summary>
    public bool OnInit => suggestPlaces.Contains("init");

    public bool OnNolives => suggestPlaces.Contains("noLives");

    /// <summary>
    /// The base class is not called, so the event stays endless and on the map whatever the data
    /// says.
    /// </summary>
    public override void LoadDataFromJson(JsonNode data) =>
        (suggestPlaces, Url) = ([.. data["places"].Items.Select(place => place.AsText)], data["url"].TextOrNone);

    public override JsonNode SaveDataToJson() =>
        JsonNode.NewObject(("places", JsonNode.NewArray(suggestPlaces.Select(place => (JsonNode)place))), ("url", Url));
}
