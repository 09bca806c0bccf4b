namespace Noxa.OrvioShop;

/// <summary>One offer of the shop that the server lays out.</summary>
public class ShopEntry : Component
{
    public Text GoldAmount = null!;
    public BuyGoldProductButton BuyButton = null!;

    /// <summary>How much of the list it takes.</summary>
    public float Weight = 1;

    public ItemController? ItemController;

    /// <summary>An offer that neither covers the missing gold nor holds the wanted product is greyed out.</summary>
    public void Configure(ShopEntryData data, GoldProduct product, int goldMissing, ProductId wantedProduct)
    {
        GoldAmount.Value = ScoreCounter.FormatScore(product.Amount);
        (BuyButton.Product, BuyButton.WantedProduct) = (product.Id, wantedProduct);
        BuyButton.Configure();
        if (ItemController.IsAlive()) ShowItems(ItemController, [.. product.AllItems]);
        OnConfigure(data);
        if (product.Amount < goldMissing && !product.HasProduct(wantedProduct)) BuyButton.GreyOut(SceneObject);
    }

    protected virtual void OnConfigure(ShopEntryData data)
    {
    }

    /// <summary>The boosters at the end share one amount.</summary>
    private static void ShowItems(ItemController strip, GoldProductItem[] items)
    {
        strip.Show(items.Length > 0);
        foreach (var item in items) strip.AddElement(item, addAsFeatured: false);
        if (items is [.., var last] && ProductHelper.IsAnyBooster(last.Id)) strip.AddText(last, addAsFeatured: false);
    }
}
