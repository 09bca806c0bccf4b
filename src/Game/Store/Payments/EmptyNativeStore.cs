namespace Noxa;

/// <summary>The store of a build that takes no money.</summary>
public sealed class EmptyNativeStore : INativeStore
{
    public IEnumerable<GoldProductId> Pending => [];

    public void Purchase(GoldProductId product, bool retry, NativeStoreCallback callback) =>
        callback(NativeStoreResult.Failed, null, null, null, null, null, "Not implemented for Standalone.");

    public void ConfirmPurchase(GoldProductId product)
    {
    }
}
