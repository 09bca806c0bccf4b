/*
 * Sells the game's products through a sheet of choices and keeps unconfirmed payments in a JSON
 * file. Purchase books a payment in the file and then delivers it to the listener, at once or, if
 * deferred, after a wait. It stays there until Confirm takes it out, and RestoreTransactions
 * delivers again whatever is left. Initialize must come first, as it sets the listener and the
 * products that the rest depends on.
 */
using System.Collections;
using System.Globalization;
using Noxa.Engine;

namespace Noxa.Sandbox;

/// <summary>
/// A store that takes no money. Like a real one it keeps each payment until the game confirms it, and delivers it at every start.
/// </summary>
public sealed class DevelopmentStore : IPaymentService
{
    public const string FileName = "development-store.json";

    /// <summary>A deferred payment is approved after so many seconds, or by the next start.</summary>
    public const float ApprovalSeconds = 20;

    private readonly string file = Path.Combine(Machine.Folders.PersistentData, FileName);
    private readonly Dictionary<string, StoreProduct> products = [];
    private IPaymentListener listener = null!;

    /// <summary>
    /// Each get reads the whole file and each set replaces it, so a change to the returned array
    /// counts only once it is assigned back. No file means no payments.
    /// </summary>
    private JsonNode[] Unconfirmed
    {
        get => File.Exists(file) ? [.. JsonNode.Parse(File.ReadAllText(file))] : [];
        set
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            // Written beside the old file and then moved over it, so a stop in the middle of
            // writing leaves the old list whole.
            File.WriteAllText(file + ".new", JsonNode.NewArray(value).ToString());
            File.Move(file + ".new", file, overwrite: true);
        }
    }

    /// <summary>It sells whatever it is asked for, at the game's own price.</summary>
    public void Initialize(IReadOnlyList<string> productIds, IPaymentListener listener)
    {
        this.listener = listener;
        var catalogue = GoldProducts.instance!;
        // Names that the catalogue doesn't know are left out, and a purchase of one fails as
        // unavailable.
        foreach (string id in productIds)
            if (catalogue.Get(catalogue.GetIdForName(id)) is { } own) products[id] = new StoreProduct(id, own.Price2, own.Currency);
        MainThreadDispatcher.Instance.Enqueue(() =>
        {
            // The listener has to hear that the store is ready before old payments arrive.
            listener.OnInitialized();
            RestoreTransactions(() => { });
        });
    }

    public StoreProduct? Find(string productId) => products.GetValueOrDefault(productId);

    public void Purchase(string productId, string payload)
    {
        if (Find(productId) is not { } product)
        {
            listener.OnPurchaseFailed(productId, PurchaseFailureReason.ProductUnavailable);
            return;
        }
        StandInSheet.Choose("StoreSheet", "Test purchase, no money",
            string.Create(CultureInfo.InvariantCulture, $"{productId} for {product.Price:F2} {product.Currency}"),
            ("Pay", () => Deliver(Book(productId, payload))),
            ("Defer", () => Defer(productId, payload)),
            ("Decline", () => listener.OnPurchaseFailed(productId, PurchaseFailureReason.PaymentDeclined)),
            ("Cancel", () => listener.OnPurchaseFailed(productId, PurchaseFailureReason.UserCancelled)));
    }

    public void Confirm(Payment payment) => Unconfirmed = Array.FindAll(Unconfirmed, kept => kept["id"].AsText != payment.TransactionId);

    public void RestoreTransactions(Action done)
    {
        // The loop runs over an array of its own, so the listener may confirm a payment during
        // delivery, which rewrites the file, without upsetting it.
        foreach (var kept in Unconfirmed) Deliver(kept);
        done();
    }

    private JsonNode Book(string productId, string payload)
    {
        var payment = JsonNode.NewObject(("id", Guid.NewGuid().ToString("N")), ("product", productId), ("payload", payload));
        Unconfirmed = [.. Unconfirmed, payment];
        return payment;
    }

    private void Deliver(JsonNode kept)
    {
        string id = kept["id"].AsText;
        // A payment for a product that isn't on sale in this run is passed over, but stays in the
        // file.
        if (Find(kept["product"].AsText) is { } product)
            listener.ProcessPurchase(new Payment(product, id, Server.Payments.ReceiptPrefix + id) { Payload = kept["payload"].AsText });
    }

    private void Defer(string productId, string payload)
    {
        // Booked before the wait begins, so a game closed within those seconds gets the payment at
        // its next start.
        RoutineHost.instance!.HostRoutine(Approve(Book(productId, payload)));
        listener.OnDeferred(productId);
    }

    private IEnumerator Approve(JsonNode payment)
    {
        yield return Wait.RealSeconds(ApprovalSeconds);
        Deliver(payment);
    }
}
