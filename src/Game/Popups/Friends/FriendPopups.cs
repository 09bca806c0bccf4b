/*
 * Builds three popups: two that set the player beside a friend who was beaten or passed, and one
 * that gathers friends in a row of places. Compare lays out the first two, makes both frames and
 * hands its parts to a FriendBeatenConfigurator, which also supplies the button actions and fills
 * the popup. The third sends its invitations through one ReachabilityController and leaves the
 * counting to FriendCollectionPopupConfigurator.
 */
using Noxa.Assets;
using Noxa.StateFlow;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

/// <summary>The player among their friends.</summary>
public static class FriendPopups
{
    public const string Beaten = "PopupFriendBeaten";
    public const string Passed = "PopupFriendPassed";
    public const string Collection = "PopupFriendCollection";

    /// <summary>So many friends bring a sixth heart.</summary>
    private const int FriendsForAHeart = 5;

    [Scene(Beaten)]
    public static PopupPanel BuildBeaten()
    {
        var configurator = new FriendBeatenConfigurator();
        return Compare("popup.friend_beaten.header", "popup.friend_beaten.description", configurator, OG.TypeFriend.Beaten,
            configurator.TrySendGameInvitesBeaten, configurator.TrySendFeedShareBeaten, FriendBeatenConfigurator.BeatenPlace);
    }

    [Scene(Passed)]
    public static PopupPanel BuildPassed()
    {
        var configurator = new FriendBeatenConfigurator();
        return Compare("popup.friend_passed.header", "popup.friend_passed.description", configurator, OG.TypeFriend.Passed,
            configurator.TrySendGameInvitesPassed, configurator.TrySendFeedSharePassed, FriendBeatenConfigurator.PassedPlace);
    }

    [Scene(Collection)]
    public static PopupPanel BuildCollection()
    {
        // The empty string holds the place of the missing count, and the two in the next text
        // those of friends and places; the configurator puts the numbers in when the popup is
        // filled.
        var description = Explain("popup.friend_collection.description", "");
        var count = Say("popup.friend_collection.count", Lettering.OnBlue with { Size = 30 }, "", "").At(Corner.Middle);
        var bar = Bar(44).Containing(count).FillWidth();
        var way = new ReachabilityController
        {
            OnNetworkNotReachable = ActionTemplates.ShowNoInternet, OnFacebookNotConnected = ActionTemplates.SuggestConnecting,
        };
        // The configurator counts the avatars it finds in the popup, so the number made here is
        // also what the bar runs to: five avatars make "of 5".
        return Popup("popup.friend_collection.header",
                Inset(Row(12, [.. Enumerable.Range(0, FriendsForAHeart)
                    .Select(_ => (Node)Inviting(Avatar(96).GetComponent<Button>()!))]).Fill()).Height(144),
                Row(16, bar, Picture(Pictures.Interface.Heart, 88)), description,
                Inviting(MainButton("popup.friends.invite", 44).Named("Invite").Size(448, 112).With(way)))
            .Closable()
            .FilledBy(new FriendCollectionPopupConfigurator
            {
                ProgressBar = bar, ProgressBarDescription = count.GetComponent<LocalizedText>(),
                Description = description.GetComponent<LocalizedText>(),
            });

        // The controller sits on the invite button but serves the avatars as well. Inviting goes
        // through it, so that a missing network or Facebook connection can lead to the fallback
        // actions set on it.
        Button Inviting(Button it) => it.Does(() => way.RunActionWithFallback(ActionTemplates.InviteAtNetwork)).ClosesPopup();
    }

