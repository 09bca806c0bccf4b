/*
 * Reports logins, linked networks, friends and team exchanges to the service. Amounts go through
 * Sum, which adds them as value_to_sum, and plain happenings go through Send. Changes in the
 * linked networks use SendNow, so the service's buffer is sent straight after them. A finished
 * Facebook login is the exception: it is told to the service as a social connection, not as a
 * custom event.
 */
using static Noxa.Backend.Internal.ReportFacts;
using static Noxa.Tracking.ReportFields;

namespace Noxa.Backend.Internal;

/// <summary>Logins, friends and the team.</summary>
public sealed partial class DevToDevTrackingProvider
{
    public void FacebookConnect(
        string status, string? error, string? action, string? hash, byte[]? sentData, long responseCode, long requestCallId)
    {
        // Other statuses, such as a failure, leave no trace here, and the error, hash and response
        // code are not passed on.
        if (status == "done") service.SocialNetworkConnect("facebook");
    }

    public void FacebookLoginType(FacebookLoginType type) => Send("technical_facebook_login_type", ("type", type.Type));

    public void NetworkSocialStatus(bool facebook, bool apple) =>
        SendNow("network_social_status", ("facebook", Flag(facebook)), ("apple", Flag(apple)));

    public void PopupNetworkAccounts(string network) => Send("popup_network_accounts", ("network", network));

    public void NetworkSocialLogout(string network) => Send("network_social_logout", ("network", network));

    /// <summary>
    /// The number of networks left is given only for the status "removed"; for any other status
    /// None takes its place in the list.
    /// </summary>
    public void NetworkSocialRemove(string network, string status, int networksLeft) => SendNow("network_social_remove",
        ("network", network), ("status", status), status == "removed" ? ("networks_left", networksLeft) : None);

    public void FriendsSum(int count) => CountFriends("friends_sum", count, least: 0);

    public void FriendsFacebookReal(int count) => CountFriends("friends_facebook_real", count, least: 0);

    /// <summary>
    /// Needs at least one friend, while the two counts above also report zero.
    /// </summary>
    public void OrvioTeamFriendsFacebookExternal(int count) => CountFriends("friends_external", count, least: 1);

    public void OrvioTeamFriendNewsGot(int newsCount, OrvioTeamNewsType newsType, OrvioTeamPlacement placement) =>
        Sum("ot_friend_news_got", newsCount, ("type", newsType.NewsType), ("placement", placement.Placement));

    public void OrvioTeamAsksItem(ProductId id) => Send("ot_asks_item", ("id", Text(id.Id)));

    public void OrvioTeamHelpsSent(ProductId id) => Send("ot_helps_sent", ("id", Text(id.Id)));

    public void OrvioTeamItemGot(ProductId id, int amount) => Sum("ot_item_got", amount, ("id", Text(id.Id)));

    public void OrvioTeamRequestGot(ProductId product, int count, bool multi) =>
        Sum("ot_request_got", count, ("type", ProductHelper.GetProductType(product)), ("multi", Flag(multi)));

    public void OrvioTeamRequestsHave(ProductId product, int count) =>
        Sum("ot_requests_have", count, ("type", ProductHelper.GetProductType(product)));

    /// <summary>
    /// Counts below the given least are dropped. With least 0 a count of 0 is sent as value_to_sum
    /// 0; with least 1 it is not sent.
    /// </summary>
    private void CountFriends(string name, int count, int least)
    {
        if (count >= least) Sum(name, count);
    }
}
