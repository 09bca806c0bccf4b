/*
 * Creates the store with the payment system that fits the platform, and follows up payments that
 * were not settled at once. CreateStore must run before CreatePendingPurchases, which takes
 * Store.instance. A queued purchase or a purchase error starts SettleLatePayments, which asks
 * until the server confirms.
 */
using System.Collections;

namespace Noxa;

/// <summary>What sells things.</summary>
public sealed partial class SystemInitializer
{
    private const float ShortestPause = 3, LongestPause = 5 * TimePeriod.Minute;

    /// <summary>Each begins anew with short pauses.</summary>
    private int latePaymentNews;

    private void CreateStore()
    {
        var store = Store.instance = new Store(
            Platform.SourceName, GameSession!, Player!, Products, GoldProducts, Reachability!, CreateNativeStore(), Tracking,
            Game.instance!, SessionServices.Facebook, SessionServices.Apple);
        LocalSession.CanBuyOffline = store.CheckBuyOffline;
        // Flow is read when the question is asked, not when the hook is set.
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
        // A browser pays through Facebook; elsewhere the payment service is used if there is one,
        // and an empty store takes its place if not.
        if (Platform.IsWeb) return new FacebookStore(SessionServices.Facebook, Player!);
        if (PaymentService.instance is not { } service) return new EmptyNativeStore();
        var native = new NativeIAPStore(service, GoldProducts, Player!, Reachability!);
        native.OnPurchaseQueued += () => Host.HostRoutine(SettleLatePayments());
        StateFlow.Purchase.OnBuyResult += (_, result) =>
        {
            if (result == Store.BuyResult.Error) Host.HostRoutine(SettleLatePayments());
        };
        return native;
    }

    /// <summary>Who has paid was told that the gold follows by itself. A silent server is asked ever more seldom.</summary>
    private IEnumerator SettleLatePayments()
    {
        // The number marks this run as the newest. An older run sees at its next check that the
        // counter has moved on and ends, so the loops do not pile up. Pauses go 3, 6, 12 and so
        // on, up to LongestPause.
        int news = ++latePaymentNews;
        for (float pause = ShortestPause; news == latePaymentNews; pause = Math.Min(2 * pause, LongestPause))
        {
            do yield return null;
            while (ServerSession is null || Store.instance!.IsBusy);
            // Emptied in each round, so the wait below ends only with the answer to this round's
            // question.
            PendingPurchaseResult? result = null;
            PendingPurchases.instance!.PurchasePending(it => result = it);
            while (result is null) yield return null;
            if (result == PendingPurchaseResult.Success) yield break;
            yield return Wait.RealSeconds(pause);
        }
    }

    private void CreateSpecialSaleService() => _ = new SpecialSaleService(GameSession!);
}
