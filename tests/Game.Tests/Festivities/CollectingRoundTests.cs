/*
 * Plays rounds of the coin and special item events in the sandbox and checks that each gift is
 * paid once and that the map shows the right progress. A test joins at a level with a chosen
 * scenario, collects through Win, Sandbox.Play or a real board, then takes or closes the popups
 * that follow. AssertGold ends most money checks: it closes what is still open and compares
 * device, server and map counter, so whatever an open popup shows has to be checked before it.
 * Pass moves the clocks of server and device together, while a change to Host.Clock moves the
 * device alone, and several tests depend on that difference.
 */
using Noxa.Server;
using Noxa.StateFlow;
using Noxa.Ui;

namespace Noxa.Tests.Festivities;

public sealed class CollectingRoundTests : EventGame
{
    /// <summary>
    /// Has to equal welcomeGold in Rounds, as sums below are counted from it.
    /// </summary>
    private const int FirstGold = 30;

    /// <summary>All is gold, so that one number tells what was paid.</summary>
    private static readonly Scenario Rounds = Scenario.Quiet.With("""
        {
          "welcomeGold": 30,
          "coins": { "seconds": 600, "pauseSeconds": 0, "tiers": [
            { "needs": 10, "rewards": [{ "id": 80, "amount": 1 }, { "id": 80, "amount": 2 }, { "id": 80, "amount": 3 }] },
            { "needs": 25, "rewards": [{ "id": 80, "amount": 20 }] },
            { "needs": 45, "rewards": [{ "id": 80, "amount": 100 }, { "id": 80, "amount": 100 }] }] },
          "specialItems": { "seconds": 600, "pauseSeconds": 9000, "icon": "pumpkin", "showRewards": true, "tiers": [
            { "needs": 10, "rewards": [{ "id": 2, "amount": 2 }] },
            { "needs": 20, "rewards": [{ "id": 80, "amount": 7 }] },
            { "needs": 30, "rewards": [{ "id": 80, "amount": 50 }] }] }
        }
        """);

    /// <summary>
    /// Looked up at each use, because Restart and each new popup bring another one.
    /// </summary>
    private CoinsPopupConfigurator Railway => Host.Find<CoinsPopupConfigurator>();

    /// <summary>
    /// One text such as "5/10" for each tier. The bar has to be on the map, or there is no instance
    /// to read.
    /// </summary>
    private static string[] TiersOnMap => [.. SpecialItemsProgressConfigurator.instance!.Counters.Select(counter => counter.Value)];

    /// <summary>
    /// The server draws one of the first tier's three rewards before the player picks a balloon.
    /// Whichever balloon is popped has to show that reward, and the other two show what was not
    /// drawn.
    /// </summary>
    [Fact]
    public void ThePoppedBalloonHoldsWhatTheServerDrewAndTheOthersTheRest()
    {
        Join(Rounds.Only("welcomeGold", "coins"), level: 25);
        Win(coins: 12);
        // 12 coins are more than the first tier needs, so the box stops at 10 / 10 while the gift
        // is open. The map still shows the old gold, although the server has already paid.
        Assert.Equal((CoinsPopups.Journey, $"{FirstGold}", "10 / 10"), (Open, ShownGold, CoinsOnMap));
        WaitFor("pointer");
        // Read before the pick: the difference is the 1, 2 or 3 that was drawn.
        int won = ServerGold - FirstGold;
        // The first click decides. The second, on another balloon, must not move the prize, which
        // is looked for in Balloon3 below.
        Click("Balloon3", "Balloon1");

        string[] shown = [.. Enumerable.Range(1, 3)
            .Select(i => Host.Find($"Balloon{i}").GetComponent<CoinsRewardObject>()!.Reward.AmountLabel.Value)];
        Assert.Equal($"x{won}", shown[2]);
        Assert.Equal(["x1", "x2", "x3"], shown.Order());
        Click("Take");
        AssertGold(FirstGold + won);
        // Progress is counted within the tier: 12 - 10 = 2 coins towards the 25 - 10 = 15 that the
        // second one takes.
        Host.WaitUntil(() => CoinsOnMap == "2 / 15");

        // A new start must neither pay the gift again nor lose the two coins left over.
        Restart();
        AssertGold(FirstGold + won);
        Click("CoinBox");
        Assert.Equal("2 / 15", Railway.SliderConfigurator.Slider.Numbers.Value);
        // One tier is done, so the first blockade is gone and the other two still stand.
        Assert.Equal([false, true, true], Railway.Train.Blockades.Blockades.Select(blockade => blockade.SceneObject.Active));
        AssertNoErrors();
    }

