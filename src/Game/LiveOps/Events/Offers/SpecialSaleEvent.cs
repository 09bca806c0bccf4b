namespace Noxa.Backend.Events;

/// <summary>Several packages that are on offer together. The server tells of them in every run.</summary>
public sealed class SpecialSaleEvent(EventId id, string? visibility) : LongEvent(-1, visibility, id, infinite: false), ISale
{
    public const string ProductsKey = "products";

    private const string Usual = "Default";
    private const int Uncounted = -100;

    public string? SaleType { get; private set; }

    public string PopupTheme { get; private set; } = Usual;

    public List<SpecialSaleProductDefinition> ProductDefinitions { get; private set; } = [];

    /// <summary>Of the whole sale, with those that are bought already.</summary>
    public int TotalProductsCount { get; private set; }

    public override bool ShouldSave => false;

    public override void LoadDataFromJson(JsonNode data)
    {
        base.LoadDataFromJson(data);
        ProductDefinitions = [.. data[ProductsKey].Items.Select(SpecialSaleProductDefinition.FromJson)];
        TotalProductsCount = data.Has("products_count") ? data["products_count"].AsInt : Uncounted;
        (SaleType, PopupTheme) = (data["sale_type"].TextOrNone ?? Usual, data["popup_theme"].TextOrNone ?? Usual);
    }

    /// <summary>Either a package of gold, or a bundle of items.</summary>
    public readonly record struct SpecialSaleProductDefinition(
        bool IsFeatured, GoldProductId GoldProductId, List<GoldProductItem>? Products)
    {
        /// <summary>Its place in the sale; the server names none.</summary>
        public int Index { get; init; }

        public bool IsGoldProduct => Products is null;

        public static SpecialSaleProductDefinition FromJson(JsonNode json) => new(
            json["featured"].AsBool, new GoldProductId(json["goldProduct"].AsInt), json.Has("goldProduct") ? null
                : [.. json["productIds"].Items.Select(RewardItem.FromJson).Select(item => new GoldProductItem(item.Item, item.Amount))]);
    }
}
