/*
 * Runs the fortune wheel from two pools of rewards, coloured and golden. SetupRewards must come
 * before PickReward, because it copies one pool in random order into CurrentRewards, from which
 * GetRewards and the draw both work. PickReward hands the reward to the session but uses up no
 * spin; that is left to the caller.
 */
namespace Noxa;

public sealed class OrvioFortune(IPlayerInventoryState inventoryState, ISession session, IConfig config) : IOrvioFortuneState
{
    public static IOrvioFortuneState? instance;

    /// <summary>In minutes.</summary>
    public static readonly IReadOnlyList<RewardItem> DefaultColorRewards =
        [.. Each(ProductId.TimeSpecialBoostersMachine, 10, 20, 30, 40), .. Each(ProductId.Immortality, 10, 20, 30, 40)];

    public static readonly IReadOnlyList<RewardItem> DefaultGoldRewards = [.. Each(ProductId.GoldBar, 40, 45, 50, 55, 60, 65, 70, 100)];

    private readonly Random Random = new(Environment.TickCount);
    /// <summary>
    /// SetPool changes only the pools, so a wheel already laid out stays as it is until the next
    /// SetupRewards.
    /// </summary>
    private IReadOnlyList<RewardItem> ColorRewardsPool = DefaultColorRewards, GoldRewardsPool = DefaultGoldRewards, CurrentRewards = [];

    public bool IsEnabled { get; } = config.GetInt("orvio_fortune.enabled") == 1;

    public bool BoughtFreeSpin { get; set; }

    public bool HasFreeSpins => IsEnabled && inventoryState.GetItemAmount(ProductId.FreeSpin) > 0;

    public IReadOnlyList<RewardItem> GetRewards() => CurrentRewards;

    public void SetPool(bool gold, IReadOnlyList<RewardItem> pool)
    {
        if (gold) GoldRewardsPool = pool;
        else ColorRewardsPool = pool;
    }

    public void SetupRewards(bool gold) => CurrentRewards = [.. (gold ? GoldRewardsPool : ColorRewardsPool).Shuffle()];

    public RewardItem? PickReward()
    {
        // Next(0) returns 0, and that index would throw on an empty list.
        if (CurrentRewards.Count == 0) return null;
        // Each segment is equally likely, one in eight for the default pools, and stays on the
        // wheel for the next draw.
        var reward = CurrentRewards[Random.Next(CurrentRewards.Count)];
        session.AddReward(reward);
        return reward;
    }

    private static IEnumerable<RewardItem> Each(ProductId product, params int[] amounts) =>
        amounts.Select(amount => new RewardItem(product, amount));
}