    /// <summary>
    /// The same action is queued twice: while the extra coins run it opens their popup, and 901
    /// seconds later it has to end without showing anything.
    /// </summary>
    [Fact]
    public void ExtraCoinsThatAreOverAreNotAnnounced()
    {
        Join(Scenario.Shipped.Only("coins", "extraCoins"), level: 25);
        foreach (string? expected in new[] { CoinsPopups.Extra, null })
        {
            Flow.instance!.QueueAction(DataAsset.Copy(ActionTemplates.ShowExtraCoins));
            // A popup that stays away cannot be waited for, so both passes get the same fixed
            // time.
            Host.Wait(2);
            Assert.Equal(expected, Open);
            if (expected is not null) Click("Panel/Close");
            Pass(901);
        }
        AssertNoErrors();
    }

    /// <summary>
    /// The round ends while the player is stuck in level 25. Trying again leads to the map and its
    /// news first, and then to the start popup of that same level.
    /// </summary>
    [Fact]
    public void WhoTriesAgainWhenTheRoundIsOverGetsTheLevelAfterTheNews()
    {
        Join(Rounds.Only("welcomeGold", "coins"), level: 25);
        RunOutOfMoves();
        // One second more than the 600 that a round lasts.
        Pass(601);
        Host.Click("GiveUp");
        // The out of moves popup is a LevelPopup as well, so it has to be ruled out, or the wait
        // would end before the next one is open.
        Host.WaitUntil(() => Flow.instance!.CurrentAction is LevelPopup { IsOpen: true } and not LevelOutOfMoves, 30);
        Host.Wait(2);
        Host.PressKey(KeyCode.Return);
        Host.WaitUntil(() => Sandbox.Game.Screen == SceneNames.Map, 30);
        Sandbox.Game.WaitForRest();
        ComeTo(LevelStartPopup.Name);
        Assert.Equal(25, ((LevelPopup)Flow.instance!.CurrentAction!).Level.ToInt());
        AssertNoErrors();
    }

    /// <summary>The second gift has no balloons to choose from.</summary>
    [Fact]
    public void WhoOnlyEverClosesStillGetsEveryGift()
    {
        // 60 coins pass all three tiers (10, 25 and 45), so three gifts wait at once.
        Join(Rounds.Only("welcomeGold", "coins"), level: 25);
        Win(coins: 60);
        for (int waiting = 3; waiting > 0; waiting--)
        {
            Host.WaitUntil(() => Open == CoinsPopups.Journey);
            Click("Panel/Close");
            // The first close must not lose the gift: the popup stays and hands it out instead.
            Assert.Equal(CoinsPopups.Journey, Open);
            Host.Wait(1);
            // Where that close has not picked a reward yet, a second one does.
            if (!Railway.Rewards.RewardPicked) Click("Panel/Close");
            // The gift is off the list while its popup is still open, and only the next close ends
            // it.
            Assert.Equal((CoinsPopups.Journey, waiting - 1), (Open, Coins.instance!.PendingRewards.Count()));
            Click("Panel/Close");
        }
        // The tiers pay 1 to 3, then 20, then 100: together 121 to 123.
        Assert.InRange(ServerGold - FirstGold, 121, 123);
        AssertGold(ServerGold);
        Click("CoinBox");
        Assert.True(Railway.Train.Blockades.CloseBlockade.Active);
        AssertNoErrors();
    }

