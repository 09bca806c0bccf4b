/*
 * Looks amulets up by product or by type in the array given to the constructor. Each query scans
 * that array anew and keeps its order, which matters because AmuletBoosterManager takes the first
 * entry of a type as the best.
 */
namespace Noxa;

public interface IAmuletBoosterDefinitions
{
    IAmuletBooster? Get(ProductId id);

    IAmuletBooster[] GetAllByType(AmuletBoosterManager.AmuletBoosterType type);

    bool IsAmuletBooster(ProductId id);

    AmuletBoosterManager.AmuletBoosterType[] GetAllTypes();
}

/// <summary>All amulets that there are, the best of each type first.</summary>
public sealed class AmuletBoosterDefinitions(params AmuletBooster[] amuletBoosters) : IAmuletBoosterDefinitions
{
    public static AmuletBoosterDefinitions Shipped { get; } = new(
        new AmuletBooster(ProductId.Amulet, AmuletBoosterManager.AmuletBoosterType.MoveBooster, "Amulet", true,
            "popup.out_of_moves.reminder_amulet"));

    public IAmuletBooster? Get(ProductId id) => Array.Find(amuletBoosters, booster => booster.ProductId == id);

    /// <summary>
    /// Empty for a type without amulets, so callers must allow for no first entry.
    /// </summary>
    public IAmuletBooster[] GetAllByType(AmuletBoosterManager.AmuletBoosterType type) =>
        [.. amuletBoosters.Where(booster => booster.Type == type)];

    public bool IsAmuletBooster(ProductId id) => Get(id) is not null;

    public AmuletBoosterManager.AmuletBoosterType[] GetAllTypes() => [.. amuletBoosters.Select(booster => booster.Type).Distinct()];
}
