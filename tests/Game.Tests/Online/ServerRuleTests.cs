using Noxa.Server;

namespace Noxa.Tests.Online;

/// <summary>What the server books, and that nothing is paid twice.</summary>
public sealed class ServerRuleTests : IDisposable
{
    private DevelopmentServer server = null!;

    public void Dispose() => server.Dispose();

    [Fact]
    public void GoldIsTheDevicesUntilItsFirstSynchronizationAndTheServersFromThen()
    {
        server = new DevelopmentServer(new ServerOptions(ContentFolder.Root, Scenario.Quiet));
        var player = new Caller(server.Url);
        Assert.False(player.Pay(31, "sandbox:1").Has("user"));
        Assert.Equal("""{"status":false}""", player.Ask("api/buy", "itemId=1&amount=1").ToString());
        string device = $$"""progress=[[1,50],[2,50]]&user={"currentLevel":3,"id":{{player.Id}},"gold":21}""";
        Assert.Equal(31, player.Sync(more: device)["user"]["gold"].AsInt);
        Assert.Equal(31, player.Sync(more: device)["user"]["gold"].AsInt);
        Assert.False(player.Ask("api/buy", "itemId=1&amount=4")["status"].AsBool);

        var hats = player.Sync(40, "nightmare=[1,2,3,4,5,6,7,8,9,10,11,12,13,14,15,16,17,18,19]");
        Assert.Equal((34, 0), (hats["user"]["gold"].AsInt, hats["events"].Count));
        Assert.Equal(3, player.Win(20, "nightmare=1").Event(155)["amount"].AsInt);
        Assert.Empty(player.Win(20, "nightmare=1").EventIds());
        Assert.Equal(37, player.Gold);

        Assert.False(player.Pay(31, "sandbox:1").Has("error"));
        Assert.True(player.Pay(31, "forged").Has("error"));
        Assert.Equal(37, player.Gold);
    }

    [Fact]
    public void AGateStaysShutForADeviceThatIsBehindAndOpensForItsKeyOrInTime()
    {
        var player = Begin(Scenario.Quiet.With("""{"welcomeGold":9}"""), level: 20);
        Assert.Equal(3600, player.Win(20)["level"]["secondsToUnlock"].AsInt, 30d);
        Assert.Equal(3600, player.Sync(20)["progress"][19]["secondsToUnlock"].AsInt, 30d);
        player.Ask("api/buy", "itemId=120&amount=1");
        Assert.Equal(21, CurrentLevel());

        player.Sync(40, "progress=[[40,100]]&secondsToUnlock=500");
        Assert.Equal(40, CurrentLevel());
        server.Control("clock", "seconds=500");
        Assert.Equal(41, CurrentLevel());

        int CurrentLevel() => Noxa.Backend.Internal.DtoParser.ReadPlace(player.Ask("api/currentLevel")["level"]).ToInt();
    }

    [Theory]
    [InlineData("coins", 151, 153, 152)]
    [InlineData("specialItems", 210, 212, 211)]
    public void ARoundPaysEachTierOnceEndsAndComesAgain(string name, int runs, int reward, int ends)
    {
        string tiers = string.Join(",",
            ((int[])[10, 20, 30]).Select(needs => $$"""{"needs":{{needs}},"rewards":[{"id":80,"amount":{{needs}}}]}"""));
        var player = Begin(Scenario.Parse(
            $$"""{"{{name}}":{"fromLevel":5,"seconds":1000,"pauseSeconds":1000,"tiers":[{{tiers}}]} }"""), level: 4);
        Assert.Equal("all", player.Win(4, $"{name}=50").Event(runs)["show"].AsText);
        Assert.Empty(player.Win(5, $"reason=1&{name}=9").EventIds());
        Assert.Equal(2, player.Win(5, $"{name}=12").Event(reward)["rewards"].Count);
        var again = player.Sync();
        Assert.Equal([runs], again.EventIds());
        Assert.Equal(("map", 21, 30), (again.Event(runs)["show"].AsText, again["user"][name].AsInt, again["user"]["gold"].AsInt));

        server.Control("clock", "seconds=1000");
        Assert.Equal([reward, ends], player.Sync(more: $"{name}=9").EventIds());
        Assert.Empty(player.Sync(more: $"{name}=99").EventIds());
        server.Control("clock", "seconds=1000");
        Assert.Equal((0, 60), (player.Sync().Event(runs)[name].AsInt, player.Gold));
    }

