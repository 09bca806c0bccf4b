/*
 * Passes a gold purchase to the IFacebook object and turns its answer into one NativeStoreCallback
 * call: paid, cancelled or failed. Since Pending is empty, retry is not looked at and
 * ConfirmPurchase has nothing to do.
 */
namespace Noxa;

/// <summary>In a browser the social network takes the money. It keeps nothing pending.</summary>
public sealed class FacebookStore(IFacebook facebook, IPlayer player) : INativeStore
{
    public IEnumerable<GoldProductId> Pending => [];

    public void Purchase(GoldProductId product, bool retry, NativeStoreCallback callback) =>
        facebook.Purchase(product.Id, PurchasePayload.For(product, player), (result, transactionId, price, currency, blob) =>
        {
            // On success the blob is the receipt.
            bool isPaid = result == FacebookResult.Success;
            Logger.Log(Logger.Category.Store, $"Facebook.Purchase returned :{result}, blob: {(isPaid ? "(withheld)" : blob)}");
            // Only the paid branch carries a transaction, price and currency; on failure the blob
            // travels on as the error text, and a cancellation carries nothing.
            if (isPaid) callback(NativeStoreResult.Success, null, transactionId, price, currency, blob, "");
            else if (result == FacebookResult.Cancelled) callback(NativeStoreResult.Cancelled, null, null, null, null, null, "");
            else callback(NativeStoreResult.Failed, null, null, null, null, blob, "");
        });

    public void ConfirmPurchase(GoldProductId product)
    {
    }
}
