/*
 * Passes account connections, shares, invitations and friend counts on to the tracking providers.
 * Each method gives Tell a lambda that repeats the call on the provider with the arguments
 * unchanged. Statuses, modes and network names are free text that is not validated, so a misspelt
 * one reaches the provider as written.
 */
namespace Noxa.Backend;

public sealed partial class TrackingEvents
{
    /// <summary>
    /// The sent data may be null and is not copied: the provider gets the same array, so changing
    /// it after the call could alter what a provider that kept it sees. The response code precedes
    /// the call id, and both are longs.
    /// </summary>
    public void FacebookConnect(
        string status, string? error, string? action, string? hash, byte[]? sentData, long responseCode, long requestCallId) =>
        Tell(provider => provider.FacebookConnect(status, error, action, hash, sentData, responseCode, requestCallId));

    /// <summary>
    /// The measured reachability comes before the one given by the device; both are strings, so the
    /// compiler will not notice a swap.
    /// </summary>
    public void FacebookConnectDetails(
        bool internetReachable, string measuredReachability, string deviceReachability, bool tos, bool google) =>
        Tell(provider => provider.FacebookConnectDetails(internetReachable, measuredReachability, deviceReachability, tos, google));

    public void FacebookInitFaild(bool handled, float initTime) => Tell(provider => provider.FacebookInitFaild(handled, initTime));

    public void FacebookShare(string status, string? source, string? error) =>
        Tell(provider => provider.FacebookShare(status, source, error));

    public void Invite(string link, string mode) => Tell(provider => provider.Invite(link, mode));

    /// <summary>
    /// Independent of Invite, which has the same parameters; sending one does not report the other.
    /// </summary>
    public void RewardInvite(string link, string mode) => Tell(provider => provider.RewardInvite(link, mode));

    public void InvitationRewardRecived() => Tell(static provider => provider.InvitationRewardRecived());

    public void FriendsSum(int count) => Tell(provider => provider.FriendsSum(count));

    public void FriendsFacebookReal(int count) => Tell(provider => provider.FriendsFacebookReal(count));

    public void AvatarDownloadFailed(string url) => Tell(provider => provider.AvatarDownloadFailed(url));

    /// <summary>
    /// The method is named after its parameter's type, which is legal because a method is ignored
    /// where a type is expected.
    /// </summary>
    public void FacebookLoginType(FacebookLoginType type) => Tell(provider => provider.FacebookLoginType(type));

    public void AppleSignInConnect(
        string status, string? error, string? action, string? hash, byte[]? sentData, long responseCode, long requestCallId) =>
        Tell(provider => provider.AppleSignInConnect(status, error, action, hash, sentData, responseCode, requestCallId));

    public void NetworkSocialStatus(bool facebook, bool apple) => Tell(provider => provider.NetworkSocialStatus(facebook, apple));

    public void PopupNetworkAccounts(string network) => Tell(provider => provider.PopupNetworkAccounts(network));

    public void NetworkSocialLogout(string network) => Tell(provider => provider.NetworkSocialLogout(network));

    /// <summary>
    /// The count is of networks remaining after the call, and is worked out by the caller; 0 is
    /// forwarded like any other number.
    /// </summary>
    public void NetworkSocialRemove(string network, string status, int networksLeft) =>
        Tell(provider => provider.NetworkSocialRemove(network, status, networksLeft));
}
