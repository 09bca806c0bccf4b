/*
 * Plays the real game against the real development server and checks that both agree on level,
 * gold, items, coins and scores. A test acts through clicks or through SandboxGame's Play, Ask and
 * Synchronize, disturbs the connection or reopens the game, and compares Device, which reads the
 * running game, with Account, which reads the server. The connection is disturbed by the address
 * Nowhere, by the static switch of Reachability, or by a TestServer that stands in between and
 * spoils answers. The browser tests build their own server and Rehearsal with ServeBrowser and
 * OpenBrowser.
 */
using Noxa.Backend;
using Noxa.Backend.Internal;
using Noxa.Sandbox;
using Noxa.Server;
using Noxa.StateFlow;
using Noxa.Tests.Backend;
using Noxa.Tests.Startup;

namespace Noxa.Tests.Online;

/// <summary>The real game against the real server.</summary>
public class SandboxTests
{
    /// <summary>
    /// Nothing is expected to listen on port 1, so a game opened with this address plays offline
    /// while the sandbox's server stays up for the test to look at.
    /// </summary>
    private const string Nowhere = "http://127.0.0.1:1/";
    /// <summary>
    /// The gold a newcomer starts with and the price of one wand. Two wands leave 30 - 18 = 12.
    /// </summary>
    private const int FirstGold = 30, WandPrice = 9;

    private static readonly ProductId Wand = ProductId.GrabberHand;

    /// <summary>
    /// Read afresh from the open game on every use, so keep a copy to compare across a reopening.
    /// Level is the next one to win: after three wins it is 4.
    /// </summary>
    private static (int Level, int Gold, int Wands) Device =>
        (PlayerProgress.instance!.CurrentLevel.ToInt(), Player.instance!.Gold, PlayerInventory.instance!.GetItemAmount(Wand));

    [Fact]
    public void TheWholeScenarioRunsWithoutAFaultOnEitherSide()
    {
        using var sandbox = new SandboxGame(Scenario.Shipped, level: 32);
        sandbox.Server.Control("specialItems", "");
        Assert.True(sandbox.Play(32, coins: 12, specialItems: 9));
        Assert.Empty(sandbox.Game.Errors);
        sandbox.Open();
        sandbox.Game.Click("Play");
        Assert.Equal((33, sandbox.Account(account => account.Gold)), (Device.Level, Device.Gold));
        Assert.Equal((12, 9), (Coins.instance!.TotalAmount, SpecialItems.instance!.TotalAmount));
        Assert.All(sandbox.Calls, call => Assert.StartsWith("200 ", call));
        Assert.Empty(sandbox.Game.Errors);
    }

    [Fact]
    public void KeptAnswersTakeTheServersPlace()
    {
        using var sandbox = new SandboxGame(Scenario.Quiet.With("""{"welcomeGold":7}"""), opens: false);
        sandbox.Open(answers: RequestMode.Record);
        int calls = sandbox.Calls.Count(IsApi);
        // The gold changes behind the recorded answers. Playback must show the recorded 7 without
        // a single new api call, and the straight connection then brings 99.
        sandbox.Account(account => account.Gold = 99);
        sandbox.Open(answers: RequestMode.Playback);
        Assert.Equal((calls, 7), (sandbox.Calls.Count(IsApi), Device.Gold));
        sandbox.Open();
        Assert.Equal(99, Device.Gold);

        static bool IsApi(string call) => call.Contains("/api/", StringComparison.Ordinal);
    }

    [Fact]
    public void ANewcomerPlaysByClicksAndTheServerKnowsOfEveryWin()
    {
        using var sandbox = new SandboxGame(Scenario.Quiet);
        new Journey(sandbox.Game, new Solver.GreedyPlayer().Choose).PlayThrough(2);
        Assert.Equal(Scores(2), sandbox.Account(account => account.Scores.Values.ToArray()));
        Assert.Equal((FirstGold, FirstGold), (Device.Gold, sandbox.Account(account => account.Gold)));
        Assert.Empty(sandbox.Game.Errors);
    }

