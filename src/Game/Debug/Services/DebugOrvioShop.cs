/*
 * Sets a fixed list of products as the shop's recommendations and reports which were used.
 */
using static Noxa.DebugWidgets;

namespace Noxa;

public sealed class DebugOrvioShop : Component, IDebugSection
{
    private static readonly int[] OrvioShopProducts = [136, 131, 132, 133, 134, 135];

    public Node[] Furnish() => [Deed("Recommend the bundles", Setup)];

    public static void Setup()
    {
        var catalogue = Need(GoldProducts.instance as IGoldProductsState);
        // Ids the catalogue doesn't know are dropped; the others keep the order of the list above.
        GoldProductId[] known = [.. OrvioShopProducts.Select(id => new GoldProductId(id)).Where(id => catalogue.Get(id) is not null)];
        catalogue.SetRecommendedProducts(known);
        Report("Recommended: " + string.Join(", ", known));
    }
}
