/*
 * Names the stages of buying an item, and the texts for why it failed.
 */
namespace Noxa.Backend;

public enum BuyItemStatus
{
    Attempt,
    Fail,
    /// <summary>
    /// Reports carry this name as text, so renaming it changes what is sent.
    /// </summary>
    Success,
}

public static class BuyItemFailReason
{
    public const string InsufficientFunds = "BUY_FAILED_INSUFFICIENT_FUNDS";
    public const string NoResponse = "BUY_FAILED_NO_RESPONSE";
    public const string NoProduct = "BUY_FAILED_NO_PRODUCT";
    public const string LoginFailed = "BUY_FAILED_LOGIN_FAILED";
    public const string WrongAmount = "BUY_FAILED_WRONG_AMOUNT";
}
