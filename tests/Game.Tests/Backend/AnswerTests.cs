/*
 * Feeds made-up answers to the client's session and checks what they do to progress, friends,
 * events, inventory, gold and speed. Most tests call Hear, which sets the server's answer and
 * polls once; tests of AB events use Sync or EndGame instead, since the kind of call matters
 * there. TakeEvents then drains the waiting events into a sorted list that can be compared. The
 * constructor runs anew for each case, so each begins online with 40 levels.
 */
using Noxa.Backend;
using Noxa.Backend.Events;

namespace Noxa.Tests.Backend;

/// <summary>What answers of the server change, and what they must not.</summary>
public class AnswerTests : SessionRun
{
    public AnswerTests()
    {
        IsOnline = true;
        FillUniverse(40);
    }

    [Fact]
    public void TheServersUniverseReplacesTheOldOneAndSetsTheLimit()
    {
        WinLevels(1, 2);
        // One world with two episodes, of two levels and of one, makes three levels in place of
        // the 40. Level(1, 2, 1) is the first of the second episode, and so the third in all.
        Hear("""{"universe":[[[{"scores":[1]},{"scores":[2]}],[{"scores":[3],"timeLock":60}]]]}""");
        Assert.Equal((3, 3), (Progress.LastLevel.ToInt(), Progress.RemoteLevelLimitUncapped.ToInt()));
        Assert.Equal((60, 3), (Universe.GetLevel(new Level(1, 2, 1))!.TimeLock, Universe.GetLevel(new Level(1, 2, 1))!.Scores[0]));
    }

    [Fact]
    public void ProgressOfOtherDevicesAddsToThePlayersOwn()
    {
        // The best of both sides counts, value by value: 250 points from here beat 100, three
        // stars come from the server, and the nightmare won here survives the server's "false".
        // Level 2 was won elsewhere, so the current level is 3.
        Progress.WinLevel(Level.Min, 250, nightmareWon: true, false);
        Hear("""
            {"progress":[{"levelId":1,"episodeId":1,"score":100,"stars":3,"nightmare":false},
                         {"levelId":2,"episodeId":1,"score":500,"stars":2}]}
            """);
        Assert.Equal((250, 3, true),
            (Progress.GetScoreForLevel(Level.Min), Progress.GetStarsForLevel(Level.Min), Progress.IsLevelWonOnNightmare(Level.Min)));
        Assert.Equal(3, Progress.CurrentLevel.ToInt());
    }

    [Theory]
    [InlineData("{}", Result.Finished)]
    [InlineData("", Result.Failed)]
    [InlineData("<html>Welcome to our hotel</html>", Result.Failed)]
    public void OnlyTheServersOwnAnswerTakesTheGoldMineAway(string answer, Result expected)
    {
        // A hotel's login page arrives as a proper reply too, so a reply alone must not count as
        // success. The empty object is enough, since it can be read as an answer.
        Server.Answer = _ => new Reply(answer);
        Assert.Equal(expected, Ask(reply => Api.GoldMine(collect: false, reply)));
    }

    [Fact]
    public void FriendsComeAndGoWithTheServersList()
    {
        // The player's own profile is in the same list, so it is filtered out below when friends
        // are compared.
        Profiles.CreatePlayerProfile(Player.Id, 1);
        Hear("""
            {"profiles":[{"id":8,"facebookId":"80","name":"Ann Lee","extra":true,"hatCount":null,
                          "currentLevels":[{"levelId":4,"episodeId":1,"worldId":1}]},
                         {"id":9,"facebookId":"90","name":"Bob"}]}
            """);
        // Bob is a friend of the social network, where nobody is logged in.
        Assert.Equal([8], Profiles.AllProfiles.Where(id => id != Player.Id).Select(id => id.Id));
        Assert.Equal((4, null), (Profiles.GetProgressForId(new PlayerId(8)).ToInt(), Profiles.GetHatCountForId(new PlayerId(8))));
        // The list holds levels won since the login: the highest is 6, so the friend now stands at
        // 7, whatever the order. The entry for 9 has no profile to go to and must do no harm.
        Hear("""{"events":[{"id":320,"data":{"since_login":{"8":[6,5],"9":[20]}}}]}""");
        Assert.Equal(7, Profiles.GetProgressForId(new PlayerId(8)).ToInt());
        // An older win must not set the friend back, so 7 stays.
        Hear("""{"events":[{"id":320,"data":{"since_login":{"8":[2]}}}]}""");
        Assert.Equal(7, Profiles.GetProgressForId(new PlayerId(8)).ToInt());
        Hear("""{"profiles":[]}""");
        Assert.DoesNotContain(new PlayerId(8), Profiles.AllProfiles);
    }

