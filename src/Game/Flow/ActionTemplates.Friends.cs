/*
 * Holds the templates for the two logins, for sending and asking for lives, and for invitations.
 * FriendEvents supplies the event lines that MapEvents spreads into its table, and JoinFriends
 * sets the outcomes of an invitation once the templates exist.
 */
using Noxa.Ui;

namespace Noxa.StateFlow;

/// <summary>Logins, and what friends do for each other.</summary>
public static partial class ActionTemplates
{
    /// <summary>
    /// Success and failure each have a popup of their own here. SignIn below repeats the pattern
    /// and shows the same failure popup through a separate template.
    /// </summary>
    public static readonly FacebookConnect Connect = new()
    {
        LoadingScene = LoadingPopupScene.Name,
        OnSuccess = new InteractivePopup { Popup = ConnectPopups.Connected },
        OnFailure = new InteractivePopup { Popup = ConnectPopups.Failed },
    };

    public static readonly AppleSignInConnect SignIn = new()
    {
        LoadingScene = LoadingPopupScene.Name,
        OnSuccess = new InteractivePopup { Popup = ConnectPopups.SignedIn },
        OnFailure = new InteractivePopup { Popup = ConnectPopups.Failed },
    };

    /// <summary>
    /// Uses the very popup that Connect shows on success, so a change to that popup affects both
    /// connecting and disconnecting. SignOut and SignIn are paired in the same way.
    /// </summary>
    public static readonly FacebookDisconnect Disconnect = new() { Popup = ConnectPopups.Connected };
    public static readonly AppleDisconnect SignOut = new() { Popup = ConnectPopups.SignedIn };

    /// <summary>Tells what connecting is good for, and offers it.</summary>
    public static readonly InteractivePopup SuggestConnecting = new() { Popup = ConnectPopups.PlayWithFriends };

    public static readonly InteractivePopup ShowInbox = new() { Popup = InboxPopup.Name };

    /// <summary>Like the two below, it needs its receivers: see <see cref="FacebookSendRequest.To"/>.</summary>
    public static readonly FacebookSendRequest SendLife = Sending(FacebookSendRequest.Type.Send);

    /// <summary>
    /// Differs from SendLife in its ActionType alone, but has its own failure action, because
    /// Sending builds a new one for each call.
    /// </summary>
    public static readonly FacebookSendRequest SendLifeBack = Sending(FacebookSendRequest.Type.SendBack);
    public static readonly FacebookSendRequest AskForLife = Sending(FacebookSendRequest.Type.Ask);
    public static readonly FacebookLifeSended NoteSentLife = new();

    /// <summary>Lets the player choose whom to ask for a life.</summary>
    public static readonly InteractivePopup ShowAskForLives = new() { Popup = FriendListPopups.Ask };

    /// <summary>
    /// Four events lead to this one template: InviteFriend, MassInviteWithGift, SendInviteMessage
    /// and NativeSharePopup. The reward for an invitation has a separate one that is told once.
    /// </summary>
    public static readonly ShowInvitePopup ShowInvite = new() { Popup = InvitePopups.Invite };
    /// <summary>
    /// Its three unhappy outcomes are missing here because JoinFriends fills them in.
    /// </summary>
    public static readonly FacebookInviteFriends InviteAtNetwork = new() { LoadingScene = LoadingPopupScene.Name };
    public static readonly InteractivePopup ShowLinkCopied = new() { Popup = InvitePopups.Copied };
    public static readonly InteractivePopup SuggestFanpage = new() { Popup = CommunityPopups.Fanpage };

    /// <summary>
    /// MapEvents places these lines above its ignoring ones, which is what lets them take effect.
    /// The popups written inline are created anew with each call, while the named fields are
    /// shared.
    /// </summary>
    private static EventToActionMap.Mapping[] FriendEvents() =>
    [
        new(EventId.ShowNotificationsPopup, ShowInbox),
        new(EventId.ShowFriendCollectionPopup, new InteractivePopup { Popup = FriendPopups.Collection }),
        new(EventId.ShowPlayWithFriendsPopup, SuggestConnecting),
        new(EventId.FriendsBeaten, new FriendBeaten { Popup = FriendPopups.Beaten }),
        new(EventId.FriendsPassed, new FriendBeaten { Popup = FriendPopups.Passed }),
        new(EventId.SendExtraLives, new FacebookSendLives { Popup = FriendListPopups.Send }),
        new(EventId.InviteFriend, ShowInvite),
        new(EventId.MassInviteWithGift, ShowInvite),
        new(EventId.SendInviteMessage, ShowInvite),
        new(EventId.NativeSharePopup, ShowInvite),
        new(EventId.InviteFriendReward, new ShowInvitePopup { Popup = InvitePopups.Reward, IsToldOnce = true }),
        new(EventId.FanpageSuggestionControlEvent, SuggestFanpage),
        new(EventId.ShowSuggestLikeExternalPopup, new InteractivePopup { Popup = CommunityPopups.Like }),
        new(EventId.AddToGroupExternalPopup, new UrlImagePopup { Popup = CommunityPopups.Group }),
        new(EventId.ChatBotSuggestExternalPopup,
            new UrlImagePopup { Popup = CommunityPopups.ChatBot, WebPopup = CommunityPopups.WebChatBot }),
    ];

    /// <summary>
    /// Leaves the receivers open, so they have to be filled in on the copy that is run.
    /// </summary>
    private static FacebookSendRequest Sending(FacebookSendRequest.Type type) => new()
    {
        LoadingScene = LoadingPopupScene.Name,
        ActionType = type,
        OnFailure = new InteractivePopup { Popup = InboxPopup.NotSent },
    };

    /// <summary>
    /// A failed invitation reuses the failure popup of SendLife and so shows InboxPopup.NotSent.
    /// SendLife must have been initialized before this runs, or reading its OnFailure would throw.
    /// </summary>
    private static void JoinFriends() =>
        (InviteAtNetwork.OnNoInternet, InviteAtNetwork.OnNoFacebookConnection, InviteAtNetwork.OnFailure) =
            (ShowNoInternet, SuggestConnecting, SendLife.OnFailure);
}