    /// <summary>
    /// The actions passed as tell and share have to belong to the configurator passed with them,
    /// since that is the one which receives the texts and frames and is filled with the popup.
    /// </summary>
    private static PopupPanel Compare(
        string title, string words, FriendBeatenConfigurator configurator, OG.TypeFriend deed, System.Action tell,
        System.Action share, string place)
    {
        var description = Explain(words, "", "");
        // Only a beaten friend is shown with scores and ranks, so the deed decides the height of
        // the frames, too.
        bool showsScores = deed == OG.TypeFriend.Beaten;
        var ways = Column(16,
            Row(16,
                PictureButton(Pictures.Interface.Mail, "popup.friend_beaten.tell").Named("Tell").FillWidth().Does(tell).ClosesPopup(),
                PictureButton(Pictures.Interface.Share, "story.share").Named("Share").FillWidth().Does(share).NeedsLink(place)),
            PlainButton("popup.friend_beaten.story", 30).Named("Story").Size(448, 88)
                .Does(() => configurator.TrySendOGFriend(deed)).ClosesPopup());
        (configurator.Description, configurator.Ways) = (description.GetComponent<LocalizedText>(), ways.SceneObject);
        (configurator.PlayerFrame, configurator.FriendFrame) = (Frame(isAhead: true, showsScores), Frame(isAhead: false, showsScores));
        // The share button has no ClosesPopup, unlike its neighbours, so the popup is closed here,
        // once the feed is finished.
        configurator.OnFeedFinish = () => configurator.Actions().CloseThisPopup();
        return Popup(title,
                Row(8, configurator.PlayerFrame, Picture(Pictures.Interface.Chevron, 56).Color(Palette.Caption), configurator.FriendFrame),
                description, ways, Onwards().Height(112))
            .Closable().Sounding(Sounds.FeatureNew).FilledBy(configurator);
    }

    private static PlayerFrameConfigurator Frame(bool isAhead, bool showsScore)
    {
        const float Size = 160;
        var frame = Make<PlayerFrameConfigurator>(isAhead ? "Player" : "Friend").Size(248, showsScore ? 328 : 284);
        // Who has no picture yet is a hamster on the map, too.
        frame.Avatar = isAhead
            ? Avatar(Size, Pictures.Interface.AvatarGold, Pictures.Elements.Hamster)
            : Avatar(Size, Pictures.Interface.AvatarLilac);
        frame.Avatar.GetComponent<Button>()!.Interactable = false;
        // The picture takes no click here, so it must not show the pencil.
        frame.Avatar.EditProfileImage!.Active = false;
        // Cleared only after the pencil is switched off, as the line above still needs the
        // reference. Afterwards the avatar has none through which it could show the pencil again.
        frame.Avatar.EditProfileImage = null;
        // Starts asleep and without a sprite, so the ordinary avatar is seen until a large picture
        // is set and woken.
        frame.LargePicture = Picture((Sprite?)null, Size).Named("Large").Fill().Asleep();
        frame.Avatar.AvatarImage!.Containing(frame.LargePicture);
        // A friend's frame passes null where the player's has the crown, so Containing must go on
        // accepting empty entries.
        frame.Containing(
            Inset(), frame.Avatar.At(Corner.Top, 0, 128), isAhead ? Picture(Pictures.Interface.Crown, 80).At(Corner.Top, 0, 36) : null,
            PersonName(216, out frame.FriendNameShortener).At(Corner.Top, 0, 240));
        // Without scores the frame ends here and Score, Rank and RankBadge are not assigned; code
        // that uses them has to allow for that.
        if (!showsScore) return frame;
        frame.Score = Write("", Lettering.Label with { Size = 38, Color = isAhead ? Palette.Score : Palette.Caption })
            .Named("Score").Size(216, 48);
        frame.Rank = Write("", Lettering.Plain with { Size = 26 }).Size(36, 36);
        var badge = Badge(frame.Rank, isAhead ? Pictures.Interface.BadgeOrange : Pictures.Interface.BadgeViolet).Named("Rank").Scale(1.3f);
        frame.RankBadge = badge.SceneObject;
        // The score's offset of 288 lies beyond 284, the height of a frame without scores, which
        // is why a frame that shows them is made 328 high.
        return frame.Containing(frame.Score.At(Corner.Top, 0, 288), badge.At(Corner.Top, -64, 184));
    }
}
