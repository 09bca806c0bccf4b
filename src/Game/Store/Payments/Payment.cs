namespace Noxa;

/// <summary>A product as the payment service sells it to this player.</summary>
public sealed record StoreProduct(string Id, decimal Price, string Currency, bool IsAvailable = true);

/// <summary>Money that was paid, with the proof that the server checks.</summary>
public sealed record Payment(StoreProduct Product, string TransactionId, string Receipt)
{
    /// <summary>As the game has sent it along; empty for a service that doesn't tell.</summary>
    public string Payload { get; init; } = "";

    /// <summary>The receipt is worth money, so it stays out of logs.</summary>
    public override string ToString() => $"Payment({Product.Id}, {TransactionId})";
}

/// <summary>Reports carry these names.</summary>
public enum PurchaseFailureReason
{
    PurchasingUnavailable,
    ExistingPurchasePending,
    ProductUnavailable,
    SignatureInvalid,
    UserCancelled,
    PaymentDeclined,
    DuplicateTransaction,
    Unknown,
}
