/*
 * Lets one chosen answer arrive too late and checks that it undoes nothing in the mine, the name
 * or the team's requests. Delay makes a call whose answer is written at once but held back; the
 * test then makes newer calls with Ask, runs the action that Delay returned and looks at the
 * state. Two tests break answers off instead, so that a repeated call brings the old word or the
 * late deed. The constructor waits for the first calls to go out, so that later counts of
 * Server.Calls start from a quiet session.
 */
using Noxa.Backend;
using Noxa.Backend.Events;
using Noxa.GoldMineFeature;
using Noxa.Server;
using Noxa.Tests.Online;

namespace Noxa.Tests.Backend;

/// <summary>An answer that comes last was written before what the player has done since, and undoes none of it.</summary>
public sealed class OvertakenAnswerTests : SessionRun
{
    /// <summary>
    /// The same id as in the scenario below, where one helper is enough to make it ready.
    /// </summary>
    private static readonly ProductId Gift = new(3);

    private readonly DevelopmentServer backend = new(new ServerOptions(ContentFolder.Root, Scenario.Parse("""
        {"requests":{"items":[{"id":3,"amount":1,"required":1,"waitSeconds":900}]},
         "goldMine":{"dynamiteAfter":[0],"mostGold":5,"secondsPerGold":120,"goldAtStart":1}}
        """)));

    /// <summary>
    /// Talks to the backend by its address and not through Server.Answer, so its calls are neither
    /// delayed nor counted among the device's.
    /// </summary>
    private readonly Caller friend;
    private readonly IOrvioTeamManager team;

    public OvertakenAnswerTests()
    {
        FillUniverse(20);
        (IsOnline, Server.Answer) = (true, backend.Answer);
        Player.AddGold(100);
        Products.Set(Gift, ProductCategory.GameBooster, "gift", 9, 1, Level.Invalid, true);
        team = Services.Team;
        friend = new Caller(backend.Url, 'b');
        friend.Ask("api/profile", "name=Ben");
        Synchronize(force: true);
        // It goes on to ask for the mine.
        WaitUntil(() => Server.Calls.Length == 3);
    }

    protected override bool HasMine => true;

    protected override IOrvioTeamManager Team => OrvioTeamManager.Create(
        new TrackingEvents(), Progress, Time, Profiles, new Config("""{"orvio_team":{"enabled":1,"min_level":1}}"""), Player, Products,
        new PlayerPrefsWrapper());

    protected override void Close() => backend.Dispose();

    [Fact]
    public void AWagonIsSoldAndItsGoldFetchedOnce()
    {
        var mine = Services.GoldMine;
        Products.Set(mine.WagonProductId, ProductCategory.GameBooster, "wagon", 19, 1, Level.Invalid, true);
        Play(1);
        Ask(AskForMine);
        Assert.Equal(GoldMineState.Uncovered, mine.CurrentState);
        // Both answers are written while the mine has no wagon. One arrives right after the
        // purchase, the other after a newer answer about the mine.
        var (first, second) = (Delay(AskForMine), Delay(AskForMine));
        Ask(answer => Session.Buy(mine.WagonProductId, 1, answer));
        first();
        Assert.Equal(GoldMineState.Producing, mine.CurrentState);
        Ask(AskForMine);
        second();
        Assert.Equal((GoldMineState.Producing, 1), (mine.CurrentState, mine.GoldAvailable));

        // Written while the 1 gold still lies there. The fetch below empties the mine on the
        // server, but its own answer is held back too.
        var last = Delay(AskForMine);
        var fetching = Delay(answer => Session.GoldMine(true, answer));
        // This answer overtakes the fetch and knows of no gold, yet the fetch must still report
        // the 1 it collected.
        Ask(AskForMine);
        fetching();
        Assert.Equal((1, 0), (mine.GoldCollected, mine.GoldAvailable));
        last();
        Assert.Equal(0, mine.GoldAvailable);
    }

    /// <summary>The server gives every copy of a call the same answer, also the one that had to wait for a login.</summary>
    [Fact]
    public void AnAnswerThatWasLostIsNoNewerWhenItComesAtLast()
    {
        friend.Ask("api/request", $"code=3&itemId={Gift}");
        int before = Server.Calls.Length;
        // The backend writes its answer, with the friend's request in it, but the device does not
        // get it.
        Server.Answer = call => backend.Answer(call) with { BreaksOff = true };
        bool isAnswered = false;
        AskForList((_, _) => isAnswered = true);
        // The first copy must have gone out before answers are mended, or it would not be lost.
        WaitUntil(() => Server.Calls.Length > before);
        Server.Answer = backend.Answer;
        Ask(answer => Session.HelpFriend(Gift, new PlayerId(friend.Id), answer));
        // The repeated call has to log in first and so comes after the help, but it brings the
        // list from before it.
        backend.Control("logout");
        RealtimeSinceStartup += 10;
        WaitUntil(() => isAnswered);
        Assert.Empty(team.GetAllFriendsRequests());
    }

