namespace Noxa;

/// <summary>Nothing is sold for money, so nothing is owed.</summary>
internal sealed class NoPurchases : IPendingPurchases
{
    public bool HasPending => false;

    public void PurchasePending(PendingPurchaseCallback callback) => callback(PendingPurchaseResult.Success);
}
