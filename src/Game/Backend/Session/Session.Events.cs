/*
 * Applies what an event changes in the game when the session takes it in. HandleSpecificEvent
 * first acts on the event's type, which may swap rewards for unknown products, and then grants the
 * rewards if GivenAs is set. That order matters, because the grants must meet the swapped rewards.
 * Tournament rewards take a path of their own and are granted in TakeTournament, whatever GivenAs
 * says. Take has tracked the event before this point, and TakeEvents saves the events once all are
 * through.
 */
using Noxa.Backend.Events;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>What an event changes beyond being shown: above all, rewards are the player's at once, whatever the map shows later.</summary>
public abstract partial class Session
{
    /// <summary>
    /// An exception in here ends the handling of this event only: TakeEvents logs it and goes on
    /// with the next one.
    /// </summary>
    protected void HandleSpecificEvent(Event e)
    {
        switch (e)
        {
            case SpecialModeUnlock unlock:
                services.NightmareMode.Unlock(unlock.From, unlock.To, saveProgress: true);
                Options.instance?.HasEarlyNightmares = true;
                break;
            // The excluded id skips Check, and with it the report and the fallback.
            case FanpageRewardEvent { Id: not EventId.FriendsCollectionReward } reward:
                Check(reward);
                break;
            case CollectingEvent news:
                news.ReplaceRewards(IsUnknown, FallbackProducts.GenericReward);
                break;
            case FriendEvent { IsMail: true } mail:
                PutIntoInbox(mail);
                break;
            case StarterPackageEvent package:
                // ToArray finishes the search first, because removing a place while the
                // visibilities are being walked would disturb the walk.
                foreach (var (place, _) in package.Visibilities.Where(offer => services.GoldProducts.Get(offer.Value) is null).ToArray())
                    package.RemoveVisibility(place);
                break;
            case AdsEvent ads:
                ToggleAds([.. ads.AdPlaces]);
                break;
            case OrvioTeamEvent news:
                // Both flags are set together, and only if the news has a popup and no player
                // request is ready.
                if (news.ShowsPopup() && services.Team.GetReadyPlayerRequests() == 0)
                    services.Team.SkipSyncOnMap = services.Team.RequestsFetchNeeded = true;
                TakeTournament(news);
                MoveFriends(news);
                break;
            case AskForItemSuggestionEvent { Item: var wish }:
                if (services.Products.Get(wish.Item) is null)
                    Logger.LogError($"Ask for item suggesting not available product id: {wish.Item}");
                else Options.instance?.AskForItem = wish;
                break;
        }
        // Without GivenAs nothing is granted below, but the changes made above stay.
        if (e.GivenAs is null) return;
        foreach (var (item, amount) in e.Rewards)
        {
            // Gold comes with the player's account.
            if (!ProductHelper.IsGoldProduct(item) && !Grant(item, amount, 1, ProductSource.Event))
                Logger.LogWarning($"Unknown reward item id {item}");
        }
    }

    /// <summary>From there the friends get their thanks, or the life that they ask for.</summary>
    private static void PutIntoInbox(FriendEvent mail)
    {
        new FacebookReceiveRequest
        {
            // The type is found by its distance from the first id, so both enums must keep the
            // same order here: an id 2 after LifeAskFromFriend gives the type 2 after AskForLife.
            RequestType = Requests.Type.AskForLife + (mail.Id - EventId.LifeAskFromFriend), FriendIds = [.. mail.FriendIds],
        }.Start();
        Options.instance?.ShowNotificationPopupOnMapEnter = true;
    }

    private void ToggleAds(AdPlace[] places)
    {
        services.Ads.ToggleAds(places);
        foreach (var place in places)
        {
            if (place is RewardAdPlace) services.Ads.Countdown(place.Name);
            // Without a displayer the place is neither reported nor preloaded, though a reward
            // place has started its countdown by now.
            if (services.Ads.GetAdDisplayer(place.Name, ignoreMaxOffers: false, ignoreMaxStarts: false) is not { } displayer) continue;
            services.Tracking.AdAvailable(place.Name);
            if (place is RewardAdPlace) displayer.PreloadAd(place.Name);
        }
    }

    /// <summary>The news names the rewards of the whole team; the player gets only their own.</summary>
    private void TakeTournament(OrvioTeamEvent news)
    {
        var other = FallbackProducts.GenericReward;
        // Walks a copy, since ChangeReward alters the results on the way.
        foreach (var (player, result) in news.FinishedTournament.ToArray())
        {
            // Gold is left out, as it comes with the account.
            if (result.Reward is not { } reward || ProductHelper.IsGoldProduct(reward.Item)) continue;
            if (IsUnknown(reward))
            {
                Logger.LogWarning($"Can't handle fanpage reward {reward.Item}. Trying to fallback.");
                news.ChangeReward(player, other.Item, other.Amount);
                reward = other;
            }
            // Comes after the swap, so that the player is granted the same reward that the news
            // now names.
            if (player == services.Player.Id) Grant(reward.Item, reward.Amount, 1, ProductSource.Event);
        }
        // An index is needed to replace entries in place.
        for (int i = 0; i < news.TournamentRewards.Count; i++)
            if (IsUnknown(news.TournamentRewards[i])) news.TournamentRewards[i] = other;
    }

    /// <summary>Friends come as they were at the login. On the map they go on as the news tell.</summary>
    private void MoveFriends(OrvioTeamEvent news)
    {
        foreach (var (friend, won) in news.WonLevelsListByPlayer)
        {
            // Max would throw on an empty list.
            if (won.Count == 0) continue;
            // A friend stands one past the highest level won, but never past the last level: wins
            // of 7 and 9 give 10, or 9 if that is the last.
            var reached = new Level(Math.Min(won.Max(level => level.ToInt()) + 1, services.Progress.LastLevel.ToInt()));
            // Progress only moves forward here, so older news cannot set a friend back.
            if (reached > services.Profiles.GetProgressForId(friend)) services.Profiles.SetProgress(friend, reached);
        }
    }

    private bool IsUnknown(RewardItem reward) => services.Products.Get(reward.Item) is null;

    /// <summary>Reports tell what the server has sent.</summary>
    private void Check(FanpageRewardEvent reward)
    {
        services.RewardTracker.TrackRewardReceived(reward.RewardState switch
        {
            Reward.State.Expired => "expired",
            Reward.State.AlreadyReceived => "already_received",
            _ => "received",
        }, reward.GetItemJson()?.ToString());
        // A fallback is needed only for a reward that is given, is not gold and is unknown. The
        // change below must come before the grants in HandleSpecificEvent, which would otherwise
        // meet an item that they cannot hand out.
        if (reward.GivenAs is null || ProductHelper.IsGoldProduct(reward.ProductId) || services.Products.Get(reward.ProductId) is not null)
            return;
        Logger.LogWarning($"Can't handle fanpage reward {reward.ProductId}. Trying to fallback.");
        reward.ChangeReward(FallbackProducts.GenericReward.Item, FallbackProducts.GenericReward.Amount);
    }
}