    [Fact]
    public void TheLatestNameStays()
    {
        var (pictures, test) = Respondent.Of<IPlayerAvatars>();
        test.Answers[nameof(pictures.AllInGameAvatars)] = new Dictionary<string, string>();
        var profile = new MyProfile(Services.Facebook, Player, Profiles, pictures, Session, team, Services.Reachability);
        // The server takes "Ann" first and "Bea" second; the answers come the other way round.
        var late = Delay(answer => Rename("Ann", answer));
        Ask(answer => Rename("Bea", answer));
        late();
        Assert.Equal("Bea", profile.GetName());

        // Fits SetProfile to what Ask and Delay expect. There is no call id to give, hence the 0,
        // and Delay demands Finished, so the overtaken change must still count as a success.
        long Rename(string name, ResponseDelegate answer)
        {
            profile.SetProfile(name, null, result => answer(0, result == MyProfileResult.Success ? Result.Finished : Result.Failed));
            return 0;
        }
    }

    [Fact]
    public void WhoWasHelpedAsksNoMore()
    {
        friend.Ask("api/request", $"code=3&itemId={Gift}");
        Ask(AskForList);
        Assert.Single(team.GetAllFriendsRequests());
        var late = Delay(AskForList);
        // Marked on the device before the call, as when a player helps.
        team.FriendRequestSent(new PlayerId(friend.Id), new RewardItem(Gift, 1));
        Ask(answer => Session.HelpFriend(Gift, new PlayerId(friend.Id), answer));
        late();
        Assert.Empty(team.GetAllFriendsRequests());
    }

    /// <summary>The list goes out after the help, but is written before it arrives.</summary>
    [Fact]
    public void WhoWasHelpedOnlyByTheSecondTryAsksNoMore()
    {
        friend.Ask("api/request", $"code=3&itemId={Gift}");
        Ask(AskForList);
        int before = Server.Calls.Length;
        // The backend is not asked at all, so the first try of the help leaves the request open
        // there.
        Server.Answer = _ => new Reply("") { BreaksOff = true };
        team.FriendRequestSent(new PlayerId(friend.Id), new RewardItem(Gift, 1));
        Result? help = null;
        Session.HelpFriend(Gift, new PlayerId(friend.Id), (_, result) => help = result);
        WaitUntil(() => Server.Calls.Length > before);
        RealtimeSinceStartup += 5;
        // The backend writes this list with the request still open. Five seconds later the help's
        // first try is ten seconds old and is repeated, while the list is still held back.
        var late = Delay(AskForList);
        // Not yet long enough for the list's own second try.
        RealtimeSinceStartup += 5;
        WaitUntil(() => help is not null);
        late();
        Assert.Equal((Result.Finished, 0), (help, team.GetAllFriendsRequests().Count));
    }

    [Fact]
    public void WhatWasAskedForIsAwaitedAndWhatWasTakenIsGone()
    {
        // Written before the player asks, so it lacks the request and must not remove it.
        var late = Delay(AskForList);
        Ask(answer => Session.AskForItem(Gift, answer));
        late();
        Assert.NotNull(team.GetPlayerRequest(Gift));

        // The friend helps the player, and the one helper needed makes the gift ready.
        friend.Ask("api/request", $"code=4&itemId={Gift}&userId={Player.Id}");
        Ask(AskForList);
        Assert.Equal(1, team.GetReadyPlayerRequests());
        // Still shows the gift as ready. If it won, the gift could be taken again.
        late = Delay(AskForList);
        Assert.Equal(Result.Finished, Ask(answer => Session.RequestCenter(true, Gift, 1, (id, result, _, _) => answer(id, result))));
        late();
        Assert.Equal((1, 0), (Inventory.GetItemAmount(Gift), team.GetReadyPlayerRequests()));
    }

    private long AskForMine(ResponseDelegate answer) => Session.GoldMine(false, answer);

    private long AskForList(ResponseDelegate answer) =>
        Session.RequestCenter(false, ProductId.Invalid, 0, (id, result, _, _) => answer(id, result));

    /// <summary>Makes a call that the server answers at once, but its answer is long under way.</summary>
    /// <returns>Lets it arrive.</returns>
    private Action Delay(Func<ResponseDelegate, long> call)
    {
        var (way, calls) = (new TaskCompletionSource(), Server.Calls.Length);
        // The backend answers when the call arrives, so the content is of that moment; only the
        // delivery waits for the task.
        Server.Answer = sent => backend.Answer(sent) with { After = way.Task };
        Result? heard = null;
        call((_, result) => heard = result);
        // The call must have gone out before the plain answer is set again, or it would not be
        // held back.
        WaitUntil(() => Server.Calls.Length > calls);
        Server.Answer = backend.Answer;
        // To be run once, as SetResult throws the second time. It also demands that the late
        // answer ends as Finished.
        return () =>
        {
            way.SetResult();
            WaitUntil(() => heard is not null);
            Assert.Equal(Result.Finished, heard);
        };
    }
}
