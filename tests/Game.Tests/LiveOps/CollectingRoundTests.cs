/*
 * Checks how collecting rounds, for coins and for special items, count, end and give way to the
 * next one. A test queues server news with AddStartEvent or AddEndEvent, lets Update take it up,
 * moves the clock with Pass and reads the state. A round made by News lasts 100 seconds and has
 * steps at 10, 25 and 45, so Pass(101) puts its end in the past. Tests that loop over both
 * features show where they agree, and where coins wait but items don't.
 */
using Noxa.Backend.Events;
using Noxa.Tests.Backend;

namespace Noxa.Tests;

public class CollectingRoundTests : SessionRun
{
    private static readonly RewardItem Hand = new(ProductId.GrabberHand, 2);

    /// <summary>
    /// Runs before each test. Levels 1 to 4 are won, so 5 is the first new one.
    /// </summary>
    public CollectingRoundTests()
    {
        FillUniverse(40);
        WinLevels(1, 4);
        IsOnline = true;
    }

    private ICoinsState Coins => Services.Coins;

    /// <summary>
    /// 30 lies between 25 and 45, so its step is 20 long and 5 of it are done. Beyond the last
    /// step, 47 has index -1 and 45 as both requirements; the length stays 20 and the way is 2.
    /// </summary>
    [Theory]
    [InlineData(5, 0, 10, 0, 10, 5)]
    [InlineData(10, 1, 25, 10, 15, 0)]
    [InlineData(30, 2, 45, 25, 20, 5)]
    [InlineData(47, -1, 45, 45, 20, 2)]
    public void ATotalLiesInItsStep(int total, int index, int next, int previous, int length, int way)
    {
        // One coin is found locally and the rest comes from the server, so the total must be the
        // sum of both.
        Begin(Coins, amount: total - 1);
        Coins.AddLocal(1);
        Assert.Equal(
            (index, next, previous, length, way, index < 0),
            (Coins.RequirementIndex(), Coins.NextRequirement(), Coins.PrevRequirement(), Coins.RelativeRequirement(),
                Coins.CurrentEventRelativeAmount, Coins.IsCompleted));
    }

    /// <summary>
    /// 80 lies between 70 and 110, so the step is 40 long and 10 of it are done.
    /// </summary>
    [Theory]
    [InlineData(5, 10, 5)]
    [InlineData(12, 15, 2)]
    [InlineData(80, 40, 10)]
    public void ALongRoundShowsItsRunningStepToo(int total, int length, int way)
    {
        Coins.AddStartEvent(new CoinsEvent(EventId.CoinsStartOrContinue, 100, total, [10, 25, 45, 70, 110]));
        Coins.Update();
        Assert.Equal((length, way), (Coins.CurrentEventRequirementRelative, Coins.CurrentEventRelativeAmount));
    }

    [Fact]
    public void AWaitingRewardKeepsItsStepOnScreenUntilItIsHandedOut()
    {
        var held = (MapUiController.instance = new MapUiController()).GetModifiers(MapUiController.HudElementType.Coins);
        Coins.AddReward(Hand, null);
        Begin(Coins, amount: 30);
        // While a reward waits, the server's 44 is held back: the total stays 30, and the step
        // from 10 to 25 is shown full, with 15 of 15.
        Coins.UpdateServerAmount(44);
        Assert.Equal((30, 2, 25, 15),
            (Coins.TotalAmount, Coins.PendingGifts, Coins.CurrentEventRequirement, Coins.CurrentEventRelativeAmount));
        Assert.Equal(new HudModifier(0, 15), Assert.Single(held));
        Pass(101);
        Coins.Update();
        Assert.Equal(new HudModifier(0, 10), Assert.Single(held));

        Coins.RemoveFirstRewardSet();
        Coins.UpdateServerAmount(44);
        Assert.Equal((44, 45, 0), (Coins.TotalAmount, Coins.CurrentEventRequirement, held.Count));
    }

