/*
 * Runs the session against a development server and checks that device and account agree after
 * outages, lost answers, refusals and ended sessions. Server.Answer decides what each call gets:
 * the backend's reply, the same reply broken off or delayed, or a made-up one. The tests play
 * offline or online, synchronize, and compare the player with the account on the backend. Where a
 * real reply is broken off or delayed, the backend has already handled the call, so telling it
 * again must not count twice.
 */
using Noxa.Backend;
using Noxa.Backend.Events;
using Noxa.Server;
using Noxa.Tests.Online;

namespace Noxa.Tests.Backend;

/// <summary>The server comes, goes and comes back.</summary>
public class OnlineSessionTests : SessionRun
{
    private static readonly ProductId Booster = new(1);

    private readonly DevelopmentServer backend = new(new ServerOptions(ContentFolder.Root, Scenario.Quiet));

    public OnlineSessionTests()
    {
        // Calls get the backend's own replies until a test puts something else in between.
        Server.Answer = backend.Answer;
        FillUniverse(40);
        // The booster belongs to no level, so wins bring none and the counts in the tests come
        // from what was bought. One piece costs 9.
        Products.Set(Booster, ProductCategory.GameBooster, "magicWand", 9, 1, Level.Invalid, true);
    }

    /// <summary>
    /// Single is a check as well: it throws unless the backend holds exactly one account.
    /// </summary>
    private Account Account => backend.Use(realm => realm.Accounts.Single());

    private (int, int)[] Scores => [.. Account.Scores.Select(score => (score.Key, score.Value))];

    /// <summary>
    /// Read from the calls and not from the account, so a lesson told twice shows up twice.
    /// </summary>
    private string[] ToldLessons => [.. Server.Calls.Where(call => call.Path == "api/setTutorial").Select(call => call["tutorial"])];

    protected override void Close() => backend.Dispose();

    [Fact]
    public void WhatHappenedOfflineReachesTheServerOnce()
    {
        Player.AddGold(100);
        for (int level = 1; level <= 3; level++) Assert.True(Play(level));
        // The sum expected on both sides is 100 + 30 from the wins - 27 for three boosters = 103.
        Ask(answer => Session.Buy(Booster, 1, answer));
        Ask(answer => Session.Buy(Booster, 2, answer));
        Tutorials.SetDone("swap", true);
        Restart();
        IsOnline = true;

        // The server hears everything, but its first answer to each call is lost on the way.
        var heard = new HashSet<string>();
        // Add is true the first time a hash is seen, so the first reply breaks off and the repeat
        // gets through. The backend has handled the call by then; if it did not know the repeat by
        // its hash, gold and boosters would be booked twice.
        Server.Answer = call => backend.Answer(call) with { BreaksOff = heard.Add(call["hash"]) };
        Advance(() => Synchronize(), ErrorCause.NoError);

        Assert.Equal([(1, 300), (2, 300), (3, 300)], Scores);
        Assert.Equal((103, 103, 3, Account.Id), (Account.Gold, Player.Gold, Inventory.GetItemAmount(Booster), Player.Id.Id));
        // Lessons may arrive after the synchronization has reported its end, so the test waits for
        // them.
        WaitUntil(() => Account.Tutorials.Count > 0);
        Assert.Equal(["swap"], Account.Tutorials);
        Restart();
        Assert.False(Progress.HasPendingWins() || OfflineStore.HasPendingBuyForGold());
        IsOnline = true;
        Server.Answer = backend.Answer;
        // With nothing pending and the profile already at the current level, an unforced
        // synchronization has no reason to call and answers NotNeeded.
        Profiles.CreatePlayerProfile(Player.Id, 0);
        Profiles.SetProgress(Player.Id, Progress.CurrentLevel);
        Assert.Equal(ErrorCause.NotNeeded, Synchronize());
    }

