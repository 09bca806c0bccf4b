namespace Noxa.Backend;

public partial interface ITrackingEvents
{
    /// <summary>An attempt to buy something for gold, and how it ended.</summary>
    void BuyItem(
        string buyHash, string gameHash, int itemId, int amount, int goldValue, Level level, string popup, bool nightmare,
        BuyItemStatus status, string? reason, bool offline)
    { }

    /// <summary>A payment was started.</summary>
    void PurchaseInitiated(
        string purchaseHash, string productId, GoldProductId itemId, decimal value, string currency, bool retry, bool firstTime)
    { }

    /// <summary>A payment was accepted and its gold credited.</summary>
    void Purchase(
        string purchaseHash, string transactionId, string productId, GoldProductId itemId, decimal value, string currency, bool retry,
        bool firstTime, int goldPurchased, string receipt, object? iapProduct)
    { }

    /// <summary>The same payment, right after <see cref="Purchase"/>.</summary>
    void PurchaseNoxa(
        string purchaseHash, string productId, GoldProductId itemId, decimal value, string currency, bool retry, bool firstTime,
        string receipt)
    { }

    /// <summary>A payment failed or was cancelled.</summary>
    void PurchaseCancelled(
        string purchaseHash, string productId, GoldProductId itemId, decimal value, string currency, bool retry, bool firstTime,
        PurchaseErrorCode errorCode, string errorMessage)
    { }

    /// <summary>The server did not accept a payment.</summary>
    void PurchaseConsumeRejected(
        string purchaseHash, string productId, GoldProductId itemId, decimal value, string currency, bool retry, bool firstTime,
        string receipt, string backendHash, string error)
    { }

    /// <summary>A starter package offer was shown.</summary>
    void StarterPackageShown(string place, int packageId, string packageName) { }

    /// <summary>A starter package was bought.</summary>
    void StarterPackageBought(string place, int packageId, string packageName, bool boostersAdded, int boostersDiff) { }

    /// <summary>The player made a third purchase within 24 hours.</summary>
    void Purchase3Within24H() { }

    /// <param name="variant">The shop's setup.</param>
    /// <param name="count">Packages that can be bought.</param>
    void ShopAvailable(string variant, int count) { }

    void ShopOpen(string variant, string source, bool wasFallback, string popup) { }

    /// <summary>A special sale item was bought or claimed.</summary>
    void SpecialSaleClaim(string status, string type, int index) { }

    /// <summary>The progress through a special sale.</summary>
    void SpecialSaleProgress(int current, int total) { }
}
