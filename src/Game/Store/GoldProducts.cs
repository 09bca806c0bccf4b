/*
 * Holds the packages on sale by id, in memory only. Set puts them in, and Update then applies the
 * store's prices or takes them out. Neither raises OnUpdated; Save does.
 */
namespace Noxa;

/// <summary>The packages last as long as the run: each start brings them anew.</summary>
public sealed partial class GoldProducts : IGoldProductsState
{
    public static IGoldProducts? instance;

    /// <summary>
    /// Keeps the order in which packages were added; a new price leaves a package in its place.
    /// </summary>
    private readonly OrderedDictionary<GoldProductId, GoldProduct> Products = [];

    public event GoldProductsUpdatedCallback? OnUpdated;

    public IEnumerable<GoldProductId> AllProducts => Products.Keys;

    public int Count => Products.Count;

    public GoldProduct? Get(GoldProductId productId) => Products.GetValueOrDefault(productId);

    public GoldProductId GetIdForName(string productName) =>
        Products.Values.FirstOrDefault(product => product.Name == productName)?.Id ?? GoldProductId.Invalid;

    /// <summary>
    /// Unknown ids are ignored, so a package once removed comes back only through Set.
    /// </summary>
    public void Update(GoldProductId productId, decimal price, string currency, bool available)
    {
        if (Get(productId) is not { } product) return;
        if (available) Products[productId] = product.Update(currency, price);
        else Products.Remove(productId);
    }

    public void Set(GoldProductId id, GoldProduct goldProduct)
    {
        // Keeps key and package id the same, which GetIdForName relies on.
        if (goldProduct.Id != id) throw new ArgumentException($"{goldProduct} has the id {goldProduct.Id}, not {id}.", nameof(id));
        Products[id] = goldProduct;
    }
}
