/*
 * Reports logins, sharing, invitations, friends, avatars and team exchanges as app events. Counts
 * and amounts go through Sum and everything else through Send, so they are logged or queued in the
 * same way as other events. TypeOf supplies the product type for the team's item events. Failed
 * avatar downloads are the one case with memory: a set of sources keeps repeated failures from
 * being reported again.
 */
using static Noxa.Backend.Internal.ReportFacts;
using static Noxa.Tracking.ReportFields;

namespace Noxa.Backend.Internal;

/// <summary>Logins, friends and the team.</summary>
public sealed partial class FacebookTrackingProvider
{
    /// <summary>
    /// Sources already reported. It lives as long as the provider and is not cleared here, so with
    /// the two possible sources at most two such events are made.
    /// </summary>
    private readonly HashSet<string> AvatarDownFailSources = [];

    /// <summary>
    /// Takes any status, with error and action passed through IfAny. The hash, the sent data and
    /// the response code are left out of the report.
    /// </summary>
    public void FacebookConnect(
        string status, string? error, string? action, string? hash, byte[]? sentData, long responseCode, long requestCallId) =>
        Send("facebook_connect", ("status", status), IfAny("error", error), IfAny("action", action));

    public void FacebookConnectDetails(
        bool internetReachable, string measuredReachability, string deviceReachability, bool tos, bool google) =>
        Send("facebook_connect_details", ("internetReachable", internetReachable), ("measuredReachability", measuredReachability),
            ("deviceReachability", deviceReachability), ("tos", tos), ("google", google));

    /// <summary>
    /// Rounds to a whole number, with halves going to the even neighbour: 2.5 becomes 2 and 3.5
    /// becomes 4.
    /// </summary>
    public void FacebookInitFaild(bool handled, float initTime) =>
        Send("issue_fb_init_reporting_unknown_state", ("handled", handled), ("initTime", (int)MathF.Round(initTime)));

    public void FacebookLoginType(FacebookLoginType type) => Send("facebook_login_type", ("type", type.Type));

    public void FacebookShare(string status, string? source, string? error) =>
        Send("facebook_share", ("status", status), ("source", source), ("error", error));

    public void Invite(string link, string mode) => Send("invite_sent", ("link", link), ("mode", mode));

    public void RewardInvite(string link, string mode) => Send("reward_invite_sent", ("link", link), ("mode", mode));

    public void InvitationRewardRecived() => Send("invitation_reward_got");

    public void FriendsSum(int count) => CountFriends("friends_sum", count, least: 0);

    public void FriendsFacebookReal(int count) => CountFriends("friends_facebook_real", count, least: 0);

    /// <summary>
    /// One friend is the least worth reporting here, whereas the two counts above accept zero.
    /// </summary>
    public void OrvioTeamFriendsFacebookExternal(int count) => CountFriends("ot_friends_facebook_external", count, least: 1);

    public void AvatarDownloadFailed(string url)
    {
        // The length check matters: every url contains an empty text, so without it an empty
        // setting would make all urls look like the network's. A missing Config or setting gives
        // false.
        bool isOfNetwork = Config.instance?.GetString("facebook.graph_url") is { Length: > 0 } graph && url.Contains(graph);
        // The "/external/" test comes first and wins if both match. An address that fits neither
        // has no source.
        string? source = url.Contains("/external/") ? "backend" : isOfNetwork ? "FB" : null;
        // The null test runs before Add, so unknown sources are neither stored nor sent. Add
        // returns false for a source already in the set, which stops repeats.
        if (source is not null && AvatarDownFailSources.Add(source)) Send("avatar_download_failed", ("source", source));
    }

    public void MyProfileForced(MyProfileForcedStatus status, Level currentLevel) =>
        Send("my_profile_forced", ("status", status.Status), ("current_level", currentLevel.ToInt()));

    public void OrvioTeamIdentityType(OTIdentityType type, Level currentLevel) =>
        Send("ot_identity_type", ("type", type.Type), ("current_level", currentLevel.ToInt()));

    public void OrvioTeamFriendNewsGot(int newsCount, OrvioTeamNewsType newsType, OrvioTeamPlacement placement) =>
        Sum("ot_friend_news_got", newsCount, ("type", newsType.NewsType), ("placement", placement.Placement));

    public void OrvioTeamMapButtonClicked() => Send("ot_map_button_clicked");

    public void OrvioTeamPopupShown(OrvioTeamPlacement placement) => Send("ot_popup_shown", ("placement", placement.Placement));

    public void OrvioTeamAsksItem(ProductId id) => Send("ot_asks_item", ("id", Text(id.Id)), TypeOf(id));

    public void OrvioTeamHelpsSent(ProductId id) => Send("ot_helps_sent", ("id", Text(id.Id)), TypeOf(id));

    public void OrvioTeamItemGot(ProductId id, int amount) => Sum("ot_item_got", amount, ("id", Text(id.Id)), TypeOf(id));

    /// <summary>
    /// Sends the type and count, but not whether it was a multi request; OrvioTeamRequestMultiGot
    /// has its own event name.
    /// </summary>
    public void OrvioTeamRequestGot(ProductId product, int count, bool multi) => Sum("ot_request_got", count, TypeOf(product));

    public void OrvioTeamRequestsHave(ProductId product, int count) => Sum("ot_requests_have", count, TypeOf(product));

    public void OrvioTeamRequestMultiGot(ProductId product, int count) => Sum("ot_request_multi_got", count, TypeOf(product));

    private static ReportField TypeOf(ProductId product) => ("type", ProductHelper.GetProductType(product));

    /// <summary>
    /// The limit is inclusive: a count equal to least is reported, a smaller one is dropped.
    /// </summary>
    private void CountFriends(string name, int count, int least)
    {
        if (count >= least) Sum(name, count);
    }
}
