/*
 * Takes one purchase of gold through a chain of callbacks. BuyGoldInternal checks the request and
 * opens the native purchase, LoginAndReport makes sure of a session, and ReportPayment sends the
 * receipt, then confirms and tracks the payment once the server has answered. GiveUp handles the
 * failures after the start; it and ReportPayment both close through Finish, which answers the
 * caller and then clears the busy mark. That mark is BuyHash for a first try and isRetrying for a
 * retry, so Finish must get the same retry flag that set it.
 */
using System.Globalization;
using Noxa.Backend;

namespace Noxa;

/// <summary>
/// Gold for money: the platform takes the money, the server checks the receipt and credits the gold, and only then is the payment
/// confirmed.
/// Until then it stays pending, so that nothing that was paid gets lost.
/// </summary>
public sealed partial class Store
{
    public void BuyGold(GoldProductId productId, BuyGoldCallback callback) => BuyGoldInternal(productId, retry: false, callback);

    public void RetryBuyGold(GoldProductId productId, BuyGoldCallback callback) => BuyGoldInternal(productId, retry: true, callback);

    private void BuyGoldInternal(GoldProductId productId, bool retry, BuyGoldCallback callback)
    {
        Log("Buying gold product " + productId);
        // IsBusy covers both marks, so a running retry also refuses a new purchase with NotReady.
        // The early exits call the callback directly: Finish would clear a mark that belongs to
        // the purchase under way.
        var check = SanityCheck(checkInternetReachable: true, IsBusy);
        if (check != BuyResult.Success)
        {
            callback(check);
            return;
        }
        if (goldProducts.Get(productId) is not { } product)
        {
            Logger.LogError($"Product {productId} is not defined!");
            callback(BuyResult.InvalidProduct);
            return;
        }
        // FirstTime is fixed here, so all events of this purchase agree even if player.IsPaying
        // changes before the server answers.
        var purchase = new GoldPurchase(HashGenerator.GetNextHash(), product, retry, FirstTime: !player.IsPaying, callback);
        // Must come before the native call: if that answered at once, Finish would clear the mark
        // first and a later assignment would leave the store busy.
        if (retry) isRetrying = true;
        else BuyHash = purchase.Hash;
        tracking.PurchaseInitiated(purchase.Hash, product.Name, productId, product.Price2, product.Currency, retry, purchase.FirstTime);
        nativeStore.Purchase(productId, retry, (result, iapProduct, transactionId, price, currency, blob, reason) =>
        {
            switch (result)
            {
                case NativeStoreResult.Failed:
                    Logger.LogError("Native store returned failure. Error: " + blob);
                    GiveUp(purchase, BuyResult.Failed, PurchaseErrorCode.StoreFailure, reason);
                    break;
                case NativeStoreResult.Cancelled:
                    Log("Native store purchase was cancelled.");
                    GiveUp(purchase, BuyResult.Cancelled, PurchaseErrorCode.UserCanceled, reason);
                    break;
                // Any result but Failed and Cancelled counts as paid. The blob is then the
                // receipt, whereas for Failed it is logged as the error text.
                default:
                    Log("Native store purchase completed successfully.");
                    LoginAndReport(purchase, new Payment(iapProduct, transactionId ?? "", price ?? "", currency ?? "", blob ?? ""));
                    break;
            }
        });
    }

    private void LoginAndReport(GoldPurchase purchase, Payment payment)
    {
        if (session.IsLoggedIn)
        {
            ReportPayment(purchase, payment);
            return;
        }
        session.Login(facebook.GetLoginData(), apple?.GetLoginData(), immediately: false, (_, result) =>
        {
            if (result == Result.Finished)
            {
                ReportPayment(purchase, payment);
                return;
            }
            const string Complaint = "Login before purchase request failed";
            Logger.LogError(Complaint + ".");
            // ConfirmPurchase is not reached on this path, so the payment can be reported again by
            // a retry.
            GiveUp(purchase, BuyResult.Error, PurchaseErrorCode.NoResponseFromApi, Complaint);
        }, null);
    }

    private void ReportPayment(GoldPurchase purchase, Payment payment)
    {
        // Read before the request, because the tracked amount is the change of the balance by the
        // time of the answer: 100 here and 600 in the callback give 500.
        int goldBefore = player.Gold;
        session.BuyItem(purchase.Product.Id, payment.Price, payment.Currency, payment.Receipt, (_, result, requestHash, error) =>
        {
            int goldPurchased = player.Gold - goldBefore;
            if (result != Result.Finished)
            {
                Logger.LogError("Purchase request failed.");
                GiveUp(purchase, BuyResult.Error, PurchaseErrorCode.NoResponseFromApi, "");
                return;
            }
            // The parsed price serves tracking only, since the server got the text itself. Text
            // that does not parse, such as an empty price, leaves 0 and the purchase goes on.
            if (!decimal.TryParse(payment.Price, NumberStyles.Number, CultureInfo.InvariantCulture, out decimal price))
                Logger.LogError($"Failed to parse native store price: '{payment.Price}'");
            var (hash, product, retry, firstTime, callback) = purchase;
            // Stands before the look at the error, so a rejected payment is confirmed as well;
            // only a request that did not finish leaves it unconfirmed.
            nativeStore.ConfirmPurchase(product.Id);
            if (error is not null)
            {
                Log("Purchase request rejected by backend.");
                tracking.PurchaseConsumeRejected(
                    hash, product.Name, product.Id, price, payment.Currency,
                    retry, firstTime, payment.Receipt, requestHash ?? "", error);
                Finish(() => callback(BuyResult.Rejected), retry);
                return;
            }
            Log("Purchase request complete.");
            tracking.Purchase(
                hash, payment.TransactionId, product.Name, product.Id, price,
                payment.Currency, retry, firstTime, goldPurchased, payment.Receipt,
                payment.IapProduct);
            tracking.PurchaseNoxa(hash, product.Name, product.Id, price, payment.Currency, retry, firstTime, payment.Receipt);
            if (NeedsPoll(product)) session.PollAfterSuccessfulBuyItem();
            if (Options.instance is { } options) options.ShowedMoreOffer = false;
            Finish(() => callback(BuyResult.Success), retry);
        });
    }

    /// <summary>
    /// Tracks the price of the product definition, not of the payment, because a purchase that
    /// failed or was cancelled in the native store has no Payment.
    /// </summary>
    private void GiveUp(GoldPurchase purchase, BuyResult result, PurchaseErrorCode errorCode, string? reason)
    {
        var product = purchase.Product;
        tracking.PurchaseCancelled(
            purchase.Hash, product.Name, product.Id, product.Price2, product.Currency,
            purchase.Retry, purchase.FirstTime, errorCode, reason ?? "");
        Finish(() => purchase.Callback(result), purchase.Retry);
    }

    /// <summary>The server tells about included items that it grants itself.</summary>
    private bool NeedsPoll(GoldProduct? goldProduct) => goldProduct?.Items?.SelectMany(row => row)
        .Any(item => products.Get(item.Id) is { } product && !ProductHelper.IsLifeOrImmortalityCategory(product.Category)) == true;

    /// <summary>
    /// ReportPayment deconstructs this by position. Retry and FirstTime are both bool, so swapping
    /// them would still compile and mix up the two.
    /// </summary>
    private sealed record GoldPurchase(string Hash, GoldProduct Product, bool Retry, bool FirstTime, BuyGoldCallback Callback);

    private sealed record Payment(object? IapProduct, string TransactionId, string Price, string Currency, string Receipt);
}