    [Fact]
    public void ANameWithoutEndIsCut()
    {
        // The 700,000 letters may be cut to any length from 1 to 200; the exact limit isn't fixed
        // here.
        Hear($$"""{"profiles":[{"id":8,"facebookId":"80","name":"{{new string('n', 700_000)}}","extra":true}]}""");
        Assert.InRange(Profiles.GetNameForId(new PlayerId(8))!.Length, 1, 200);
    }

    [Fact]
    public void TestsChangeEventsBeforeAnybodyReadsThem()
    {
        // Event 180 is in the server's answer with empty data and gets its amount from the tests.
        // Event 107 isn't in it and appears only through "canBeAdded".
        const string Tests = """
            "abtests":{
              "b":{"group":2,"data":{"events":[{"id":180,"data":{"amount":70},"onEndGame":true},
                                               {"id":107,"data":{"episodeId":9},"canBeAdded":true,"onlyOnce":true}]},
                   "stats":{"gold":"{player.gold}","odd":"{nobody.knows}"}},
              "a":{"data":{"events":[{"id":180,"data":{"amount":60}}],"game":{"x":1}}}}
            """;
        Server.Answer = _ => new Reply("{" + Tests + ""","events":[{"id":180,"data":{}}]}""");
        Sync();
        // "a" was entered first, so "b" holds.
        Assert.Equal([(EventId.EpisodeCompleted, 9), (EventId.RewardFromServer30gp, 70)], TakeEvents());
        Assert.Equal((2, 0), (ABTests.GetAll()["b"].Group, ABTests.GetAll()["b"].Stats.Count));

        // Event 107 was marked "onlyOnce", so a second answer must not bring it again; only the
        // new event 181 is left.
        Server.Answer = _ => new Reply("""{"events":[{"id":181}]}""");
        Sync();
        Assert.Equal([(EventId.RewardFromServerGoldForBoosterTutorial, 0)], TakeEvents());
    }

    [Fact]
    public void WhatATestChangesInAWinTheNextLossDoesNotKnow()
    {
        const string Tests = """
            "abtests":{"a":{"data":{"events":[{"id":107,"data":{"episodeId":1},"canBeAdded":true,"onEndGame":true},
                                              {"id":107,"data":{"episodeId":2},"onWin":true}]}}}
            """;
        Hear("{" + Tests + "}");
        // The win has to come first: its "onWin" data turns episode 1 into 2, and the loss after
        // it must find 1 again. That fails if the change is written into the stored test instead
        // of being made for this one answer.
        foreach (var (isWon, episode) in ((bool, int)[])[(true, 2), (false, 1)])
        {
            Server.Answer = _ => new Reply($$"""{"win":{{(isWon ? "true" : "false")}},"events":[]}""");
            // The arguments are the same in both rounds; only "win" in the server's answer tells
            // them apart.
            Api.EndGame(Level.Min, Level.Min, false, LevelEndReason.Success, 1, 0, 0, false, true, false, null);
            // EndGame gets no callback here, so the arrival of the event shows that the answer is
            // in. This works in the second round because TakeEvents has emptied the queue.
            WaitUntil(() => Events.HasEvent(EventId.EpisodeCompleted));
            Assert.Equal([(EventId.EpisodeCompleted, episode)], TakeEvents());
        }
    }

    [Theory]
    [InlineData("""{"id":142}""", 1)]
    [InlineData("""{"id":143,"data":{"ids":[110],"amount":2}}""", 2)]
    public void ALifeFromFriendsIsALife(string gift, int lives)
    {
        // The gift needs a product of this kind to turn into lives, so it is registered first,
        // worth one life. The player begins with 5, so the second case ends at 7.
        Products.Set(ProductId.ExtraEnergyColletionFriendReward, ProductCategory.LifeItem, "friendEnergy", 0, 1, Level.Invalid, false);
        Hear($$"""{"events":[{{gift}}]}""");
        Assert.Equal(5 + lives, Player.Lives);
    }

    [Fact]
    public void AnEventThatNobodyCanReadAndANumberForANameInTheShopCostNoGift()
    {
        // The "2" is a number where a name belongs, and 99999999999 is too large for an int. Both
        // entries must be marked as faulty instead of throwing, or the gift that stands after them
        // in the list would be lost.
        const string Shop = """{"layout":{"layout":[{"type":"2","layout":"Long"},{"type":"normal","layout":"99999999999"}]}}""";
        Products.Set(ProductId.ExtraEnergyColletionFriendReward, ProductCategory.LifeItem, "friendEnergy", 0, 1, Level.Invalid, false);
        Hear($$"""{"events":[7,{"id":200,"data":{{Shop}}},{"id":142}]}""");
        Assert.Equal(6, Player.Lives);
        var setup = (GoldProductsSetup)Event.Create(EventId.GoldProductsSetup, JsonNode.Parse(Shop));
        Assert.Equal([true, true], setup.Layout.Select(entry => entry.HasErrors));
    }

