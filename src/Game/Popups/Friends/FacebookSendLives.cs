namespace Noxa.StateFlow;

/// <summary>Offers to send lives to friends.</summary>
public sealed class FacebookSendLives : InteractivePopup
{
    public List<PlayerId> FriendIds = [];
}
