namespace Noxa.Backend;

/// <summary>Why a payment failed, as reports name it. Some reasons share a number.</summary>
public enum PurchaseErrorCode
{
    PurchasingUnavailable = 0,
    StoreFailure = 1,
    NoResponseFromApi = 2,
    UserCanceled = 5,
    ExistingPurchasePending = 6,
    ProductUnavailable = 7,
    SignatureInvalid = 3,
    UserCancelled = 4,
    PaymentDeclined = 5,
    DuplicateTransaction = 6,
    Unknown = 7,
}
