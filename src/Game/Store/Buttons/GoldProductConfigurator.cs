using Noxa.Design;

namespace Noxa;

/// <summary>An offer of the gold shop: so much gold, what comes with it, and the price.</summary>
public sealed class GoldProductConfigurator : Component
{
    public GoldProductId Product = GoldProductId.Invalid;

    // Which marks the offer may wear.
    public bool ShowDiscount = true;
    public bool ShowMostPopular = true;
    public bool ShowMostBestValue = true;

    public GoldProductIcon? Icon;
    public Text? Amount;

    /// <summary>Before the discount.</summary>
    public Text? OldPrice;
    public BuyGoldProductButton? BuyButton;

    /// <summary>Texts that show the discount.</summary>
    public LocalizedText[] Discounts = [];

    // What marks an offer. The best offer, the most popular one and a discount exclude each other.
    public SceneObject[] NormalDiscountObjects = [];
    public SceneObject[] MostPopularObjects = [];
    public SceneObject[] BestValueObjects = [];

    /// <summary>Products that come with the gold, and minutes of unlimited play.</summary>
    public ProductGroupConfigurator? Items;

    /// <summary>"{0}" is what they would cost.</summary>
    public LocalizedText? ItemsWorth;

    public void Configure()
    {
        if (GoldProducts.instance?.Get(Product) is not { } product) return;
        if (Icon.IsAlive()) Icon.SetIcon(Product);
        if (BuyButton.IsAlive())
        {
            BuyButton.Product = Product;
            BuyButton.Configure();
        }
        bool isReduced = product.Discount > 0;
        Write(Amount, ScoreCounter.FormatScore(product.Amount), true);
        Write(OldPrice, product.OldPrice, isReduced && product.OldPrice != "");
        foreach (var discount in Discounts) discount.Say(null, $"{product.Discount}");
        bool isBest = ShowMostBestValue && product.BestOffer;
        ShowObjects(BestValueObjects, isBest);
        ShowObjects(MostPopularObjects, ShowMostPopular && product.MostPopular && !isBest);
        ShowObjects(NormalDiscountObjects, ShowDiscount && isReduced && product is { BestOffer: false, MostPopular: false });
        if (Items.IsAlive())
        {
            Items.Configure([.. product.AllItems]);
            Items.SceneObject.Active = product.AllItems.Any();
        }
        if (!ItemsWorth.IsAlive()) return;
        ItemsWorth.SceneObject.Active = product.ItemsDiscount > 0;
        if (product.ItemsWorth is { } worth) ItemsWorth.Say(null, worth);
    }

    /// <summary>An offer that was switched off stays grey.</summary>
    public void Toggle(bool flag)
    {
        if (!BuyButton.IsAlive()) return;
        BuyButton.Enabled = flag;
        if (flag) return;
        if (Icon.IsAlive()) Icon.DrawNow();
        BuyButton.GreyOut(SceneObject);
    }

    private static void ShowObjects(SceneObject[] list, bool visible)
    {
        foreach (var shown in list) shown.Active = visible;
    }

    private static void Write(Text? text, string value, bool visible)
    {
        if (!text.IsAlive()) return;
        text.SceneObject.Active = visible;
        text.Value = value;
    }
}
