namespace Noxa;

public interface IStore
{
    /// <summary>Packages of gold that were paid for, but not credited yet.</summary>
    IEnumerable<GoldProductId> Pending { get; }

    void BuyGold(GoldProductId productId, Store.BuyGoldCallback callback);

    /// <summary>Settles a payment that is pending.</summary>
    void RetryBuyGold(GoldProductId productId, Store.BuyGoldCallback callback);
}
