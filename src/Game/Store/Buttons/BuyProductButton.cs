namespace Noxa;

/// <summary>Offers a product for gold.</summary>
public class BuyProductButton : BaseButton
{
    public ProductIcon? ProductIcon;
    public Text? Price;

    /// <summary>The popup that sells, an <see cref="IProductBuyPopup"/>.</summary>
    public FlowAction? OnBuy;

    public ProductId Product = ProductId.Invalid;
    public int ProductAmount = 1;

    /// <summary>The level that the product is bought for; the player's next one unless it is set.</summary>
    public Level Level;

    public bool Nightmare;
    public string? PopupName;
    public BuyMode BuyMode;

    /// <summary>Stays as it is until somebody calls <see cref="Configure"/>.</summary>
    public bool IsExplicitlyConfigured;

    /// <summary>What it says now; nothing before it is configured.</summary>
    private int? shownCost;

    private int Cost => Products.instance?.Get(Product) is { } product ? product.Price * ProductAmount : 0;

    /// <param name="external">Not the button itself calls.</param>
    public virtual void Configure(bool external)
    {
        if (!external && IsExplicitlyConfigured) return;
        if (ProductIcon.IsAlive()) ProductIcon.SetIcon(Product, 0);
        ShowCost();
    }

    public override void OnClick() => BuyProduct();

    public void BuyProduct()
    {
        if (OnBuy is IProductBuyPopup { PaysAtOnce: true } && Player.instance is { } player && player.Gold < Cost)
        {
            if (RunImmediately)
            {
                RunImmediately = false;
                Actions.CloseAndQueueActivePopups();
            }
            // What is queued last runs first: the shop, then the purchase once more with what was bought there.
            QueueBuy(tryToBuyGold: false);
        }
        QueueBuy(tryToBuyGold: true);
    }

    public void QueueBuy(bool tryToBuyGold)
    {
        if (OnBuy is null) return;
        var action = DataAsset.Copy(OnBuy);
        if (action is IProductBuyPopup popup)
        {
            if (Product != ProductId.Invalid) popup.Product = Product;
            if (ProductAmount > 0) popup.Amount = ProductAmount;
            if (PopupName is not null) popup.PopupName = PopupName;
            popup.BuyMode = BuyMode;
            popup.Level = Level.IsValid() ? Level : PlayerProgress.instance?.CurrentLevel ?? Level.Min;
            popup.Nightmare = Nightmare;
            popup.TryToBuyGold = tryToBuyGold;
            popup.RunImmediately = RunImmediately;
        }
        if (action is StateFlow.ProductBuyForGold purchase) purchase.AgreedCost = Cost;
        Run(action);
    }

    protected override void Start() => Configure(external: false);

    /// <summary>A server that is reached late brings its prices while the offer stands.</summary>
    protected override void Update()
    {
        if (shownCost is { } shown && shown != Cost) ShowCost();
    }

    private void ShowCost()
    {
        shownCost = Cost;
        if (Price.IsAlive() && Products.instance?.Get(Product) is not null) Price.Value = $"{shownCost}";
    }
}
