/*
 * Passes gold spending, payments, starter packages, shop views and special sales on to the
 * tracking providers. A method captures its arguments in a lambda, and Tell applies that to a
 * provider. The payment reports start with the purchase hash, which lets a receiver tie the steps
 * of one payment together. No step is remembered, so the caller must report them in order and
 * guard against repeats.
 */
namespace Noxa.Backend;

public sealed partial class TrackingEvents
{
    /// <summary>
    /// One report serves both success and failure: the status tells them apart, and the reason may
    /// be null. Item id, amount and gold value are adjacent integers, so keep their order.
    /// </summary>
    public void BuyItem(
        string buyHash, string gameHash, int itemId, int amount, int goldValue, Level level, string popup, bool nightmare,
        BuyItemStatus status, string? reason, bool offline) =>
        Tell(provider => provider.BuyItem(buyHash, gameHash, itemId, amount, goldValue, level, popup, nightmare, status, reason,
            offline));

    public void PurchaseInitiated(
        string purchaseHash, string productId, GoldProductId itemId, decimal value, string currency, bool retry, bool firstTime) =>
        Tell(provider => provider.PurchaseInitiated(purchaseHash, productId, itemId, value, currency, retry, firstTime));

    /// <summary>
    /// The transaction id sits between the purchase hash and the product id, where the other
    /// payment reports have the product id directly. All three are strings, so copying an argument
    /// list from a neighbouring method can shift them unnoticed.
    /// </summary>
    public void Purchase(
        string purchaseHash, string transactionId, string productId, GoldProductId itemId, decimal value, string currency, bool retry,
        bool firstTime, int goldPurchased, string receipt, object? iapProduct) =>
        Tell(provider => provider.Purchase(purchaseHash, transactionId, productId, itemId, value, currency, retry, firstTime,
            goldPurchased, receipt, iapProduct));

    /// <summary>
    /// Purchase does not call this; the caller makes both calls, this one second. It carries no
    /// transaction id, gold amount or store product.
    /// </summary>
    public void PurchaseNoxa(
        string purchaseHash, string productId, GoldProductId itemId, decimal value, string currency, bool retry, bool firstTime,
        string receipt) =>
        Tell(provider => provider.PurchaseNoxa(purchaseHash, productId, itemId, value, currency, retry, firstTime, receipt));

    /// <summary>
    /// Takes an error code and a message in place of a receipt.
    /// </summary>
    public void PurchaseCancelled(
        string purchaseHash, string productId, GoldProductId itemId, decimal value, string currency, bool retry, bool firstTime,
        PurchaseErrorCode errorCode, string errorMessage) =>
        Tell(provider => provider.PurchaseCancelled(purchaseHash, productId, itemId, value, currency, retry, firstTime, errorCode,
            errorMessage));

    /// <summary>
    /// Three strings end the list in the order receipt, backend hash, error, and none of them may
    /// be null by its declared type.
    /// </summary>
    public void PurchaseConsumeRejected(
        string purchaseHash, string productId, GoldProductId itemId, decimal value, string currency, bool retry, bool firstTime,
        string receipt, string backendHash, string error) =>
        Tell(provider => provider.PurchaseConsumeRejected(purchaseHash, productId, itemId, value, currency, retry, firstTime, receipt,
            backendHash, error));

    public void StarterPackageShown(string place, int packageId, string packageName) =>
        Tell(provider => provider.StarterPackageShown(place, packageId, packageName));

    /// <summary>
    /// The flag and the difference are passed separately and not checked against each other.
    /// </summary>
    public void StarterPackageBought(string place, int packageId, string packageName, bool boostersAdded, int boostersDiff) =>
        Tell(provider => provider.StarterPackageBought(place, packageId, packageName, boostersAdded, boostersDiff));

    public void Purchase3Within24H() => Tell(static provider => provider.Purchase3Within24H());

    public void ShopAvailable(string variant, int count) => Tell(provider => provider.ShopAvailable(variant, count));

    public void ShopOpen(string variant, string source, bool wasFallback, string popup) =>
        Tell(provider => provider.ShopOpen(variant, source, wasFallback, popup));

    public void SpecialSaleClaim(string status, string type, int index) => Tell(provider => provider.SpecialSaleClaim(status, type, index));

    /// <summary>
    /// Current comes before total, so step 3 of 10 is passed as 3 and 10; no ratio is computed, and
    /// a total of 0 causes no division here.
    /// </summary>
    public void SpecialSaleProgress(int current, int total) => Tell(provider => provider.SpecialSaleProgress(current, total));
}
