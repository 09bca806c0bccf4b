using Noxa.Backend.Events;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>
/// Turns what has happened into what the player sees on the map: a popup from the map's template, filled from the event. Of several that
/// run next, the one queued last runs first.
/// </summary>
public sealed partial class EventProcessor(Flow flow, EventToActionMap map) : IEventProcessor
{
    /// <summary>The player has moved on, which the map shall show before anything else.</summary>
    private bool ProgressEventsOccured;

    /// <summary>A stop for the map's own show is in the queue of this pass.</summary>
    public bool PauseActive { get; set; }

    public bool ProcessEvent(Event e)
    {
        if (Events.Deprecated.Contains(e.Id))
        {
            Logger.Log($"Skipping Event {e.Id} - deprecated");
            return false;
        }
        if (Events.Ignored.Contains(e.Id))
        {
            Logger.Log($"Ignoring Event {e.Id}");
            return false;
        }
        if (map.GetActionForEvent(e.Id) is null) return false;
        SuggestCollectingFriends();
        return Handle(e);
    }

    private static Options? Wishes => Options.instance;

    private static bool IsOnline => Reachability.instance?.InternetReachable == true;

    private bool Handle(Event e) => e switch
    {
        { Id: EventId.SugestNextLevel } => SuggestLevel(),
        { Id: EventId.JustGotAHat } => Queue<NightmareRewardPopup>(e.Id, popup => popup.JustGotHat = true),
        LevelEvent unlocked => ShowUnlockedLevel(unlocked),
        EpisodeEvent completed => Queue<EpisodePopup>(e.Id, popup => popup.Level = new Level(1, completed.EpisodeId, 1)),
        SpecialModeUnlock mode => ShowNightmares(mode),
        FriendEvent { Id: EventId.SendExtraLives } friends => OfferToSendLives(friends),
        FriendEvent friends => ShowFriends(friends),
        ItemEvent items => ShowItems(items),
        OrvioChestEvent chest => TakeChest(chest),
        RocketJourneyEvent journey => StartJourney(journey),
        CoinsEvent news => TakeCoinNews(news),
        CoinsExtraEvent promotion => PromoteCoins(promotion),
        SpecialItemsEvent news => TakeItemNews(news),
        ShowGoldMinePopupEvent => GotGoldMineEvent = true,
        LongEvent offer => ShowOffer(offer),
        AdsEvent ads => OfferAds(ads),
        InviteFriendEvent invitation => ShowInvitation(invitation),
        { Id: EventId.MassInviteWithGift or EventId.SendInviteMessage or EventId.NativeSharePopup } =>
            InviteController.instance?.GetRewards() is { Count: > 0 } && Queue<ShowInvitePopup>(e.Id),
        OrvioTeamEvent news => TakeTeamNews(news),
        OrvioTeamPromoEvent promotion => ShouldShowOrvioTeamPromoPopup |= Team is { IsEnabled: true } && promotion.ShowsPopup(),
        ShowMyProfilePopupEvent => ShouldShowMyProfilePopup = !Platform.IsWeb,
        ShowPushNotificationPopupEvent question => Platform.IsWeb && question.ShowsPopup()
            && Queue<ShowPushNotificationPopup>(e.Id, popup => popup.Url = question.Url ?? ""),
        ImageUrlEvent page => (Platform.IsWeb || e.Id != EventId.AddToGroupExternalPopup)
            && Queue<UrlImagePopup>(e.Id, popup => (popup.Url, popup.BackgroudName) = (page.Url, page.BackgroundImage ?? "")),
        DynamicHintsEvent hints => AddHints(hints),
        { Id: EventId.RewardFromServer30gp } => QueueGold(e.Id, OfferMoreForAd),
        FanpageRewardEvent reward => Queue<ItemPopup>(e.Id, popup =>
        {
            (popup.Product, popup.Amount, popup.RewardState) = (reward.ProductId, reward.Amount, reward.RewardState);
            popup.HideDescription = reward.RewardState == Reward.State.Received;
            popup.IsHeldBack = reward.IsHeldBack;
            HoldBackGold(popup);
        }),
        GoldProductsSetup setup => SetUpShop(setup),
        { Id: EventId.SpecialGoldPackage } => Store.TakesMoney && Queue<GoldBuy>(e.Id),
        SpecialBoostersEvent setup => SetUpBoosterMachine(setup),
        GoldEvent reward => QueueGold(e.Id, popup => popup.Amount = reward.Amount),
        ContentSuggest proposal => Queue<ContentSuggestPopup>(e.Id, popup =>
        {
            Fill(popup, proposal);
            (popup.ImageUrl, popup.Actions) = (proposal.ImageUrl ?? "", proposal.Actions);
            (popup.Button2Text, popup.Url2) = (proposal.Button2 ?? "", proposal.URL2 ?? "");
        }),
        MessageToTheUserEvent message => Queue<MessageToUserPopup>(e.Id, popup => Fill(popup, message)),
        { Id: EventId.RatingSuggestion } => SuggestRating(),
        _ => Queue<FlowAction>(e.Id),
    };

    private static void Fill(MessageToUserPopup popup, MessageToTheUserEvent message)
    {
        (popup.Header, popup.DescriptionText) = (message.Header ?? "", message.Description ?? "");
        (popup.ButtonText, popup.Url) = (message.Button ?? "", message.URL ?? "");
        (popup.Product, popup.Amount) = (message.RewardId, message.Amount);
    }

    /// <summary>Queues a copy of a template, unless that is of another class.</summary>
    private bool Queue<T>(EventId template, Action<T>? fill = null, bool toEnd = false) where T : FlowAction =>
        QueueCopy(map.GetActionForEvent(template) as T, fill, toEnd);

    private bool QueueGold(EventId template, Action<ItemPopup> fill) => Queue<ItemPopup>(template, popup =>
    {
        fill(popup);
        HoldBackGold(popup);
    });

    /// <summary>The map must not show the gold before its popup has: it would count down again.</summary>
    private static void HoldBackGold(ItemPopup popup)
    {
        if (popup.IsGranted) MapUiController.instance?.HoldBackGold(popup);
    }

    private bool QueueCopy<T>(T? template, Action<T>? fill = null, bool toEnd = false) where T : FlowAction
    {
        if (template is null) return false;
        var action = DataAsset.Copy(template);
        fill?.Invoke(action);
        flow.QueueAction(action, toEnd);
        return true;
    }

    /// <summary>What is queued to the end after this waits until the map has shown how the player moves on.</summary>
    private void AddProgressAnimPause()
    {
        if (PauseActive) return;
        PauseActive = true;
        Queue<FlowAction>(EventId.MapProgressAnimation, toEnd: true);
    }
}
