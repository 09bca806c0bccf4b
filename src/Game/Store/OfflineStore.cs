namespace Noxa;

public sealed class OfflineStore : IOfflineStore
{
    public const string CacheName = "Noxa.OfflinePurchases.dat";
    private const string ListKey = "BuyForGoldPurchases";

    private readonly ITime Time;
    private readonly StateDocument Document;
    private readonly List<OfflineProductForGoldPurchase> BuyForGoldPurchases;
    private bool isFirstOnItsWay;

    public OfflineStore(IStatePersistence persistence, ITime time)
    {
        Time = time;
        Document = new StateDocument(CacheName, persistence);
        BuyForGoldPurchases =
            [.. Document.Load("Failed to load local offline store cache.")[ListKey].Items.Select(OfflineProductForGoldPurchase.FromJson)];
    }

    public void AddBuyForGold(ProductId itemId, int amount, int spentGold, JsonNode? order = null)
    {
        BuyForGoldPurchases.Add(new OfflineProductForGoldPurchase(Time.UnixTimestamp, itemId, amount, spentGold, order));
        Save();
    }

    public bool HasPendingBuyForGold() => BuyForGoldPurchases.Count > 0;

    public OfflineProductForGoldPurchase GetPendingBuyForGold()
    {
        isFirstOnItsWay = HasPendingBuyForGold();
        return isFirstOnItsWay ? BuyForGoldPurchases[0] : OfflineProductForGoldPurchase.INVALID;
    }

    public void RemovePendingBuyForGold()
    {
        if (HasPendingBuyForGold()) BuyForGoldPurchases.RemoveAt(0);
        isFirstOnItsWay = false;
        Save();
    }

    public void ResetPendingBuyForGold() => isFirstOnItsWay = false;

    public int CalcSpentGold() => BuyForGoldPurchases.Skip(isFirstOnItsWay ? 1 : 0).Sum(purchase => purchase.SpentGold);

    private void Save() =>
        Document.Save(JsonNode.NewObject((ListKey, JsonNode.NewArray(BuyForGoldPurchases.Select(purchase => purchase.ToJson())))));
}
