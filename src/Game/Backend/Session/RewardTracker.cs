using Noxa.Backend;
using Noxa.Backend.Events;

namespace Noxa;

public sealed class RewardTracker(ITrackingEvents tracking, IAmuletBoosterManager amulets) : IRewardTracker
{
    public static IRewardTracker? instance;

    public void TrackEvent(Event e)
    {
        switch (e)
        {
            case FanpageRewardEvent { Id: EventId.FanpageRewardReceived } reward:
                TrackProduct(reward.ProductId, reward.Amount, RewardSource.EXTERNAL_REWARD);
                break;
            case CoinsEvent { Id: EventId.CoinsReward } coins:
                TrackProducts(coins.Rewards, RewardSource.COINS_REWARD);
                break;
            case SpecialItemsEvent { Id: EventId.SpecialItemsReward } items:
                TrackProducts(items.Rewards, RewardSource.SPECIAL_ITEMS_REWARD);
                break;
            case InviteFriendRewardEvent invitation:
                tracking.InvitationRewardRecived();
                TrackProducts(invitation.Rewards, RewardSource.INVITE_REWARD);
                break;
            case FriendEvent { Id: EventId.LifeReceiveFromFriend or EventId.LifeReceivedBackForAskFromFriend } lives:
                TrackLivesFromFriends(lives.FriendIds.Count());
                break;
            case NightmareRewardEvent { Id: EventId.NightmareHatsRewardReceived } reward:
                tracking.GoldObtained(reward.Amount, RewardSource.NIGHTMARE_REWARD, ProductId.GoldBar);
                break;
        }
    }

    public void TrackProduct(ProductId id, int amount, RewardSource source)
    {
        if (Products.instance?.Get(id) is not { } product) return;
        if (amulets.IsSpecial(id)) tracking.AmuletObtained(amount, source, id);
        else if (ProductHelper.IsGoldProduct(id)) tracking.GoldObtained(amount, source, id);
        else if (ProductHelper.IsLifeProduct(id)) tracking.LivesObtained(amount, source, id);
        else if (ProductHelper.IsImmortalityProduct(product)) tracking.UnlimitedLivesObtained(amount, source, id);
        else if (product.Category == ProductCategory.GameBooster)
            tracking.BoostersObtained(product.Name, product.PricePerItem * amount, source, id);
    }

    private void TrackProducts(IEnumerable<RewardItem> rewards, RewardSource source)
    {
        foreach (var reward in rewards) TrackProduct(reward.Item, reward.Amount, source);
    }

    public void TrackLivesFromFriends(int lives) => tracking.LivesObtained(lives, RewardSource.FRIENDS, ProductId.ExtraEnergy);

    public void TrackRewardReceived(string rewardStatus, string? rewardItem) =>
        tracking.RewardReceived(null, null, rewardStatus, rewardItem);
}
