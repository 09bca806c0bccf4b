using System.Collections;

namespace Noxa;

/// <summary>What sells things.</summary>
public sealed partial class SystemInitializer
{
    private void CreateStore()
    {
        var store = Store.instance = new Store(
            Platform.SourceName, GameSession!, Player!, Products, GoldProducts, Reachability!, CreateNativeStore(), Tracking,
            Game.instance!, SessionServices.Facebook, SessionServices.Apple);
        LocalSession.CanBuyOffline = store.CheckBuyOffline;
        LocalSession.IsBuyerWaiting = () => Flow!.ActiveActions.Any(action => action is StateFlow.Purchase);
        LocalSession.BuyingForGoldOffline += store.BuyingForGoldOffline;
    }

    private static void CreatePendingPurchases()
    {
        var pending = new PendingPurchases(Store.instance!, Host);
        pending.OnSettled += PaidOffers.UseUp;
        PendingPurchases.instance = pending;
    }

    private INativeStore CreateNativeStore()
    {
        if (Platform.IsWeb) return new FacebookStore(SessionServices.Facebook, Player!);
        if (PaymentService.instance is not { } service) return new EmptyNativeStore();
        var native = new NativeIAPStore(service, GoldProducts, Player!, Reachability!);
        native.OnPurchaseQueued += () => Host.HostRoutine(SettleLatePayment());
        return native;
    }

    /// <summary>Whatever fails here is tried again before the next purchase and the next synchronization.</summary>
    private IEnumerator SettleLatePayment()
    {
        do yield return null;
        while (ServerSession is null || Store.instance!.IsBusy);
        PendingPurchases.instance!.PurchasePending(_ => { });
    }

    private void CreateSpecialSaleService() => _ = new SpecialSaleService(GameSession!);
}