    [Fact]
    public void OffersGoOnWithEachPayment()
    {
        var player = Begin(Scenario.Parse("""
            {"starterPackage":{"places":{"map":110}},"packages":{"offers":[{"id":32,"seconds":900,"counter":2},{"id":33,"seconds":900}]},
             "sale":{"seconds":900,"products":[{"productIds":[{"id":80,"amount":3}]},{"goldProduct":31},{"productIds":[]}]}}
            """));
        Assert.Equal([201], player.Win(1).EventIds());
        Assert.False(player.Ask("api/claim_reward").Has("user"));
        Assert.Equal(3, player.Gold);
        Assert.Empty(player.Pay(32, "sandbox:1").EventIds());
        Assert.Equal(418, player.Send("api/claim_reward").Code);

        player.Pay(32, "sandbox:1");
        player.Pay(31, "sandbox:2");
        var news = player.Sync();
        Assert.Equal((1, 3, 1),
            (news.Event(343)["products"].Count, news.Event(343)["products_count"].AsInt, news.Event(183)["counter"].AsInt));
        player.Pay(32, "sandbox:3");
        player.Ask("api/claim_reward");
        news = player.Sync();
        Assert.Equal([183], news.EventIds());
        Assert.Equal(33, news.Event(183)["id"].AsInt);
    }

    [Fact]
    public void OnlyTheAdAfterAWinIsPaidFor()
    {
        var player = Begin(Scenario.Parse("""{"adPlaces":[{"name":"levelWinRewarded","reward":{"id":80,"amount":2}}]}"""));
        Assert.Equal([0, 0, 2], ((string[])["", "watchedAd=1&reason=1", "watchedAd=1"]).Select(end =>
            player.Win(1, end)["user"]["gold"].AsInt));
    }

    [Fact]
    public void AMineIsDugOutBoughtAndEmptied()
    {
        var player = Begin(Scenario.Shipped.Only("goldMine", "welcomeGold"), level: 23);
        Assert.Equal(0, Mine().Count);
        player.Win(23);
        Assert.Equal("[24,27,30]", Mine()["levelsWithDynamite"].ToString());
        player.Sync(31);
        Assert.True(player.Ask("api/buy", $"amount=1&itemId={Mine()["productId"]}")["status"].AsBool);
        int gold = player.Gold;

        server.Control("clock", "seconds=180");
        var mine = Mine(collect: 1);
        Assert.Equal((2, 0), (mine["goldCollected"].AsInt, mine["goldAvailable"].AsInt));
        Assert.Equal(60, mine["secondsToNext"].AsInt, 20d);
        Assert.Equal(0, Mine(collect: 1)["goldCollected"].AsInt);
        server.Control("clock", "seconds=86400");
        Assert.Equal((0, 5, -1), (Mine()["goldCollected"].AsInt, Mine()["goldAvailable"].AsInt, Mine()["secondsToNext"].AsInt));
        Assert.Equal(120, Mine(collect: 1)["secondsToNext"].AsInt, 1d);
        Assert.Equal(gold + 7, player.Gold);

        JsonNode Mine(int collect = 0) => player.Ask("api/goldMine", $"collect={collect}");
    }

    [Fact]
    public void CodesAndInvitationsPayOnce()
    {
        var player = Begin(Scenario.Shipped.Only("rewardCodes", "invitation"));
        Assert.Equal([143, 144, 145],
            ((string[])["GOLD", "GOLD", "LATE", "?"]).SelectMany(code => player.Sync(more: $"events=0&reward={code}").EventIds()));
        var guest = new Caller(server.Url, 'b');
        for (int i = 0; i < 2; i++) guest.Ask("api/request", $"code=2&sender_id={player.Id}&invitedUser={guest.Id}");
        Assert.Equal([313], player.Ask("api/poll").EventIds());
        Assert.Equal(20, player.Gold);
    }

    /// <summary>Ben has won the level with fewer points, Ann has yet to win it.</summary>
    [Fact]
    public void AWinTellsOfFriendsOnTheMapOrElseOfThoseInTheLevel()
    {
        Begin(Scenario.Parse("""{"friends":[{"id":1,"name":"Ann","level":4},{"id":2,"name":"Ben","level":9}]}"""));
        var player = Caller.Connected(server.Url, 'b', 7001);
        player.Sync(4);
        Assert.Equal("[1]", player.Win(4, "score=1").Event(111)["ids"].ToString());
        Assert.Equal([110], player.Win(4).EventIds());
        Assert.Empty(player.Win(4).EventIds());
    }

