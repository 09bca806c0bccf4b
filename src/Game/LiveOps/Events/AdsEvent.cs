namespace Noxa.Backend.Events;

/// <summary>The places that may show ads from now on.</summary>
public sealed class AdsEvent(EventId id) : Event(id)
{
    private const string PlacesKey = "places";

    /// <summary>As the server wrote them: an ads service may read more in them than the game does.</summary>
    private JsonNode[] places = [];

    public IEnumerable<AdPlace> AdPlaces => places.Select(AdPlace.Create);

    public override void LoadDataFromJson(JsonNode data) =>
        places = [.. data[PlacesKey].Items.Where(place => place.IsObject || place.Kind == JsonKind.Text)];

    public override JsonNode SaveDataToJson() => JsonNode.NewObject((PlacesKey, JsonNode.NewArray(places)));

    public override bool IsEqualTo(Event rhs) => rhs is AdsEvent other && other.AdPlaces.ToHashSet().SetEquals(AdPlaces);
}
