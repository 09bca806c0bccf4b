using Noxa.Backend.Events;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>What an event changes beyond being shown: above all, rewards are the player's at once, whatever the map shows later.</summary>
public abstract partial class Session
{
    protected void HandleSpecificEvent(Event e)
    {
        switch (e)
        {
            case SpecialModeUnlock { Id: EventId.SpecialModeUnlock } unlock:
                services.NightmareMode.Unlock(unlock.From, unlock.To, saveProgress: true);
                break;
            case FanpageRewardEvent reward when reward.Id != EventId.FriendsCollectionReward:
                TakeReward(reward);
                break;
            case CollectingEvent news:
                news.ReplaceRewards(IsUnknown, FallbackProducts.GenericReward);
                if (news.Id is EventId.CoinsReward or EventId.SpecialItemsReward) TakeRewards(news.Rewards);
                break;
            case InviteFriendRewardEvent invitation:
                TakeRewards(invitation.Rewards);
                break;
            case FriendEvent
            {
                Id: EventId.LifeAskFromFriend or EventId.LifeReceiveFromFriend or EventId.LifeReceivedBackForAskFromFriend,
            } mail:
                PutIntoInbox(mail);
                break;
            case StarterPackageEvent package:
                foreach (var (place, _) in package.Visibilities.Where(offer => services.GoldProducts.Get(offer.Value) is null).ToArray())
                    package.RemoveVisibility(place);
                break;
            case AdsEvent ads:
                ToggleAds([.. ads.AdPlaces]);
                break;
            case OrvioTeamEvent news:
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
    }

    /// <summary>The server has booked the lives; here the friends get their thanks, or the life that they ask for.</summary>
    private static void PutIntoInbox(FriendEvent mail)
    {
        new FacebookReceiveRequest
        {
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
            if (services.Ads.GetAdDisplayer(place.Name, ignoreMaxOffers: false, ignoreMaxStarts: false) is not { } displayer) continue;
            services.Tracking.AdAvailable(place.Name);
            if (place is RewardAdPlace) displayer.PreloadAd(place.Name);
        }
    }

    private void TakeRewards(IEnumerable<RewardItem> rewards)
    {
        foreach (var reward in rewards)
            if (!Grant(reward.Item, reward.Amount, 1, ProductSource.Event)) Logger.LogWarning($"Unknown reward item id {reward.Item}");
    }

    /// <summary>The news names the rewards of the whole team; the player gets only their own.</summary>
    private void TakeTournament(OrvioTeamEvent news)
    {
        var other = FallbackProducts.GenericReward;
        foreach (var (player, result) in news.FinishedTournament.ToArray())
        {
            if (result.Reward is not { } reward || ProductHelper.IsGoldProduct(reward.Item)) continue;
            if (IsUnknown(reward))
            {
                Logger.LogWarning($"Can't handle fanpage reward {reward.Item}. Trying to fallback.");
                news.ChangeReward(player, other.Item, other.Amount);
                reward = other;
            }
            if (player == services.Player.Id) Grant(reward.Item, reward.Amount, 1, ProductSource.Event);
        }
        for (int i = 0; i < news.TournamentRewards.Count; i++)
            if (IsUnknown(news.TournamentRewards[i])) news.TournamentRewards[i] = other;
    }

    /// <summary>Friends come as they were at the login. On the map they go on as the news tell.</summary>
    private void MoveFriends(OrvioTeamEvent news)
    {
        foreach (var (friend, won) in news.WonLevelsListByPlayer)
        {
            if (won.Count == 0) continue;
            var reached = new Level(Math.Min(won.Max(level => level.ToInt()) + 1, services.Progress.LastLevel.ToInt()));
            if (reached > services.Profiles.GetProgressForId(friend)) services.Profiles.SetProgress(friend, reached);
        }
    }

    private bool IsUnknown(RewardItem reward) => services.Products.Get(reward.Item) is null;

    /// <summary>Gold comes with the player's account.</summary>
    private void TakeReward(FanpageRewardEvent reward)
    {
        string? item = reward.GetItemJson()?.ToString();
        if (reward.RewardState == Reward.State.Received && !ProductHelper.IsGoldProduct(reward.ProductId)
            && !Grant(reward.ProductId, reward.Amount, 1, ProductSource.Event))
        {
            Logger.LogWarning($"Can't handle fanpage reward {reward.ProductId}. Trying to fallback.");
            var other = FallbackProducts.GenericReward;
            reward.ChangeReward(other.Item, other.Amount);
            Grant(other.Item, other.Amount, 1, ProductSource.Event);
        }
        services.RewardTracker.TrackRewardReceived(reward.RewardState switch
        {
            Reward.State.Expired => "expired",
            Reward.State.AlreadyReceived => "already_received",
            _ => "received",
        }, item);
    }
}
