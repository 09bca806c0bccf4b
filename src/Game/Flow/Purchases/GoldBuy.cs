using ShopEntry = Noxa.Backend.Events.OrvioShop.Template;

namespace Noxa.StateFlow;

/// <summary>Opens the gold shop that fits what is on offer.</summary>
public sealed class GoldBuy : Action
{
    /// <summary>Nothing: the recommended ones.</summary>
    public List<GoldProductId>? Products;

    /// <summary>Nothing: the recommended one.</summary>
    public List<ShopEntry>? Layout;

    public int GoldMissing;
    public GoldBuyPopup? OnTwoProducts;
    public GoldBuyPopup? OnThreeProducts;
    public GoldBuyPopup? OnFiveProducts;

    /// <summary>For entries that the server lays out.</summary>
    public GoldBuyPopup? OnOrvioShopProducts;

    /// <summary>Also in a game that takes no money.</summary>
    public Action? OnNoInternet;

    /// <summary>Where the shop is opened from.</summary>
    public string Source = "";

    /// <summary>Shows once more what the last shop has shown.</summary>
    public bool UseLatest;

    /// <summary>What the player wants the gold for.</summary>
    public ProductId WantedProduct;

    [PerRun]
    private static GoldBuyPopup? latestPopup;

    public override bool IsDone => true;

    /// <summary>For a purchase that has nothing to do with what the player has lacked gold for.</summary>
    public static void ForgetWish()
    {
        if (latestPopup is { } latest) (latest.GoldMissing, latest.WantedProduct) = (0, default);
    }

    public override void Start()
    {
        if (!Store.TakesMoney || Reachability.instance?.InternetReachable != true)
        {
            if (OnNoInternet is null) return;
            var excuse = Copy(OnNoInternet);
            if (excuse is GoldBuyPopup closed) closed.GoldMissing = GoldMissing;
            Flow.StartAction(excuse, Flow.StartBehavior.ReplaceCurrent);
            return;
        }
        if (UseLatest && latestPopup is { } latest)
        {
            (Products, Layout, GoldMissing) = (latest.Products, latest.Layout, latest.GoldMissing);
            (WantedProduct, Source) = (latest.WantedProduct, latest.Source);
        }
        if (Source == "")
            Source = string.Equals(World.Current.Scenes.Active.Name, SceneNames.Map, StringComparison.OrdinalIgnoreCase) ? "Map" : "InGame";

        var offers = GoldProducts.instance ?? throw new InvalidOperationException("There are no gold products.");
        var popup = Copy(ChoosePopup(offers) ?? throw new InvalidOperationException("The gold shop has no popup."));
        (popup.Products, popup.Layout, popup.GoldMissing) = (Products, Layout ?? [.. offers.GetRecommendedLayout()], GoldMissing);
        (popup.Version, popup.DisplayedRows, popup.Variant) =
            (offers.GetVersion(), offers.GetDisplayRowsForLayout(), offers.GetVariant() ?? "");
        (popup.WantedProduct, popup.Source) = (WantedProduct, Source);
        latestPopup = popup;
        Flow.StartAction(popup, Flow.StartBehavior.ReplaceCurrent);
    }

    private GoldBuyPopup? ChoosePopup(IGoldProducts offers)
    {
        var recommended = offers.GetRecommendedProducts(Player.instance?.IsPaying == true);
        if (offers.GetRecommendedLayout().Count > 0 || recommended.Any(id => id.Id is >= 131 and <= 149)) return OnOrvioShopProducts;
        int count = Products is { Count: > 0 } ? Products.Count : recommended.Count;
        if (count is not (0 or 2 or 3 or 5)) Logger.LogError($"There is no gold shop for {count} products.");
        return count switch
        {
            2 => OnTwoProducts,
            3 => OnThreeProducts,
            _ => OnFiveProducts,
        };
    }
}
