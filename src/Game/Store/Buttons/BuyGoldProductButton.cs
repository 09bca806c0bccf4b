namespace Noxa;

/// <summary>Offers a package of gold for money.</summary>
public sealed class BuyGoldProductButton : BaseButton
{
    public GoldProductIcon? ProductIcon;
    public Text? Price;

    /// <summary>The purchase, an <see cref="IGoldPurchase"/>.</summary>
    public FlowAction? OnBuy;

    public GoldProductId Product = GoldProductId.Invalid;
    public bool SkipOnSuccessAction;

    /// <summary>What the player wants the gold for.</summary>
    public ProductId WantedProduct = ProductId.Invalid;

    public void Configure()
    {
        if (ProductIcon.IsAlive()) ProductIcon.SetIcon(Product);
        if (Price.IsAlive() && GoldProducts.instance?.Get(Product) is { } product) Price.Value = product.Price;
    }

    public override void OnClick()
    {
        if (OnBuy is null) return;
        var action = DataAsset.Copy(OnBuy);
        if (action is IGoldPurchase purchase)
        {
            if (Product != GoldProductId.Invalid) (purchase.Product, purchase.WantedProduct) = (Product, WantedProduct);
            purchase.SkipOnSuccessAction = SkipOnSuccessAction;
        }
        Run(action);
    }
}