    [Fact]
    public void CoinsWaitForTheirEndToBeSeenAndItemsMoveOn()
    {
        // After the end news and a new round, coins still show the 12 of the old one until
        // EndCurrentEvent, while items are already at the new 0.
        foreach (var (feature, total) in ((ICollectingState, int)[])[(Coins, 12), (Services.SpecialItems, 0)])
        {
            Begin(feature, amount: 3);
            feature.AddEndEvent(News(feature, 3));
            Assert.False(feature.IsEndForced);
            feature.AddEndEvent(News(feature, 12));
            Begin(feature, amount: 0);
            Assert.Equal((total, true), (feature.TotalAmount, feature.IsActive(new Level(5), false)));
            feature.EndCurrentEvent();
            Assert.Equal((0, 100, false), (feature.TotalAmount, feature.TimeLeftInSeconds, feature.HasNext));
        }
    }

    /// <summary>The latest news comes first.</summary>
    [Fact]
    public void ARoundThatRunsIsNotHeldUpByOneThatHasBroughtMoreAndIsOver()
    {
        foreach (var feature in (ICollectingState[])[Coins, Services.SpecialItems])
        {
            // Made before the clock moves on, so it is over when it arrives; its 12 must not beat
            // the 0 of the running round.
            var former = News(feature, 12);
            Pass(101);
            feature.AddStartEvent(News(feature, 0));
            feature.AddStartEvent(former);
            feature.Update();
            Assert.Equal((0, 100), (feature.TotalAmount, feature.TimeLeftInSeconds));
        }
    }

    /// <summary>Its first news has waited until it was over. Another round in its place would have its end shown twice.</summary>
    [Fact]
    public void ARoundOfWhichTheMapHearsOnlyWhenItIsOverIsNotItsOwnNextOne()
    {
        foreach (var feature in (ICollectingState[])[Coins, Services.SpecialItems])
        {
            // The same round is heard of twice, its end first; the late start must not be queued
            // as a next round.
            var first = News(feature, 12);
            Pass(101);
            feature.AddEndEvent(News(feature, 12));
            feature.AddStartEvent(first);
            feature.Update();
            Assert.Equal((true, false), (feature.IsEndForced, feature.HasNext));
        }
    }

    /// <summary>News waits for the map, and the round before it for its popup, while the server counts on.</summary>
    [Fact]
    public void OlderNewsTakesNothingBackAndTheNextRoundBeginsWithItsOwnCount()
    {
        foreach (var feature in (ICollectingState[])[Coins, Services.SpecialItems])
        {
            Begin(feature, amount: 3);
            var waiting = News(feature, 3);
            feature.UpdateServerAmount(7);
            feature.AddStartEvent(waiting);
            feature.Update();
            Assert.Equal(7, feature.TotalAmount);
            // It ends with the one before.
            Begin(feature, amount: 0);
            Assert.Equal(0, feature.TotalAmount);
        }
        Pass(101);
        Coins.AddEndEvent(News(Coins, 1));
        Begin(Coins, amount: 0);
        // Found while the old round still waits for its end. ClearLocal takes them off the local
        // count, yet the next round must open with these 2.
        Coins.AddLocal(2);
        Coins.UpdateServerAmount(0);
        Coins.ClearLocal(2);
        Coins.EndCurrentEvent();
        Assert.Equal((2, 100), (Coins.TotalAmount, Coins.TimeLeftInSeconds));
    }

    [Fact]
    public void APrizeThatComesBeforeItsRoundIsShownWithItAndNotGivenAgain()
    {
        // In the first pass no round runs: the prize isn't pending (0 / 3 = 0) until Begin, and
        // handing it out leaves the inventory at 0. In the second that round still runs: the prize
        // is pending at once (3 / 3 = 1), and handing it out brings the inventory to 3.
        foreach (int owned in (int[])[0, 3])
        {
            Coins.AddReward(new RewardItem(ProductId.Amulet, 3), null);
            Coins.Update();
            Assert.Equal(owned / 3, Coins.PendingRewards.Count());
            Begin(Coins, amount: 12);
            Assert.Single(Coins.PendingRewards);
            Coins.RemoveFirstRewardSet();
            Assert.Equal((0, owned), (Coins.PendingRewards.Count(), Inventory.GetItemAmount(ProductId.Amulet)));
        }
    }

