/*
 * Fails each purchase by calling back before Purchase returns, so nothing is ever pending and
 * there is nothing to confirm.
 */
namespace Noxa;

/// <summary>Nobody takes money here.</summary>
internal sealed class NoNativeStore : INativeStore
{
    public IEnumerable<GoldProductId> Pending => [];

    public void Purchase(GoldProductId product, bool retry, NativeStoreCallback callback) =>
        callback(NativeStoreResult.Failed, null, null, null, null, null, "There is no store.");

    public void ConfirmPurchase(GoldProductId product)
    {
    }
}