    /// <summary>Rewards don't wait for the map to show them, and what this version lacks becomes time without losing lives.</summary>
    [Theory]
    [InlineData("""{"id":143,"data":{"ids":[1],"amount":2}}""", 2, 0)]
    [InlineData("""{"id":143,"data":{"ids":[9999],"amount":2}}""", 0, 600)]
    [InlineData("""{"id":144,"data":{"ids":[1],"amount":2}}""", 0, 0)]
    [InlineData("""{"id":153,"data":{"rewards":[{"id":1,"amount":3},{"id":9999,"amount":1}]}}""", 3, 600)]
    [InlineData("""{"id":151,"data":{"rewards":[{"id":1,"amount":3}]}}""", 0, 0)]
    [InlineData("""{"id":212,"data":{"rewards":[{"id":1,"amount":5}]}}""", 5, 0)]
    [InlineData("""{"id":313,"data":{"rewards":[{"id":1,"amount":4}]}}""", 4, 0)]
    public void RewardsOfTheServerAreThePlayersAtOnce(string reward, int boosters, int secondsWithoutLoss)
    {
        // Product 9999 is left unregistered on purpose, to play what this version lacks: it
        // becomes 600 seconds, whether the amount is 2 or 1. Events 144 and 151 give nothing on
        // arrival, unlike the others.
        var booster = new ProductId(1);
        Products.Set(booster, ProductCategory.GameBooster, "magicWand", 10, 1, Level.Invalid, false);
        Products.Set(ProductId.Immortality, ProductCategory.ImmortalityItem, "immortality", 20, 60, Level.Invalid, false);
        Hear($$"""{"events":[{{reward}}]}""");
        Assert.Equal((boosters, secondsWithoutLoss), (Inventory.GetItemAmount(booster), Player.ImmortalityTimeLeftInSeconds));
    }

    [Fact]
    public void GoldSpentOfflineIsTakenOffWhatTheServerKnows()
    {
        // The server doesn't know of 20 + 30 spent offline, so its 100 shows as 50.
        OfflineStore.AddBuyForGold(new ProductId(1), 1, 20);
        OfflineStore.AddBuyForGold(new ProductId(1), 1, 30);
        Hear("""{"user":{"id":5,"gold":100}}""");
        Assert.Equal(50, Player.Gold);
        // Fetching the pending purchase takes the one for 20 out of the sum, so only 30 comes off:
        // 100 gives 70, and 10 gives 0 instead of -20.
        OfflineStore.GetPendingBuyForGold();
        Hear("""{"user":{"id":5,"gold":100}}""");
        Assert.Equal(70, Player.Gold);
        Hear("""{"user":{"id":5,"gold":10}}""");
        Assert.Equal(0, Player.Gold);
    }

    [Theory]
    [InlineData("1.5", 1.5f)]
    [InlineData("0.0001", 0.25f)]
    [InlineData("1e30", 4)]
    [InlineData("1e300", 1)]
    [InlineData("0", 1)]
    public void NoServerStopsTheClock(string wanted, float expected)
    {
        // Small values are raised to 0.25 and large ones lowered to 4. 1e30 still fits into a
        // float, but 1e300 doesn't and falls back to the normal speed 1, as does 0.
        Hear($$"""{"speed":{{wanted}}}""");
        Assert.Equal(expected, Speed.Speed);
    }

    /// <summary>
    /// The answer stays set for later calls too, until a test replaces it. Ask has to report
    /// Finished, so a test can't go on with an answer that was refused.
    /// </summary>
    private void Hear(string answer)
    {
        Server.Answer = _ => new Reply(answer);
        Assert.Equal(Result.Finished, Ask(Api.Poll));
    }

    private void Sync() => Ask(answer => Api.Sync(
        true, [], new Dictionary<Level, int>(), Level.Min, Level.Min, Player.Id, 0, 0, 0, 0, null, answer, null));

    /// <summary>The waiting events with the number each brings.</summary>
    private (EventId, int)[] TakeEvents()
    {
        // The result is sorted by event id and then by number, so expected lists must be in that
        // order and say nothing about the order of arrival. Events that are neither gold nor
        // episodes count as 0.
        var taken = new Collector();
        Events.ProcessAt(Noxa.Events.When.MapEntered, taken, onlyForPlace: false);
        return [.. taken.Events.Select(e => (e.Id,
            e is GoldEvent gold ? gold.Amount : e is EpisodeEvent episode ? episode.EpisodeId : 0)).Order()];
    }

    private sealed class Collector : IEventProcessor
    {
        public List<Event> Events { get; } = [];

        /// <summary>
        /// True reports the event as handled, so it doesn't wait for the next call of TakeEvents.
        /// </summary>
        public bool ProcessEvent(Event e)
        {
            Events.Add(e);
            return true;
        }

        public void Finish()
        {
        }
    }
}
