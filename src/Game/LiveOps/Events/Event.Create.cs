/*
 * Turns an event id and its data into the matching Event object, also for kept events that
 * LoadFromJson reads back. Create cuts the data down with Shorten, deals with two special kinds,
 * has New pick the class with starting values and lets LoadDataFromJson overwrite them. A kind
 * without a line in New becomes a plain Event, which keeps its id but loses its data, so saving it
 * writes an empty object.
 */
namespace Noxa.Backend.Events;

/// <summary>Which class each kind of event has. Kinds that are not listed have nothing to say but their id.</summary>
public partial class Event
{
    /// <summary>
    /// Holds for each array by itself, at whatever depth: of 1200 items the first 1000 stay.
    /// </summary>
    private const int MostItems = 1000;

    /// <param name="id">Unknown ids are fine.</param>
    /// <param name="data">What the event says; ignored unless it is an object.</param>
    public static Event Create(EventId id, JsonNode data)
    {
        // Has to come before anything reads the data, so that the event classes see only the
        // shortened form. Arrays and objects are built anew, which leaves the caller's own nodes
        // as they were.
        data = Shorten(data);
        // This kind builds itself from the data, so it passes by both New and the LoadDataFromJson
        // call below.
        if (id == EventId.SpecialBoosters) return SpecialBoostersEvent.FromJson(id, data);
        // The id changes before New runs, so the event also carries the new id and is saved under
        // it.
        if (id == EventId.SpecialGoldPackageWithTimer && data.Has(SpecialSaleEvent.ProductsKey)) id = EventId.SpecialSaleEvent;
        // An offer that says anything at all is shown only where it says.
        var result = New(id, visibility: data.IsObject ? "none" : null);
        // Without an object the values given in New stand: EpisodeCompleted keeps episode 0,
        // RewardFromServer30gp an amount of 30. An exception from loading reaches the caller; the
        // constructor of Events guards each kept event, so one that fails doesn't stop the others
        // from loading.
        if (data.IsObject) result.LoadDataFromJson(data);
        return result;
    }

    /// <summary>Whoever sends an event could say so much that the game would lay it out for minutes.</summary>
    private static JsonNode Shorten(JsonNode data)
    {
        if (data.Kind == JsonKind.Text) return StringUtil.Shorten3Dots(data.AsText, StringUtil.LongestText);
        // Take comes before the recursion, so no work goes into items that are dropped.
        if (data.IsArray) return JsonNode.NewArray(data.Items.Take(MostItems).Select(Shorten));
        if (!data.IsObject) return data;
        var shortened = JsonNode.NewObject();
        foreach (var (key, value) in data.Members) shortened[key] = Shorten(value);
        return shortened;
    }

    /// <summary>
    /// Several ids can share a class, which then tells them apart by the id passed on here, as
    /// FanpageRewardEvent does for its state. Only the four sale and promo kinds that take a
    /// visibility receive it.
    /// </summary>
    private static Event New(EventId id, string? visibility) => id switch
    {
        EventId.LevelUnlocked => new LevelEvent(id, Level.Invalid),
        EventId.EpisodeCompleted => new EpisodeEvent(id, 0),
        EventId.SpecialModeUnlock or EventId.UnlimitedNightmareUnlock =>
            new SpecialModeUnlock(id, Level.Invalid, Level.Invalid, ShowOn.Map),
        EventId.FriendsBeaten or EventId.FriendsPassed or EventId.LifeAskFromFriend or EventId.LifeReceiveFromFriend
            or EventId.LifeReceivedBackForAskFromFriend or EventId.SendExtraLives => new FriendEvent(id, []),
        EventId.FriendsCollectionReward => new FanpageRewardEvent(id, [ProductId.ExtraEnergyColletionFriendReward], 1),
        EventId.FanpageRewardReceived or EventId.FanpageRewardAlreadyReceived or EventId.FanpageRewardExpired =>
            new FanpageRewardEvent(id, [], 0),
        EventId.CoinsStartOrContinue or EventId.CoinsEnd or EventId.CoinsReward => new CoinsEvent(id),
        EventId.SpecialItemsStartOrContinue or EventId.SpecialItemsEnd or EventId.SpecialItemsReward => new SpecialItemsEvent(id),
        EventId.InviteFriend => new InviteFriendEvent(id),
        EventId.InviteFriendReward => new InviteFriendRewardEvent(id),
        EventId.GoldProductsSetup => new GoldProductsSetup(id),
        EventId.ItemUnlocked => new ItemEvent(id, []),
        EventId.RewardFromServer30gp => new GoldEvent(id, GoldEvent.UsualReward),
        EventId.RewardFromServerGoldForBoosterTutorial => new GoldEvent(id, 0),
        EventId.NightmareHatsRewardReceived => new NightmareRewardEvent(id, 0),
        EventId.SpecialGoldPackageWithTimer => new SpecialGoldPackageWithTimerEvent(id, visibility),
        EventId.SpecialSaleEvent => new SpecialSaleEvent(id, visibility),
        EventId.CoinsExtraPromo => new CoinsExtraEvent(id, visibility),
        EventId.MobilePromo => new MobilePromoEvent(id, visibility),
        EventId.StarterPackage => new StarterPackageEvent(id),
        EventId.FanpageSuggestionControlEvent => new FanpageSuggestionControlEvent(id),
        EventId.SpecialBoosterUnlocked => new SpecialBoosterItemEvent(id, []),
        EventId.OrvioChestReward => new OrvioChestEvent(id),
        EventId.RocketJourney => new RocketJourneyEvent(id),
        EventId.ChatBotSuggestExternalPopup or EventId.AddToGroupExternalPopup => new ImageUrlEvent(id),
        EventId.AdsToggle => new AdsEvent(id),
        EventId.OrvioTeam => new OrvioTeamEvent(id),
        EventId.OrvioTeamPromo => new OrvioTeamPromoEvent(id),
        EventId.AskForItemSuggestion => new AskForItemSuggestionEvent(id),
        EventId.ShowPushNotificationPopup => new ShowPushNotificationPopupEvent(id),
        EventId.ShowMyProfileEvent => new ShowMyProfilePopupEvent(id),
        EventId.MessageToTheUser => new MessageToTheUserEvent(id),
        EventId.ContentSuggest => new ContentSuggest(id),
        EventId.DynamicHints => new DynamicHintsEvent(id),
        EventId.ShowGoldMinePopup => new ShowGoldMinePopupEvent(id),
        _ => new Event(id),
    };
}
