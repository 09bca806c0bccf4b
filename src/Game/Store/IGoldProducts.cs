namespace Noxa;

public delegate void GoldProductsUpdatedCallback();

/// <summary>The packages that are sold for money.</summary>
public partial interface IGoldProducts
{
    event GoldProductsUpdatedCallback? OnUpdated;

    IEnumerable<GoldProductId> AllProducts { get; }

    GoldProduct? Get(GoldProductId productId);

    GoldProductId GetIdForName(string productName);
}

public partial interface IGoldProductsState : IGoldProducts
{
    /// <summary>Takes over what the platform's store says; what it does not sell leaves the list.</summary>
    void Update(GoldProductId productId, decimal price, string currency, bool available);

    void Set(GoldProductId id, GoldProduct goldProduct);

    /// <summary>Tells everybody that the list has changed.</summary>
    void Save();
}
