namespace Noxa;

/// <summary>Shows a reward of an event: its icon and how much of it.</summary>
public sealed class CoinsRewardSetter : Component
{
    public ItemSpawner RewardIcon = null!;
    public Text AmountLabel = null!;

    /// <param name="reward">Without one there is nothing to see.</param>
    public void Configure(RewardItem? reward)
    {
        SceneObject.Active = reward is not null;
        if (reward is not null) RewardConfiguratorBase.ShowProduct(RewardIcon, AmountLabel, reward.Item, reward.Amount);
    }

    /// <summary>A copy of the icon sets off for the map's counters.</summary>
    public void SendOff(RewardItem reward)
    {
        var popup = GetComponentInParent<PopupIdentifier>()!.Transform;
        MapHudGatherHelper.GetRewardByProductId(reward.Item, reward.Amount, RewardIcon.IconHolder!, popup, null);
    }
}
