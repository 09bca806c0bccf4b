using Noxa.Server;

namespace Noxa.Tests.Online;

/// <summary>Who the server takes players for, and what it lets them meet.</summary>
public sealed class ServerWorldTests : IDisposable
{
    private DevelopmentServer server = null!;

    public void Dispose() => server.Dispose();

    [Fact]
    public void NewsComeOneAfterEachLevelAndNoneIsLeftOut()
    {
        Begin(Scenario.Shipped);
        var player = new Caller(server.Url);
        JsonNode[] answers = [player.Sync(43), player.Win(43, "reason=1"), .. Enumerable.Range(0, 12).Select(_ => player.Win(43))];
        int[][] news = [.. answers.Select(answer => answer["events"].Where(IsNews).Select(e => e["id"].AsInt).ToArray())];
        Assert.All(news, ids => Assert.InRange(ids.Length, 0, 1));
        Assert.Equal((0, 0), (news[0].Length, news[1].Length));
        var proposal = Assert.Single(answers.SelectMany(answer => answer["events"]), e => e["id"].AsInt == 147);
        Assert.StartsWith(server.Url, proposal["data"]["img_url"].AsText);
        Assert.Equal([146, 147, 148, 151, 154, 183, 201, 301, 321, 343], news.SelectMany(ids => ids).Order());

        // The team's standing is no news.
        static bool IsNews(JsonNode e) => e["id"].AsInt is 146 or 147 or 148 or 301 or 321
            || e["data"].Has("popup") || (e["data"]["show"].AsText == "all" && e["id"].AsInt != 320);
    }

    [Fact]
    public void DevicesOfOnePersonShareAnAccount()
    {
        Begin(Scenario.Quiet);
        var (first, second) = (new Caller(server.Url, 'a'), new Caller(server.Url, 'b'));
        first.Sync(5);
        second.Sync(9);
        var owner = Connect('a', 7001);
        Assert.Equal((first.Id, 4), (owner.Id, owner.Sync()["progress"].Count));
        Assert.Equal(first.Id, Connect('b', 7001).Id);
        Assert.Equal(8, owner.Sync()["progress"].Count);
        Assert.Equal(403, second.Send("api/poll").Code);

        // Somebody else on the second device takes nothing along.
        var guest = Connect('b', 7002);
        Assert.Equal((false, 0), (guest.Id == first.Id, guest.Sync()["progress"].Count));
        Assert.Equal(403, guest.Send("api/login", $"token={Caller.TokenFor('c')}&access_token=invented").Code);

        Caller Connect(char device, int person) => Caller.Connected(server.Url, device, person);
    }

    /// <summary>From then on the device vouches for both of them.</summary>
    [Theory]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void WhoConnectsWhereSomebodyElseHasSignedInKeepsAnAccountOfTheirOwn(bool isOtherConnected, bool isKnown)
    {
        Begin(Scenario.Quiet);
        string signIn = Caller.SignInToken(server.Url, 7001);
        new Caller(server.Url, 'a', isOtherConnected ? $"{signIn}&{Network(7001)}" : signIn).Sync(5);
        var known = isKnown ? new Caller(server.Url, 'b', $"{Caller.SignInToken(server.Url, 7002)}&{Network(7002)}") : null;

        var guest = Start();
        guest.Sync(9);
        Assert.Equal((known?.Id ?? guest.Id, 8), (Start().Id, Start().Sync()["progress"].Count));
        Assert.Equal(4, new Caller(server.Url, 'c', signIn).Sync()["progress"].Count);

        string Network(int person) => Caller.NetworkToken(server.Url, person);
        Caller Start() => new(server.Url, 'a', $"{signIn}&{Network(7002)}");
    }

    [Fact]
    public void PlayersStayInTheirGroupsOfEachTest()
    {
        Begin(Scenario.Parse("""{"abtests":{"one":[{"price":1},{"price":2}],"two":[{"price":1},{"price":2}]} }"""));
        string[] groups = [.. "abcdefgh".Select(GroupsOf)];
        Assert.Equal(groups, "abcdefgh".Select(GroupsOf));
        Assert.Equal(["0 0", "0 1", "1 0", "1 1"], groups.Distinct().Order());

        string GroupsOf(char device)
        {
            var tests = new Caller(server.Url, device).Ask("api/initialMobileData")["abtests"];
            Assert.All(tests.Items, test => Assert.Equal(test["group"].AsInt + 1, test["data"]["price"].AsInt));
            return $"{tests["one"]["group"]} {tests["two"]["group"]}";
        }
    }

