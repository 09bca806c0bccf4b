namespace Noxa.StateFlow;

/// <summary>Buys a package of gold for money.</summary>
public sealed class Purchase : LoadingPopup, IGoldPurchase
{
    public delegate void GoldProductPurchaseResponse(GoldProductId product, Store.BuyResult result);

    public Action? OnNoInternet;

    /// <summary>The money is paid, and the server has yet to hear of it.</summary>
    public Action? OnLatePayment;

    /// <summary>The server has not accepted the payment: paying once more would cost once more.</summary>
    public StorePurchaseResultAction? OnRefusal;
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

    private static Store Till => Store.instance ?? throw new InvalidOperationException("There is no store.");

    protected override void CustomizeLoadedPopupScene(PopupIdentifier identifier)
    {
    }

    protected override void LoadingStart()
    {
        // Who has paid and got nothing tries again, and must not pay again.
        if (TellOfSettled()) return;
        bool isPaid = Till.Pending.Contains(Product);
        if (isPaid && !Till.IsBusy)
        {
            Till.RetryBuyGold(Product, BuyResultCallback);
            return;
        }
        PendingPurchases.instance!.PurchasePending(result =>
        {
            if (isPaid && TellOfSettled()) return;
            if (result != PendingPurchaseResult.Success) BuyResultCallback(Store.BuyResult.Error);
            else if (isPaid) EndWithoutWord();
            else Till.BuyGold(Product, BuyResultCallback);
        });
    }

    /// <summary>The payment was settled without the player, who hears of it now.</summary>
    private bool TellOfSettled()
    {
        if (PendingPurchases.instance!.TakeSettled(Product) is not { } payment) return false;
        EndWithoutWord();
        Show(payment.IsRefused ? OnRefusal : OnSuccess);
        return true;
    }

    /// <summary>Whoever has settled the payment meanwhile thanks for it.</summary>
    private void EndWithoutWord()
    {
        Close();
        OnEnd?.Invoke(Store.BuyResult.Cancelled);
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
            Store.BuyResult.Rejected => OnRefusal ?? OnError,
            Store.BuyResult.Error when OnLatePayment is not null && Till.Pending.Contains(Product) => OnLatePayment,
            _ => OnError,
        };
        if (result == Store.BuyResult.Success) UseWhatWasBought();
        Show(template);
    }

    private void Show(Action? template)
    {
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
