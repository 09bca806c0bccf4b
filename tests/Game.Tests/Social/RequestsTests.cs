/*
 * Checks how the inbox of friends' requests, and the sending of them, hold up when the network
 * answers late, fails, repeats itself or changes its player. The scripted SDK queues calls, and
 * Deliver or Sdk.Answer answers the oldest one, so a test sets the order of events by the order of
 * its lines. OpenInbox builds a new inbox over the same store and player, which serves as a
 * restart of the game. Lives start at 5, and gifts are read off that number.
 */
using Noxa.Backend;
using Noxa.StateFlow;

namespace Noxa.Tests.Social;

public sealed class RequestsTests : NetworkRun
{
    /// <summary>
    /// Ten digits, so that with its comma each id takes 11 characters and sixty can't fit into a
    /// request's data.
    /// </summary>
    private const long FirstFriend = 1_000_000_000;

    public RequestsTests()
    {
        Sdk.Token = ScriptedSdk.TokenWith();
        var (profiles, answers) = Respondent.Of<IPlayerProfiles>();
        answers.Answers["GetFacebookIdForId"] = new FacebookId("80");
        // Long enough that the title has to be cut to 50 characters.
        answers.Answers["GetNameForId"] = new string('N', 45);
        PlayerProfiles.instance = profiles;
    }

