namespace Noxa;

/// <summary>What a step of the coin event brings: the reward itself where the event tells, else a wrapped gift.</summary>
public sealed class CoinsPrizeSwitcher : Component
{
    public CoinsGiftSetter Gift = null!;
    public CoinsRewardSetter Reward = null!;

    /// <summary>The prize that a player with so many coins gets next; who has all sees the last one.</summary>
    public void Configure(int coinsOnStart)
    {
        var coins = Coins.instance!;
        ShowStep(coins.RequirementIndex(coinsOnStart) is >= 0 and var next ? next : (coins.GetRequirements()?.Count ?? 1) - 1);
    }

    public void ShowStep(int index)
    {
        var reward = Coins.instance is { ShowRewards: true } coins ? coins.GetPossibleRewardByIndex(index) : null;
        Reward.Configure(reward);
        Gift.SceneObject.Active = reward is null;
        if (reward is null) Gift.Configure(index);
    }
}