    /// <summary>An ad stands between the win on the device and the server's word on it.</summary>
    [Fact]
    public void TheServerChoosesWhetherAWinIsNewsAboutAFriend()
    {
        IsOnline = true;
        Ask(reply => Session.Login(default, null, false, reply, null));
        var friend = new PlayerId(8);
        Profiles.CreatePlayerProfile(friend, 0);
        // The friend stands at level 1, so winning that level carries the player past.
        Profiles.SetProgress(friend, Level.Min);
        Start(1);
        // Ending the game locally puts up the news at once. The friend was set up on the device
        // only, so the server's answer does not name him, and the waiting event must go.
        Session.EndGameLocally(Level.Min, Progress.LastLevel, false, LevelEndReason.Success, 300, 0, 0, false, null);
        WaitUntil(() => Events.HasEvent(EventId.FriendsPassed));
        bool? isLocal = null;
        Session.EndGame(Level.Min, Progress.LastLevel, false, LevelEndReason.Success, 300, 0, 0, true, true, true,
            (_, _, local) => isLocal = local);
        WaitUntil(() => isLocal is not null);
        Assert.Equal((false, false), (isLocal, Events.HasEvent(EventId.FriendsPassed)));
    }

    /// <summary>
    /// A code of 0 makes the connection break off. The default body says that the player has 0
    /// gold, which would empty the purse if a reply with an error code were taken at its word.
    /// </summary>
    [Theory]
    [InlineData(500)]
    [InlineData(404)]
    [InlineData(0)]
    [InlineData(200, "<html>Welcome to our hotel</html>")]
    [InlineData(200, "")]
    [InlineData(200, "[1]")]
    public void AServerInTroubleCostsThePlayerNothing(int code, string body = """{"user":{"gold":0}}""")
    {
        Player.AddGold(100);
        Play(1);
        Ask(answer => Session.Buy(Booster, 1, answer));
        IsOnline = true;
        // The login still works, so the trouble hits the calls that come after it.
        Server.Answer = call => call.Path == "api/login" ? backend.Answer(call)
            : code == 0 ? new Reply("") { BreaksOff = true }
            : new Reply(body, code);
        Advance(() => Synchronize(), ErrorCause.SyncFailure);
        // A new purchase and a new win do not wait for it to get well.
        Advance(() => Ask(answer => Session.Buy(Booster, 1, answer)), Result.Finished);
        Assert.True(Play(2));
        // The device settles everything itself: 100 - 9 - 9 + 30 for winning level 2 = 112. After
        // the recovery the account must come to the same sum.
        Assert.Equal((112, 2, 3), (Player.Gold, Inventory.GetItemAmount(Booster), Progress.CurrentLevel.ToInt()));
        Assert.Equal([1, 2], Progress.GetPendingWins().Keys.Select(level => level.ToInt()));

        Server.Answer = backend.Answer;
        Advance(() => Synchronize(), ErrorCause.NoError);
        Assert.Equal((112, 112, false), (Account.Gold, Player.Gold, Progress.HasPendingWins()));
    }

    /// <summary>The server may forget its sessions at any time.</summary>
    [Fact]
    public void WhoseSessionHasEndedNoticesNothing()
    {
        IsOnline = true;
        Synchronize(force: true);
        Ask(answer => Session.SetTutorial("first", answer));
        // Earlier calls are left out, so the one login counted below is the renewal.
        int before = Server.Calls.Length;
        backend.Control("logout");
        var answers = new List<bool>();
        Session.Profile("Mia", null, (_, _, code, _) => answers.Add(code == 200));
        // These four and the profile change go out without waiting for each other, so several
        // calls can meet the ended session together. Five answers are expected in all.
        Func<ResponseDelegate, long>[] clicks =
        [
            Session.Avatars, answer => Session.Toplist(Level.Min, answer), answer => Session.SetTutorial("swap", answer),
            answer => Session.Request(Player.Id, [new FacebookId("7001")], answer),
        ];
        foreach (var click in clicks) click((_, result) => answers.Add(result == Result.Finished));
        WaitUntil(() => answers.Count == clicks.Length + 1);
        Assert.DoesNotContain(false, answers);
        Assert.Equal(("Mia", true), (Account.Name, Account.Tutorials.Contains("swap")));
        // One login is enough for all, and each goes out again as it was.
        var calls = Server.Calls[before..].ToLookup(call => call.Path, call => call.Body);
        Assert.Single(calls["api/login"]);
        // A path may be called twice, once in vain and once again, but the body must be the same
        // both times.
        Assert.All(calls, path => Assert.Single(path.Distinct()));
        // A lone poll must get over an ended session too, with no other call to bring the login.
        backend.Control("logout");
        Assert.Equal(Result.Finished, Ask(Session.Poll));
    }

