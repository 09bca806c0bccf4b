using Noxa.Gallery;
using Noxa.Server;

namespace Noxa.Tests.Festivities;

/// <summary>
/// A player in a hurry on the map, with everything running at once. FIRST_WALK and WALKS in the environment make other or more walks.
/// </summary>
public sealed class HurryTests : EventGame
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
            if (round % 3 == 0) Earn();
            for (int deed = 0; deed < DeedsInRound; deed++) hand.DoSomething();
            hand.ComeToRest();
            hand.AssertAllIsWell(ShownGold, ServerGold);
        }
    }

    /// <summary>The map has prizes to hand out when the player comes back.</summary>
    private void Earn()
    {
        LeaveMap();
        Sandbox.Play(Next, coins: 30, specialItems: 45);
        Sandbox.Synchronize();
        Host.Click("Play");
    }
}
