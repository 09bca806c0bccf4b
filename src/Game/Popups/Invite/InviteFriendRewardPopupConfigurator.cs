namespace Noxa;

/// <summary>Shows what invited friends have brought the player, and lets it fly to the rest.</summary>
public sealed class InviteFriendRewardPopupConfigurator : InviteRewardsConfigurator
{
    private bool AlreadyClicked;

    /// <summary>Who doesn't want to watch the flight clicks again.</summary>
    public void GetReward()
    {
        if (AlreadyClicked)
        {
            ClosePopup(null);
            return;
        }
        AlreadyClicked = true;
        var flying = Rewards.Zip(ConfigurableRewards).Where(pair => pair.Second.ItemSpawner.HasIcon(pair.First.Item)).Select(pair =>
            MapHudGatherHelper.CreateMapReward(
                Products.instance!.Get(pair.First.Item)!, pair.First.Amount, pair.Second.ItemSpawner.IconHolder!, Transform, 1));
        if (flying.ToArray() is { Length: > 0 } rewards) MapHudGatherHelper.GetRewards(rewards, SceneObject, ClosePopup, 0);
        else ClosePopup(null);
    }

    protected override void Configure(object? action)
    {
        ConfigureCloseButtons(GetReward, includeInactive: false);
        base.Configure(action);
    }

    private void ClosePopup(SceneObject? source)
    {
        if (this.IsAlive()) Actions.CloseThisPopup();
    }
}
