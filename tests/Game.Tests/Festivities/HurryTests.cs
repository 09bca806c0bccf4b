using Noxa.Gallery;
using Noxa.Server;
using Xunit.Abstractions;

namespace Noxa.Tests.Festivities;

/// <summary>
/// A player in a hurry on the map, with everything running at once. FIRST_WALK and WALKS in the environment make other or more walks.
/// </summary>
public sealed class HurryTests(ITestOutputHelper output) : EventGame
{
    private const int Start = 45, Rounds = 8, DeedsInRound = 14;

    public static TheoryData<int> Seeds
    {
        get
        {
            int first = int.Parse(Environment.GetEnvironmentVariable("FIRST_WALK") ?? "1");
            return [.. Enumerable.Range(first, int.Parse(Environment.GetEnvironmentVariable("WALKS") ?? "4"))];
        }
    }

    [Theory]
    [MemberData(nameof(Seeds))]
    public void WhateverIsClickedHappensOnceAndTheMapAnswers(int seed)
    {
        Begin(Scenario.Shipped, Start);
        Host.Click("Network/Connect");
        Company.AnswerSheet(Sandbox.Game);
        Click("OK", "Play");
        Learn();
        var hand = new HurriedHand(Sandbox, seed);
        hand.ComeToRest();
        for (int round = 0; round < Rounds; round++)
        {
            if (round % 2 == 0) Earn(inFestival: (seed + round / 2) % 2 == 0);
            // The next click must not notice.
            else Sandbox.Server.Control("logout");
            for (int deed = 0; deed < DeedsInRound; deed++) hand.DoSomething();
            hand.ComeToRest();
            hand.AssertAllIsWell(() => ShownGold, () => ServerGold);
        }
        output.WriteLine("Met: " + string.Join(' ', hand.Met));
    }

    /// <summary>
    /// The map has prizes and presents to hand out when the player comes back, and friends have sent what they were asked for.
    /// </summary>
    private void Earn(bool inFestival)
    {
        LeaveMap();
        ((IPlayerState)Player.instance!).AddLives(-2, asExtraLives: false);
        var server = Sandbox.Server;
        if (inFestival) server.Control("specialItems");
        Sandbox.Play(Next, coins: 30, specialItems: 45);
        foreach (int item in (int[])[4, 102]) server.Control("ask", $"friend={Player.instance!.Id}&item={item}");
        for (int friend = 1; friend <= 3; friend++) server.Control("help", $"friend={friend}");
        Sandbox.Account(account => account.Gold += 12);
        foreach (var id in (EventId[])[EventId.RewardFromServer30gp, EventId.RewardFromServerGoldForBoosterTutorial])
            server.Control("event", $$"""id={{(int)id}}&data={"amount":6}""");
        Sandbox.Synchronize();
        Host.Click("Play");
    }
}
