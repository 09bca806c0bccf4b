namespace Noxa.Backend.Internal;

/// <summary>What the player has in stock, for reports.</summary>
/// <param name="Boosters">Amounts by the products' numbers.</param>
/// <param name="Lives">−1 without a player, as the next two.</param>
/// <param name="MaxLives">Up to here lives come back by themselves.</param>
/// <param name="ImmortalityTimeLeft">Seconds.</param>
public readonly record struct InventoryTrackingData(
    IReadOnlyDictionary<int, int> Boosters, int Lives, int MaxLives, long ImmortalityTimeLeft)
{
    public static InventoryTrackingData Create(PlayerInventory? inventory, IProducts? products, IPlayer? player) => new(
        GetBoosters(inventory, products), player?.Lives ?? -1, player?.MaxLives ?? -1, player?.ImmortalityTimeLeftInSeconds ?? -1);

    public static Dictionary<int, int> GetBoosters(PlayerInventory? inventory, IProducts? products)
    {
        var boosters = new Dictionary<int, int>();
        foreach (var (id, amount) in inventory?.AllItems ?? [])
            if (products?.Get(id) is { } product && ProductHelper.IsAnyBoosterCategory(product.Category)) boosters[id.Id] = amount;
        return boosters;
    }
}
