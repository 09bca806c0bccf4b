/*
 * Takes a seeded random walk of fifty deeds against a sandboxed server and checks that coins and
 * special items don't fall while a round lasts. DoSomething draws a deed and notes it, then
 * Compare holds the device's totals against the last ones in seen. CatchUp, once before the loop
 * and after every tenth deed, synchronizes, demands that device and server agree, and fills seen
 * again. The walk's text is written out even when an assertion fails, so that a failing seed can
 * be followed deed by deed.
 */
using Noxa.Server;
using Noxa.StateFlow;
using Noxa.Tests.Backend;
using Noxa.Tests.Online;
using Xunit.Abstractions;

namespace Noxa.Tests.Festivities;

/// <summary>
/// Coins and a festival's items on their way through won levels, lost answers, rounds that end and news that waits for the map.
/// FIRST_WALK and WALKS in the environment make other or more walks.
/// </summary>
public sealed class RoundWalkTests(ITestOutputHelper output) : EventGame
{
    private const int Start = 40, Deeds = 50, RoundSeconds = 600;

    private static readonly Scenario Rounds = Scenario.Quiet.With($$"""
        {
          "welcomeGold": 30,
          "coins": { "seconds": {{RoundSeconds}}, "tiers": [
            { "needs": 10, "rewards": [{ "id": 80, "amount": 1 }] }, { "needs": 400, "rewards": [{ "id": 80, "amount": 20 }] }] },
          "specialItems": { "seconds": {{RoundSeconds}}, "pauseSeconds": 999999, "tiers": [
            { "needs": 10, "rewards": [{ "id": 80, "amount": 2 }] }, { "needs": 400, "rewards": [{ "id": 80, "amount": 7 }] }] }
        }
        """);

    private readonly TestServer wire = new();
    /// <summary>
    /// The end time identifies a round and the amount is the least its total may be. A feature
    /// without an entry isn't compared until the next CatchUp finds its round running.
    /// </summary>
    private readonly Dictionary<string, (DateTime Round, int Amount)> seen = [];
    private Random random = null!;
    private string walk = "";

    public static TheoryData<int> Seeds => HurryTests.Seeds;

    private static (string Name, ICollecting Feature)[] Features => [("coins", Coins.instance!), ("specialItems", SpecialItems.instance!)];

    [Theory]
    [MemberData(nameof(Seeds))]
    public void WithinARoundNothingIsTakenBackAndTheNextOneBeginsAnew(int seed)
    {
        random = new Random(seed);
        Join(Rounds, Start);
        wire.Answer = Sandbox.Server.Answer;
        Sandbox.Open(server: wire.Url);
        Click("Play");
        CatchUp();
        try
        {
            for (int deed = 0; deed < Deeds; deed++)
            {
                DoSomething();
                Compare();
                if (deed % 10 == 9) CatchUp();
            }
        }
        finally
        {
            output.WriteLine(walk);
            wire.Dispose();
        }
        AssertNoErrors();
    }

    /// <summary>
    /// The weights out of 14 are 4 for a win, 2 for synchronizing, 3 for a queued popup, 2 for the
    /// map, and 1 each for the other device, the next round and passing time.
    /// </summary>
    private void DoSomething()
    {
        switch (random.Next(14))
        {
            case < 4:
                Win();
                break;
            case < 6:
                Note("synchronization");
                Sandbox.Synchronize(allEvents: random.Next(3) > 0);
                break;
            case < 9:
                Note("popup");
                Flow.instance!.QueueAction(DataAsset.Copy(ActionTemplates.PlayLevel));
                Sandbox.Game.WaitForRest();
                break;
            case < 11:
                Note("map");
                TakeAll();
                break;
            case 11:
                Note("other device");
                // This changes the server's account directly, so the server runs ahead of the
                // device until news of it arrives.
                Sandbox.Account(account => account.Notes.Of<CoinRounds.CoinRound>().Amount += 2);
                break;
            case 12:
                string name = random.Next(2) == 0 ? "coins" : "specialItems";
                Note($"next {name}");
                TakeAll();
                // It ends when the last one would have ended, or soon after.
                Sandbox.Server.Control(name, $"seconds={Math.Max(60, SecondsLeft(name) + random.Next(3))}");
                break;
            default:
                int seconds = random.Next(3) == 0 ? RoundSeconds : 30;
                Note($"{seconds} s");
                Pass(seconds);
                break;
        }
    }

    private void Win()
    {
        // A feature that isn't active finds nothing; an active one finds 1 to 5. Fifty wins
        // therefore hand over at most 250 of each, below the second tier's 400.
        int[] found = [.. Features.Select(each => each.Feature.IsActive(Level.Invalid, false) ? random.Next(1, 6) : 0)];
        bool isLost = random.Next(3) == 0;
        Note($"win {found[0]} {found[1]}{(isLost ? " lost" : "")}");
        // The server handles the call before the connection breaks off, so the win is booked
        // although the device hears no answer. Line order matters: the normal answer has to be
        // restored after the play, or later deeds would lose theirs too.
        if (isLost) wire.Answer = call => Sandbox.Server.Answer(call) with { BreaksOff = call.Path == "api/endGame" };
        Sandbox.Play(Start - 1, coins: found[0], specialItems: found[1]);
        wire.Answer = Sandbox.Server.Answer;
    }

    /// <summary>Device and server have told each other everything, and the player has seen it.</summary>
    private void CatchUp()
    {
        Note("all\n");
        Sandbox.Synchronize();
        TakeAll();
        foreach (var (name, feature) in Features)
        {
            var round = RoundOf(name);
            // The server's clock decides whether a round still runs, because one can remain open
            // in the notes after its end has passed.
            bool runs = round.IsOpen && round.EndsAt > Sandbox.Server.Use(realm => realm.Now);
            if (runs) Assert.Equal((name, round.Amount), (name, feature.TotalAmount));
            if (runs) seen[name] = (round.EndsAt, round.Amount);
            else seen.Remove(name);
        }
        AssertGold(ServerGold);
    }

    private void Compare()
    {
        foreach (var (name, feature) in Features)
        {
            if (!seen.TryGetValue(name, out var last)) continue;
            // One that is over may have been seen out already.
            if (RoundOf(name).EndsAt != last.Round || feature.IsExpired || !feature.HasCurrentEvent) seen.Remove(name);
            else
            {
                Assert.True(feature.TotalAmount >= last.Amount, $"{name} fell from {last.Amount} to {feature.TotalAmount}");
                // The bar rises with the total: after 12 grew to 15, a later 14 fails even before
                // the next CatchUp.
                seen[name] = last with { Amount = feature.TotalAmount };
            }
        }
    }

    /// <summary>
    /// This is negative once the round has ended, which the Math.Max at the caller turns into 60.
    /// </summary>
    private int SecondsLeft(string name) => (int)(RoundOf(name).EndsAt - Sandbox.Server.Use(realm => realm.Now)).TotalSeconds;

    private Round RoundOf(string name) => Sandbox.Account<Round>(account =>
        name == "coins" ? account.Notes.Of<CoinRounds.CoinRound>() : account.Notes.Of<ItemRounds.ItemRound>());

    private void Note(string deed) => walk += deed + ", ";
}