    /// <summary>
    /// The level is won with a network, which is cut before the map is entered. The gifts have to
    /// come from what the device already knows.
    /// </summary>
    [Fact]
    public void WhatWasWonIsHandedOutWithoutANetworkToo()
    {
        Join(Rounds, level: 30);
        LeaveMap();
        int shuffles = Owned(ProductId.Shuffle);
        Sandbox.Server.Control("specialItems", "");
        // 12 coins reach one coin tier and 25 items reach two item tiers (10 and 20), so there are
        // three gifts: a balloon, two shuffles and 7 gold.
        Assert.True(Sandbox.Play(Next, coins: 12, specialItems: 25));
        Reachability.IsSwitchedOff = true;
        // The game has to have noticed the loss before Play is clicked, or it could still enter
        // the map as if online.
        Host.WaitUntil(() => !Reachability.instance!.InternetReachable);
        Click("Play");
        TakeBothGifts();
        Click("Take");
        AssertGold(ServerGold);
        Assert.Equal(shuffles + 2, Owned(ProductId.Shuffle));
        // Taking gifts does not use up what was collected, for later tiers count from the same
        // totals.
        Assert.Equal((12, 25), (Coins.instance!.TotalAmount, SpecialItems.instance!.TotalAmount));
        AssertNoErrors();
    }

    /// <summary>Two nights go by between the won level and the map.</summary>
    /// <param name="isClosed">The game, in both.</param>
    /// <param name="isOnline">After them.</param>
    /// <param name="seconds">
    /// That each takes on the device. Without any, what it has kept names an end to come when the server's word is out.
    /// </param>
    [Theory]
    [InlineData(true, true, 90_000)]
    [InlineData(true, false, 90_000)]
    [InlineData(true, true, 0)]
    [InlineData(false, true, 90_000)]
    public void ARoundThatEndsBeforeTheMapIsSeenHandsItsGiftOutAndStaysOver(bool isClosed, bool isOnline, int seconds)
    {
        // 12 of each reach the first tier in both events and no further, which makes the two gifts
        // that TakeBothGifts expects.
        Join(Rounds, level: 30);
        LeaveMap();
        int shuffles = Owned(ProductId.Shuffle);
        Sandbox.Server.Control("specialItems", "");
        Assert.True(Sandbox.Play(Next, coins: 12, specialItems: 12));
        for (int nights = 0; nights < 2; nights++)
        {
            // The server's clock moves on each night, by far more than the 600 seconds of a round.
            // The device's clock follows by the given seconds, so with 0 it still believes that
            // the round runs.
            Sandbox.Server.Control("clock", "seconds=90000");
            Host.Clock.UtcNow += TimeSpan.FromSeconds(seconds);
            if (isClosed) Sandbox.Game.Reopen();
            // Set after reopening and before the game comes to rest, so that its start goes on
            // under the chosen network.
            Reachability.IsSwitchedOff = !isOnline;
            if (isClosed) Sandbox.Game.WaitForRest();
            else Sandbox.Synchronize();
        }
        Click("Play");
        TakeBothGifts();
        CloseAll();
        AssertGold(ServerGold);
        Assert.Equal(shuffles + 2, Owned(ProductId.Shuffle));
        // With the server's word a new coin round has begun, empty at 0 / 10. Offline there is
        // none to show, and the ended rounds must not come back.
        Assert.Equal((isOnline, false), (Sees("CoinBox"), Sees("ItemsBar")));
        if (isOnline) Assert.Equal("0 / 10", CoinsOnMap);
        AssertNoErrors();
    }

