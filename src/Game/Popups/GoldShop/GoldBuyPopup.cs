using ShopEntry = Noxa.Backend.Events.OrvioShop.Template;

namespace Noxa.StateFlow;

/// <summary>The gold shop.</summary>
public sealed class GoldBuyPopup : InteractivePopup
{
    /// <summary>Nothing: the recommended ones.</summary>
    public List<GoldProductId>? Products;

    /// <summary>The entries, when the server lays them out.</summary>
    public List<ShopEntry> Layout = [];

    /// <summary>The version that the layout was made for.</summary>
    public BundleVersion? Version;

    public int DisplayedRows;
    public int GoldMissing;

    /// <summary>What the player wants the gold for.</summary>
    public ProductId WantedProduct;

    /// <summary>Names the offers in reports.</summary>
    public string Variant = "";

    /// <summary>Where the shop was opened from.</summary>
    public string Source = "";
}
