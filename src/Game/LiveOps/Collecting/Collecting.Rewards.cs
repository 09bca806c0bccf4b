using Noxa.Backend;

namespace Noxa;

/// <summary>Rewards are the player's when their news arrives. Here they wait to be shown, one at a time.</summary>
public abstract partial class Collecting<TIcon>
{
    private readonly List<RewardSet> Rewards = [];

    /// <summary>Those that came before their round. Until it comes they aren't among the others.</summary>
    private readonly List<RewardSet> early = [];

    public bool InventoryHandled { get; set; }

    public bool ShowRewards => CurrentEvent?.News.ShowRewards == true;

    public int GatheredRewardsCount => CurrentEvent?.News.GatheredRewardsCount ?? 0;

    public IEnumerable<RewardItem> PendingRewards => Rewards.Select(set => set.RewardItem!);

    public IReadOnlyList<IReadOnlyList<RewardItem>>? PossibleRewardsToEarn => CurrentEvent?.News.PossibleRewards;

    protected abstract RewardSource Source { get; }

    private bool HasRewards => Rewards.Count > 0;

    public RewardSet? GetFirstRewardSet() => HasRewards ? Rewards[0] : null;

    public RewardItem? GetPossibleReward(int amount) => GetPossibleRewardByIndex(RequirementIndex(amount));

    public RewardItem? GetPossibleRewardByIndex(int index) => PossibleRewardsToEarn?.ElementAtOrDefault(index)?[0];

    public void AddReward(RewardItem reward, IReadOnlyList<RewardItem>? possibleRewards)
    {
        var set = new RewardSet { RewardItem = reward };
        set.PossibleRewards.AddRange(possibleRewards ?? []);
        Rewards.Add(set);
    }

    public void RemoveFirstRewardSet()
    {
        if (GetFirstRewardSet() is not { RewardItem: var (id, amount) } first) return;
        Rewards.RemoveAt(0);
        // The player may have used it up by now.
        if (early.Remove(first)) return;
        if (id == ProductId.GrabberHand || id == ProductId.Shuffle || id == ProductId.GoldTiles)
        {
            if (!InventoryHandled && Services.Products.Get(id) is { } product) Services.Inventory.AddItem(product, amount);
        }
        else if (Services.Amulets.IsSpecial(id) && Services.Amulets.AddItem(id, amount))
        {
            Services.Tracking.AmuletObtained(amount, Source, id);
        }
    }

    protected abstract void AddModifier(MapUiController hud, int amount);

    protected abstract void ClearModifiers(MapUiController hud);

    /// <summary>Without their round nobody can show them, so the counters need not wait.</summary>
    private void ReleaseRewards()
    {
        foreach (var reward in PendingRewards) MapUiController.instance?.Release(reward);
        early.AddRange(Rewards);
        Rewards.Clear();
    }

    private void ShowEarlyRewards()
    {
        foreach (var set in early.Except(Rewards).ToArray())
        {
            MapUiController.instance?.HoldBack(set.RewardItem!);
            Rewards.Add(set);
        }
    }

    private void ClearCounter()
    {
        if (MapUiController.instance is { } hud) ClearModifiers(hud);
    }

    /// <summary>
    /// The map's counter goes on showing the steps whose rewards wait. The sum is for all of them, so it replaces an earlier one.
    /// </summary>
    private void HoldBackCounter()
    {
        if (!HasRewards || !HasCurrentEvent || MapUiController.instance is not { } hud) return;
        int sum = IsExpired ? PrevRequirement() - TotalAmount : 0;
        for (int i = 0, amount = TotalAmount; i < Rewards.Count; i++)
        {
            amount = PrevRequirement(amount) - 1;
            sum += RelativeRequirement(amount);
        }
        ClearModifiers(hud);
        AddModifier(hud, sum);
    }
}
