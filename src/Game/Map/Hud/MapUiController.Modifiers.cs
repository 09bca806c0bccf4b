using Noxa.StateFlow;

namespace Noxa;

/// <summary>The amounts by which counters are held back.</summary>
public sealed partial class MapUiController
{
    public enum HudLifeType
    {
        Invalid = -1,
        AddLife,
        Immortality,
        ExtraLife,
    }

    public delegate void HudModifeirsUpdatedCallback();

    /// <summary>Counters keep these lists, so none is ever replaced.</summary>
    private readonly Dictionary<HudElementType, List<HudModifier>> Modifiers = [];

    public static event HudModifeirsUpdatedCallback? OnModifiersUpdated;

    /// <summary>The earliest modifier of a kind.</summary>
    public static HudModifier GetModifier(List<HudModifier> modifiers, int modifierId) =>
        modifiers.Find(modifier => modifier.Id == modifierId);

    public static int GetModiffierType(ProductId productId, HudElementType element) =>
        element == HudElementType.Life && ProductHelper.IsImmortalityProduct(productId)
            ? (int)HudLifeType.Immortality : (int)HudLifeType.AddLife;

    /// <param name="productId">Friends' lives are never held back.</param>
    /// <param name="amount">Negative to hold back; immortality counts in seconds.</param>
    /// <returns>The element that shows the product.</returns>
    public HudElementType AddModifierFromProduct(ProductId productId, int amount)
    {
        var target = GetElementType(Products.instance?.Get(productId));
        if (IsHeldBack(productId)) AddHudModiffier(target, GetModiffierType(productId, target), amount);
        return target;
    }

    public void HoldBack(RewardItem reward) => AddModifierFromProduct(reward.Item, -WorthOf(reward));

    /// <summary>Just this reward: what else is held back goes on waiting for its own show.</summary>
    public void Release(RewardItem reward)
    {
        if (!IsHeldBack(reward.Item)) return;
        var target = GetElementType(Products.instance?.Get(reward.Item));
        var own = new HudModifier(GetModiffierType(reward.Item, target), -WorthOf(reward));
        if (GetModifiers(target).Remove(own)) OnModifiersUpdated?.Invoke();
        else RemoveHudModiffier(target, own.Id);
    }

    public void RemoveHudModiffier(ProductId productId)
    {
        if (!IsHeldBack(productId)) return;
        var target = GetElementType(Products.instance?.Get(productId));
        RemoveHudModiffier(target, GetModiffierType(productId, target));
    }

    /// <summary>The earliest modifier of the kind goes, whatever its amount.</summary>
    public void RemoveHudModiffier(HudElementType target, int modifierId)
    {
        if (!Modifiers.TryGetValue(target, out var list)) return;
        if (GetModifier(list, modifierId) is var earliest && earliest != HudModifier.Empty) list.Remove(earliest);
        OnModifiersUpdated?.Invoke();
    }

    public void AddModifierRemoveGold(int amount) => AddHudModiffier(HudElementType.Gold, 0, -amount);

    /// <summary>Gold that a popup is going to hand over. Whoever announces it first holds it back; nobody does so again.</summary>
    public void HoldBackGold(ItemPopup gift)
    {
        if (gift.IsHeldBack || gift.Amount <= 0 || !HasContainer() || !ProductHelper.IsGoldProduct(gift.Product)) return;
        gift.IsHeldBack = true;
        AddModifierRemoveGold(gift.Amount);
    }

    public void RemoveModifierRemoveGold() => RemoveHudModiffier(HudElementType.Gold, 0);

    public void AddModifierGatheredCoins(int amount) => AddHudModiffier(HudElementType.Coins, 0, amount);

    public void RemoveModifierGatheredCoins() => RemoveHudModiffier(HudElementType.Coins, 0);

    public void AddModifierGatheredSpecialItems(int amount) => AddHudModiffier(HudElementType.SpecialItems, 0, amount);

    public void ClearCoinsModifiers() => GetModifiers(HudElementType.Coins).Clear();

    public void ClearSpecialItemsModifiers() => GetModifiers(HudElementType.SpecialItems).Clear();

    /// <summary>Always the same list for an element.</summary>
    public List<HudModifier> GetModifiers(HudElementType element)
    {
        if (!Modifiers.TryGetValue(element, out var list)) Modifiers.Add(element, list = []);
        return list;
    }

    /// <summary>Rewards count immortality in minutes, its counter in seconds.</summary>
    private static int WorthOf(RewardItem reward) =>
        reward.Amount * (ProductHelper.IsImmortalityProduct(reward.Item) ? TimePeriod.Minute : 1);

    private static bool IsHeldBack(ProductId productId) => productId != ProductId.ExtraEnergyColletionFriendReward;

    private void AddHudModiffier(HudElementType target, int modifierId, int amount)
    {
        GetModifiers(target).Add(new HudModifier(modifierId, amount));
        OnModifiersUpdated?.Invoke();
    }
}
