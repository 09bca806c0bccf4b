namespace Noxa.StateFlow;

/// <summary>Buys a product for gold. Who lacks the gold is led to where it is sold.</summary>
public sealed class ProductBuyForGold : LoadingPopup, IProductBuyPopup
{
    public delegate void BuyForGoldCallback(Store.BuyResult result);

    /// <summary>Shown without a connection. <see cref="LoadingPopup.OnFailure"/> is for missing gold.</summary>
    public Action? OnNoInternet;

    /// <summary>Every purchase reports its end here, before any popup follows.</summary>
    public static event BuyForGoldCallback? OnBuyForGoldResult;

    public ProductId Product { get; set; }

    public int Amount { get; set; } = 1;

    public Level Level { get; set; }

    public bool Nightmare { get; set; }

    public string PopupName { get; set; } = "";

    public bool TryToBuyGold { get; set; } = true;

    public bool RunImmediately { get; set; }

    public BuyMode BuyMode { get; set; }

    /// <summary>What the player has read. Nothing is bought when it costs more by now: the offer says so first.</summary>
    public int AgreedCost { get; set; } = int.MaxValue;

    public bool PaysAtOnce => true;

    private int Cost => Products.instance?.Get(Product) is { } product ? product.Price * Amount : 0;

    private bool HasEnoughGold => Player.instance!.Gold >= Cost;

    public override void Start()
    {
        base.Start();
        // There will be nothing to wait for.
        ShowLoadedScene = HasEnoughGold;
    }

    protected override void CustomizeLoadedPopupScene(PopupIdentifier identifier)
    {
    }

    protected override void LoadingStart()
    {
        if (Cost > AgreedCost || !TryToBuyGold && !HasEnoughGold)
        {
            Close();
            return;
        }
        Game.instance?.ProductBuyAttemptNotify(Product);
        var store = Store.instance ?? throw new InvalidOperationException("There is no store.");
        store.SetBuyingMode(BuyMode);
        store.BuyForGold(Product, Amount, PopupName, Level, Nightmare, BuyResultCallback);
    }

    private void BuyResultCallback(Store.BuyResult result, int goldMissing)
    {
        bool isBought = result == Store.BuyResult.Success;
        Close();
        if (isBought) SoundController.Say(Assets.Sounds.Purchase);
        Game.instance?.ProductBuyEndNotify(Product, isBought);
        OnBuyForGoldResult?.Invoke(result);
        if (!isBought && RunImmediately) Flow.CloseAndQueueActivePopups();
        var template = result switch
        {
            Store.BuyResult.Success => OnSuccess,
            Store.BuyResult.NoInternet => OnNoInternet,
            Store.BuyResult.NotEnoughGold => TryToBuyGold ? OnFailure : null,
            _ => OnError,
        };
        if (template is null) return;
        var next = Copy(template);
        if (next is GoldBuy shop && result == Store.BuyResult.NotEnoughGold)
            (shop.GoldMissing, shop.WantedProduct, shop.Source) = (goldMissing, Product, PopupName);
        Flow.QueueAction(next);
    }
}
