/*
 * Runs the game against an in-process DevelopmentServer and checks that lives sent by friends
 * reach the player once, though answers come late or get lost. Help lets a friend send a life,
 * Look asks for the list, LookLong holds that answer back through way, and Take clicks on the
 * amount that the player has seen. The fixed tests each trace one order of events, and
 * EachLifeArrivesOnce mixes them by seed. All compare Player.Lives with the five full lives plus
 * the gifts.
 */
using System.Text;
using Noxa.Backend;
using Noxa.Server;
using Noxa.Tests.Online;

namespace Noxa.Tests.Backend;

/// <summary>
/// Friends send lives one by one, and the server hands over all that it has told of by then. Whatever the player has seen of that, and
/// whichever answer is late or lost, each life arrives once.
/// </summary>
public sealed class FriendLivesTests : SessionRun
{
    private const int Steps = 50, FullLives = 5;

    private static readonly ProductId Life = ProductId.ExtraEnergy;

    /// <summary>
    /// Three required helps match the three friends made in the constructor, so a request is full
    /// once each of them has helped.
    /// </summary>
    private readonly DevelopmentServer backend = new(new ServerOptions(ContentFolder.Root, Scenario.Parse("""
        {"requests":{"items":[{"id":102,"amount":3,"required":3,"waitSeconds":0}]}}
        """)));

    private readonly long[] friends;
    /// <summary>
    /// Counts what Help has sent; the random test expects exactly that many lives on top of the
    /// full ones.
    /// </summary>
    private int sent;

    /// <summary>Holds the answer to a list back.</summary>
    private TaskCompletionSource? way;

    public FriendLivesTests()
    {
        FillUniverse(20);
        Products.Set(Life, ProductCategory.LifeItem, "life", 3, 1, Level.Invalid, true);
        friends = [.. Enumerable.Range(0, 3).Select(_ => backend.Use(realm => realm.OpenAccount().Id))];
        (IsOnline, SecondsPerFrame, Server.Answer) = (true, 0.5, backend.Answer);
        Synchronize(force: true);
    }

    /// <summary>FIRST_GIFT and GIFTS choose others.</summary>
    public static IEnumerable<object[]> Seeds()
    {
        // FIRST_GIFT=10 and GIFTS=2 run the seeds 10 and 11; without them the seeds are 1 to 4.
        int first = int.Parse(Environment.GetEnvironmentVariable("FIRST_GIFT") ?? "1");
        int gifts = int.Parse(Environment.GetEnvironmentVariable("GIFTS") ?? "4");
        return Enumerable.Range(first, gifts).Select(seed => (object[])[seed]);
    }

    protected override IOrvioTeamManager Team => OrvioTeamManager.Create(
        new TrackingEvents(), Progress, Time, Profiles, new Config("""{"orvio_team":{"enabled":1,"min_level":1}}"""), Player, Products,
        new PlayerPrefsWrapper());

    /// <summary>What the player sees.</summary>
    private int Ready => Services.Team.GetPlayerRequest(Life) is { } asked ? asked.Friends - asked.Received : 0;

    protected override void Close() => backend.Dispose();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ALifeThatComesBetweenTheListAndTheClickIsNotLost(bool isAnswerLost)
    {
        Help();
        Ask(Look);
        int seen = Ready;
        Help();
        // The server writes this list with the second life in it before the order arrives, so it
        // hands over both although the player has seen one.
        LookLong();
        // This replaces the delegate that LookLong has set; the list already on its way still
        // waits for way.
        Server.Answer = call => backend.Answer(call) with { BreaksOff = isAnswerLost };
        Take(seen);
        way!.SetResult();
        Server.Answer = backend.Answer;
        Synchronize(force: true);
        Assert.Equal((1, FullLives + 2), (seen, Player.Lives));
        Ask(Look);
        Assert.Equal(0, Ready);
    }

    [Fact]
    public void LivesThatCameLateAreNotCountedAgainWhenTheOldListIsClicked()
    {
        Help();
        Help();
        Ask(Look);
        int seen = TakeInVain();
        Assert.Equal((2, FullLives + 2), (seen, Player.Lives));
        // A third life is sent, and the click on the outdated 2 must add this one alone: 5 + 2 +
        // 1.
        Help();
        Take(seen);
        Assert.Equal(FullLives + 3, Player.Lives);
    }

    /// <summary>The row still shows them, because the new list is on its way.</summary>
    [Fact]
    public void WhoCollectsWhatHasJustComeByItselfLosesNoneOfTheNextLives()
    {
        SendAll();
        int seen = TakeInVain();
        // The three lives have already arrived with the synchronization, so this click must add
        // none and leave 5 + 3.
        Take(seen);
        Assert.Equal((friends.Length, FullLives + friends.Length), (seen, Player.Lives));
        SendAll();
        Take(Ready);
        Assert.Equal(FullLives + 2 * friends.Length, Player.Lives);

        void SendAll()
        {
            foreach (long _ in friends) Help();
            Ask(Look);
        }
    }

