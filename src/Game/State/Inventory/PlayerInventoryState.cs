/*
 * Holds the amounts in memory and writes them all to the document at each change. AddItem works
 * out the new amount by the product's category and hands it to SetItemAmount, which stores, saves
 * and then tells the listener.
 */
namespace Noxa;

/// <summary>Keeps how many of each booster and one-time item the player owns.</summary>
public sealed class PlayerInventoryState : IPlayerInventoryState
{
    public const string CacheName = "Noxa.PlayerInventory.dat";
    private const string ListKey = "Inventory";
    private const int MaxBoosterAmount = 99;

    private readonly StateDocument Document;
    /// <summary>
    /// Holds only amounts above zero; a missing product counts as none.
    /// </summary>
    private readonly Dictionary<ProductId, int> State = [];
    private IInventoryStateChangeListener? ChangeListener;

    public PlayerInventoryState(IStatePersistence persistence, IBackupPersistence? backup)
    {
        Document = new StateDocument(CacheName, persistence, backup);
        // Entries with an id or amount of zero or less are skipped, and of two with the same id
        // the last wins.
        foreach (var item in Document.Load("Failed to load player inventory cache.")[ListKey])
            if (item["Id"].AsInt > 0 && item["Amount"].AsInt > 0) State[new ProductId(item["Id"].AsInt)] = item["Amount"].AsInt;
    }

    public IEnumerable<InventoryItem> AllItems => State.Select(entry => new InventoryItem(entry.Key, entry.Value));

    public void AddItem(Product? product, int customAmount)
    {
        if (product is null)
        {
            Logger.LogError("Added product can't be null!");
            return;
        }
        bool isBooster = product.Category is ProductCategory.WorldBooster or ProductCategory.GameBooster;
        // Products of other categories are ignored without a message.
        if (!isBooster && product.Category != ProductCategory.OneTimeGameItem) return;
        int amount = customAmount == 0 ? product.Amount : customAmount;
        int current = GetItemAmount(product.Id);
        if (isBooster && amount > 0)
        {
            // 95 and 10 more give 99. An amount already at or above the limit, say 120 from
            // SetItemAmount, is left alone. Adding as long prevents an overflow.
            if (current < MaxBoosterAmount) SetItemAmount(product.Id, (int)Math.Min(MaxBoosterAmount, (long)current + amount));
        }
        else
        {
            // Taking 5 from 3 leaves 0, so SetItemAmount never gets a negative amount from here.
            SetItemAmount(product.Id, (int)Math.Clamp((long)current + amount, 0, int.MaxValue));
        }
    }

    public int GetItemAmount(ProductId productId) => State.GetValueOrDefault(productId);

    public void SetItemAmount(ProductId productId, int amount)
    {
        // Thrown before anything is changed or saved.
        ArgumentOutOfRangeException.ThrowIfNegative(amount);
        if (amount == 0) State.Remove(productId);
        else State[productId] = amount;
        Save();
        // Told last, so that a listener reading the amount sees the new one.
        ChangeListener?.OnInventoryStateChanged(productId);
    }

    public void SetChangeListener(IInventoryStateChangeListener listener) => ChangeListener = listener;

    private void Save() => Document.Save(JsonNode.NewObject((ListKey, JsonNode.NewArray(
        State.Select(entry => JsonNode.NewObject(("Id", entry.Key.Id), ("Amount", entry.Value)))))));
}
