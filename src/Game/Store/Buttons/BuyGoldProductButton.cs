namespace Noxa;

/// <summary>Offers a package of gold for money.</summary>
public sealed class BuyGoldProductButton : BaseButton
{
    private static readonly Material Grey = new() { Name = "Greyed out", Grey = 1 };

    public GoldProductIcon? ProductIcon;
    public Text? Price;

    /// <summary>The purchase, an <see cref="IGoldPurchase"/>.</summary>
    public FlowAction? OnBuy;

    public GoldProductId Product = GoldProductId.Invalid;
    public bool SkipOnSuccessAction;

    /// <summary>What the player wants the gold for.</summary>
    public ProductId WantedProduct = ProductId.Invalid;

    /// <summary>
    /// Closes the shop around it. Popups below the shop step aside and come back afterwards, or the purchase would wait behind them.
    /// </summary>
    public bool LeavesShop;

    /// <summary>Told how a purchase from here has ended, also when the button is long gone.</summary>
    public Action<Store.BuyResult>? OnEnd;

    /// <summary>Switches the offer off for good.</summary>
    public void GreyOut(SceneObject offer)
    {
        Enabled = false;
        if (ProductIcon.IsAlive()) ProductIcon.DrawNow();
        if (GetComponent<Button>() is { } button) button.Interactable = false;
        foreach (var image in offer.GetComponentsInChildren<Image>(includeInactive: true)) image.Material = Grey;
    }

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
            (purchase.SkipOnSuccessAction, purchase.OnEnd) = (SkipOnSuccessAction, OnEnd);
        }
        if (LeavesShop)
        {
            Actions.CloseAndQueueActivePopups(offersToo: true);
            Actions.RemoveActionsOfType(typeof(StateFlow.GoldBuyPopup));
            // A payment sheet answers this click now, or not at all.
            StateFlow.Flow.instance?.QueueWish(action);
        }
        else
        {
            StateFlow.GoldBuy.ForgetWish();
            Run(action);
        }
    }
}