    [Fact]
    public void ControlCallsBeginWhatTheScenarioWouldBringLater()
    {
        Begin(Scenario.Shipped.Only("friends", "requests", "coins", "specialItems", "packages", "sale"));
        var player = new Caller(server.Url);
        player.Ask("api/profile", "name=Kim");
        player.Sync(32);
        server.Control("coins", "seconds=50");
        server.Control("specialItems", $"seconds=60&player={player.Id}");
        server.Control("package", "id=90");
        server.Control("ask", "friend=4&item=102");
        player.Ask("api/claim_reward");
        Relay.Send(server.Url, "tools/resetSpecialSale?level=2", "");

        var news = player.Sync(32);
        Assert.Equal((50, 60, 90, 3), (news.Event(151)["timeleft"].AsInt, news.Event(210)["timeleft"].AsInt,
            news.Event(183)["id"].AsInt, news.Event(343)["products"].Count));
        Assert.Contains(player.Ask("api/requestCenter")["requests"], wish => wish["userId"].AsInt == 4);
        var accounts = JsonNode.Parse(Relay.Send(server.Url, "control/accounts", "").Body);
        Assert.Equal(32, Assert.Single(accounts.Items, account => account["name"].AsText == "Kim")["level"].AsInt);
    }

    [Fact]
    public void TheBrowsersMachineIsFilledPaidForAndRestored()
    {
        server = new DevelopmentServer(new ServerOptions(ContentFolder.Root,
            Scenario.Shipped.Only("boosterMachine").With("""{"welcomeGold":1000}"""))
        { ServesBrowser = true });
        Ask("tools/resetProgress", "levelId=10&episodeId=2");
        Assert.Equal((3, 0), Collect());
        Assert.Equal((3, 0), Collect());
        server.Control("clock", "seconds=600");
        Assert.Equal((6, 1), Collect());

        Lose(times: 2);
        string drawn = Ask("api/specialBoosters")["drawnBoosters"].ToString();
        Lose(times: 1);
        Assert.Equal((0, 0), (Ask("api/specialBoosters")["unlocked"].AsInt, Ask("api/specialBoosters")["drawnBoosters"].Count));
        Buy(ProductId.RestoreSpecialBoostersMachine);
        var restored = Ask("api/specialBoosters");
        Assert.Equal((3, drawn), (restored["unlocked"].AsInt, restored["drawnBoosters"].ToString()));

        // While it is paid for, it starts again by itself.
        Buy(ProductId.TimeSpecialBoostersMachine);
        Lose(times: 1);
        Assert.Equal(1, Ask("api/specialBoosters")["unlocked"].AsInt);
        server.Control("clock", $"seconds={Ask("api/specialBoosters")["timeleft"]}");
        Lose(times: 3);
        Assert.Equal((0, false), (Ask("api/specialBoosters")["unlocked"].AsInt, Ask("api/specialBoosters").Has("timeleft")));

        (int Diamonds, int Unlocked) Collect()
        {
            var machine = Ask("api/specialBoosters", "collect=1");
            return (machine["diamonds"]["collected"].AsInt, machine["unlocked"].AsInt);
        }

        void Lose(int times)
        {
            for (int i = 0; i < times; i++) Ask("api/endGame", "levelId=10&episodeId=2&reason=1&score=0&coins=0&specialItems=0");
        }

        void Buy(ProductId product) => Assert.True(Ask("api/buy", $"itemId={product.Id}&amount=1")["status"].AsBool);
    }

    private void Begin(Scenario scenario) => server = new DevelopmentServer(new ServerOptions(ContentFolder.Root, scenario));

    /// <summary>As a browser does, without a login.</summary>
    private JsonNode Ask(string path, string form = "")
    {
        var reply = Relay.Send(server.Url, path, $"{Caller.NewHash()}&{form}");
        Assert.True(reply.Code == 200, $"{path}: {reply.Code} {reply.Body}");
        return JsonNode.Parse(reply.Body);
    }
}
