using Noxa.Remote;

namespace Noxa.Tests.Shopping;

/// <summary>When a place may show an ad, and what is kept of it.</summary>
public sealed class AdRuleTests : WorldTest
{
    private const string Place = AdPlaces.LEVEL_WIN;

    /// <summary>
    /// Shared by all the Ads of one test; it alone carries countdowns and places from one Start to
    /// the next.
    /// </summary>
    private readonly InMemoryStatePersistence store = new();
    private readonly IPlayerProgressState progress;
    private readonly IRemoteConfig remote;
    private readonly Respondent switches;

    public AdRuleTests()
    {
        (progress, var player) = Respondent.Of<IPlayerProgressState>();
        // Level 10 lies just below the MinLevel of 11 that the countdown test gives to its place
        // "later".
        player.Answers["CurrentLevel"] = new Level(10);
        (remote, switches) = Respondent.Of<IRemoteConfig>();
    }

    /// <summary>
    /// Limits that were not sent are written as -1. A minLevel of -2 is dropped, and so are the
    /// diamonds beside a reward. Moves go when no drawSetup comes with them, but stay beside one,
    /// even as -3.
    /// </summary>
    [Theory]
    [InlineData("""{"name":"a"}""", """{"name":"a","interval":-1,"maxAmount":-1,"maxOffers":-1,"maxStarts":-1}""")]
    [InlineData("""{"name":"a","countdown":0,"minLevel":45,"maxOffers":2,"diamonds":3,"moves":4}""",
        """{"name":"a","interval":-1,"maxAmount":-1,"maxOffers":2,"maxStarts":-1,"countdown":0,"minLevel":45,"diamonds":3}""")]
    [InlineData("""{"name":"a","minLevel":-2,"reward":{"id":1,"amount":2},"diamonds":3}""",
        """{"name":"a","interval":-1,"maxAmount":-1,"maxOffers":-1,"maxStarts":-1,"reward":{"id":1,"amount":2},"show":"none"}""")]
    [InlineData("""{"name":"a","moves":-3,"drawSetup":[[{"id":310,"amount":2}]]}""",
        """{"name":"a","interval":-1,"maxAmount":-1,"maxOffers":-1,"maxStarts":-1,"moves":-3,"drawSetup":[[{"id":310,"amount":2}]]}""")]
    public void APlaceIsWrittenAsItWasMeant(string sent, string stored)
    {
        var place = AdPlace.Create(JsonNode.Parse(sent));
        Assert.Equal(stored, place.SaveDataToJson().ToString());
        // The stored form must read back to an equal place, or a place would change with each
        // save.
        Assert.Equal(place, AdPlace.Create(JsonNode.Parse(stored)));
    }

    [Fact]
    public void ACountdownLetsAnAdLoadOneChanceEarlyAndOutlastsTheRun()
    {
        Start().ToggleAds([new AdPlace(Place) { Countdown = 3 }, new AdPlace("later") { Countdown = 1, MinLevel = new Level(11) }]);
        var states = new List<(bool Loads, bool Shows)>();
        for (int chance = 0; chance < 3; chance++)
        {
            // A new Ads for every chance, so the countdown has to go on from the store.
            var ads = Start();
            ads.Countdown(Place);
            ads.Countdown("later");
            states.Add((ads.IsEnabled(Place, loading: true), ads.IsEnabled(Place)));
        }
        // From 3 the countdown goes to 2, 1 and 0: at 1 the ad may load, and at 0 it may also be
        // shown.
        Assert.Equal([(false, false), (true, false), (true, true)], states);
        Start().PassWatching(Place);
        // PassWatching sets the countdown back to 3. The place "later" still has its 1 after three
        // calls, because level 10 is too low for it to count.
        Assert.Equal((3, 1, false),
            (Start().GetCountdown(Place)!.Countdown, Start().GetCountdown("later")!.Countdown, Start().IsEnabled("later")));
    }

