/*
 * Compares the player with a friend on the last played level and offers ways to tell the friends
 * about it. Configure takes the list from the FriendBeaten action, and all else works from it: the
 * first friend is shown and gets the feed share and the Open Graph story, while invitations go to
 * every friend for whom AddressOf finds an address. Share reports its end through OnFeedFinish,
 * even when nothing was sent.
 */
using Noxa.Backend;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>Shows the player beside the first of the friends whom they have beaten or passed, and offers to let them know.</summary>
public sealed class FriendBeatenConfigurator : PopupConfigurator
{
    public const string BeatenPlace = "friend_beaten", PassedPlace = "friend_passed";

    private const int LongestName = 16;

    public PlayerFrameConfigurator? PlayerFrame, FriendFrame;

    /// <summary>"{0}" is the friend, "{1}" the level.</summary>
    public LocalizedText? Description;

    /// <summary>The buttons that tell; gone when the network reaches none of these friends.</summary>
    public SceneObject? Ways;

    /// <summary>A share is over, or could not begin.</summary>
    public System.Action? OnFeedFinish;

    /// <summary>
    /// The action's own list, not a copy. While it is empty, Tell sends nothing and Share only
    /// calls OnFeedFinish.
    /// </summary>
    private List<PlayerId> friends = [];

    protected override bool CanConfigure =>
        Player.instance is not null && PlayerAvatars.instance is not null && PlayerProfiles.instance is not null;

    /// <summary>
    /// Looked up at each use, so an invitation's title names the level that is current when the
    /// button is pressed.
    /// </summary>
    private static Level Level => LastPlayedLevel.instance?.Level ?? Level.Invalid;

    /// <summary>
    /// Friends without an address drop out: of three friends with one unknown to the network, two
    /// remain.
    /// </summary>
    private string[] Reachable => [.. friends.Select(AddressOf).OfType<string>()];

    public void TrySendGameInvitesBeaten() =>
        Tell(Texts.instance!.Get("social.share.friend_beaten.title").Replace("{0}", $"{Level}"), "social.share.friend_beaten.message");

    public void TrySendGameInvitesPassed() =>
        Tell(Texts.instance!.Get("social.share.friend_passed.title"), "social.share.friend_passed.message");

    public void TrySendFeedShareBeaten() => Share(BeatenPlace);

    public void TrySendFeedSharePassed() => Share(PassedPlace);

    public void TrySendOGFriend(OG.TypeFriend type) =>
        Actions.QueueAction(new OpenGraphFriends { Type = type, FriendId = friends.FirstOrDefault() });

    protected override void Configure(object? action)
    {
        friends = (action as FriendBeaten)?.FriendIds ?? [];
        var (player, friend, scores) = (Player.instance!.Id, friends.FirstOrDefault(), Toplists.instance);
        // Without a known score the player shows 0 but the friend -1; a missing place is -1 for
        // both.
        PlayerFrame?.Configure(player, PlayerProgress.instance?.GetScoreForLevel(Level) ?? 0, scores?.GetPlaceFor(Level, player) ?? -1);
        // An empty list yields a default id, which must not reach the frame.
        if (friend.IsValid)
            FriendFrame?.Configure(friend, scores?.GetScoreFor(Level, friend) ?? -1, scores?.GetPlaceFor(Level, friend) ?? -1);
        else FriendFrame?.SceneObject.Active = false;
        Description.Say(null, StringUtil.Shorten3Dots(PlayerProfiles.instance!.GetFirstNameForId(friend), LongestName) ?? "", $"{Level}");
        Ways?.Active = Facebook.instance?.IsLoggedIn == true && Reachable.Length > 0;
    }

    /// <summary>None for people whom only the game knows.</summary>
    private static string? AddressOf(PlayerId friend) =>
        PlayerProfiles.instance!.GetExtraForId(friend) ? null : PlayerProfiles.instance.GetFacebookIdForId(friend).Id;

    /// <summary>
    /// All recipients go into one request; with none, nothing happens.
    /// </summary>
    private void Tell(string title, string messageKey)
    {
        if (Reachable is { Length: > 0 } recipients)
            Facebook.instance?.InviteSelectedFriends(title, Texts.instance!.Get(messageKey), null, recipients, _ => { });
    }

    private void Share(string place)
    {
        // Only the first friend counts here. If they have no address nothing is shared, even if a
        // later friend has one.
        if (Facebook.instance is not { IsInitialized: true } network || friends.Count == 0 || AddressOf(friends[0]) is not { } friend)
        {
            OnFeedFinish?.Invoke();
            return;
        }
        // Only a missing key is caught, and it still ends the share for whoever waits on
        // OnFeedFinish. Other exceptions pass through.
        try
        {
            network.FeedShare(friend, place, answer =>
            {
                // The answer may come after the popup is gone. It is tracked in any case, but
                // OnFeedFinish is called only while this component lives.
                TrackingEvents.instance?.FacebookShare(answer.Status, place, answer.Error ?? "");
                if (this.IsAlive()) OnFeedFinish?.Invoke();
            });
        }
        catch (KeyNotFoundException error)
        {
            Logger.LogError(error.Message);
            OnFeedFinish?.Invoke();
        }
    }
}
