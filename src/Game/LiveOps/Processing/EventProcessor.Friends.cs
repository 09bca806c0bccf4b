/*
 * Turns news of friends, invitations and the team into popups. ShowFriends and ShowInvitation
 * queue theirs as the event arrives, while TakeTeamNews only raises a wish that Finish grants
 * later through ShowTeam. AskForProfile has to run after ShowTeam, which may raise the promo wish
 * it takes. The methods that take an event return false when it could not be handled, or an
 * invitation was not to be shown.
 */
using Noxa.Backend;
using Noxa.Backend.Events;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>Friends, invitations and the team.</summary>
public sealed partial class EventProcessor
{
    /// <summary>With so many friends a player has all the lives that friends can add.</summary>
    private const int EnoughFriends = 6;
    private const int LivesWithoutFriends = 5;
    private const int LastLevelAlone = 6;
    private const int InvitationRewards = 2;

    /// <summary>
    /// Static, so a later processor in the same run still knows what was offered.
    /// </summary>
    [PerRun]
    private static bool ShowCollectionFriends, ShowedPlayWithFriends;

    private bool ShouldShowPlayWithFriends, ShouldShowOrvioTeamPopup, ShouldShowOrvioTeamPromoPopup, ShouldShowMyProfilePopup;

    private static IOrvioTeamManager? Team => OrvioTeamManager.instance;

    private static bool HasProfile => MyProfile.Instance?.IsSetup() == true;

    private void SuggestCollectingFriends()
    {
        if (ShowCollectionFriends || !Platform.IsWeb) return;
        // A missing instance makes its comparison false, so the question is asked again next time.
        // With 5 lives, level 7 and 5 friends the popup comes; at level 6, or with 6 friends, it
        // does not.
        ShowCollectionFriends = Player.instance?.MaxLives <= LivesWithoutFriends
            && PlayerProgress.instance?.CurrentLevel.ToInt() > LastLevelAlone
            && PlayerProfiles.instance?.AllNonExtraProfiles.Count < EnoughFriends;
        if (ShowCollectionFriends) Try(() => Queue<FlowAction>(EventId.ShowFriendCollectionPopup));
    }

    /// <summary>Friends without a name cannot be shown, and who has only skipped a level was not beaten in it.</summary>
    private bool ShowFriends(FriendEvent friends)
    {
        if (friends.Id == EventId.SendExtraLives) return OfferToSendLives(friends);
        bool isPassed = friends.Id == EventId.FriendsPassed;
        var known = friends.FriendIds
            .Where(friend => !string.IsNullOrEmpty(PlayerProfiles.instance?.GetNameForId(friend))
                && (isPassed || HasPlayedLastLevel(friend)))
            .ToList();
        // Nobody left to show still counts as handled, hence true.
        if (known.Count == 0) return true;
        if (isPassed) AddProgressAnimPause();
        return Queue<FriendBeaten>(friends.Id, popup => popup.FriendIds = known, toEnd: isPassed);
    }

    /// <summary>
    /// Without a toplist the comparison is false. The score must lie above the one for a skipped
    /// level, not equal it.
    /// </summary>
    private static bool HasPlayedLastLevel(PlayerId friend) => LastPlayedLevel.instance is { } last
        && Toplists.instance?.GetScoreFor(last.Level, friend) > PlayerProgress.LevelSkippedScore;

    private bool OfferToSendLives(FriendEvent friends)
    {
        if (PlayerProfiles.instance is not { } profiles) return false;
        var reachable = friends.FriendIds.Where(friend => profiles.GetFacebookIdForId(friend).IsValid && !profiles.GetExtraForId(friend))
            .ToList();
        return reachable.Count == 0 || Queue<FacebookSendLives>(friends.Id, popup => popup.FriendIds = reachable);
    }

