namespace Noxa.StateFlow;

/// <summary>Tells what inviting friends brings, or has brought.</summary>
public sealed class ShowInvitePopup : InteractivePopup
{
    public List<RewardItem> Rewards = [];
}
