/*
 * Takes one event at a time and turns it into queued actions or changed state. ProcessEvent drops
 * deprecated, ignored and actionless events, then Handle looks for a handler by the event's exact
 * class and, failing that, decides by its id. Handlers queue through Queue, which copies the
 * template mapped to an id, lets a callback fill the copy and gives it to the flow. One instance
 * can serve several passes, so a flag set by one event is still there for the next unless it is
 * reset.
 */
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

    /// <summary>
    /// The first two checks come before the map is asked, because GetActionForEvent throws for an
    /// id that is not mapped. An event with a null action ends here too, so even a handler that
    /// queues nothing, such as AddHints, needs an action mapped to its event.
    /// </summary>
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

    /// <summary>Who acts on which class of events, as the parameters say. The others only have their screen.</summary>
    private HandlerTable Handlers => field ??= new()
    {
        (LevelEvent unlocked) => ShowUnlockedLevel(unlocked),
        (SpecialModeUnlock mode) => ShowNightmares(mode),
        (ItemEvent items) => ShowItems(items),
        (OrvioChestEvent chest) => TakeChest(chest),
        (RocketJourneyEvent journey) => StartJourney(journey),
        (DynamicHintsEvent hints) => AddHints(hints),
        (SpecialBoostersEvent setup) => SetUpBoosterMachine(setup),
        (GoldProductsSetup setup) => SetUpShop(setup),
        (AdsEvent news) => OfferAds(news),
        (CoinsEvent news) => TakeCoinNews(news),
        (CoinsExtraEvent promotion) => PromoteCoins(promotion),
        (SpecialItemsEvent news) => TakeItemNews(news),
        (SpecialGoldPackageWithTimerEvent package) => ShowPackage(package),
        (SpecialSaleEvent sale) => ShowSale(sale),
        (FriendEvent friends) => ShowFriends(friends),
        (OrvioTeamEvent news) => TakeTeamNews(news),
        (EpisodeEvent completed) => Queue<EpisodePopup>(completed.Id, popup => popup.Level = new Level(1, completed.EpisodeId, 1)),
        (ShowGoldMinePopupEvent _) => GotGoldMineEvent = true,
        (ShowMyProfilePopupEvent _) => ShouldShowMyProfilePopup = !Platform.IsWeb,
        (StarterPackageEvent offer) => IsRunning(offer) && WantsPopup(offer) && Queue<FlowAction>(offer.Id),
        (FanpageSuggestionControlEvent suggestion) => suggestion.OnInit && Queue<FlowAction>(suggestion.Id),
        (MobilePromoEvent promotion) => WantsPopup(promotion) && Queue<MobilePromo>(promotion.Id, popup =>
        {
            (popup.GoogleUrl, popup.AppleUrl) = (promotion.GoogleUrl ?? "", promotion.AppleUrl ?? "");
            // Zero or less leaves the amount that the template has.
            if (promotion.Amount > 0) popup.Amount = promotion.Amount;
        }),
        (InviteFriendEvent invitation) => ShowInvitation(invitation, invitation.ShowsPopup()),
        (InviteFriendRewardEvent reward) => ShowInvitation(reward, isShown: true),
        (OrvioTeamPromoEvent promotion) => ShouldShowOrvioTeamPromoPopup |= Team is { IsEnabled: true } && promotion.ShowsPopup(),
        (ShowPushNotificationPopupEvent question) => Platform.IsWeb && question.ShowsPopup()
            && Queue<ShowPushNotificationPopup>(question.Id, popup => popup.Url = question.Url ?? ""),
        (ImageUrlEvent page) => (Platform.IsWeb || page.Id != EventId.AddToGroupExternalPopup)
            && Queue<UrlImagePopup>(page.Id, popup => (popup.Url, popup.BackgroudName) = (page.Url, page.BackgroundImage ?? "")),
        (FanpageRewardEvent reward) => Queue<ItemPopup>(reward.Id, popup =>
        {
            (popup.Product, popup.Amount, popup.RewardState) = (reward.ProductId, reward.Amount, reward.RewardState);
            popup.HideDescription = reward.RewardState == Reward.State.Received;
            HoldBackGold(popup, reward);
        }),
        (NightmareRewardEvent reward) => QueueGold(reward, popup => popup.Amount = reward.Amount),
        (GoldEvent reward) =>
            QueueGold(reward, reward.Id == EventId.RewardFromServer30gp ? OfferMoreForAd : popup => popup.Amount = reward.Amount),
        (MessageToTheUserEvent message) => Queue<MessageToUserPopup>(message.Id, popup => Fill(popup, message)),
        (ContentSuggest proposal) => Queue<ContentSuggestPopup>(proposal.Id, popup =>
        {
            // Sets the fields shared with a plain message; the lines below add those that only a
            // proposal has.
            Fill(popup, proposal);
            (popup.ImageUrl, popup.Actions) = (proposal.ImageUrl ?? "", proposal.Actions);
            (popup.Button2Text, popup.Url2) = (proposal.Button2 ?? "", proposal.URL2 ?? "");
        }),
    };

    /// <summary>
    /// The class is matched exactly, not by inheritance: NightmareRewardEvent has to have its own
    /// entry, although QueueGold takes it as a GoldEvent. A class without an entry goes to the
    /// switch by id, whose last arm queues whatever action is mapped.
    /// </summary>
    private bool Handle(Event e) => Handlers.TryGetValue(e.GetType(), out var handle) ? handle(e) : e.Id switch
    {
        EventId.SugestNextLevel => SuggestLevel(),
        EventId.JustGotAHat => Queue<NightmareRewardPopup>(e.Id, popup => popup.JustGotHat = true),
        EventId.MassInviteWithGift or EventId.SendInviteMessage or EventId.NativeSharePopup =>
            InviteController.instance?.GetRewards() is { Count: > 0 } && Queue<ShowInvitePopup>(e.Id),
        EventId.SpecialGoldPackage => Store.TakesMoney && Queue<GoldBuy>(e.Id),
        EventId.RatingSuggestion => SuggestRating(),
        _ => Queue<FlowAction>(e.Id),
    };

    /// <summary>
    /// Texts missing from the message become empty, so none of the template's own texts is left in
    /// the popup.
    /// </summary>
    private static void Fill(MessageToUserPopup popup, MessageToTheUserEvent message)
    {
        (popup.Header, popup.DescriptionText) = (message.Header ?? "", message.Description ?? "");
        (popup.ButtonText, popup.Url) = (message.Button ?? "", message.URL ?? "");
        (popup.Product, popup.Amount) = (message.RewardId, message.Amount);
    }

    /// <summary>Queues a copy of a template, unless that is of another class.</summary>
    private bool Queue<T>(EventId template, Action<T>? fill = null, bool toEnd = false) where T : FlowAction =>
        QueueCopy(map.GetActionForEvent(template) as T, fill, toEnd);

    private bool QueueGold(GoldEvent reward, Action<ItemPopup> fill) => Queue<ItemPopup>(reward.Id, popup =>
    {
        // The popup must be filled first, because HoldBackGold may hand it to the map's UI, amount
        // included.
        fill(popup);
        HoldBackGold(popup, reward);
    });

    /// <summary>The map must not show the gold before its popup has: it would count down again.</summary>
    private static void HoldBackGold(ItemPopup popup, Event reward)
    {
        popup.IsHeldBack = reward.IsHeldBack;
        // For a popup that is not granted nothing is held back; the event's modifiers are removed
        // instead.
        if (popup.IsGranted) MapUiController.instance?.HoldBackGold(popup);
        else reward.RemoveModifiers();
    }

    /// <summary>
    /// False means that there was no template: the mapped action is null, or Queue found one of
    /// another class than T. Otherwise the action is in the queue, at the end if toEnd is set.
    /// </summary>
    private bool QueueCopy<T>(T? template, Action<T>? fill = null, bool toEnd = false) where T : FlowAction
    {
        if (template is null) return false;
        // Filling the template itself would leave this event's values in the map for the next one.
        var action = DataAsset.Copy(template);
        fill?.Invoke(action);
        flow.QueueAction(action, toEnd);
        return true;
    }

    /// <summary>What is queued to the end after this waits until the map has shown how the player moves on.</summary>
    private void AddProgressAnimPause()
    {
        // One stop serves however many callers ask; no other is queued until PauseActive is
        // cleared from outside.
        if (PauseActive) return;
        PauseActive = true;
        Queue<FlowAction>(EventId.MapProgressAnimation, toEnd: true);
    }

    /// <summary>
    /// Lets the table above be written as typed lambdas: the compiler takes T from the parameter,
    /// so a lambda with a LevelEvent parameter is stored under typeof(LevelEvent). The cast holds
    /// because Handle looks up the class of the very event it passes on. A second entry for the
    /// same class would throw.
    /// </summary>
    private sealed class HandlerTable : Dictionary<Type, Func<Event, bool>>
    {
        public void Add<T>(Func<T, bool> handle) where T : Event => Add(typeof(T), e => handle((T)e));
    }
}
