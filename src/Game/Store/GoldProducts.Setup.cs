/*
 * Keeps the server's choice of packages, the shop's layout and its labels in a document, which the
 * constructor reads back. The setters change memory only; Save writes everything at once and
 * raises OnUpdated, so call it after the last of them. Products, which CountAvailable looks into,
 * is filled separately.
 */
using ShopEntry = Noxa.Backend.Events.OrvioShop.Template;

namespace Noxa;

/// <summary>How the server sets up the gold shop. It holds until the server says otherwise, also after the game was closed.</summary>
public sealed partial class GoldProducts
{
    public const string CacheName = "Noxa.GoldProducts.dat";
    private const string ProductsKey = "RecommendedProductIds";
    private const string LayoutKey = "RecommendedLayout";
    private const string VersionKey = "Version";
    private const string RowsKey = "MaxRows";
    private const string VariantKey = "Variant";

    /// <summary>
    /// Offered when the server has recommended nothing; GetRecommendedProducts picks one of the two
    /// lists.
    /// </summary>
    private static readonly GoldProductId[] ForPayingPlayers = [new(1), new(2), new(3), new(4), new(5)];
    private static readonly GoldProductId[] ForOthers = [new(31), new(32), new(33)];

    private readonly StateDocument Document;
    private List<GoldProductId> RecommendedProductIds = [];
    private List<ShopEntry> RecommendedLayout = [];
    private BundleVersion? Version;
    private int DisplayedRows;
    private string? Variant;

    /// <summary>
    /// Restores the setup without raising OnUpdated.
    /// </summary>
    public GoldProducts(IStatePersistence persistence)
    {
        Document = new StateDocument(CacheName, persistence);
        var setup = Document.Load("Failed to load gold product cache.");
        RecommendedProductIds = [.. setup[ProductsKey].Select(id => new GoldProductId(id.AsInt))];
        RecommendedLayout = ShopEntry.ReadAll(setup[LayoutKey], "Can't parse stored GoldProductTemplate, error: {0}");
        Version = setup[VersionKey].TextOrNone is { } version ? new BundleVersion(version) : null;
        (DisplayedRows, Variant) = (setup[RowsKey].AsInt, setup[VariantKey].TextOrNone);
    }

    /// <summary>
    /// An empty list counts as no recommendation, so the server cannot use one to offer nothing.
    /// </summary>
    public IReadOnlyList<GoldProductId> GetRecommendedProducts(bool isPayingUser) =>
        RecommendedProductIds.Count > 0 ? RecommendedProductIds : isPayingUser ? ForPayingPlayers : ForOthers;

    public IReadOnlyList<ShopEntry> GetRecommendedLayout() => RecommendedLayout;

    public BundleVersion? GetVersion() => Version;

    public int GetDisplayRowsForLayout() => DisplayedRows;

    public string? GetVariant() => Variant;

    /// <summary>
    /// A layout takes precedence over the recommended ids. Of four entries whose packages include
    /// one that is missing from Products, three count. The built-in lists are not looked at, so
    /// without a setup the result is 0.
    /// </summary>
    public int CountAvailable() =>
        (RecommendedLayout.Count > 0 ? RecommendedLayout.Select(entry => entry.GoldProductId) : RecommendedProductIds)
            .Count(Products.ContainsKey);

    /// <summary>
    /// Copies the ids, so that the caller's later changes to its collection do not reach the shop.
    /// </summary>
    public void SetRecommendedProducts(IEnumerable<GoldProductId> productIds) => RecommendedProductIds = [.. productIds];

    public void SetRecommendedLayout(IEnumerable<ShopEntry> layout) => RecommendedLayout = [.. layout];

    public void SetVersion(BundleVersion? version) => Version = version;

    public void SetDisplayedRows(int displayedRows) => DisplayedRows = displayedRows;

    public void SetVariant(string? variant) => Variant = variant;

    /// <summary>
    /// Saves at once, unlike the setters, so the old setup does not return at the next start.
    /// </summary>
    public void ForgetSetup()
    {
        (RecommendedProductIds, RecommendedLayout, Version, DisplayedRows, Variant) = ([], [], null, 0, null);
        Save();
    }

    public void Save()
    {
        var setup = JsonNode.NewObject(
            (ProductsKey, JsonNode.NewArray(RecommendedProductIds.Select(id => (JsonNode)id.Id))),
            (LayoutKey, JsonNode.NewArray(RecommendedLayout.Select(entry => entry.SaveDataToJson()))));
        // Without a version the key is left out, which the constructor reads as null.
        if (Version is not null) setup.Add(VersionKey, Version.ToString());
        setup.Add(RowsKey, DisplayedRows);
        setup.Add(VariantKey, Variant);
        Document.Save(setup);
        // Comes after the document is written, and also tells of changes to Products, which is not
        // saved here.
        OnUpdated?.Invoke();
    }
}
