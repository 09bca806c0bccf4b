namespace Noxa;

public enum PendingPurchaseResult
{
    Failed = 0,
    Success = 1,
}

public delegate void PendingPurchaseCallback(PendingPurchaseResult pendingPurchaseResult);

/// <summary>Purchases that were paid for, but of which the server has not heard.</summary>
public interface IPendingPurchases
{
    bool HasPending { get; }

    /// <summary>The oldest package that was settled without the player hearing of it; each is told once.</summary>
    bool TryTakeSettled(out GoldProductId package);

    /// <summary>Settles all of them, one after the other.</summary>
    void PurchasePending(PendingPurchaseCallback callback);
}
