namespace Noxa;

public enum NativeStoreResult
{
    Failed,
    Cancelled,
    Success,
}

/// <param name="result">How the payment ended.</param>
/// <param name="iapProduct">The platform's own record of the product.</param>
/// <param name="transactionId">The platform's name of the payment.</param>
/// <param name="price">What was paid, as a decimal number.</param>
/// <param name="currency">Three letters.</param>
/// <param name="blob">The receipt, or what went wrong.</param>
/// <param name="reason">Why it ended so, in a word.</param>
public delegate void NativeStoreCallback(
    NativeStoreResult result, object? iapProduct, string? transactionId, string? price, string? currency, string? blob, string? reason);

/// <summary>The platform's way to pay with money. What was paid stays pending until it is confirmed.</summary>
public interface INativeStore
{
    /// <param name="product">The package of gold.</param>
    /// <param name="retry">Hands back a payment that is pending instead of starting one.</param>
    /// <param name="callback">Called once.</param>
    void Purchase(GoldProductId product, bool retry, NativeStoreCallback callback);

    void ConfirmPurchase(GoldProductId product);

    IEnumerable<GoldProductId> Pending { get; }
}
