/*
 * Pays for a watched ad. OnAdResult calls OnSuccessfulWatch, which tracks the reward, lets Grant
 * hand it to whichever part of the game keeps that kind of product, and queues a popup if there is
 * a template for it. RewardReceived is shared with the rest of the class and keeps a second result
 * from paying again.
 */
using Noxa.Backend;

namespace Noxa.StateFlow;

public sealed partial class WatchAd
{
    private const int SecondsPerMinute = 60;

    private static IPlayerState? PlayerState => Player.instance as IPlayerState;

    /// <summary>An ad reports its success and its end: only the first of them pays.</summary>
    private void OnSuccessfulWatch()
    {
        if (ProductId == ProductId.Invalid || RewardReceived) return;
        // Set before anything is given; it also turns ShouldGetReward false.
        RewardReceived = true;
        TrackRewardObtained();
        Grant();
        if (ShowRewardTemplate is null) return;
        var reward = Copy(ShowRewardTemplate);
        (reward.Product, reward.Amount, reward.AdPlace) = (ProductId, Amount, "");
        (reward.HideDescription, reward.RewardState) = (true, Reward.State.Received);
        // Waits in the queue, so it comes up only after this ad has ended.
        Flow.QueueAction(reward);
    }

    private void Grant()
    {
        if (ProductHelper.IsLifeProduct(ProductId))
        {
            PlayerState?.AddLives(Amount, asExtraLives: true);
            HoldBackCounter(Amount);
        }
        else if (IsEndSwipe)
        {
            AddToInventory();
            // The inventory gets the ad's Amount, the game the product's own: with an ad Amount of
            // 1 and a product Amount of 5, one item and 5 moves. An unknown product gives 0 moves.
            int moves = Products.instance?.Get(ProductId)?.Amount ?? 0;
            Game.instance?.EndSwipeReceived(ProductId, moves);
            TrackingEvents.instance?.ExtraMovesObtained(moves, RewardSource.ADS_REWARD, ProductId);
        }
        else if (ProductHelper.IsImmortalityProduct(ProductId))
        {
            // Minutes become seconds: 30 are passed on as 1800.
            PlayerState?.AddImmortality(Amount * SecondsPerMinute);
            HoldBackCounter(Amount * SecondsPerMinute);
        }
        else if (ProductHelper.IsSpecialProduct(ProductId)) AmuletBoosterManager.Instance?.AddItem(ProductId, Amount);
        // Gold is the server's to give, and a booster of the machine goes straight into the level.
        else if (!ProductHelper.IsSpecialBooster(ProductId) && !ProductHelper.IsGoldProduct(ProductId)) AddToInventory();
    }

    private void AddToInventory()
    {
        if (Products.instance?.Get(ProductId) is { } product) PlayerInventory.instance?.AddItem(product, Amount);
    }

    /// <summary>The counter counts on when the reward's icon has reached it.</summary>
    private void HoldBackCounter(int amount)
    {
        // Without a template no popup is queued, so there is no icon to wait for.
        if (ShowRewardTemplate is not null && MapUiController.instance is { } hud && hud.HasContainer())
            hud.AddModifierFromProduct(ProductId, -amount);
    }

    /// <summary>
    /// Gold is tracked here although Grant leaves it to the server.
    /// </summary>
    private void TrackRewardObtained()
    {
        if (ProductHelper.IsGoldProduct(ProductId) && AdType == AdType.RewardedInterstitial)
            TrackingEvents.instance?.GoldObtainedAdInterstitial(Amount, RewardSource.ADS_REWARD, ProductId);
        else RewardTracker.instance?.TrackProduct(ProductId, Amount, RewardSource.ADS_REWARD);
    }
}
