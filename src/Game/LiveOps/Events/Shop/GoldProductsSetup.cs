/*
 * Holds the gold products and the laid-out entries that the server sends for the shop, with the
 * version, row count and report name that go with them. Loading reads the products first, then the
 * nested layout if there is one, and last makes up a variant name if none came. Saving writes the
 * same nesting, so that a saved setup can be read again.
 */
using ShopEntry = Noxa.Backend.Events.OrvioShop.Template;

namespace Noxa.Backend.Events;

/// <summary>How the server wants the gold shop to look from now on.</summary>
public sealed class GoldProductsSetup(EventId id) : Event(id)
{
    private const string LayoutKey = "layout";
    private const int AllRows = 99;

    private List<GoldProductId> goldProducts = [];
    private List<ShopEntry> layout = [];

    public IEnumerable<GoldProductId> Products => goldProducts;

    public IEnumerable<ShopEntry> Layout => layout;

    /// <summary>The version that the layout was made for.</summary>
    public BundleVersion? Version { get; private set; }

    /// <summary>Opens the shop at once.</summary>
    public bool Show { get; private set; }

    /// <summary>Names the setup in reports.</summary>
    public string? Variant { get; private set; }

    public int DisplayedRows { get; private set; }

    public override void LoadDataFromJson(JsonNode data)
    {
        Show = data["show"].AsBool;
        goldProducts = [.. data["goldProducts"].Items.Select(item => new GoldProductId(item.AsInt))];
        // The outer "layout" is an object that holds the list under the same key. Without that
        // inner list, the earlier layout, rows, version and variant all stay.
        if (data[LayoutKey].Has(LayoutKey)) ReadLayout(data[LayoutKey]);
        // Must follow ReadLayout, which sets Variant to the server's name or null. Only a missing
        // name is made up, from the layout's products if it has entries, else from the plain
        // product list.
        if (!string.IsNullOrEmpty(Variant)) return;
        Variant = layout.Count > 0 ? "OSHOP_" + string.Join('_', layout.Select(entry => entry.GoldProductId))
            : "SHOP_" + string.Join('_', goldProducts);
    }

    public override JsonNode SaveDataToJson()
    {
        var shop = JsonNode.NewObject(
            (LayoutKey, JsonNode.NewArray(layout.Select(entry => entry.SaveDataToJson()))), ("maxRows", DisplayedRows),
            ("variant", Variant));
        if (Version is not null) shop.Add("versionAndroid", Version.ToString());
        return JsonNode.NewObject(
            ("goldProducts", JsonNode.NewArray(goldProducts.Select(product => (JsonNode)product.Id))), (LayoutKey, shop), ("show", Show));
    }

    /// <summary>
    /// Products and entries are compared as sets, so order and repeats do not matter. For entries
    /// this rests on Template's own Equals and GetHashCode.
    /// </summary>
    public override bool IsEqualTo(Event rhs) => rhs is GoldProductsSetup other
        && (other.Show, other.Variant, other.Version?.ToString()) == (Show, Variant, Version?.ToString())
        && other.goldProducts.ToHashSet().SetEquals(goldProducts) && other.layout.ToHashSet().SetEquals(layout);

    private void ReadLayout(JsonNode shop)
    {
        layout = ShopEntry.ReadAll(shop[LayoutKey], "Can't parse GoldProductTemplate from event, error: {0}");
        // A missing "maxRows" means 99 rows, while a given 0 stays 0.
        DisplayedRows = shop["maxRows"].IsNothing ? AllRows : shop["maxRows"].AsInt;
        Version = shop["versionAndroid"].TextOrNone is { } version ? new BundleVersion(version) : null;
        Variant = shop["variant"].TextOrNone;
    }
}
