namespace Noxa;

public interface IStore
{
    /// <summary>Packages of gold that were paid for, but not credited yet.</summary>
    IEnumerable<GoldProductId> Pending { get; }

    /// <summary>A purchase is under way, and another one would be refused.</summary>
    bool IsBusy { get; }

    void BuyGold(GoldProductId productId, Store.BuyGoldCallback callback);

    /// <summary>Settles a payment that is pending.</summary>
    void RetryBuyGold(GoldProductId productId, Store.BuyGoldCallback callback);
}
