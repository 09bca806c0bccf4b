namespace Noxa;

/// <summary>Whoever takes money for the game. It keeps each payment, also between runs, and delivers it until it is confirmed.</summary>
public interface IPaymentService
{
    /// <summary>Only the products that are named here can be bought. The listener hears of everything that follows.</summary>
    void Initialize(IReadOnlyList<string> productIds, IPaymentListener listener);

    StoreProduct? Find(string productId);

    /// <param name="productId">What to buy.</param>
    /// <param name="payload">Goes into the receipt, and comes back with the payment.</param>
    void Purchase(string productId, string payload);

    void Confirm(Payment payment);

    /// <summary>Delivers once more what is not confirmed.</summary>
    void RestoreTransactions(Action done);
}

/// <summary>A host that can take money fills the slot before the game starts.</summary>
public static class PaymentService
{
    public static IPaymentService? instance;
}