    private bool ShowInvitation(InviteFriendEvent invitation, bool isShown)
    {
        // The controller gets at most two rewards, even if no popup follows; the popup gets the
        // whole list.
        InviteController.instance?.SetRewards([.. invitation.Rewards.Take(InvitationRewards)]);
        return invitation.Rewards.Count > 0 && isShown
            && Queue<ShowInvitePopup>(invitation.Id, popup => popup.Rewards = [.. invitation.Rewards]);
    }

    private bool TakeTeamNews(OrvioTeamEvent news)
    {
        if (Team is not { IsEnabled: true } team) return false;
        // The team must digest the news first, as the state read below depends on it.
        team.HandleEvent(news);
        bool isWorthAPopup = news.ShowsPopup()
            || (team.GetCurrentPlacement() == OrvioTeamPlacement.END_GAME && news.ShowPositionChange
                && team.CanShowTournamentAfterEndGame());
        // A team that has just opened needs neither profile nor connection here; other news needs
        // both. An earlier wish is kept.
        ShouldShowOrvioTeamPopup |= team.HasJustUnlocked || (isWorthAPopup && team.IsUnlocked() && HasProfile && IsOnline);
        // Without a popup to present it, the reward is released right away and without flight; so
        // it is when the team is new.
        if (!ShouldShowOrvioTeamPopup || team.HasJustUnlocked) team.ReleaseReward(willFly: false);
        return true;
    }

    private void ProcessNotification()
    {
        if (Facebook.instance?.IsLoggedIn == true && Requests.instance?.Count > 0) Queue<FlowAction>(EventId.ShowNotificationsPopup);
    }

    private void RemindOfLogin()
    {
        if (!Platform.IsWeb && Wishes?.EverLoggedToFacebook == true && Facebook.instance?.IsLoggedIn == false)
            ShowPlayWithFriends(toEnd: true);
    }

    private void ShowPlayWithFriends(bool toEnd)
    {
        // Before Facebook is ready nothing is marked as shown, so a later call can still succeed.
        // Lowering the wish keeps Finish from asking again after RemindOfLogin.
        if (ShowedPlayWithFriends || Facebook.instance?.IsInitialized != true) return;
        (ShowedPlayWithFriends, ShouldShowPlayWithFriends) = (true, false);
        Queue<FlowAction>(EventId.ShowPlayWithFriendsPopup, toEnd: toEnd);
    }

    private void ShowTeam()
    {
        if (!Take(ref ShouldShowOrvioTeamPopup) || Team is not { } team) return;
        bool isNew = team.HasJustUnlocked;
        // The promo takes the popup's place. HasJustUnlocked is not reset on this way, so the next
        // team news raises the wish again.
        if (isNew && Facebook.instance is not { IsInitialized: true, IsLoggedIn: true })
        {
            ShouldShowOrvioTeamPromoPopup = true;
            return;
        }
        // One popup is enough for ordinary news, but the opening of the team is queued regardless.
        if (!isNew && (flow.HasQueuedAction(typeof(ShowOrvioTeamPopup)) || flow.IsCurrentActionOfType(typeof(ShowOrvioTeamPopup)))) return;
        Queue<ShowOrvioTeamPopup>(EventId.OrvioTeam, popup =>
        {
            popup.TriggeredFromEvent = true;
            if (isNew) popup.SuggestSendAskItem = team.GetAnyReadyItemToAsk();
        }, toEnd: isNew);
        // Reset only once the popup is queued; the popup's setup relies on isNew, which was read
        // before.
        if (isNew) team.ResetJustUnlocked();
    }

    /// <summary>The team needs a name and a picture of the player, and says so before it asks for them.</summary>
    private void AskForProfile()
    {
        bool wantsProfile = Take(ref ShouldShowMyProfilePopup);
        if (wantsProfile) Queue<FlowAction>(EventId.ShowMyProfileEvent);
        // Take stands first so that the promo wish is lowered even when the profile wish alone
        // would do.
        if ((Take(ref ShouldShowOrvioTeamPromoPopup) || wantsProfile) && Team?.IsUnlocked() == true && !HasProfile)
            Queue<FlowAction>(EventId.OrvioTeamPromo);
    }
}
