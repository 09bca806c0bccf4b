namespace Noxa;

/// <summary>What a payment service tells, on the main thread.</summary>
public interface IPaymentListener
{
    void OnInitialized();

    void OnInitializeFailed(string reason, string? message = null);

    /// <summary>Something is paid for, perhaps in an earlier run.</summary>
    void ProcessPurchase(Payment payment);

    void OnPurchaseFailed(string productId, PurchaseFailureReason reason);

    /// <summary>Somebody else has to agree first, which may take days.</summary>
    void OnDeferred(string productId);
}
