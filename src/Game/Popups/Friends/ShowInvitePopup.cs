namespace Noxa.StateFlow;

/// <summary>Tells what inviting friends brings, or has brought. A build that can invite brings the scene.</summary>
public sealed class ShowInvitePopup : InteractivePopup
{
    public List<RewardItem> Rewards = [];
}
