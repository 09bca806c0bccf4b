/*
 * Maps places to gold products, so that each place can offer its own package. Loading passes every
 * entry through AddVisibility, which filters them, and IsVisible asks the map instead of the
 * single place kept by the base class.
 */
namespace Noxa.Backend.Events;

/// <summary>The package that each place offers to those who have never paid.</summary>
public sealed class StarterPackageEvent(EventId id) : LongEvent(Infinite, "none", id, infinite: true)
{
    private static readonly GoldProductId[] SUPPORTED_PRODUCTS = [new(110), new(111)];

    private readonly OrderedDictionary<Visibility, GoldProductId> offers = [];

    public IReadOnlyDictionary<Visibility, GoldProductId> Visibilities => offers;

    public void AddVisibility(Visibility place, GoldProductId product)
    {
        // Unknown place names arrive as None and are dropped here, as are products outside the
        // supported list. A second product for a place replaces the first.
        if (place != Visibility.None && SUPPORTED_PRODUCTS.Contains(product)) offers[place] = product;
    }

    public void RemoveVisibility(Visibility place) => offers.Remove(place);

    /// <summary>
    /// The entry for All serves places without their own: with "all" 110 and "map" 111, the map
    /// gets 111 and a popup 110.
    /// </summary>
    public GoldProductId GetGoldProductId(Visibility place) =>
        offers.TryGetValue(place, out var product) ? product : offers.GetValueOrDefault(Visibility.All);

    public override bool IsVisible(Visibility vis) => GetGoldProductId(vis) != GoldProductId.Invalid;

    public override void LoadDataFromJson(JsonNode data)
    {
        foreach (var (place, product) in data.Members) AddVisibility(VisibilityFromString(place), new GoldProductId(product.AsInt));
    }

    /// <summary>
    /// Uses the names that VisibilityFromString matches exactly; lower-cased enum names would lose
    /// "endSwipe" on reading.
    /// </summary>
    public override JsonNode SaveDataToJson() =>
        JsonNode.NewObject([.. offers.Select(offer => (VisibilityToString(offer.Key), (JsonNode)offer.Value.Id))]);

    public override bool IsEqualTo(Event rhs) => rhs is StarterPackageEvent other && other.offers.ToHashSet().SetEquals(offers);
}
