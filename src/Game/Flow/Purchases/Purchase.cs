namespace Noxa.StateFlow;

/// <summary>Buys a package of gold for money.</summary>
public sealed class Purchase : LoadingPopup, IGoldPurchase
{
    public delegate void GoldProductPurchaseResponse(GoldProductId product, Store.BuyResult result);

    public Action? OnNoInternet;
    public StorePurchaseResultAction? OnCancel;

    /// <summary>Asks the server about the booster machine when the purchase has changed it.</summary>
    public SpecialBoostersCollect? OnTimeBMPurchase;

    /// <summary>Shows the wheel of fortune to those who have bought a turn.</summary>
    public ShowWheelOfFortunePopup? OnFreeSpinPurchase;

    /// <summary>The result is started over what is open, instead of waiting until that is closed.</summary>
    public bool RunInsteadOfQueue;

    /// <summary>Every purchase reports its end here, before any popup follows.</summary>
    public static event GoldProductPurchaseResponse? OnBuyResult;

    public GoldProductId Product { get; set; }

    public ProductId WantedProduct { get; set; }

    public bool SkipOnSuccessAction { get; set; }

    public Action<Store.BuyResult>? OnEnd { get; set; }

    protected override void CustomizeLoadedPopupScene(PopupIdentifier identifier)
    {
    }

    protected override void LoadingStart()
    {
        var store = Store.instance ?? throw new InvalidOperationException("There is no store.");
        PendingPurchases.instance!.PurchasePending(result =>
        {
            if (result == PendingPurchaseResult.Success) store.BuyGold(Product, BuyResultCallback);
            else BuyResultCallback(Store.BuyResult.Error);
        });
    }

    private void BuyResultCallback(Store.BuyResult result)
    {
        Close();
        OnEnd?.Invoke(result);
        OnBuyResult?.Invoke(Product, result);
        var template = result switch
        {
            Store.BuyResult.Success => SkipOnSuccessAction ? null : OnSuccess,
            Store.BuyResult.NoInternet => OnNoInternet,
            Store.BuyResult.NotReady or Store.BuyResult.Failed => OnFailure,
            Store.BuyResult.Cancelled => OnCancel,
            _ => OnError,
        };
        if (result == Store.BuyResult.Success) UseWhatWasBought();
        if (template is null) return;
        var next = Copy(template);
        if (next is StorePurchaseResultAction told) (told.GoldProductId, told.RunInsteadOfQueue) = (Product, RunInsteadOfQueue);
        if (RunInsteadOfQueue) Flow.StartAction(next);
        else Flow.QueueAction(next);
    }

    private void UseWhatWasBought()
    {
        if (OnFreeSpinPurchase is not null && OrvioFortune.instance is { BoughtFreeSpin: true } fortune)
        {
            var wheel = Copy(OnFreeSpinPurchase);
            wheel.GoldVariant = false;
            Flow.QueueAction(wheel);
            fortune.BoughtFreeSpin = false;
        }
        if (OnTimeBMPurchase is not null && SpecialBoosters.instance?.NeedsRefresh == true)
        {
            var refresh = Copy(OnTimeBMPurchase);
            refresh.CollectionSource = SpecialBoostersCollectionSource.UpdateOnly;
            Flow.QueueAction(refresh, toEnd: true);
        }
        // What the player wanted the gold for came with it.
        if (GoldProducts.instance?.Get(Product)?.HasProduct(WantedProduct) == true) Flow.RemoveActionsOfType(typeof(ProductBuyForGold));
    }
}