    [Fact]
    public void AFriendsGiftCountsOnceAndOnlyPleasOutlastTheRun()
    {
        var inbox = OpenInbox();
        // Lives go from 5 to 7 with one GOT from friend 1 and the BACK from friend 3, as the
        // second GOT adds nothing. The inbox holds GOT, ASK and BACK. The network is told to
        // delete r0 to r4, so the invitation goes too, while r5 with its unknown type stays there.
        Deliver(("1", "GOT"), ("1", "GOT"), ("2", "ASK"), ("3", "BACK"), ("4", "INVITE"), ("5", "STRANGE"));
        Assert.Equal((7, 3), (Player.Lives, inbox.Count));
        Assert.Equal("DELETE /?ids=r0,r1,r2,r3,r4", Sdk.Calls[^1]);
        Sdk.Answer("", "HTTP 500");

        // The failed deletion lets r0 come again. This time its deletion succeeds and the next
        // fetch fails, which must neither empty the inbox nor add a life.
        inbox.Fetch();
        Deliver(("1", "GOT"));
        Sdk.Answer();
        inbox.Fetch();
        Sdk.Answer("", "HTTP 500");
        Assert.Equal((7, 3), (Player.Lives, inbox.Count));

        var kept = Assert.Single(OpenInbox().Pending);
        Assert.Equal((Requests.Type.AskForLife, "2"), (kept.Type, kept.FriendId.Id));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ALifeThatTheNetworkOffersAgainCountsNoSecondTime(bool isAnotherPersonThereBetween)
    {
        for (int run = 0; run < 3; run++)
        {
            if (isAnotherPersonThereBetween)
            {
                Sdk.Token = new SocialToken("another-token", "71", []);
                OpenInbox();
                Deliver();
                Sdk.Token = ScriptedSdk.TokenWith();
            }
            OpenInbox();
            Deliver(("1", "GOT"));
            // The deletion fails in each run, so r0 is offered again in the next; lives stay at 6
            // while the attempts to delete grow to 1, 2 and 3.
            Sdk.Answer("", "HTTP 500");
            Assert.Equal((6, run + 1), (Player.Lives, Sdk.Calls.Count(call => call.StartsWith("DELETE"))));
        }
    }

    [Fact]
    public void WhatArrivesAfterALogoutIsNotTheNextPlayers()
    {
        var inbox = OpenInbox();
        inbox.Add("", Requests.Type.AskForLife, new FacebookId("2"));
        Network.Logout();
        Sdk.Token = null;
        Network.Update();
        // This answers the fetch that began before the logout, since logging out puts no call of
        // its own in the queue.
        Deliver(("1", "GOT"));
        Assert.Equal((5, 0, 0), (Player.Lives, inbox.Count, OpenInbox().Count));
    }

    [Fact]
    public void WhatArrivesForWhoeverPlayedBeforeIsNotTheNextPlayersWhoGetsTheirOwn()
    {
        OpenInbox();
        Sdk.Token = new SocialToken("another-token", "71", []);
        // The first answer belongs to the fetch of player 70 and is dropped, but a new fetch for
        // 71 is then waiting, the one call left unanswered. Its answer counts and takes lives from
        // 5 to 7.
        Deliver(("1", "GOT"));
        Assert.Equal((5, 1), (Player.Lives, Sdk.Unanswered));
        Deliver(("2", "GOT"), ("3", "GOT"));
        Assert.Equal(7, Player.Lives);
    }

    /// <summary>The game's own account follows the network's login a moment later, or after a restart.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhatASignInHasBroughtStaysWhenTheAccountFollowsAndTheFormerPlayersGoes(bool isKilledBetween)
    {
        var inbox = OpenInbox();
        Deliver(("1", "ASK"), ("2", "ASK"));
        Sdk.Answer();
        inbox.Add("", Requests.Type.AskForLife, new FacebookId("3"));
        // Their login has expired, and somebody else has signed in.
        Sdk.Token = new SocialToken("another-token", "71", []);
        inbox.Fetch();
        Deliver(("1", "ASK"), ("4", "GOT"));
        Sdk.Answer();
        if (isKilledBetween)
        {
            inbox = OpenInbox();
            Deliver();
        }
        inbox.Leave();
        // The ids tell whose requests remain: r for the first player, s for 71. After Leave r0, r1
        // and the one added by hand are gone. The gift s1 is held by the open inbox but isn't
        // stored, so it is missing after a restart.
        Assert.Equal(isKilledBetween ? ["s0"] : ["s0", "s1"], inbox.Pending.Select(request => request.FacebookRequestId));
        Assert.Equal(["s0"], OpenInbox().Pending.Select(request => request.FacebookRequestId));
    }

    [Fact]
    public void WhatTheServerAnnouncesIsKeptForKnownFriendsAndNeverDeletedAtTheNetwork()
    {
        var inbox = Requests.instance = OpenInbox();
        Run(new FacebookReceiveRequest { RequestType = Requests.Type.ReceiveLife, FriendIds = [new PlayerId(1)] });
        PlayerProfiles.instance = Respondent.Of<IPlayerProfiles>().Item1;
        Run(new FacebookReceiveRequest { FriendIds = [new PlayerId(2)] });

        Deliver(("80", "GOT"));
        Sdk.Answer();
        var kept = Assert.Single(OpenInbox().Pending);
        // The life has come with the announcement, and is the same one.
        Assert.Equal((Requests.Type.ReceiveLife, "80", 6), (kept.Type, kept.FriendId.Id, Player.Lives));
        inbox.Remove(kept.Id);
        Assert.Equal(0, inbox.Count);
        Assert.Equal(["DELETE /?ids=r0"], Sdk.Calls.Where(call => call.StartsWith("DELETE")));
    }

    [Fact]
    public void ARequestKeepsWithinTheNetworksLimits()
    {
        PlayerId[] friends = [.. Enumerable.Range(0, 60).Select(i => new PlayerId(FirstFriend + i))];
        var request = ActionTemplates.SendLife.To(friends);
        request.FriendIdsForBack = [PlayerId.Invalid, .. friends];
        Run(request);

        var sent = Assert.Single(Sdk.Requests);
        Assert.Equal((50, 50, null), (sent.Recipients!.Count, sent.Title.Length, sent.ObjectId));
        // Ids go in whole: data with no room for another 11 characters is at most 10 short of 255.
        Assert.InRange(sent.Data!.Length, 255 - 10, 255);
        Assert.StartsWith($$"""{"type":"GOT","item":0,"who":0,"back":[{{FirstFriend}},""", sent.Data);
        Assert.All(JsonNode.Parse(sent.Data)["back"], id => Assert.InRange(id.AsLong, FirstFriend, FirstFriend + 60));
    }

    [Theory]
    [InlineData("""{"request":"1"}""", true)]
    [InlineData("{}", false)]
    public void EverySendCountsThatTheNetworkHasAnIdForAndEachIsAnswered(string answer, bool isSent)
    {
        var ended = new List<PlayerId>();
        foreach (var friend in (PlayerId[])[new(1), new(2)])
        {
            var request = ActionTemplates.SendLife.To(friend);
            (request.OnSuccess, request.OnEnd) = (new FacebookLifeSended { PlayerId = friend }, _ => ended.Add(friend));
            Run(request);
        }
        Assert.False(Flow.IsBusy);
        // An id of 0 is an id as well. Only {} has none, and brings no server call and no cookie,
        // though OnEnd still runs.
        Sdk.Answer("""{"request":"0"}""");
        Sdk.Answer(answer);
        Assert.Equal([new(1), new(2)], ended);
        Assert.Equal(isSent ? 2 : 1, Server.Calls.Count);
        Assert.Equal((true, isSent), ((bool)CookieManager.instance!.Get("sendLife1"), (bool)CookieManager.instance.Get("sendLife2")));
    }

    /// <summary>The heart stays lit until the network has answered.</summary>
    [Fact]
    public void AFriendToWhomALifeIsOnItsWayGetsNoSecondOneUnlessThatIsLost()
    {
        List<bool> ends = [];
        // The numbers count the requests sent so far. The second Send(1) sends nothing and ends
        // with false at once. Send(1, 2) goes out for friend 2 only, which is why Send(1) works
        // again as soon as the first is lost.
        Assert.Equal([1, 1, 2], (int[])[Send(1), Send(1), Send(1, 2)]);
        Assert.Equal([false], ends);
        Run(ActionTemplates.AskForLife.To(new PlayerId(1)));
        Assert.Equal(3, Sdk.Requests.Count);

        Sdk.Answer("", "HTTP 500");
        Assert.Equal([4, 4], (int[])[Send(1), Send(2)]);
        // A send that gets no answer stops blocking after a while.
        Clock.Advance(100);
        Assert.Equal(5, Send(2));

        int Send(params long[] friends)
        {
            var request = ActionTemplates.SendLife.To(friends.Select(id => new PlayerId(id)));
            request.OnEnd = ends.Add;
            Run(request);
            return Sdk.Requests.Count;
        }
    }

    [Fact]
    public void AnInvitationIsReportedUntilTheServerHasIt()
    {
        Store.Save("Noxa.InviteController.dat", "{broken");
        var invites = new InviteController(Store, Session);
        invites.SetId(new PlayerId(12));
        invites.SetId(new PlayerId(13));
        foreach (var result in (Result[])[Result.Failed, Result.Finished])
        {
            // Each new controller knows the id only from the store, where the first one, 12, has
            // stayed. After Failed the report is repeated; after Finished the third controller
            // makes no call.
            new InviteController(Store, Session).ReportInvite();
            Server.Answer(1L, result);
        }
        new InviteController(Store, Session).ReportInvite();
        Assert.Equal(["InviteRequest(12, 0)", "InviteRequest(12, 0)"], Server.Calls);
    }

    private Requests OpenInbox() => new(Network, Store, Player, autoFetchAppRequests: true, Recorder.Of<IRewardTracker>());

    /// <summary>No two people get one under the same id.</summary>
    private void Deliver(params (string From, string Type)[] requests) => Sdk.Answer(JsonNode.NewObject(("data", JsonNode.NewArray(
        requests.Select((request, i) => JsonNode.NewObject(
            ("id", $"{(Network.Id == "71" ? 's' : 'r')}{i}"), ("data", $$"""{"type":"{{request.Type}}"}"""),
            ("from", JsonNode.NewObject(("id", request.From)))))))).ToString());
}
