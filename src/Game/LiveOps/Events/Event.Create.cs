namespace Noxa.Backend.Events;

/// <summary>Which class each kind of event has. Kinds that are not listed have nothing to say but their id.</summary>
public partial class Event
{
    /// <param name="id">Unknown ids are fine.</param>
    /// <param name="data">What the event says; ignored unless it is an object.</param>
    public static Event Create(EventId id, JsonNode data)
    {
        if (id == EventId.SpecialBoosters) return SpecialBoostersEvent.FromJson(id, data);
        var result = New(id);
        if (data.IsObject) result.LoadDataFromJson(data);
        return result;
    }

    private static Event New(EventId id) => id switch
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
        EventId.SpecialGoldPackageWithTimer => new SpecialGoldPackageWithTimerEvent(id, null),
        EventId.MessageToTheUser => new MessageToTheUserEvent(id),
        EventId.ContentSuggest => new ContentSuggest(id),
        EventId.DynamicHints => new DynamicHintsEvent(id),
        EventId.ShowGoldMinePopup => new ShowGoldMinePopupEvent(id),
        _ => new Event(id),
    };
}