    [Fact]
    public void ASynchronizationThatTheServerNeverTakesDoesNotKeepTheNextOnesBackForLong()
    {
        string? spoilt = null;
        IsOnline = true;
        // The first synchronization to arrive fixes the spoilt hash, which is refused for good
        // while other calls are answered. The client can get on only by dropping that call and
        // making one with a new hash.
        Server.Answer = call =>
            call.Path == "api/sync" && call["hash"] == (spoilt ??= call["hash"]) ? new Reply("", 418) : backend.Answer(call);
        Play(1);
        Assert.Equal(ErrorCause.SyncFailure, Synchronize(force: true));
        // The failure above counts as the first try. Five may fail in all, so the sixth has to
        // succeed at the latest.
        int tries = 1;
        while (Synchronize(force: true) != ErrorCause.NoError) Assert.InRange(++tries, 1, 5);
        for (int i = 0; i < 12; i++) Synchronize(force: true);
        Assert.False(Session.HasLostCalls);
    }

    [Fact]
    public void HoweverOftenASynchronizationIsRefusedTheBookHoldsIt()
    {
        Play(1);
        IsOnline = true;
        // Here each synchronization is refused, whatever its hash, so a new call would help no
        // more than the old one.
        Server.Answer = call => call.Path == "api/sync" ? new Reply("", 418) : backend.Answer(call);
        for (int i = 0; i < 5; i++) Assert.Equal(ErrorCause.SyncFailure, Synchronize());
        // One hash over five tries shows that the same call is repeated, not replaced, while the
        // win waits.
        Assert.Single(Server.Calls.Where(call => call.Path == "api/sync").Select(call => call["hash"]).Distinct());
        Play(2);
        Server.Answer = backend.Answer;
        Assert.Equal(ErrorCause.NoError, Synchronize());
        Assert.Equal([(1, 300), (2, 300)], Scores);
        Assert.False(Session.HasLostCalls);
    }

    /// <summary>Two accounts turn out to be one person's. That ends the session, and the next login brings the other one.</summary>
    [Fact]
    public void WhatHasWaitedForALoginSpeaksForWhomItBrought()
    {
        IsOnline = true;
        Synchronize(force: true);
        // A second caller gives the backend another account to link this one to.
        long other = new Caller(backend.Url, 'b').Id;
        backend.Control("link", $"player={Player.Id}&to={other}");
        // The poll goes out first and meets the ended session. The synchronization after it must
        // then speak for the other account, with no call lost on the way.
        Session.Poll(null);
        Frame();
        Assert.Equal((ErrorCause.NoError, other, false), (Synchronize(force: true), Player.Id.Id, Session.HasLostCalls));
    }

    [Fact]
    public void WhatTheServerForbidsHoldsNothingElseUp()
    {
        IsOnline = true;
        Synchronize(force: true);
        // The refusal concerns the poll alone, so the synchronization behind it must still get
        // through.
        Server.Answer = call => call.Path == "api/poll" ? new Reply("", 403) : backend.Answer(call);
        Ask(Session.Poll);
        Assert.Equal(ErrorCause.NoError, Synchronize(force: true));
    }

