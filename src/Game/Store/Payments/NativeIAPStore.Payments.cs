/*
 * Carries a gold purchase from the request to the confirmed payment. Purchase remembers one
 * callback with the product name it waits for and asks the service; ProcessPurchase,
 * OnPurchaseFailed or OnDeferred then answers that callback, provided the product matches. Every
 * new payment also enters PendingProducts and stays there until ConfirmPurchase tells the service
 * and removes it. A purchase with retry set never reaches the service but hands out a payment from
 * that list. Payments whose payload belongs to another player are kept, yet neither offered nor
 * announced.
 */
using System.Globalization;

namespace Noxa;

/// <summary>A purchase is answered once, and only by news of its own product. Whatever else is delivered waits as pending.</summary>
public sealed partial class NativeIAPStore
{
    /// <summary>In the order of their arrival.</summary>
    private readonly List<Payment> PendingProducts = [];

    /// <summary>
    /// These two are set and cleared together; both are null while no purchase is waiting.
    /// </summary>
    private NativeStoreCallback? PurchaseCallback;
    private string? awaitedProduct;

    /// <summary>
    /// The one whose receipt went to the server last; an older one of the same product must not be confirmed in its place.
    /// </summary>
    private Payment? handedOut;

    /// <summary>A payment has come that no purchase waits for.</summary>
    public event Action? OnPurchaseQueued;

    /// <summary>
    /// A product appears once per payment, so two unconfirmed payments for the same package give
    /// its id twice. Names that the gold catalogue can't resolve are left out.
    /// </summary>
    public IEnumerable<GoldProductId> Pending =>
        from payment in PendingProducts
        where IsOwn(payment)
        let id = GoldProducts.GetIdForName(payment.Product.Id)
        where id != GoldProductId.Invalid
        select id;

    public void Purchase(GoldProductId product, bool retry, NativeStoreCallback callback)
    {
        // The checks run from general to special, and each refusal answers the callback at once,
        // before anything is remembered.
        if (!IsInitialized) Refuse(callback, "The in-app purchase store is not initialized.");
        else if (GoldProducts.Get(product) is not { Name: var name }) Refuse(callback, nameof(PurchaseFailureReason.ProductUnavailable));
        else if (retry) ReturnPending(name, callback);
        else
        {
            (PurchaseCallback, awaitedProduct) = (callback, name);
            Logger.Log("NativeStore - Initiate purchase of " + name);
            Service.Purchase(name, PurchasePayload.For(product, Player));
        }
    }

    public void ConfirmPurchase(GoldProductId product)
    {
        string? name = GoldProducts.Get(product)?.Name;
        // With payments T1 and T2 pending for one product and T2 handed out last, T2 is confirmed
        // here, while a plain search of the list would find T1. The search serves only when the
        // last one handed out is of another product, or there is none.
        var payment = handedOut?.Product.Id == name ? handedOut : FindPending(name);
        if (payment is null)
        {
            Logger.LogError(PendingProducts.Count == 0
                ? "NativeStore - ConfirmPurchase called without pending purchases!"
                : "NativeStore - Attempted to ConfirmPurchase with mismatched product id!");
            return;
        }
        Logger.Log("NativeStore - Confirming purchase of " + name);
        Service.Confirm(payment);
        PendingProducts.Remove(payment);
        handedOut = null;
    }

    public void RestoreTransactions() => Service.RestoreTransactions(() => Logger.Log("NativeStore - Transactions restored."));

    public void ProcessPurchase(Payment payment)
    {
        // An unconfirmed payment may be delivered again, for example after RestoreTransactions.
        // The transaction id recognises it, so it is neither listed twice nor announced twice.
        if (PendingProducts.Exists(known => known.TransactionId == payment.TransactionId)) return;
        PendingProducts.Add(payment);
        // It is already in the list at this point, so it can surface later, when IsFor accepts the
        // player who is signed in then.
        if (!IsOwn(payment)) return;
        if (TakeCallback(payment.Product.Id) is { } callback)
        {
            HandOut(payment, callback, "Success");
            return;
        }
        Logger.Log("NativeStore - Queueing pending purchase for: " + payment.Product.Id);
        OnPurchaseQueued?.Invoke();
    }

    public void OnPurchaseFailed(string productId, PurchaseFailureReason reason)
    {
        Logger.LogWarning($"NativeStore - Purchase failed: {productId} reason: {reason}");
        var result = reason == PurchaseFailureReason.UserCancelled ? NativeStoreResult.Cancelled : NativeStoreResult.Failed;
        // The empty strings stand for the transaction, price and currency that a failed payment
        // doesn't have; the reason fills both the blob and the last argument.
        if (TakeCallback(productId) is { } callback) callback(result, null, "", "", "", $"{reason}", $"{reason}");
        else Logger.LogError("NativeStore - No purchase callback registered!");
    }

    /// <summary>The player can't wait for it: the purchase ends, and the payment is settled when it comes.</summary>
    public void OnDeferred(string productId)
    {
        Logger.Log("NativeStore - Purchase deferred: " + productId);
        TakeCallback(productId)?.Invoke(NativeStoreResult.Cancelled, null, "", "", "", "Deferred", "Deferred");
    }

    private static void Refuse(NativeStoreCallback callback, string reason) =>
        callback(NativeStoreResult.Failed, null, null, null, null, null, reason);

    private bool IsOwn(Payment payment) => PurchasePayload.IsFor(Player, payment.Payload);

    private Payment? FindPending(string? name) => PendingProducts.Find(payment => payment.Product.Id == name && IsOwn(payment));

    private void ReturnPending(string name, NativeStoreCallback callback)
    {
        if (FindPending(name) is { } payment)
        {
            Logger.Log("NativeStore - Returning pending product");
            HandOut(payment, callback, "");
            return;
        }
        Logger.LogError("NativeStore - Attempted to retry Purchase on product that is not on pending list.");
        Refuse(callback, "Retry failed. Not on pending list.");
    }

    private void HandOut(Payment payment, NativeStoreCallback callback, string reason)
    {
        // Must be set before the callback runs, because the callback may confirm the payment
        // straight away.
        handedOut = payment;
        var product = payment.Product;
        // The invariant culture keeps the decimal point, so 4.99 becomes "4.99" and not "4,99" on
        // a device with other settings.
        string price = product.Price.ToString(CultureInfo.InvariantCulture);
        callback(NativeStoreResult.Success, product, payment.TransactionId, price, product.Currency, payment.Receipt, reason);
    }

    private NativeStoreCallback? TakeCallback(string productId)
    {
        // News of another product leaves the waiting purchase untouched.
        if (productId != awaitedProduct) return null;
        // The slot is emptied before the caller invokes the callback, so a second answer finds
        // nothing, and a new Purchase started inside the callback is not wiped.
        var callback = PurchaseCallback;
        (PurchaseCallback, awaitedProduct) = (null, null);
        return callback;
    }
}
