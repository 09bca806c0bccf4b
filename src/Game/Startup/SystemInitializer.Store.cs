namespace Noxa;

/// <summary>What sells things.</summary>
public sealed partial class SystemInitializer
{
    private void CreateStore()
    {
        var store = Store.instance = new Store(
            Platform.SourceName, GameSession!, Player!, Products, GoldProducts, Reachability!, new NoNativeStore(), Tracking, Game.instance!,
            SessionServices.Facebook);
        PendingPurchases.instance = new PendingPurchases(store, Host);
        LocalSession.CanBuyOffline = store.CheckBuyOffline;
        LocalSession.BuyingForGoldOffline += store.BuyingForGoldOffline;
    }
}