    /// <summary>It brings all events, and nobody else asks for them.</summary>
    [Fact]
    public void WhatAStartHasAskedForInVainTheNextWordBrings()
    {
        IsOnline = true;
        // With the profile at the current level, an unforced synchronization would have nothing to
        // do. The one below goes out because the wish for all events is still unmet.
        Profiles.SetProgress(Player.Id, Progress.CurrentLevel);
        // Everything is refused here, the login included.
        Server.Answer = _ => new Reply("", 403);
        Synchronization.Synchronize(allEvents: true, force: true);
        WaitUntil(() => !Synchronization.IsPending());
        Server.Answer = backend.Answer;
        Assert.Equal(ErrorCause.NoError, Synchronize());
        Assert.Equal("1", Server.Calls.Last(call => call.Path == "api/sync")["events"]);
    }

    /// <summary>Who signs in while the map has its word with the server.</summary>
    [Fact]
    public void WhatIsAskedForDuringAWordComesWithTheNext()
    {
        IsOnline = true;
        Synchronize(force: true);
        // The backend handles a synchronization at once, but its reply waits for this task. Once
        // completed, the task stays so, and later replies pass without delay.
        var hold = new TaskCompletionSource();
        Server.Answer = call => backend.Answer(call) with { After = call.Path == "api/sync" ? hold.Task : null };
        Synchronization.Synchronize(allEvents: false, force: true);
        // The forced round above made the first call, so the second is the one being held.
        WaitUntil(() => Server.Calls.Count(call => call.Path == "api/sync") == 2);
        Synchronization.Synchronize(allEvents: true, force: true);
        hold.SetResult();
        WaitUntil(() => !Synchronization.IsPending());
        // The profile gives no reason to synchronize, so the call that follows shows that the wish
        // made during the held one was remembered.
        Profiles.SetProgress(Player.Id, Progress.CurrentLevel);
        Assert.Equal(ErrorCause.NoError, Synchronize());
        Assert.Equal("1", Server.Calls.Last(call => call.Path == "api/sync")["events"]);
    }

    [Fact]
    public void WithAServerLevelsAndPurchasesGoThereAtOnce()
    {
        Player.AddGold(100);
        IsOnline = true;
        Synchronize(force: true);
        // Play tells whether the win stays pending; false means that the server has taken it.
        Assert.False(Play(1, score: 250));
        Assert.Equal((250, false, 2), (Account.Scores[1], Progress.HasPendingWins(), Progress.CurrentLevel.ToInt()));
        Assert.Equal(Result.Finished, Ask(answer => Session.Buy(Booster, 1, answer)));
        Assert.Equal((91, 1, false), (Player.Gold, Inventory.GetItemAmount(Booster), OfflineStore.HasPendingBuyForGold()));
    }

    [Fact]
    public void APurchaseWaitsForOneLessonOfManyAtMost()
    {
        string[] lessons = [.. Enumerable.Range(1, 8).Select(number => $"lesson{number}")];
        foreach (string lesson in lessons) Tutorials.SetDone(lesson, true);
        Player.AddGold(100);
        IsOnline = true;
        Synchronize(force: true);
        Assert.Equal(Result.Finished, Ask(answer => Session.Buy(Booster, 1, answer)));
        // One lesson may already be on its way when the purchase comes, but the others must not go
        // ahead of it.
        Assert.InRange(ToldLessons.Length, 0, 1);
        // Neither a new one nor another word with the server makes it tell any of them twice.
        new Tutorials(Session, Tutorials).SetDone("new");
        Synchronize(force: true);
        // Eight lessons and the new one make nine. The synchronization after that is one more
        // chance for a repeated lesson to show.
        WaitUntil(() => Account.Tutorials.Count > lessons.Length);
        Synchronize(force: true);
        Assert.Equal([.. lessons, "new"], ToldLessons.Order());
    }

    [Fact]
    public void AServerThatKeepsNoLessonHearsOfEachOnce()
    {
        string[] lessons = ["first", "second"];
        foreach (string lesson in lessons) Tutorials.SetDone(lesson, true);
        IsOnline = true;
        // This reply names no lesson as kept. A client that went by the list alone would tell them
        // again at each chance, and the two calls below offer such chances.
        Server.Answer = call => call.Path == "api/setTutorial" ? new Reply("""{"tutorials":{}}""") : backend.Answer(call);
        Synchronize(force: true);
        WaitUntil(() => ToldLessons.Length == lessons.Length);
        for (int i = 0; i < 2; i++) Ask(Session.Avatars);
        Assert.Equal(lessons, ToldLessons.Order());
    }