    [Fact]
    public void TheTeamHearsOfEachWinOnceAndIsPaidForItsWeekOnce()
    {
        var player = Begin(Scenario.Parse("""
            {"team":{"rewards":[{"id":80,"amount":10},{"id":80,"amount":4}]},
             "friends":[{"id":1,"name":"Ann","level":4},{"id":2,"name":"Ben","level":9}]}
            """), level: 4);
        player.Ask("api/profile", "name=Kim");
        server.Control("play", "friend=2&levels=2");
        var win = player.Win(4);
        Assert.Equal([player.Id, 2], win["toplist"].Select(entry => entry["id"].AsLong));
        Assert.Equal("""{"2":[9,10]}""", win.Event(320)["since_login"].ToString());
        var team = player.Win(4).Event(320);
        Assert.Equal((0, 1), (team["since_login"].Count, team["this_week"][$"{player.Id}"].AsInt));

        server.Control("clock", $"seconds={team["weekEndsIn"]}");
        Assert.Equal($$"""{"playerId":{{player.Id}},"place":2,"reward":[80,4]}""",
            player.Sync().Event(320)["rewarded_players"][1].ToString());
        Assert.False(player.Sync().Event(320).Has("rewarded_players"));
        Assert.Equal(4, player.Gold);
    }

    [Fact]
    public void WhoHaveWonEquallyManyAreRankedByNameAsTheGameShowsThem()
    {
        var player = Begin(Scenario.Parse("""
            {"team":{"rewards":[{"id":80,"amount":10}]},
             "friends":[{"id":1,"name":"Zoe","level":4},{"id":2,"name":"Ärne","level":4},{"id":3,"name":"ben","level":4}]}
            """), level: 4);
        player.Ask("api/profile", "name=Kim");
        for (int friend = 1; friend <= 3; friend++) server.Control("play", $"friend={friend}&levels=2");
        server.Control("clock", $"seconds={player.Win(4).Event(320)["weekEndsIn"]}");
        Assert.Equal([2, 3, 1, player.Id], player.Sync().Event(320)["rewarded_players"].Select(entry => entry["playerId"].AsLong));
    }

    [Fact]
    public void AFriendHelpsOnceAndOnlyLivesAreHandedOverInPieces()
    {
        var player = Begin(Scenario.Shipped.Only("friends").With("""
            {"requests":{"items":[{"id":4,"amount":1,"required":2,"waitSeconds":900},{"id":102,"amount":3,"required":3,"waitSeconds":900}]}}
            """));
        var friend = new Caller(server.Url, 'b');
        player.Ask("api/profile", "name=Kim");
        foreach (int item in (int[])[4, 102])
        {
            player.Ask("api/request", $"code=3&itemId={item}");
            for (int i = 0; i < 2; i++) friend.Ask("api/request", $"code=4&itemId={item}&userId={player.Id}");
        }
        Assert.Empty(Own(friend.Ask("api/requestCenter")));
        Assert.Equal(["4: 0 of 1", "102: 0 of 1"], Own(player.Ask("api/requestCenter")));
        Assert.Equal(418, player.Send("api/requestCenter", "get=1&itemId=4").Code);

        // The life that comes now is none that the game has seen, so it stays for the next time.
        server.Control("help", "friend=1");
        Assert.Equal(["4: 0 of 2", "102: 1 of 2"], Own(player.Ask("api/requestCenter", "get=1&itemId=102")));
        Assert.Equal(["102: 1 of 2"], Own(player.Ask("api/requestCenter", "get=1&itemId=4")));
        Assert.Equal(418, player.Send("api/request", "code=3&itemId=4").Code);
        server.Control("clock", "seconds=900");
        player.Ask("api/request", "code=3&itemId=4");

        string[] Own(JsonNode center) =>
        [
            .. center["requests"].Where(wish => wish["userId"].AsLong == player.Id)
                .Select(wish => $"{wish["itemId"]}: {wish["received"]} of {wish["friends"].Count}"),
        ];
    }

    [Fact]
    public void APushMessageGoesOnceAndOnlyToItsPlayer()
    {
        var player = Begin(Scenario.Quiet);
        _ = new Caller(server.Url, 'b');
        server.Control("push", $"player={player.Id}&title=Hello&reward=GOLD");
        Assert.Equal([0, 0, 1, 0], "bcaa".Select(device => player.Ask("push", "token=" + Caller.TokenFor(device))["messages"].Count));
    }

    [Fact]
    public void ARemovedAccountIsGoneWithItsSessions()
    {
        var player = Begin(Scenario.Quiet, level: 5);
        Assert.True(player.Ask("api/removeAccount", "source=devices")["revoked"].AsBool);
        Assert.Equal(403, player.Send("api/poll").Code);
        var newcomer = new Caller(server.Url);
        Assert.Equal((false, 0), (newcomer.Id == player.Id, newcomer.Sync()["progress"].Count));
    }

    private Caller Begin(Scenario scenario, int level = 1)
    {
        server = new DevelopmentServer(new ServerOptions(ContentFolder.Root, scenario));
        var player = new Caller(server.Url);
        player.Sync(level);
        return player;
    }
}
