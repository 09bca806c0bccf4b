/*
 * Turns rewards into tracking reports and hands out nothing itself. TrackEvent takes a whole
 * event, sends the reports that belong to its type, and then passes the rewards one by one to
 * TrackProduct, which picks the report by the kind of product. The session also calls TrackProduct
 * directly for bought goods.
 */
using Noxa.Backend;
using Noxa.Backend.Events;

namespace Noxa;

public sealed class RewardTracker(ITrackingEvents tracking, IAmuletBoosterManager amulets) : IRewardTracker
{
    public static IRewardTracker? instance;

    public void TrackEvent(Event e)
    {
        if (e is InviteFriendRewardEvent) tracking.InvitationRewardRecived();
        if (e is NightmareRewardEvent { Amount: var gold }) tracking.GoldObtained(gold, RewardSource.NIGHTMARE_REWARD, ProductId.GoldBar);
        if (e is FriendEvent { Id: EventId.LifeReceiveFromFriend or EventId.LifeReceivedBackForAskFromFriend } lives)
            TrackLivesFromFriends(lives.FriendIds.Count());
        // An event without GivenAs stops here: its rewards go unreported, though the reports above
        // are already out.
        if (e.GivenAs is not { } source) return;
        foreach (var (item, amount) in e.Rewards) TrackProduct(item, amount, source);
    }

    public void TrackProduct(ProductId id, int amount, RewardSource source)
    {
        // An id that the product list lacks is skipped silently.
        if (Products.instance?.Get(id) is not { } product) return;
        // The first match decides, so the order counts. Boosters report a value, not only a count:
        // 3 at 20 each give 60.
        if (amulets.IsSpecial(id)) tracking.AmuletObtained(amount, source, id);
        else if (ProductHelper.IsGoldProduct(id)) tracking.GoldObtained(amount, source, id);
        else if (ProductHelper.IsLifeProduct(id)) tracking.LivesObtained(amount, source, id);
        else if (ProductHelper.IsImmortalityProduct(product)) tracking.UnlimitedLivesObtained(amount, source, id);
        else if (product.Category == ProductCategory.GameBooster)
            tracking.BoostersObtained(product.Name, product.PricePerItem * amount, source, id);
    }

    public void TrackLivesFromFriends(int lives) => tracking.LivesObtained(lives, RewardSource.FRIENDS, ProductId.ExtraEnergy);

    public void TrackRewardReceived(string rewardStatus, string? rewardItem) =>
        tracking.RewardReceived(null, null, rewardStatus, rewardItem);
}