    [Theory]
    [InlineData("api/login")]
    [InlineData("api/poll")]
    [InlineData("api/buy")]
    public void ASilentServerHoldsNoPurchaseUp(string silent)
    {
        Player.AddGold(100);
        IsOnline = true;
        // In the login case there must be no session yet, so that the purchase itself runs into
        // the silent login. The other cases need one first.
        if (silent != "api/login") Synchronize(force: true);
        var awake = new TaskCompletionSource();
        Server.Answer = call => backend.Answer(call) with { After = call.Path == silent ? awake.Task : null };
        // The poll already hangs when the purchase begins.
        if (silent == "api/poll") Session.Poll(null);
        // Short frames make the clock fine enough for the range below: after about five seconds
        // the wait has to end and the purchase is settled on the device.
        SecondsPerFrame = 0.1;
        double start = RealtimeSinceStartup;
        Assert.Equal(Result.Finished, Ask(answer => Session.Buy(Booster, 1, answer)));
        Assert.InRange(RealtimeSinceStartup - start, 4.9, 7);
        Assert.Equal((91, 1), (Player.Gold, Inventory.GetItemAmount(Booster)));

        // The backend had handled the held call all along, so in the buy case it knows of the
        // purchase before the device reports its own booking. 91 on both sides shows that it was
        // charged once.
        awake.SetResult();
        // This first round may still suffer from the late replies, so its result is not checked;
        // the second must succeed.
        Synchronize(force: true);
        Assert.Equal(ErrorCause.NoError, Synchronize(force: true));
        Assert.Equal(
            (91, 91, 1, false), (Player.Gold, Account.Gold, Inventory.GetItemAmount(Booster), OfflineStore.HasPendingBuyForGold()));
    }

    [Fact]
    public void WinsWhileTheServerAnswersAreToldNextTime()
    {
        Play(1);
        Play(2);
        IsOnline = true;
        var hold = new TaskCompletionSource();
        Server.Answer = call => backend.Answer(call) with { After = call.Path == "api/sync" ? hold.Task : null };
        ErrorCause? cause = null;
        Synchronization.OnSynchronized += (_, why, _) => cause = why;
        Synchronization.Synchronize(false, false);
        WaitUntil(() => Server.Calls.Any(call => call.Path == "api/sync"));
        // A second request during the first is turned away with NoInternet, while the first stays
        // under way.
        Synchronization.Synchronize(false, false);
        Assert.Equal((ErrorCause.NoInternet, true), (cause, Synchronization.IsPending()));
        // These wins come after the call went out. Its reply covers level 1 and the 300 points for
        // level 2, so only level 1 may be struck off; the 900 points and level 3 stay pending.
        Play(2, score: 900);
        Play(3);
        hold.SetResult();
        WaitUntil(() => cause == ErrorCause.NoError);
        Assert.Equal([2, 3], Progress.GetPendingWins().Keys.Select(level => level.ToInt()).Order());
        Assert.Equal(ErrorCause.NoError, Synchronize());
        Assert.Equal([(1, 300), (2, 900), (3, 300)], Scores);
    }

    /// <summary>
    /// Text that is not JSON proves nothing, so the win stays pending. The second answer has odd
    /// products but confirms the win, which must then not be told again.
    /// </summary>
    [Theory]
    [InlineData("<html>", true)]
    [InlineData("""{"win":true,"products":5}""", false)]
    public void OnlyTheServersOwnAnswerProvesThatItKnowsOfAWin(string answer, bool staysPending)
    {
        IsOnline = true;
        Ask(reply => Session.Login(default, null, false, reply, null));
        Server.Answer = _ => new Reply(answer);
        Assert.Equal(staysPending, Play(1));
        Assert.Equal(staysPending ? ErrorCause.SyncFailure : ErrorCause.NoError, Synchronize(force: true));
        Assert.Equal(staysPending, Progress.HasPendingWins());
    }

