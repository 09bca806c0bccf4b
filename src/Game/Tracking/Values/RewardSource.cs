/*
 * Types the strings that name a reward's origin, so that callers pass a shared instance instead of
 * bare text. The strings don't all follow the field names: GOLD_MINE_REWARD is "gold_mine" and
 * INVITE_REWARD is "rewardForInvite".
 */
namespace Noxa.Backend;

/// <summary>Where a reward comes from, as reports name it.</summary>
public sealed record RewardSource(string Source)
{
    public static readonly RewardSource FRIENDS = new("friends");
    public static readonly RewardSource EXTERNAL_REWARD = new("external_reward");
    public static readonly RewardSource COINS_REWARD = new("coins_reward");
    public static readonly RewardSource SPECIAL_ITEMS_REWARD = new("special_items_reward");
    public static readonly RewardSource ADS_REWARD = new("ads_reward");
    public static readonly RewardSource GOLD_MINE_REWARD = new("gold_mine");
    public static readonly RewardSource GOLD_PACKAGE_PURCHASE = new("gold_package_purchase");
    public static readonly RewardSource NIGHTMARE_REWARD = new("nightmare_reward");
    public static readonly RewardSource ORVIO_TEAM_REWARD = new("orvio_team_reward");
    public static readonly RewardSource INVITE_REWARD = new("rewardForInvite");
    public static readonly RewardSource PROGRESSIVE_SALE = new("progressive_sale");

    /// <summary>
    /// Replaces the text a record would print by itself, "RewardSource { Source = friends }", with
    /// the bare "friends".
    /// </summary>
    public override string ToString() => Source;
}