    /// <summary>
    /// Five coins miss the first tier, so the round ends without a gift. Its popup still shows how
    /// far the train came, and the next win brings a fresh round.
    /// </summary>
    [Fact]
    public void ARoundThatEndsShortIsSeenOutAndMakesWayForTheNext()
    {
        Join(Rounds.Only("welcomeGold", "coins"), level: 25);
        Pass(601);
        Win(coins: 5);
        // The train's position only counts once it has gone to sleep, so both readings wait for
        // that.
        Host.WaitUntil(() => Railway.Train.TrainAnimation.LastState.Name == "sleep");
        float start = Railway.Train.Transform.Position.X;
        Assert.True(Coins.instance!.IsEndForced);
        CloseAll();

        Flow.instance!.QueueAction(DataAsset.Copy(ActionTemplates.ShowCoins));
        Sandbox.Game.WaitForRest();
        Host.WaitUntil(() => Railway.Train.TrainAnimation.LastState.Name == "sleep");
        // Five of ten coins have moved the train on from its first place, but not past the
        // blockade that still stands.
        Assert.InRange(Railway.Train.Transform.Position.X, start + 0.01f, Railway.Train.Blockades.GetClosestVisibleBlockade().Position.X);
        Click("OK");
        AssertGold(FirstGold);

        Win();
        CloseAll();
        // The expired round has been seen, so the win without coins finds a running one with
        // nothing in it.
        Assert.Equal((false, 0), (Coins.instance.IsExpired, Coins.instance.TotalAmount));
        Host.WaitUntil(() => CoinsOnMap == "0 / 10");
        AssertNoErrors();
    }

    /// <summary>Its news comes while the last one's gift is open.</summary>
    [Fact]
    public void TheNextRoundShowsItsOwnCoinsAtOnce()
    {
        // The old round leaves 16 - 10 = 6 coins over. The new one is given 7, so that the two
        // cannot be mistaken for each other.
        Join(Rounds.Only("welcomeGold", "coins"), level: 25);
        Pass(601);
        Win(coins: 16);
        Sandbox.Server.Control("coins", "seconds=600");
        Sandbox.Account(account => account.Notes.Of<CoinRounds.CoinRound>().Amount += 7);
        // Brings the new round to the device while the old gift's popup is open.
        Sandbox.Synchronize();
        TakeAll();
        Host.WaitUntil(() => CoinsOnMap == "7 / 10", 9);
    }

    /// <summary>
    /// Coin box, item bar and the coin on the map's sign have to vanish by themselves, without a
    /// popup, a level or a new map.
    /// </summary>
    [Fact]
    public void WhatTheMapShowsOfARoundGoesWhenItsTimeIsUp()
    {
        Join(Rounds, level: 30);
        Sandbox.Server.Control("specialItems", "");
        Sandbox.Synchronize();
        CloseAll();
        var coinOnSign = Host.Find<MapPlayBeacon>().Coin!;
        Assert.Equal((true, true, true), (Sees("CoinBox"), Sees("ItemsBar"), coinOnSign.Active));
        // Moves the device's clock alone, so that it is the device that finds the round over.
        Host.Clock.UtcNow += TimeSpan.FromSeconds(601);
        Host.Wait(0.2);
        Assert.Equal((false, false, false), (Sees("CoinBox"), Sees("ItemsBar"), coinOnSign.Active));
        AssertNoErrors();
    }

    /// <summary>
    /// Each row is a list of deeds done in turn. All end with Close, so the coins are read from a
    /// newly started game and not from the level's own count.
    /// </summary>
    [Theory]
    [InlineData("Close")]
    [InlineData("Ask, Leave, Close")]
    [InlineData("Escape, Leave, Close")]
    [InlineData("Escape, Leave, Result, Close")]
    [InlineData("Escape, Fall, Leave, Close")]
    [InlineData("Lose, GiveUp, Close")]
    public void WhoLeavesALevelKeepsItsCoinsAsIfTheyHadLostIt(string way)
    {
        Join(Rounds.Only("welcomeGold", "coins"), level: 25);
        EnterLevel().DebugAddCoins(3);
        foreach (string deed in way.Split(", "))
        {
            // Words that have no branch of their own, such as Leave and GiveUp, name the thing to
            // click.
            if (deed == "Lose") Lose();
            else if (deed == "Ask") Assert.False(Host.Find<CloseGuard>().MayClose());
            else if (deed == "Escape") Host.PressKey(KeyCode.Escape);
            // The question has stopped pieces in their fall that would have met the goals.
            else if (deed == "Fall") GameBoardController.GameState!.DebugWinGame(score: 0);
            else if (deed == "Result") Host.WaitUntil(() => Open == LevelResultPopups.Failed, 30);
            else if (deed == "Close") Restart();
            else Host.Click(deed);
            // Both bring up the question whether to leave, which has to stand before the next deed
            // can answer it.
            if (deed is "Ask" or "Escape") Sandbox.Game.WaitForRest();
        }
        Assert.Equal(3, Coins.instance!.TotalAmount);
        AssertNoErrors();
    }

