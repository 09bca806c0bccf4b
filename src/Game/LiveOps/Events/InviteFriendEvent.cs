/*
 * Carries the rewards for inviting friends and the place to show them. The derived event differs
 * in where it is shown by default and in the source its rewards are given as.
 */
namespace Noxa.Backend.Events;

/// <summary>What inviting friends brings.</summary>
public class InviteFriendEvent(EventId id, ShowOn show = ShowOn.None) : ShowPopupBase(id, show)
{
    public override void LoadDataFromJson(JsonNode data)
    {
        // A missing or unknown place keeps the current one, so the constructor's choice stands:
        // None here, Popup for the derived event.
        Show = StringToShowOn(data[ShowKey].TextOrNone, Show);
        Rewards = [.. data["rewards"].Items.Select(RewardItem.FromJson)];
    }

    public override JsonNode SaveDataToJson() => JsonNode.NewObject(
        (ShowKey, Show.ToString().ToLowerInvariant()), ("rewards", JsonNode.NewArray(Rewards.Select(reward => reward.ToJson()))));
}

/// <summary>What invited friends have brought.</summary>
public sealed class InviteFriendRewardEvent(EventId id) : InviteFriendEvent(id, ShowOn.Popup)
{
    public override RewardSource? GivenAs => RewardSource.INVITE_REWARD;
}
