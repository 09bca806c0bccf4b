namespace Noxa;

public enum PendingPurchaseResult
{
    Failed = 0,
    Success = 1,
}

public delegate void PendingPurchaseCallback(PendingPurchaseResult pendingPurchaseResult);

/// <param name="Package">What was paid for.</param>
/// <param name="IsRefused">The server has not accepted the payment, and never will.</param>
public sealed record SettledPayment(GoldProductId Package, bool IsRefused);

/// <summary>Purchases that were paid for, but of which the server has not heard.</summary>
public interface IPendingPurchases
{
    bool HasPending { get; }

    /// <summary>The oldest payment that was settled without the player hearing of it; each is told once.</summary>
    /// <param name="package">Only a payment for this one.</param>
    SettledPayment? TakeSettled(GoldProductId? package = null);

    /// <summary>Settles all of them, one after the other.</summary>
    void PurchasePending(PendingPurchaseCallback callback);
}