    /// <summary>The news of the round has waited on the start screen for most of its time.</summary>
    [Fact]
    public void TheTimeBeforeTheMapCountsAsWell()
    {
        // The round gets 500 seconds and 400 go by on the start screen, so at most 100 are left.
        // The range down to 50 allows for the time that the test itself takes.
        Join(Rounds.Only("welcomeGold", "coins"), level: 25);
        Win(coins: 5);
        CloseAll();
        LeaveMap();
        Sandbox.Server.Control("coins", "seconds=500");
        Assert.True(Sandbox.Play(Next));
        Pass(400);
        Click("Play");
        CloseAll();
        Assert.InRange(Coins.instance!.TimeLeftInSeconds, 50, 100);
        AssertNoErrors();
    }

    /// <summary>
    /// Follows one round through its three tiers of ten items: two are reached by the first win,
    /// the last by a win after the time is up.
    /// </summary>
    [Fact]
    public void SpecialItemsAreRewardedTierByTierAndTheirBarGoesWithTheRound()
    {
        Join(Rounds.Only("welcomeGold", "specialItems"), level: 30);
        int shuffles = Owned(ProductId.Shuffle);
        Win(items: 25);
        Click("Take");
        // The first gift is two shuffles, so the gold has to stand still until the second one is
        // taken.
        Assert.Equal($"{FirstGold}", ShownGold);
        Click("Take");
        AssertGold(FirstGold + 7);
        Assert.Equal(shuffles + 2, Owned(ProductId.Shuffle));

        Restart();
        AssertGold(FirstGold + 7);
        Assert.Equal(shuffles + 2, Owned(ProductId.Shuffle));
        Assert.Equal(["10/10", "10/10", "5/10"], TiersOnMap);
        // Two full tiers and half of the third: (1 + 1 + 0.5) / 3.
        Assert.Equal(2.5f / 3, SpecialItemsProgressConfigurator.instance!.ProgressBar.Value, 0.001f);
        Click("ItemsBar");
        Assert.Contains("pumpkins", Host.Find<SpecialItemsPopupConfigurator>().Description.GetComponent<Text>()!.Value);

        Pass(601);
        // 25 + 5 = 30 items complete the last tier even though the time is up. Its 50 and the 7
        // from before make the 57 below.
        Win(items: 5);
        Click("Take");
        Assert.NotEqual(NoticePopups.NoInternet, Open);
        AssertGold(FirstGold + 57);
        Assert.False(Sees("ItemsBar"));
        AssertNoErrors();
    }

