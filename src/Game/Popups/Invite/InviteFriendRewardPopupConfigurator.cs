namespace Noxa;

/// <summary>Shows what invited friends have brought the player, and lets it fly to the rest.</summary>
public sealed class InviteFriendRewardPopupConfigurator : InviteRewardsConfigurator
{
    private bool AlreadyClicked;

    /// <summary>Who doesn't want to watch the flight clicks again.</summary>
    public void GetReward()
    {
        if (AlreadyClicked || !CanShowAll)
        {
            ClosePopup(null);
            return;
        }
        AlreadyClicked = true;
        var flying = Rewards.Zip(ConfigurableRewards, (reward, slot) => MapHudGatherHelper.CreateMapReward(
            Products.instance!.Get(reward.Item)!, reward.Amount, slot.ItemSpawner.IconHolder!, Transform, 1));
        if (flying.ToArray() is { Length: > 0 } rewards) MapHudGatherHelper.GetRewards(rewards, SceneObject, ClosePopup, 0);
        else ClosePopup(null);
    }

    protected override void Configure(object? action)
    {
        ConfigureCloseButtons(GetReward, includeInactive: false);
        base.Configure(action);
        // The map's counters wait for every reward to land, also for those that will never fly.
        var given = (action as StateFlow.ShowInvitePopup)?.Rewards ?? [];
        foreach (var reward in CanShowAll ? given.Skip(Rewards.Length) : given)
            MapUiController.instance?.Release(reward);
    }

    private void ClosePopup(SceneObject? source)
    {
        if (this.IsAlive()) Actions.CloseThisPopup();
    }
}