    [Fact]
    public void AnOfferThatUsedUpThePlaceCanStillBeTakenButNotByALikelyPayer()
    {
        var ads = Start();
        ads.ToggleAds([new AdPlace(Place) { Interval = 600, MaxOffers = 1, MaxStarts = 1 }]);
        ads.Offered(Place);
        // The single offer is used up, so no new one may be made, but the one on view must still
        // be open to a click.
        Assert.Equal((false, true), (ads.IsEnabled(Place), ads.IsEnabled(Place, ignoreMaxOffers: true)));
        ads.Started(Place);
        // After the one start, ignoring the offers is no longer enough; the last flag sets the
        // limit on starts aside too.
        Assert.Equal((false, true), (ads.IsEnabled(Place, ignoreMaxOffers: true), ads.IsEnabled(Place, false, true, true)));
        switches.Answers["PossiblePayer"] = true;
        Assert.False(ads.IsEnabled(Place, false, true, true));
    }

    [Fact]
    public void BothAdsAfterAWinTakeTurnsAndTheRewardedOneNeedsTheServer()
    {
        var (reachability, network) = Respondent.Of<IReachability>();
        var (session, server) = Respondent.Of<ISession>();
        network.Answers["InternetReachable"] = server.Answers["IsLoggedIn"] = true;
        var logic = new LevelWinAdLogic(new TestAds(), progress, reachability, session);
        // A loss gives no ad and does not use up a turn, so the second win still gets the rewarded
        // ad and the third the plain one.
        Assert.Equal(
            (List<string?>)[AdPlaces.LEVEL_WIN, null, AdPlaces.LEVEL_WIN_REWARDED, AdPlaces.LEVEL_WIN],
            [After(LevelEndReason.Success), After(LevelEndReason.OutOfMoves), After(LevelEndReason.Success),
                After(LevelEndReason.Success)]);
        // It is the rewarded ad's turn now; logged out, the win gets no ad at all rather than the
        // plain one out of turn.
        server.Answers["IsLoggedIn"] = false;
        Assert.Null(After(LevelEndReason.Success));

        string? After(LevelEndReason end)
        {
            // The same logic object goes through every level, since it remembers whose turn it is.
            logic.LevelStart(new Level(10));
            logic.LevelEnd(end);
            return logic.GetAdPlace();
        }
    }

    /// <summary>
    /// The first three setups, with two slots, with an empty slot or with boosters that have no
    /// amount, are replaced as a whole. The last has three slots and keeps its Wand in front,
    /// although an amount of 0 and an id of 9 need mending.
    /// </summary>
    [Theory]
    [InlineData("[[{'id':301,'amount':1}],[{'id':302,'amount':1}]]", false)]
    [InlineData("[[{'id':301,'amount':1}],[],[{'id':302,'amount':1}]]", false)]
    [InlineData("[[{'id':301,'amount':1}],[{'id':301,'amount':1}],[{'id':1},{'id':1},{'id':1},{'id':1}]]", false)]
    [InlineData("[[{'id':301,'amount':1}],[{'id':301,'amount':0}],[{'id':9,'amount':1},{'id':311,'amount':1}]]", true)]
    public void WhateverTheServerSendsTheFlyingMachineHasThreeBoostersToDraw(string sent, bool keepsTheRest)
    {
        // Single quotes keep the cases readable and become JSON here. The fixed seed makes the
        // drawn boosters the same in each run.
        var setup = FlyingRewardConfigurator.ForceDrawSetupIntegrity(
            SpecialBoostersMap.ReadSetup(JsonNode.Parse(sent.Replace('\'', '"'))), new Random(1));
        Assert.Equal((3, keepsTheRest), (setup.Count, setup[0][0].Type == SpecialBoosterType.Wand));
        Assert.All(setup.SelectMany(slot => slot), booster =>
            Assert.True(booster.IsValid() && booster.Type != SpecialBoosterType.EmptySlot));
    }

    /// <summary>
    /// Stands for a new start of the game: nothing but the store, the level and the remote answers
    /// carries over.
    /// </summary>
    private Ads Start() => new(store, new TimeProvider(), remote, progress, cmp: null);
}
