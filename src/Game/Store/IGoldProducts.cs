using ShopEntry = Noxa.Backend.Events.OrvioShop.Template;

namespace Noxa;

public delegate void GoldProductsUpdatedCallback();

/// <summary>The packages that are sold for money.</summary>
public partial interface IGoldProducts
{
    event GoldProductsUpdatedCallback? OnUpdated;

    IEnumerable<GoldProductId> AllProducts { get; }

    GoldProduct? Get(GoldProductId productId);

    GoldProductId GetIdForName(string productName);

    /// <summary>The packages to offer; without a word from the server those for paying players or for others.</summary>
    IReadOnlyList<GoldProductId> GetRecommendedProducts(bool isPayingUser);

    /// <summary>The entries of the shop, when the server lays them out.</summary>
    IReadOnlyList<ShopEntry> GetRecommendedLayout();

    /// <summary>The version that the layout was made for.</summary>
    BundleVersion? GetVersion();

    int GetDisplayRowsForLayout();

    /// <summary>Names the setup in reports.</summary>
    string? GetVariant();

    /// <summary>How many of the shop's entries can be bought.</summary>
    int CountAvailable();
}

public partial interface IGoldProductsState : IGoldProducts
{
    /// <summary>Takes over what the platform's store says; what it does not sell leaves the list.</summary>
    void Update(GoldProductId productId, decimal price, string currency, bool available);

    void Set(GoldProductId id, GoldProduct goldProduct);

    /// <summary>The shop is as it was before any server set it up.</summary>
    void ForgetSetup();

    void SetRecommendedProducts(IEnumerable<GoldProductId> productIds);

    void SetRecommendedLayout(IEnumerable<ShopEntry> layout);

    void SetVersion(BundleVersion? version);

    void SetDisplayedRows(int displayedRows);

    void SetVariant(string? variant);

    /// <summary>Keeps the setup, and tells everybody that the list has changed.</summary>
    void Save();
}
