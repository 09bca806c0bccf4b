/*
 * Translates between booster types and products in both directions, and uses that to read and
 * write boosters as JSON reward items. TypeToId is the only table kept by hand, and IdToType is
 * derived from it. WriteSetup produces an array of slots, each an array of items, which is the
 * shape that ReadSetup takes.
 */
namespace Noxa;

/// <summary>Which product each booster of the machine is.</summary>
public static class SpecialBoostersMap
{
    /// <summary>
    /// Each product may stand here only once, or building the reverse table throws on the duplicate
    /// key.
    /// </summary>
    private static readonly Dictionary<SpecialBoosterType, ProductId> TypeToId = new()
    {
        [SpecialBoosterType.PermanentStellarField] = ProductId.SpecialBoosterStellarField,
        [SpecialBoosterType.Wand] = ProductId.SpecialBoosterWand,
        [SpecialBoosterType.MagicTornado] = ProductId.SpecialBoosterMagicTornado,
        [SpecialBoosterType.StarBall] = ProductId.SpecialBoosterStarBall,
        [SpecialBoosterType.GoldMixture] = ProductId.SpecialBoosterGoldMixture,
        [SpecialBoosterType.ColorFeathers] = ProductId.SpecialBoosterColorFeathers,
        [SpecialBoosterType.TrippleWand] = ProductId.SpecialBoosterTrippleWand,
        [SpecialBoosterType.Dynamite] = ProductId.SpecialBoosterDynamite,
        [SpecialBoosterType.Bomb] = ProductId.SpecialBoosterBomb,
        [SpecialBoosterType.DoubleStellarField] = ProductId.SpecialBoosterDoubleStellarField,
        [SpecialBoosterType.StrongStellarField] = ProductId.SpecialBoosterStrongStellarField,
        [SpecialBoosterType.StellarCircle] = ProductId.SpecialBoosterStellarCircle,
        [SpecialBoosterType.MeteorCircle] = ProductId.SpecialBoosterMeteorCircle,
        [SpecialBoosterType.EmptySlot] = ProductId.SpecialBoosterEmptySlot,
    };

    /// <summary>
    /// Must stay below TypeToId, because static fields are initialized in the order they are
    /// written.
    /// </summary>
    private static readonly Dictionary<ProductId, SpecialBoosterType> IdToType =
        TypeToId.ToDictionary(pair => pair.Value, pair => pair.Key);

    /// <summary>
    /// An unknown product gives the enum's zero value instead of an exception, so callers can't
    /// tell it from a real match by the result alone.
    /// </summary>
    public static SpecialBoosterType GetTypeFromId(ProductId id) => IdToType.GetValueOrDefault(id);

    public static ProductId GetIdFromType(SpecialBoosterType type) => TypeToId.GetValueOrDefault(type);

    /// <summary>The server names boosters by their products.</summary>
    public static SpecialBoosterDefinition[] ReadBoosters(JsonNode list) =>
        [.. list.Items.Select(RewardItem.FromJson).Select(item => new SpecialBoosterDefinition(GetTypeFromId(item.Item), item.Amount))];

    /// <summary>For each slot what it can draw.</summary>
    public static List<SpecialBoosterDefinition[]>? ReadSetup(JsonNode setup) =>
        setup.IsArray ? [.. setup.Items.Select(ReadBoosters)] : null;

    /// <summary>
    /// A type without an entry is written with the default product.
    /// </summary>
    public static JsonNode WriteSetup(List<SpecialBoosterDefinition[]> setup) => JsonNode.NewArray(setup.Select(
        slot => JsonNode.NewArray(slot.Select(booster => new RewardItem(GetIdFromType(booster.Type), booster.Amount).ToJson()))));
}
