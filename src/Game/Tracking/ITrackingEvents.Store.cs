namespace Noxa.Backend;

public partial interface ITrackingEvents
{
    /// <summary>An attempt to buy something for gold, and how it ended.</summary>
    void BuyItem(
        string buyHash, string gameHash, int itemId, int amount, int goldValue, Level level, string popup, bool nightmare,
        BuyItemStatus status, string? reason, bool offline);

    /// <summary>A payment was started.</summary>
    void PurchaseInitiated(
        string purchaseHash, string productId, GoldProductId itemId, decimal value, string currency, bool retry, bool firstTime);

    /// <summary>A payment was accepted and its gold credited.</summary>
    void Purchase(
        string purchaseHash, string transactionId, string productId, GoldProductId itemId, decimal value, string currency, bool retry,
        bool firstTime, int goldPurchased, string receipt, object? iapProduct);

    /// <summary>The same payment, right after <see cref="Purchase"/>.</summary>
    void PurchaseNoxa(
        string purchaseHash, string productId, GoldProductId itemId, decimal value, string currency, bool retry, bool firstTime,
        string receipt);

    /// <summary>A payment failed or was cancelled.</summary>
    void PurchaseCancelled(
        string purchaseHash, string productId, GoldProductId itemId, decimal value, string currency, bool retry, bool firstTime,
        PurchaseErrorCode errorCode, string errorMessage);

    /// <summary>The server did not accept a payment.</summary>
    void PurchaseConsumeRejected(
        string purchaseHash, string productId, GoldProductId itemId, decimal value, string currency, bool retry, bool firstTime,
        string receipt, string backendHash, string error);
}
