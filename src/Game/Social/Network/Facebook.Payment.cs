namespace Noxa;

/// <summary>In a browser, gold is paid for at the network.</summary>
public sealed partial class Facebook
{
    /// <summary>Serves the pages that describe the products.</summary>
    private readonly string Host;

    public void Purchase(int productId, string requestId, PurchaseCallback callback) =>
        Sdk.Pay($"{Host}fb/og/gold?id={productId}", "purchaseitem", 1, requestId, answer =>
        {
            Logger.Log(Logger.Category.Store,
                $"FB.Canvas.Pay result code: {answer.ErrorCode}, error: {answer.Error}, cancelled: {answer.Cancelled}");
            var paid = answer.Json["response"];
            // The proof of a payment is worth money, so it stays out of logs.
            if (paid["signed_request"].IsMissing) Logger.Log(Logger.Category.Store, "    Text: " + answer.RawText);
            if (answer is { HasError: false, Cancelled: true }) callback(FacebookResult.Cancelled, null, null, null, null);
            else if (answer.HasError || paid["payment_id"].AsText == "")
                callback(FacebookResult.Failed, null, null, null, $"Error code: {answer.ErrorCode}, Error: {answer.Error}");
            else
            {
                callback(FacebookResult.Success,
                    paid["payment_id"].AsText, paid["amount"].AsText, paid["currency"].AsText, paid["signed_request"].AsText);
            }
        });
}
