namespace Noxa.Backend;

public partial interface ITrackingEvents
{
    /// <summary>A step or result of connecting the social network account.</summary>
    void FacebookConnect(
        string status, string? error, string? action, string? hash, byte[]? sentData, long responseCode, long requestCallId)
    { }

    /// <summary>Why a login at a social network may have failed.</summary>
    void FacebookConnectDetails(bool internetReachable, string measuredReachability, string deviceReachability, bool tos, bool google) { }

    /// <param name="handled">The game has finished the start by itself.</param>
    /// <param name="initTime">Seconds that were left for it.</param>
    void FacebookInitFaild(bool handled, float initTime) { }

    /// <summary>A social share attempt and its result.</summary>
    void FacebookShare(string status, string? source, string? error) { }

    /// <summary>An invitation was sent.</summary>
    void Invite(string link, string mode) { }

    /// <summary>An invitation for a reward was sent.</summary>
    void RewardInvite(string link, string mode) { }

    void InvitationRewardRecived() { }

    void FriendsSum(int count) { }

    void FriendsFacebookReal(int count) { }

    /// <summary>A friend's avatar could not be downloaded.</summary>
    void AvatarDownloadFailed(string url) { }

    /// <summary>The kind of social network login in use.</summary>
    void FacebookLoginType(FacebookLoginType type) { }

    void AppleSignInConnect(
        string status, string? error, string? action, string? hash, byte[]? sentData, long responseCode, long requestCallId)
    { }

    void NetworkSocialStatus(bool facebook, bool apple) { }

    /// <summary>The accounts popup was shown.</summary>
    void PopupNetworkAccounts(string network) { }

    /// <summary>The player logged out of a network.</summary>
    void NetworkSocialLogout(string network) { }

    /// <param name="network">Where the account was.</param>
    /// <param name="status">"removed" or "failed".</param>
    /// <param name="networksLeft">Where the player is still logged in.</param>
    void NetworkSocialRemove(string network, string status, int networksLeft) { }
}