    [Fact]
    public void AWinWithoutTheInternetReachesTheServerAsSoonAsItIsBack()
    {
        using var sandbox = new SandboxGame(Scenario.Quiet, level: 5);
        sandbox.Game.Click("Play");
        sandbox.Game.WaitForRest();
        // The switch is static and outlives the sandbox; without the finally a failing check would
        // leave later tests offline.
        Reachability.IsSwitchedOff = true;
        try
        {
            // The win has to come after the game has noticed the loss; otherwise it might still be
            // sent at once.
            sandbox.Host.WaitUntil(() => !Reachability.instance!.InternetReachable, 30);
            sandbox.Play(5);
            sandbox.Host.Wait(5);
            Assert.False(sandbox.Account(account => account.Scores.ContainsKey(5)));
        }
        finally
        {
            Reachability.IsSwitchedOff = false;
        }
        sandbox.Host.WaitUntil(() => sandbox.Account(account => account.Scores.ContainsKey(5)), 30);
        Assert.Empty(sandbox.Game.Errors);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ANetworkThatComesLateBringsWhatAStartWithOneBrings(bool isOnMap)
    {
        // Furnish reads this variable at each start. The constructor's start is online and creates
        // the account; the second one finds the network switched off.
        bool isAway = false;
        using var sandbox = new SandboxGame(
            Scenario.Quiet.With("""{"update":true,"coins":{"seconds":9000,"tiers":[{"needs":4,"rewards":[{"id":80,"amount":1}]}]}}"""),
            level: 32, new RunSetup { Furnish = () => Reachability.IsSwitchedOff = isAway });
        isAway = true;
        sandbox.Open();
        int before = sandbox.Calls.Length;
        if (isOnMap) sandbox.Game.Click("Play");
        // Popups that come up in the offline start are closed one after another, with a wait for
        // rest after each, until none is in the way.
        for (sandbox.Host.Wait(20); Flow.instance!.CurrentAction is PopupBase popup; sandbox.Game.WaitForRest()) popup.Close();
        Assert.Empty(NewCalls());

        Reachability.IsSwitchedOff = false;
        sandbox.Host.WaitUntil(() => Flow.instance!.CurrentAction is ShowAppUpdatePopup, 20);
        sandbox.Game.WaitForRest();
        sandbox.Game.Click("Close");
        if (!isOnMap) sandbox.Game.Click("Play");
        sandbox.Host.WaitUntil(() => Coins.instance!.IsEnabled, 5);
        sandbox.Host.Wait(60);
        string[] once = ["appUpdate", "login", "initialMobileData", "avatars"];
        Assert.All(once, call => Assert.Single(NewCalls(), $"200 POST /api/{call}"));
        Assert.Empty(sandbox.Game.Errors);

        // Evaluated anew at each use, so the same call yields nothing at first and the new calls
        // later; those of the constructor's start are skipped.
        IEnumerable<string> NewCalls() => sandbox.Calls.Skip(before).Where(call => call.Contains("/api/", StringComparison.Ordinal));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void NewsOfAnUpdateWaitsUntilTheLevelIsOver(bool isNightmare)
    {
        // The start without a network keeps the game from hearing of the update before the level
        // is open.
        using var sandbox = new SandboxGame(
            Scenario.Quiet.With("""{"update":true}"""), level: 61, new RunSetup { Furnish = () => Reachability.IsSwitchedOff = true });
        sandbox.Enter(new Level(5), isNightmare);
        Reachability.IsSwitchedOff = false;
        sandbox.Host.WaitUntil(() => sandbox.Calls.Contains("200 POST /api/appUpdate"), 30);
        sandbox.Host.Wait(5);
        // The answer has come, yet no popup may start over the board; going to the map is what
        // lets it out.
        Assert.False(Flow.instance!.IsBusy);
        Flow.instance.QueueAction(DataAsset.Copy(ActionTemplates.ToMap));
        sandbox.Host.WaitUntil(() => Flow.instance.CurrentAction is ShowAppUpdatePopup, 30);
        Assert.Equal(SceneNames.Map, sandbox.Game.Screen);
    }

    /// <summary>With an account that is there already, the purchase arrives before the win that paid for it.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoPlaysOfflineAndComesOnlineLosesNothingAndGainsNothing(bool hasAccount)
    {
        // Without an account the player's very first start happens offline; with one, the server
        // already knows the player when the connection is lost.
        using var sandbox = new SandboxGame(Scenario.Quiet, opens: hasAccount);
        sandbox.Open(server: Nowhere);
        for (int level = 1; level <= 3; level++) Assert.False(sandbox.Play(level, score: 1000 * level));
        sandbox.Ask((session, answer) => session.Buy(Wand, 2, answer));
        var offline = Device;
        Assert.Equal((4, FirstGold - 2 * WandPrice, 2), offline);

        for (int start = 0; start < 2; start++)
        {
            sandbox.Open();
            Assert.Equal(offline, Device);
            Assert.Equal(offline.Gold, sandbox.Account(account => account.Gold));
            Assert.Equal([1000, 2000, 3000], sandbox.Account(account => account.Scores.Values.ToArray()));
        }
    }

    [Fact]
    public void TwoDevicesOfOneAccountShareTheBestOfBoth()
    {
        using var sandbox = new SandboxGame(Scenario.Quiet);
        sandbox.Play(1, score: 9000);
        sandbox.Play(2, score: 2000);
        var owner = Player.instance!.Id;

        sandbox.Open("second");
        sandbox.Play(1, score: 1000);
        // The second device's player is joined to the owner's account, which the device takes over
        // at its next start: level 3 and the untouched 30 gold.
        sandbox.Server.Control("link", $"player={Player.instance!.Id}&to={owner}");
        sandbox.Open("second");
        Assert.Equal((owner, (3, FirstGold, 0)), (Player.instance!.Id, Device));
        sandbox.Play(2, score: 5000);
        sandbox.Play(3, score: 3000);
        sandbox.Ask((session, answer) => session.Buy(Wand, 1, answer));

        sandbox.Open("first", server: Nowhere);
        sandbox.Play(3, score: 7000);
        sandbox.Ask((session, answer) => session.Buy(Wand, 1, answer));
        // The first device has to sync first: it still holds the 7000 and the purchase made
        // offline, which the second can learn of only through the server.
        foreach (string device in (string[])["first", "second"])
        {
            sandbox.Open(device);
            // Gold belongs to the account and has paid for both wands, 30 - 18 = 12, while a wand
            // stays with the device that bought it, so both devices show 1.
            Assert.Equal((4, FirstGold - 2 * WandPrice, 1), Device);
            Assert.Equal([9000, 5000, 7000], Scores(3));
        }
    }

    [Fact]
    public void AWireThatDropsRepeatsAndDelaysBooksEachWinAndEachPurchaseOnce()
    {
        using var sandbox = new SandboxGame(Scenario.Shipped.Only("coins"), level: 15);
        using var wire = new TestServer { Answer = sandbox.Server.Answer };
        sandbox.Open(server: wire.Url);
        (sandbox.Host.WebPatience, sandbox.Host.FrameTime) = (TimeSpan.FromMilliseconds(10), 0.1);

        // Each try is booked twice over. The first answer is held until the third has gone out, and the second breaks off.
        var tries = new Dictionary<string, (int Count, TaskCompletionSource Third)>();
        wire.Answer = call =>
        {
            sandbox.Server.Answer(call);
            var reply = sandbox.Server.Answer(call);
            if (call["hash"] == "") return reply;
            // Tries are counted per hash, so repeats of one call share an entry and its task.
            // Calls without a hash have already passed unspoilt.
            var (count, third) = tries.GetValueOrDefault(call["hash"], (0, new TaskCompletionSource()));
            tries[call["hash"]] = (++count, third);
            if (count == 3) third.SetResult();
            // Try 1 waits for the shared task, try 2 breaks off, and try 3 and later ones are
            // answered normally. The late first answer must not be booked a second time.
            return reply with { After = count == 1 ? third.Task : null, BreaksOff = count == 2 };
        };
        sandbox.Ask((session, answer) =>
            session.BuyItem(new GoldProductId(32), "4.99", "EUR", "sandbox:1", (id, result, _, _) => answer(id, result)));
        // Nobody waits that long for their gold, nor for their result.
        Assert.Equal(ErrorCause.NoError, sandbox.Synchronize());
        Assert.False(sandbox.Play(15, coins: 4));
        Assert.Equal(Result.Finished, sandbox.Ask((session, answer) => session.Buy(Wand, 1, answer)));
        Assert.Equal(ErrorCause.NoError, sandbox.Synchronize());

        // The purchase went out three times and reached the server six times, twice for each try.
        // It must count once: 60 gold less 9 for the wand makes 51.
        Assert.Equal(3, wire.Calls.Count(call => call.Path == "api/buy"));
        Assert.Equal((16, 60 - WandPrice, 1), Device);
        Assert.Equal((Device.Gold, 4), sandbox.Account(account => (account.Gold, account.Notes.Of<CoinRounds.CoinRound>().Amount)));
    }

    [Fact]
    public void APurchaseWhoseAnswersAreAllLostIsPaidOnceEvenAfterARestart()
    {
        using var sandbox = new SandboxGame(Scenario.Quiet, level: 15);
        // The server books the purchase and then the answer breaks off, so the game cannot tell
        // that it went through.
        using var wire = new TestServer { Answer = call => sandbox.Server.Answer(call) with { BreaksOff = call.Path == "api/buy" } };
        sandbox.Open(server: wire.Url);
        sandbox.Ask((session, answer) =>
            session.BuyItem(new GoldProductId(32), "4.99", "EUR", "sandbox:1", (id, result, _, _) => answer(id, result)));
        Assert.Equal(Result.Finished, sandbox.Ask((session, answer) => session.Buy(Wand, 1, new Level(15), false, "map", "shop", answer)));
        sandbox.Open();
        Assert.Equal(ErrorCause.NoError, sandbox.Synchronize());
        Assert.Equal((15, 60 - WandPrice, 1), Device);
        Assert.Equal(Device.Gold, sandbox.Account(account => account.Gold));
    }

    /// <summary>The call that is spoilt brings the coins for the first reward; more are found before the wire is mended.</summary>
    [Theory]
    [InlineData("api/endGame", true, true)]
    [InlineData("api/endGame", true, false)]
    [InlineData("api/endGame", false, true)]
    [InlineData("api/sync", true, true)]
    [InlineData("api/sync", true, false)]
    public void CoinsWhoseAnswersAreAllLostCountOnceAndBringTheirReward(string path, bool arrives, bool restarts)
    {
        // Each tier pays one wand. In the end 5 + 2 = 7 coins reach the tier of 4 but not that of
        // 60, so exactly one wand is due.
        var tiers = ((int[])[4, 60, 90]).Select(needs => $$"""{"needs":{{needs}},"rewards":[{"id":{{Wand}},"amount":1}]}""");
        var scenario = Scenario.Quiet.With($$$"""{"coins":{"seconds":9000,"tiers":[{{{string.Join(',', tiers)}}}]}}""");
        using var sandbox = new SandboxGame(scenario, level: 15);
        bool isSpoilt = false;
        // While spoilt, the chosen path loses its answer. With arrives the server still books the
        // call; without it the call ends here and the server does not hear of it.
        using var wire = new TestServer
        {
            Answer = call => !isSpoilt || call.Path != path ? sandbox.Server.Answer(call)
                : (arrives ? sandbox.Server.Answer(call) : new Reply("{}")) with { BreaksOff = true },
        };
        sandbox.Open(server: wire.Url);
        sandbox.Game.Click("Play");
        sandbox.Host.Wait(3);
        int wands = Device.Wands;

        isSpoilt = true;
        // A sync comes without a win, so five coins are put in by hand; the endGame cases earn the
        // same five by playing.
        if (path == "api/sync") ((ICollectingState)Coins.instance!).AddLocal(5);
        if (path == "api/sync") Assert.Equal(ErrorCause.SyncFailure, sandbox.Synchronize());
        else Assert.False(sandbox.Play(15, coins: 5));
        isSpoilt = false;
        sandbox.Play(PlayerProgress.instance!.CurrentLevel.ToInt(), coins: 2, wins: false);
        if (restarts) sandbox.Open();
        else sandbox.Synchronize();

        // Counting the spoilt five twice would give 12, and losing them 2. A LocalAmount of 0
        // means that no coins are left waiting for the server.
        Assert.Equal((7, 0), (sandbox.Account(account => account.Notes.Of<CoinRounds.CoinRound>().Amount), Coins.instance!.LocalAmount));
        Assert.Equal((wands + 1, false), (Device.Wands, Session.instance!.HasLostCalls));
    }

    [Fact]
    public void WhatATesterResetsDoesNotComeBackFromTheServer()
    {
        using var sandbox = new SandboxGame(Scenario.Shipped.Only("welcomeGold"), level: 12);
        sandbox.Play(1, nightmare: true);
        Assert.Equal(Result.Finished, sandbox.Ask((session, answer) => session.DebugResetNightmare(0, Level.Min, answer)));
        Assert.Empty(sandbox.Account(account => account.Hats));
        sandbox.Ask((session, answer) => session.DebugResetGold(answer));
        PlayerProgress.instance!.DebugResetProgressTo(new Level(5), withRocket: true);
        // This is the trial of the resets: gold or progress that the server had kept would come
        // back here.
        sandbox.Synchronize();
        Assert.True(Events.instance!.HasEvent(EventId.RocketJourney));
        Assert.Equal((5, 0, 0), Device);

        var former = Player.instance!.Id;
        sandbox.Ask((session, answer) => session.DebugRemoveDevice(answer));
        // The device folder is the same, but the server no longer knows the device, so the start
        // makes a new player.
        sandbox.Open();
        Assert.NotEqual(former, Player.instance!.Id);
    }

    [Fact]
    public void InABrowserTheServerKeepsLivesBoostersAndTheMachine()
    {
        using var server = ServeBrowser("welcomeGold", "boosterMachine");
        Relay.Send(server.Url, "tools/resetProgress", Caller.NewHash() + "&levelId=7&episodeId=2");
        using var game = OpenBrowser(server);
        var session = Assert.IsType<WebSession>(Session.instance);
        session.Buy(Wand, 2, null);
        session.RemoveItems(Wand, 1, null);
        session.Buy(ProductId.SpecialBoostersMachine, 15, null);
        foreach (var reason in (LevelEndReason[])[LevelEndReason.OutOfMoves, LevelEndReason.Success])
        {
            session.StartGame(new Level(27), false, null);
            session.EndGame(new Level(27), new Level(60), false, reason, 900, 0, 0, false, false, false, null);
        }
        game.Host.Wait(1);
        Assert.True(Events.instance!.HasEvent(EventId.ItemUnlocked) && Events.instance.HasEvent(EventId.LevelUnlocked));

        game.Reopen();
        game.WaitForRest();
        // After the reopening, 150 gold less 18 for two wands and 15 for the machine makes 117,
        // and one of the two wands was removed. The lost try cost a life; the win made 28 the
        // current level.
        Assert.Equal((28, 150 - 2 * WandPrice - 15, 1), Device);
        Assert.Equal((4, 3), (Player.instance!.Lives, SpecialBoosters.instance!.UnlockedBoostersAmount));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void InABrowserTheSocialNetworkTakesTheMoney()
    {
        using var server = ServeBrowser("welcomeGold");
        using var game = OpenBrowser(server);
        var (package, before) = (new GoldProductId(32), Device.Gold);
        var results = new List<Store.BuyResult>();
        // The cancelled dialog must leave the gold alone, so the sum at the end has grown by one
        // package.
        foreach (string answer in (string[])["Cancel", "Confirm"])
        {
            Store.instance!.BuyGold(package, results.Add);
            game.Click(answer);
            game.Host.WaitUntil(() => !Store.instance.IsBusy);
        }
        Assert.Equal([Store.BuyResult.Cancelled, Store.BuyResult.Success], results);
        Assert.Equal(before + GoldProducts.instance!.Get(package)!.Amount, Device.Gold);
        Assert.Empty(game.Errors);
    }

    private static DevelopmentServer ServeBrowser(params string[] sections) =>
        new(new ServerOptions(ContentFolder.Root, Scenario.Shipped.Only(sections)) { ServesBrowser = true });

    /// <summary>
    /// Building the TestDevice is what sets the platform to Web, and Furnish does it as part of the
    /// start; the object itself is not needed. Dispose the game before its server, as the order of
    /// the using declarations in the tests does.
    /// </summary>
    private static Rehearsal OpenBrowser(DevelopmentServer server)
    {
        var game = new Rehearsal(setup: new RunSetup { Furnish = () => _ = new TestDevice(PlatformKind.Web) }.InSandbox(server.Url));
        game.WaitForRest();
        return game;
    }

    /// <summary>
    /// What the running game has stored for the levels from 1 up to the given number, in that
    /// order; Scores(3) covers 1, 2 and 3.
    /// </summary>
    private static int[] Scores(int levels) =>
        [.. Enumerable.Range(1, levels).Select(level => PlayerProgress.instance!.GetScoreForLevel(new Level(level)))];
}
