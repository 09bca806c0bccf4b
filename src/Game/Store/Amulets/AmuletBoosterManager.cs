/*
 * Puts the player's amulets at stake for a level and settles them when it ends. LevelStart moves
 * the best amulet of each type, if it is removable, from the inventory to itemsToRestoreOnWin, and
 * LevelEnd puts it back on success or drops it otherwise. In between, GetAmount still reports the
 * staked amount while the inventory holds none.
 */
namespace Noxa;

public sealed class AmuletBoosterManager(
    IPlayerInventoryState inventory, IAmuletBoosterDefinitions definitions, IPlayerProgressState progress) : IAmuletBoosterManager
{
    public enum AmuletBoosterType
    {
        MoveBooster = 0,
    }

    private const int MostMoves = 15;

    public static IAmuletBoosterManager? Instance;

    private readonly OrderedDictionary<ProductId, int> itemsToRestoreOnWin = [];

    public event Action? OnLevelEnd;

    /// <summary>
    /// Looks only at the first amulet of the type; later ones are not tried when the player lacks
    /// it.
    /// </summary>
    public IAmuletBooster? GetBestByType(AmuletBoosterType type) =>
        definitions.GetAllByType(type) is [var best, ..] && GetAmount(best.GetId()) > 0 ? best : null;

    public bool HasAnyAmuletBooster() => inventory.AllItems.Any(item => item.Amount > 0 && IsSpecial(item.Product));

    public void LevelStart()
    {
        // Cleared before the loop because GetAmount falls back on this list, and a stale stake
        // would pass for an amulet in hand.
        itemsToRestoreOnWin.Clear();
        foreach (var type in definitions.GetAllTypes())
        {
            if (GetBestByType(type) is not { } amulet || !amulet.IsRemovable()) continue;
            itemsToRestoreOnWin[amulet.GetId()] = inventory.GetItemAmount(amulet.GetId());
            inventory.SetItemAmount(amulet.GetId(), 0);
        }
    }

    public void LevelEnd(LevelEndReason reason)
    {
        // One that has come meanwhile may be the better one.
        if (reason == LevelEndReason.Success)
            foreach (var (id, amount) in itemsToRestoreOnWin)
                if (WillGetItem(id, amount)) inventory.SetItemAmount(id, amount);
        // Handlers of OnLevelEnd run after this, so they find the stake settled and GetLostItem
        // null.
        itemsToRestoreOnWin.Clear();
        OnLevelEnd?.Invoke();
    }

    public int GetAmount(ProductId productId) =>
        inventory.GetItemAmount(productId) is > 0 and var held ? held : itemsToRestoreOnWin.GetValueOrDefault(productId);

    public IAmuletBooster? GetLostItem() => itemsToRestoreOnWin.Count > 0 ? definitions.Get(itemsToRestoreOnWin.GetAt(0).Key) : null;

    public bool IsSpecial(ProductId productId) => definitions.IsAmuletBooster(productId);

    public bool AddItem(ProductId productId, int amount)
    {
        // An offer of 20 of ProductId.Amulet is cut to 15, then refused if the inventory has 15
        // already.
        int allowed = productId == ProductId.Amulet ? Math.Min(amount, MostMoves) : amount;
        if (!WillGetItem(productId, allowed)) return false;
        inventory.SetItemAmount(productId, allowed);
        return true;
    }

    public bool WillGetItem(ProductId productId, int amount) => inventory.GetItemAmount(productId) < amount;

    public string GetName(ProductId productId, int amount) => definitions.Get(productId)?.GetName() + amount;

    public string GetName(IAmuletBooster amulet) => GetName(amulet.GetId(), GetAmount(amulet.GetId()));

    public bool IsActiveOn(Level level) => level == progress.CurrentLevel && progress.GetScoreForLevel(level) == 0;
}