    [Theory]
    [MemberData(nameof(Seeds))]
    public void EachLifeArrivesOnce(int seed)
    {
        var random = new Random(seed);
        for (int step = 0; step < Steps; step++)
        {
            // With 0 the server books the call and the answer is lost, with 1 the call never
            // reaches it, and 2 to 7 are answered normally.
            int luck = random.Next(8);
            Server.Answer = luck > 1 ? backend.Answer : call =>
            {
                if (luck == 0) backend.Answer(call);
                return new Reply("") { BreaksOff = true };
            };
            switch (random.Next(12))
            {
                case < 4:
                    Help();
                    break;
                case < 6:
                    Ask(Look);
                    break;
                case 6:
                    Synchronize(force: true);
                    break;
                case 7:
                    Restart();
                    break;
                case 8:
                    // The list held back earlier is released first, because LookLong replaces way
                    // and nothing could complete the old one afterwards.
                    way?.SetResult();
                    LookLong();
                    break;
                default:
                    // The amount is read before anything else happens, so the click below may be
                    // out of date.
                    int seen = Ready;
                    if (random.Next(2) == 0) Help();
                    if (random.Next(2) == 0) Ask(Look);
                    if (random.Next(3) == 0) Synchronize(force: true);
                    // One click in three is cut off by a kill after 0 to 7 frames.
                    if (seen > 0) Take(seen, random.Next(3) == 0 ? random.Next(8) : int.MaxValue);
                    break;
            }
        }
        way?.SetResult();
        Server.Answer = backend.Answer;
        Synchronize(force: true);
        for (Ask(Look); Ready > 0; Ask(Look)) Take(Ready);
        Assert.Equal((FullLives + sent, false), (Player.Lives, Session.HasLostCalls));
    }

    private long Look(ResponseDelegate answer) =>
        Session.RequestCenter(false, ProductId.Invalid, 0, (id, result, _, _) => answer(id, result));

    /// <summary>The server has written the list, but it is long under way.</summary>
    private void LookLong()
    {
        way = new TaskCompletionSource();
        // Earlier requests for the list are in Server.Calls too, so only those after this count
        // show that the new one has arrived.
        int calls = Server.Calls.Length;
        Server.Answer = call => backend.Answer(call) with { After = call.Path == "api/requestCenter" ? way.Task : null };
        Look((_, _) => { });
        WaitUntil(() => Server.Calls.Skip(calls).Any(call => call.Path == "api/requestCenter"));
    }

    /// <param name="seen">How many the player's row has shown.</param>
    /// <param name="patience">The frames after which the game is killed.</param>
    private void Take(int seen, int patience = int.MaxValue)
    {
        if (Services.Team.GetPlayerRequest(Life) is not { } asked) return;
        // The total is worked out before the order goes out, because the answer may change asked:
        // 1 received and 2 seen make 3, which meets the required 3 and removes the request.
        int helps = asked.Received + seen;
        bool isOver = false;
        Session.RequestCenter(true, Life, seen, (_, _, _, _) => isOver = true);
        Live(patience, () => isOver);
        if (isOver) Services.Team.ItemReceived(asked.Item, remove: helps >= asked.Required, helps);
        else Restart();
        // Nobody is quicker than that.
        Live(20, () => false);
    }

    /// <summary>The order gets lost, and the next synchronization brings the lives.</summary>
    /// <returns>How many the player's row still shows.</returns>
    private int TakeInVain()
    {
        Server.Answer = _ => new Reply("") { BreaksOff = true };
        Take(Ready);
        Server.Answer = backend.Answer;
        Ask(Look);
        // Read before the synchronization brings the lives, so the caller gets the outdated
        // number.
        int seen = Ready;
        Synchronize(force: true);
        return seen;
    }

    private void Live(int frames, Func<bool> isOver)
    {
        for (int frame = 0; frame < frames && !isOver(); frame++)
        {
            Frame();
            Thread.Sleep(1);
        }
    }

    /// <summary>A friend sends a life. The player asks anew once they have all that they can get.</summary>
    private void Help()
    {
        var open = backend.Use(realm => JsonNode.Parse(Encoding.UTF8.GetString(Response.Json(realm.Account(Player.Id.Id).Notes).Body)))
            ["Wishes"]["open"];
        int helpers = open.Count > 0 ? open[0]["helpers"].Count : 0;
        // A full wish takes no more helpers, so nothing is sent or counted until the player has
        // collected and the wish is no longer open.
        if (helpers == friends.Length) return;
        if (open.Count == 0) backend.Control("ask", $"friend={Player.Id.Id}&item={Life}");
        // The number of helpers so far is the index of the next friend, so nobody helps twice with
        // one wish.
        backend.Control("help", $"player={Player.Id.Id}&friend={friends[helpers]}");
        sent++;
    }
}
