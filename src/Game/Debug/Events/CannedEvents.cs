/*
 * Makes sample events on demand. Makers maps an event id to a function that takes this id and
 * returns a new event, and Make looks it up and runs it. Simple events come from Plain, which has
 * no data, or from Saying, which turns a short text into JSON; the rest use constructors or the
 * helpers below. Some helpers also act on the game: Rocket resets the player's progress,
 * Suggestion writes to the download cache, Shop advances a counter and FlyingMachine preloads an
 * ad.
 */
using System.Text.RegularExpressions;
using Noxa.Backend.Events;
using static Noxa.DebugWidgets;
using static Noxa.EventId;

namespace Noxa;

/// <summary>An example of each event, as the server might send it.</summary>
public static class CannedEvents
{
    /// <summary>
    /// Saying takes a word for a key when a colon and a space follow it. The colon in here has no
    /// space after it, so the address passes through unchanged.
    /// </summary>
    private const string Link = "https://example.org/quillmere";
    /// <summary>
    /// The highest level that Rocket sets the player to.
    /// </summary>
    private const int RocketLevel = 400;

    /// <summary>
    /// How many products the shop samples offer, in turn.
    /// </summary>
    private static readonly int[] Counts = [2, 3, 5];

    [PerRun]
    private static int nextCounts;

    /// <summary>
    /// The id is handed in, so that one helper can serve several events, as Friends does. The texts
    /// for Saying are built once with this table but parsed at each call: "all: 110" becomes
    /// {"all": 110}. Since each single quote turns into a double one, no value in them can hold an
    /// apostrophe.
    /// </summary>
    private static readonly Dictionary<EventId, Func<EventId, Event>> Makers = new()
    {
        [LevelUnlocked] = id => new LevelEvent(id, Level.Min),
        [NoLives] = Plain,
        [EventId.SpecialModeUnlock] = id => new Backend.Events.SpecialModeUnlock(id, new Level(2), new Level(13), ShowOn.All),
        [UnlimitedNightmareUnlock] = id => new Backend.Events.SpecialModeUnlock(id, new Level(13), new Level(22), ShowOn.All),
        [EpisodeCompleted] = id => new EpisodeEvent(id, 1),
        [FriendsBeaten] = Friends,
        [FriendsPassed] = Friends,
        [LifeAskFromFriend] = Friends,
        [LifeReceiveFromFriend] = Friends,
        [LifeReceivedBackForAskFromFriend] = Friends,
        [SendExtraLives] = Friends,
        [ItemUnlocked] = id => new ItemEvent(id, Need(Products.instance).AllProducts.Take(2).Select(product => product.Id)),
        [FriendsCollectionReward] = Plain,
        [FanpageRewardReceived] = id => new FanpageRewardEvent(id, [ProductId.ExtraEnergy], 7),
        [FanpageRewardAlreadyReceived] = id => new FanpageRewardEvent(id, [ProductId.GoldBar], 9),
        [FanpageRewardExpired] = id => new FanpageRewardEvent(id, [ProductId.Immortality], 60),
        [MessageToTheUser] = Saying($"header: 'header', button: 'button', url: '{Link}', description: 'description', id: 80, amount: 10"),
        [EventId.ContentSuggest] = Suggestion,
        [CoinsStartOrContinue] =
            id => new CoinsEvent(id, 180, 0, Goals, ["Actual1", "Actual2", "Actual3"], rewardsCount: 3, showRewards: true),
        [CoinsEnd] = id => new CoinsEvent(id, -1, 9, Goals, ["Previous1", "Previous2", "Previous3"], rewardsCount: 4, showRewards: true),
        [CoinsReward] = id => new CoinsEvent(id, rewardItem: Prizes[0], possibleRewards: Prizes, rewardsCount: 5, showRewards: true),
        [CoinsExtraPromo] = Saying("timeleft: 120, modifier: 3, show: 'all'"),
        [SpecialItemsStartOrContinue] = id => new SpecialItemsEvent(id, 180, 0, Goals, rewardsCount: 3, showRewards: true),
        [SpecialItemsEnd] = id => new SpecialItemsEvent(id, -1, 9, Goals, rewardsCount: 4, showRewards: true),
        [SpecialItemsReward] =
            id => new SpecialItemsEvent(id, rewardItem: Prizes[0], possibleRewards: Prizes, rewardsCount: 5, showRewards: true),
        [NightmareHatsRewardReceived] = id => new NightmareRewardEvent(id, 3),
        [EventId.SpecialBoosters] = Saying("target: 4000, amount: 1000, time: 600, startPrice: 20, restorable: true, state: 'Active'"),
        [EventId.FanpageSuggestionControlEvent] = Saying($"places: ['init'], url: '{Link}'"),
        [RewardFromServer30gp] = Plain,
        [SpecialGoldPackageWithTimer] = Saying("timeleft: 100, show: 'all', id: 82, counter: 7"),
        [RocketJourney] = Rocket,
        [ChatBotSuggestExternalPopup] = Saying($"url: '{Link}/news', backgroundName: 'popup_chatbotSuggestion_en.png'"),
        [AddToGroupExternalPopup] = Saying($"url: '{Link}/group', backgroundName: 'popup_group_suggestion_de.png'"),
        [EventId.GoldProductsSetup] = Shop,
        [StarterPackage] = Saying("all: 110"),
        [MobilePromo] = Saying($"urls: {{ google: '{Link}/android', apple: '{Link}/ios' }}, show: 'All', amount: 10"),
        [RatingSuggestion] = Plain,
        [EventId.AdsToggle] = Saying("places: ['noLives']"),
        [GameCompleted] = Plain,
        [ShowNotificationsPopup] = Plain,
        [ShowFriendCollectionPopup] = Plain,
        [ShowSuggestLikeExternalPopup] = Plain,
        [JustGotAHat] = Plain,
        [ShowFlyingBMPopup] = FlyingMachine,
    };