    [Theory]
    [InlineData("{}", 3)]
    [InlineData("""{"error":"The receipt is forged."}""", 0)]
    public void APaymentThatTheServerRejectsBringsNoItems(string answer, int boosters)
    {
        var package = new GoldProduct { Id = new GoldProductId(31), Name = "gold31", Items = [[new GoldProductItem(Booster, 3)]] };
        Services.GoldProducts.Set(package.Id, package);
        Server.Answer = _ => new Reply(answer);
        // Whoever is killed before the payment could be confirmed gets it delivered again.
        for (int run = 0; run < 2; run++)
        {
            // The same receipt is handed in twice with a restart between. The count must not grow:
            // an accepted payment gives 3 boosters after both runs, not 6, and a rejected one
            // gives 0.
            Ask(reply => Session.BuyItem(package.Id, "0.99", "EUR", "receipt", (id, result, _, _) => reply(id, result)));
            Assert.Equal(boosters, Inventory.GetItemAmount(Booster));
            Restart();
            Services.GoldProducts.Set(package.Id, package);
        }
    }

    [Fact]
    public void WhereThereIsAServerOnlyItStartsTheBoosterMachine()
    {
        // The data brings an event with a target, an amount and a time, yet a win must not raise
        // SpecialBoosters on the device.
        Session.InitWithOfflineData(JsonNode.Parse("""{"events":[{"id":157,"data":{"target":5,"amount":5,"time":60}}]}"""),
            fullUpdate: true);
        Play(1);
        Assert.False(Events.HasEvent(EventId.SpecialBoosters));
    }

    /// <summary>
    /// The player stands at level 2. Level 5 of episode 1 moves him to 5, episode 9 goes past the
    /// 40 levels and ends at the last, and episode 200,000 is ignored, so he stays at 2.
    /// </summary>
    [Theory]
    [InlineData(1, 5)]
    [InlineData(9, 40)]
    [InlineData(200_000, 2)]
    public void AnotherDeviceMayHaveComeFurtherButNotBeyondReason(int episode, int expected)
    {
        Play(1);
        IsOnline = true;
        // The progress entry names an impossible episode, so its 7 points must not displace the
        // 300 of level 1.
        Server.Answer = call => call.Path == "api/currentLevel"
            ? new Reply($$"""
                {"level":{"levelId":5,"episodeId":{{episode}},"worldId":1,"secondsToUnlock":0},
                 "progress":[{"levelId":5,"episodeId":200000,"score":7}]}
                """)
            : backend.Answer(call);
        Assert.Equal(Result.Finished, Ask(answer => Session.CurrentLevel("device", true, answer)));
        Assert.Equal((expected, 300), (Progress.CurrentLevel.ToInt(), Progress.GetScoreForLevel(Level.Min)));
        // A jump to 5 or 40 passes over level 3, which then counts as skipped; staying at 2 does
        // not.
        Assert.Equal(expected > 3, Progress.IsLevelSkipped(new Level(3)));
    }

    [Fact]
    public void WithoutAServerSomeCallsFailBeforeTheyReturn()
    {
        // The callback has run by the time Avatars returns, and both carry -1. Had it not run,
        // told would still be 0.
        long told = 0;
        long returned = Session.Avatars((id, result) => told = result == Result.Failed ? id : 0);
        Assert.Equal((-1, -1), (returned, told));
        Assert.Empty(Server.Calls);
    }

    /// <summary>Tries of a call start ten seconds apart: lets that time pass while something is under way.</summary>
    private void Advance<T>(Func<T> work, T expected)
    {
        // The work blocks the test's thread, so a timer moves the clock from another one: a second
        // every 20 milliseconds, which makes ten seconds pass in about 0.2. Disposal stops it,
        // even when the check fails.
        using var clock = new Timer(_ => RealtimeSinceStartup += 1, null, 20, 20);
        Assert.Equal(expected, work());
    }
}
