namespace Noxa;

/// <summary>
/// Brings together what the map's counters show and the rewards that fly to them. Whoever grants a reward holds its counter back with a
/// modifier; when the icon lands, the modifier goes and the counter counts on.
/// </summary>
public sealed partial class MapUiController
{
    public enum HudElementType
    {
        Invalid = -1,
        Life,
        Gold,
        Hat,
        Coins,
        SpecialItems,
        GoldMine,
        LevelPoint,
        SpecialSale,
    }

    public static MapUiController? instance;

    private readonly List<MapHudTarget> hudTargets = [];
    private MapHudRewardContainer? Container;

    /// <summary>A product that nobody knows counts as something for the next level.</summary>
    public static HudElementType GetElementType(Product? product)
    {
        if (ProductHelper.IsGoldProduct(product)) return HudElementType.Gold;
        return ProductHelper.IsImmortalityProduct(product) || ProductHelper.IsLifeProduct(product)
            ? HudElementType.Life : HudElementType.LevelPoint;
    }

    public void AddHudTarget(MapHudTarget target)
    {
        if (!hudTargets.Contains(target)) hudTargets.Add(target);
    }

    public void RemoveHudTarget(MapHudTarget target) => hudTargets.Remove(target);

    /// <summary>Where icons of an element land, or nothing while no screen shows it.</summary>
    public Transform? GatherTarget(HudElementType type) =>
        type == HudElementType.Invalid ? null : hudTargets.Find(target => target.Type == type)?.GatherTarget?.Transform;

    public Transform? GatherTarget(Product? product) => GatherTarget(GetElementType(product));

    public List<HudElementType> GetElementTypes() => [.. hudTargets.Select(target => target.Type)];

    public void AddHudContainer(MapHudRewardContainer container)
    {
        if (Container is null) Container = container;
        else Logger.LogError("Overriding hud container!");
    }

    public void RemoveHudContainer() => Container = null;

    public bool HasContainer() => Container is not null;

    /// <summary>Where nothing can be shown, nobody has to wait for it.</summary>
    public bool ContainerAnimationIsDone() => Container?.IsDone() ?? true;

    public bool ContainerHasContent() => Container is { } container && !container.IsEmpty();

    /// <summary>For whoever shows what can be spent: from now on, all that the chest holds of it counts.</summary>
    public void CountGathered(HudElementType element) => Container?.Count(element);

    public void AnimateContainerContent()
    {
        if (ContainerHasContent()) Container!.AnimateContent();
    }

    /// <returns>False when no flight takes place: the caller finishes by itself.</returns>
    public bool GatherToContainer(Product? product, int amount, Transform gather, Animation.BaseAnimator.AnimationEnd? onFinish,
        float defaultScale) =>
        GatherToContainer(GetElementType(product), product?.Id ?? ProductId.Invalid, amount, gather, onFinish, defaultScale);

    /// <inheritdoc cref="GatherToContainer(Product?, int, Transform, Animation.BaseAnimator.AnimationEnd?, float)"/>
    public bool GatherToContainer(
        HudElementType targetType, ProductId productId, int amount, Transform gather, Animation.BaseAnimator.AnimationEnd? onFinish,
        float defaultScale)
    {
        if (Container is null || gather is not RectTransform icon) return false;
        Container.Gather(new MapHudRewardContainer.MapReward(targetType, icon, productId, amount, defaultScale), onFinish);
        return true;
    }

    /// <inheritdoc cref="GatherToContainer(Product?, int, Transform, Animation.BaseAnimator.AnimationEnd?, float)"/>
    public bool GatherMultipleToContainer(
        MapHudRewardContainer.MapReward[] rewards, Animation.BaseAnimator.AnimationEnd? onFinish, float delayBeetwenRewards)
    {
        if (Container is null || rewards.Length == 0) return false;
        for (int i = 0; i < rewards.Length; i++)
            rewards[i] = rewards[i] with { TargetType = GetElementType(Products.instance?.Get(rewards[i].ProductId)) };
        Container.GatherMultiple(rewards, onFinish, delayBeetwenRewards);
        return true;
    }
}