    public static IEnumerable<EventId> Ids => Makers.Keys;

    private static List<int> Goals => [10, 20, 30];

    /// <summary>
    /// A new list at each read, so the rewardItem and the possibleRewards of one event are taken
    /// from two separate lists.
    /// </summary>
    private static List<RewardItem> Prizes => [new(ProductId.GoldBar, 2), new(ProductId.Immortality, 4), new(ProductId.FullLives, 1)];

    /// <summary>
    /// Errors of the maker itself also reach the caller.
    /// </summary>
    public static Event Make(EventId id) =>
        Makers.TryGetValue(id, out var make) ? make(id) : throw new NotImplementedException($"Event {id} not implemented!");

    private static Event Plain(EventId id) => Event.Create(id, JsonNode.Null);

    /// <param name="members">Of a JSON object, with bare keys and single quotes.</param>
    private static Func<EventId, Event> Saying(string members) =>
        id => Event.Create(id, JsonNode.Parse("{" + Regex.Replace(members, @"(\w+): ", "'$1': ").Replace('\'', '"') + "}"));

    /// <summary>Its banner is one of the game's own pictures, as if an earlier proposal had brought it from the web.</summary>
    private static Event Suggestion(EventId id)
    {
        const string Banner = Link + "/banner.jpg";
        // The picture is stored under the same address that the event gives as its img_url, and
        // before the event exists. Reading it throws if the strip of episode 1 is not on the disk.
        DownloadCache.Save(Banner, File.ReadAllBytes(EpisodeTextures.GetStripUrl(1)));
        return Event.Create(id, JsonNode.NewObject(
            ("header", "head"), ("button", "butt"), ("url", Link), ("img_url", Banner), ("description", "desc"),
            ("id", 1), ("amount", 3), ("actions", JsonNode.NewArray(["open"]))));
    }

    /// <summary>
    /// The first two profiles that aren't the player's own. With fewer friends the event names one
    /// or none.
    /// </summary>
    private static FriendEvent Friends(EventId id) =>
        new(id, Need(PlayerProfiles.instance).AllProfiles.Where(friend => friend != Player.instance?.Id).Take(2));

    private static Event Rocket(EventId id)
    {
        var progress = Need(PlayerProgress.instance);
        // Never beyond the player's last level: with a last level of 1200 this is 400, with 55 it
        // stays 55.
        var level = new Level(Math.Min(RocketLevel, progress.LastLevel.ToInt()));
        // This really changes the progress: a player at 1200 is put back to 400. The reset comes
        // first, then the current level is set to the same one, and the event made at the end
        // names it as its beginning.
        progress.DebugResetProgressTo(level, withRocket: false);
        progress.ForceCurrentLevel(level);
        PlayerProgress.ForceProgressEvent();
        return Saying($"begin: {level.ToInt()}")(id);
    }

    private static Event Shop(EventId id)
    {
        // The first call takes 2, the next 3, then 5, and the fourth starts over with 2.
        int count = Counts[nextCounts++ % Counts.Length];
        // Fills up with invalid ids, so that the list has the full count even if the game knows
        // fewer products: one product and a count of 3 give that one and two invalid ones.
        var products = Need(GoldProducts.instance).AllProducts.Concat(Enumerable.Repeat(GoldProductId.Invalid, count)).Take(count);
        return Saying($"show: true, goldProducts: [{string.Join(',', products.Select(product => product.Id))}]")(id);
    }

    private static Event FlyingMachine(EventId id)
    {
        // Asked for before the event is made. Without an ads instance the event is made all the
        // same.
        Ads.instance?.PreloadAd(AdPlaces.FLYING_BM);
        return Plain(id);
    }
}