    /// <summary>
    /// Wins on a real board and then watches the map frame by frame, to see that the widgets keep
    /// their old numbers until the things have flown in.
    /// </summary>
    [Fact]
    public void WhatALevelHoldsFliesFromItsPinIntoTheMapsWidgets()
    {
        Join(Scenario.Shipped.Only("coins", "extraCoins", "specialItems", "goldMine"), level: 30);
        Sandbox.Server.Control("specialItems", "");
        Sandbox.Synchronize();
        CloseAll();
        var board = EnterLevel();
        board.DebugAddCoins(3);
        board.DebugAddSpecialItems(5);
        board.DebugWinGame(9000);
        Host.WaitUntil(() => Open == LevelResultPopups.Won, 60);
        Host.Wait(4);
        int coins = Coins.instance!.TotalAmount;
        // Has to stay below 10, or a gift would come between the level and the flight.
        Assert.InRange(coins, 3 + 2, 9);
        Assert.Equal($"{coins} / 10", Host.Find<CoinsProgressConfigurator>().CoinsProgress.Numbers.Value);
        Host.Click("Continue");

        // Goes by single frames to stop as soon as the mine's widget gets busy. Each 30th frame
        // closes a popup that is in the way, and the limit makes a flight that never comes fail
        // instead of running on.
        for (int frame = 0; GoldMineProgressConfigurator.instance is not { IsBusy: true }; frame++)
        {
            Assert.InRange(frame, 0, 3000);
            if (Open is not null && frame % 30 == 0) Host.PressKey(KeyCode.Escape);
            Host.Step();
        }
        var mine = GoldMineProgressConfigurator.instance;
        // The flight has begun but not landed, so both counters still read as before the win.
        Assert.Equal(("0 / 3", "0/8"), (mine.TextCounter.Value, TiersOnMap[0]));
        Host.WaitUntil(() => Open == GoldMinePopup.Name);
        Assert.Equal(("1 / 3", "5/8"), (mine.TextCounter.Value, TiersOnMap[0]));
        AssertNoErrors();
    }

    /// <summary>
    /// Level 40 lies before a closed gate, so the win does not lead to another level. The items
    /// must fly all the same.
    /// </summary>
    [Fact]
    public void TheItemsOfALevelBeforeAClosedGateFlyToo()
    {
        Join(Scenario.Shipped.Only("specialItems"), level: 40);
        var board = EnterLevel();
        board.DebugAddSpecialItems(5);
        board.DebugWinGame(90_000);
        for (int frame = 0; SpecialItemsProgressConfigurator.instance is not { IsBusy: true }; frame++)
        {
            Assert.InRange(frame, 0, 6000);
            if (Open is not null && frame % 30 == 0) Host.PressKey(KeyCode.Escape);
            Host.Step();
        }
        Assert.Equal((40, "0/8"), (Next, TiersOnMap[0]));
        Host.Wait(2);
        Assert.Equal("5/8", TiersOnMap[0]);
        AssertNoErrors();
    }

    /// <summary>The first word with the server comes while the map shows the win.</summary>
    [Fact]
    public void WhatALevelHeldFliesOnceThoughAnotherDeviceHasComeFurther()
    {
        // Lets the server's data arrive in the middle of the first flight and counts flights for
        // eight more seconds, to catch a second one.
        Join(Scenario.Shipped.Only("specialItems"), level: 32);
        var board = EnterLevel();
        board.DebugAddSpecialItems(5);
        board.DebugWinGame(9000);
        int flights = 0;
        bool wasBusy = false;
        for (double rest = 0; rest < 8; Host.Step())
        {
            if (Open is not null && Time.FrameCount % 30 == 0) Host.PressKey(KeyCode.Escape);
            bool isBusy = SpecialItemsProgressConfigurator.instance is { IsBusy: true };
            // A flight is counted where the bar turns from idle to busy, not in each busy frame.
            // The data is handed over at the first one only.
            if (isBusy && !wasBusy && flights++ == 0)
                Session.instance!.InitWithOfflineData(
                    JsonNode.Parse("""{"progress":[{"levelId":13,"episodeId":2,"score":300,"stars":1}]}"""), false);
            wasBusy = isBusy;
            // Time counts from the first flight on; until then the rest stays 0 and the loop goes
            // on.
            rest = flights == 0 ? 0 : rest + Time.UnscaledDeltaTime;
        }
        // Level 34 instead of the 33 after the win shows that the data was taken in.
        Assert.Equal((34, 1), (Next, flights));
    }

    /// <summary>
    /// Takes one coin gift and the first item gift. The map must just have opened with the coin
    /// popup, and the gold must not have been shown yet.
    /// </summary>
    private void TakeBothGifts()
    {
        Assert.Equal((CoinsPopups.Journey, $"{FirstGold}"), (Open, ShownGold));
        // The balloons are clicked once the pointer is there.
        WaitFor("pointer");
        Click("Balloon1", "Take");
        ComeTo(FestivalPopup.Name);
        Click("Take");
    }
}