    [Fact]
    public void ARoundGetsOneExtraMinuteAndOnlyNewLevelsCount()
    {
        Begin(Coins, amount: 3);
        // Level 4 is won and counts neither as itself nor as a nightmare; its nightmare counts
        // once the levels up to 20 are won.
        Assert.Equal((true, false, false), (Holds(5), Holds(4), Holds(4, nightmare: true)));
        WinLevels(5, 19);
        Progress.WinLevel(new Level(20), 300, nightmareWon: false, isLocal: true);
        Assert.True(Holds(4, nightmare: true));
        Pass(101);
        Assert.False(Holds(21));
        Coins.TryExtendCurrentEvent();
        Assert.Equal((60, true), (Coins.TimeLeftInSeconds, Holds(21)));
        Coins.Update();
        Coins.TryExtendCurrentEvent();
        Assert.Equal((true, false), (Coins.IsEndForced, Holds(21)));

        bool Holds(int level, bool nightmare = false) => Coins.IsActive(new Level(level), nightmare);
    }

    [Fact]
    public void TheGlassOfEachRushHourRunsDownFromItsOwnLength()
    {
        foreach (int seconds in (int[])[100, 1000])
        {
            Coins.SetExtraCoinsPromo(seconds, 2);
            // With 100 seconds, 25 pass and the next answer tells of 50: the glass must show 50 /
            // 100, so the length first told is kept until the promotion has run out.
            Pass(seconds / 4);
            // Any answer may tell of it again.
            Coins.SetExtraCoinsPromo(seconds / 2, 2);
            Assert.Equal(0.5f, Coins.ExtraCoinsTimer.FillPercentage);
            Pass(seconds);
        }
    }

    [Fact]
    public void CoinsFoundWhileTheServerAnswersAreKeptForTheNextTime()
    {
        // No round runs yet, so these count for nothing: the request below carries 7.
        Coins.AddLocal(100);
        Begin(Coins, amount: 0);
        Coins.AddLocal(7);
        var slow = new TaskCompletionSource();
        Server.Answer = call => new Reply("""{"id":5}""")
        {
            Headers = "Set-Cookie: sessionid=a\r\n", After = call.Path == "api/sync" ? slow.Task : null,
        };
        Synchronization.Synchronize(false, true);
        // Once the request is out its 7 is fixed, so the 2 added next must stay local and outlast
        // both the reply and the restart.
        WaitUntil(() => Server.Calls.Any(call => call.Path == "api/sync"));
        Coins.AddLocal(2);
        slow.SetResult();
        WaitUntil(() => !Synchronization.IsPending());
        Restart();
        Assert.Equal(("7", 2, Noxa.Coins.CoinIcon.Clover), (Server.Calls[^1]["coins"], Coins.LocalAmount, Coins.CurrentCoinIcon));
    }

    private static CollectingEvent News(ICollecting feature, int amount) => feature is ICoins
        ? new CoinsEvent(EventId.CoinsStartOrContinue, 100, amount, [10, 25, 45], coinIcon: Noxa.Coins.CoinIcon.Clover)
        : new SpecialItemsEvent(EventId.SpecialItemsStartOrContinue, 100, amount, [10, 25, 45]);

    /// <summary>
    /// Update takes up the queued news. Where an earlier round still waits for its end to be seen,
    /// as with coins, the new one stays behind it.
    /// </summary>
    private static void Begin(ICollectingState feature, int amount)
    {
        feature.AddStartEvent(News(feature, amount));
        feature.Update();
    }
}
