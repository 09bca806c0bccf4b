/*
 * Presents the purchases among the book's open calls as a queue. GetPendingBuyForGold marks the
 * oldest as on its way, then either RemovePendingBuyForGold drops it or ResetPendingBuyForGold
 * lets it wait again. The constructor first moves purchases from the former document into the
 * book.
 */
using Noxa.Backend;

namespace Noxa;

/// <summary>The purchases for gold among the calls that the server has not answered.</summary>
public sealed class OfflineStore : IOfflineStore
{
    /// <summary>Earlier versions kept purchases apart from the other calls.</summary>
    public const string CacheName = "Noxa.OfflinePurchases.dat";
    private const string ListKey = "BuyForGoldPurchases";

    private readonly ITime Time;
    /// <summary>
    /// Lives in memory only, so after a restart every purchase counts as waiting.
    /// </summary>
    private OpenCall? onItsWay;

    public OfflineStore(IStatePersistence persistence, ITime time)
    {
        Time = time;
        Book = new CallBook(persistence);
        var former = new StateDocument(CacheName, persistence);
        var purchases = former.Load("Failed to load local offline store cache.")[ListKey];
        if (purchases.Count == 0) return;
        persistence.Together(() =>
        {
            foreach (var purchase in purchases) Book.Add(Read(purchase));
            // Emptying the former document keeps the next start from adding the same purchases
            // again.
            former.Save(JsonNode.NewObject());
        });
    }

    public CallBook Book { get; }

    /// <summary>
    /// Runs over the book anew at each use, so it follows calls added or removed elsewhere.
    /// </summary>
    private IEnumerable<OpenCall> Purchases => Book.Own.Where(call => call.IsPurchase);

    public void AddBuyForGold(ProductId itemId, int amount, int spentGold) => Book.Add(new OpenCall
    {
        Goods = [new Goods(itemId, amount, Session.ProductSource.ProductPurchase)], SpentGold = spentGold, Timestamp = Time.UnixTimestamp,
    });

    public bool HasPendingBuyForGold() => Purchases.Any();

    public OfflineProductForGoldPurchase GetPendingBuyForGold()
    {
        onItsWay = Purchases.FirstOrDefault();
        // Only a call with exactly one item fits the result; an empty queue gives INVALID.
        return onItsWay is { Goods: [var goods] }
            ? new OfflineProductForGoldPurchase(onItsWay.Timestamp, goods.Product, goods.Amount, onItsWay.SpentGold)
            : OfflineProductForGoldPurchase.INVALID;
    }

    public void RemovePendingBuyForGold()
    {
        if (Purchases.FirstOrDefault() is { } oldest) Book.Remove(oldest);
        onItsWay = null;
    }

    public void ResetPendingBuyForGold() => onItsWay = null;

    /// <summary>
    /// With purchases of 50 and 30 waiting and the first on its way, this gives 30; after a reset
    /// it gives 80.
    /// </summary>
    public int CalcSpentGold() => Purchases.Where(call => call != onItsWay).Sum(call => call.SpentGold);

    /// <summary>An order that may have gone out already goes out again under its own hash.</summary>
    private static OpenCall Read(JsonNode purchase) => new()
    {
        Goods =
        [
            new Goods(
                new ProductId(purchase["ProductId"].AsInt), purchase.Has("Amount") ? purchase["Amount"].AsInt : 1,
                Session.ProductSource.ProductPurchase),
        ],
        SpentGold = purchase["SpentGold"].AsInt,
        Timestamp = purchase["Timestamp"].AsLong,
        Sent = purchase["Order"]["hash"].TextOrNone is { } hash ? new SentCall("", hash, "") : null,
    };
}
