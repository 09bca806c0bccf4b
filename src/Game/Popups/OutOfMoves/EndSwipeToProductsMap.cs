/*
 * Looks up which products and custom items belong to an offer of extra moves. The constructor
 * turns the JSON list into a dictionary by offer id, and both getters read from it, with an empty
 * array for an unknown id.
 */
namespace Noxa.Ui;

/// <summary>What comes onto the board with each offer of extra moves, as content/data/end-swipes.json has it.</summary>
public sealed class EndSwipeToProductsMap
{
    private readonly Dictionary<ProductId, EndSwipe> EndSwipes;

    /// <summary>
    /// Each endSwipe id may occur once in the data: ToDictionary throws on a duplicate.
    /// </summary>
    internal EndSwipeToProductsMap(JsonNode data) => EndSwipes = data
        .Select(item => new EndSwipe(
            item["name"].AsText, new ProductId(item["endSwipe"].AsInt), [.. item["products"].Select(id => new ProductId(id.AsInt))],
            [.. item["customItems"].Select(id => new CustomItemId(id.AsInt))]))
        .ToDictionary(item => item.EndSwipeId);

    public static EndSwipeToProductsMap Shipped { get; } = new(DataFile.Read("end-swipes"));

    public ProductId[] GetProductForEndSwipe(ProductId endSwipeId) => EndSwipes.GetValueOrDefault(endSwipeId)?.ProductIds ?? [];

    public CustomItemId[] GetCustomItemForEndSwipe(ProductId endSwipeId) => EndSwipes.GetValueOrDefault(endSwipeId)?.CustomItemIds ?? [];

    private sealed record EndSwipe(string Name, ProductId EndSwipeId, ProductId[] ProductIds, CustomItemId[] CustomItemIds);
}
