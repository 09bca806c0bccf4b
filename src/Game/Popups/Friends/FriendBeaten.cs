namespace Noxa.StateFlow;

/// <summary>Shows which friends the player has overtaken.</summary>
public sealed class FriendBeaten : InteractivePopup
{
    public List<PlayerId> FriendIds = [];
}
