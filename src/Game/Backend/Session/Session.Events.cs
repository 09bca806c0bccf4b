using Noxa.Backend.Events;

namespace Noxa;

/// <summary>What an event changes beyond being shown: above all, rewards are the player's at once, whatever the map shows later.</summary>
public abstract partial class Session
{
    protected void HandleSpecificEvent(Event e)
    {
        switch (e)
        {
            case SpecialModeUnlock { Id: EventId.SpecialModeUnlock } unlock:
                services.NightmareMode.Unlock(unlock.From, unlock.To, saveProgress: true);
                break;
            case FanpageRewardEvent reward when reward.Id != EventId.FriendsCollectionReward:
                TakeReward(reward);
                break;
            case CollectingEvent news:
                news.ReplaceRewards(reward => services.Products.Get(reward.Item) is null, FallbackProducts.GenericReward);
                if (news.Id is EventId.CoinsReward or EventId.SpecialItemsReward) TakeRewards(news.Rewards);
                break;
            case InviteFriendRewardEvent invitation:
                TakeRewards(invitation.Rewards);
                break;
        }
    }

    private void TakeRewards(IEnumerable<RewardItem> rewards)
    {
        foreach (var reward in rewards)
            if (!Grant(reward.Item, reward.Amount, 1, ProductSource.Event)) Logger.LogWarning($"Unknown reward item id {reward.Item}");
    }

    /// <summary>Gold comes with the player's account.</summary>
    private void TakeReward(FanpageRewardEvent reward)
    {
        string? item = reward.GetItemJson()?.ToString();
        if (reward.RewardState == Reward.State.Received && !ProductHelper.IsGoldProduct(reward.ProductId)
            && !Grant(reward.ProductId, reward.Amount, 1, ProductSource.Event))
        {
            Logger.LogWarning($"Can't handle fanpage reward {reward.ProductId}. Trying to fallback.");
            var other = FallbackProducts.GenericReward;
            reward.ChangeReward(other.Item, other.Amount);
            Grant(other.Item, other.Amount, 1, ProductSource.Event);
        }
        services.RewardTracker.TrackRewardReceived(reward.RewardState switch
        {
            Reward.State.Expired => "expired",
            Reward.State.AlreadyReceived => "already_received",
            _ => "received",
        }, item);
    }
}
