/*
 * Follows a won level from the local booking through an optional rewarded ad to the EndGame call
 * and the popups after it. End builds and runs the action; the ads fake and the server then play
 * their parts at the moments a test picks, with Frames letting time pass between them. The class
 * itself serves as ILevelWinAdLogic, so the place field decides whether an ad is offered. Across
 * these paths the server must hear of the end once.
 */
using Noxa.Backend;
using Noxa.Backend.Events;
using Noxa.StateFlow;

namespace Noxa.Tests;

public class LevelEndTests : ActionRun, ILevelWinAdLogic
{
    private readonly TestAds ads = new() { Place = new RewardAdPlace(AdPlaces.LEVEL_WIN_REWARDED, new RewardItem(ProductId.GoldBar, 3)) };
    /// <summary>
    /// Returned by GetAdPlace; a test sets it to null before End to have no ad at all.
    /// </summary>
    private string? place = AdPlaces.LEVEL_WIN_REWARDED;

    public LevelEndTests()
    {
        (Ads.instance, LevelWinAdLogic.instance) = (ads, this);
        CreateGame().CurrentLevel = new Level(4);
    }

    /// <summary>
    /// The opening bracket matters: it keeps EndGameLocally, which is called earlier, out of the
    /// count.
    /// </summary>
    private IEnumerable<string> Ends => Server.Calls.Where(call => call.StartsWith("EndGame("));

    [Fact]
    public void AWatchedAdIsToldToTheServerAndItsGoldIsShownBeforeTheResult()
    {
        var end = End();
        Assert.Contains(Server.Calls, call => call.StartsWith("EndGameLocally"));
        Server.Answer(0L, Result.Finished, true);
        Frames(30);
        ads.Report(AdResult.Successful);
        // Success alone must not send the end, however long it takes; only the Closed report that
        // follows releases it.
        Frames(120);
        Assert.Empty(Ends);
        ads.Report(AdResult.Closed);
        Frames(90);
        // The first of these three values is True for a watched ad and False in the test where the
        // ad comes to nothing.
        Assert.EndsWith("True, True, True)", Assert.Single(Ends));
        Player.AddGold(3);
        Server.Answer(0L, Result.Finished, false);
        // The queue is listed in running order, so the reward comes up before the level's result.
        Assert.Equal([typeof(ItemPopup), typeof(LevelPopup)], Queued.Select(action => action.GetType()));
        Assert.Equal((ProductId.GoldBar, 3), Queued.First() is ItemPopup reward ? (reward.Product, reward.Amount) : default);
        Flow.RemoveActionsOfType(typeof(InteractivePopup));
        Frames(10);
        Assert.True(end.IsDone);
    }

    /// <summary>It has all of it on record when the ad is over.</summary>
    [Fact]
    public void AWinIsReportedAsItWasBeforeTheDeviceBookedIt()
    {
        // One store backs the universe, the progress and the coins, so they all work on the same
        // saved state.
        var store = new InMemoryStatePersistence();
        var config = new Config("""
            {"level":{"limit":40,"max":40},"episode":{"max_lock_time_seconds":60},"coins":{"min_level":1} }
            """);
        var progress = new PlayerProgressState(store, new TimeProvider(), new Universe(store), config, null);
        PlayerProgress.instance =
            new PlayerProgress(Session, progress, Recorder.Of<ILastPlayedLevel>(), Recorder.Of<INightmareMode>());
        var coins = new Coins(new CollectingServices(
            config, store, progress, new TimeProvider(), Recorder.Of<IReachability>(), Recorder.Of<IAmuletBoosterManager>(),
            TrackingEvents.instance!, Recorder.Of<IPlayerInventoryState>(), Recorder.Of<IProductsState>()));
        Coins.instance = coins;
        coins.AddStartEvent(new CoinsEvent(EventId.CoinsStartOrContinue, timeLeft: 900, currentAmount: 0));
        coins.Update();
        // These 40 coins precede the level. With the 5 collected in it the total is 40 + 5 = 45,
        // the number the CoinsGained report has to carry.
        coins.AddLocal(40);
        ads.HasDisplayer = false;
        // With popups held back the action stays open, which gives the test room to book the coins
        // and the win while it waits.
        var end = End(canShow: false, coins: 5);
        Assert.Single(Reports, report => report.StartsWith("EndGame("));
        coins.AddLocal(5);
        // Booking the win changes the progress under the running action. The reports made at the
        // start must neither change nor be repeated.
        progress.WinLevel(new Level(4), 100, nightmareWon: false, isLocal: true);
        end.CanShowPopups = true;
        Frames(30);
        Assert.Single(Ends);
        Assert.Single(Reports, report => report.StartsWith("EndGame("));
        Assert.Single(Reports, report => report.StartsWith("InitialProgress("));
        Assert.Single(Reports, report => report.StartsWith("CoinsGained(5, Coin, 45,"));
    }

    /// <summary>
    /// Each fate breaks the ad at another point: no displayer, nothing loaded, an error, closing
    /// without success, or a refusal in the confirmation popup.
    /// </summary>
    [Theory]
    [InlineData("none")]
    [InlineData("not ready")]
    [InlineData("failed")]
    [InlineData("closed too early")]
    [InlineData("not wanted")]
    public void WhateverBecomesOfTheAdTheLevelEndsOnce(string fate)
    {
        (ads.HasDisplayer, ads.IsReady, ads.AsksFirst) = (fate != "none", fate != "not ready", fate == "not wanted");
        End();
        Frames(30);
        // A skip for another place must be ignored. The refusal case proves it, as no end has been
        // sent right after this call.
        ads.Skip("elsewhere");
        if (fate == "failed") ads.Report(AdResult.Failure);
        if (fate == "closed too early") ads.Report(AdResult.Closed);
        if (fate == "not wanted")
        {
            Assert.Empty(Ends);
            ads.Skip(AdPlaces.LEVEL_WIN_REWARDED);
            ((PopupBase)Flow.CurrentAction!).Close();
        }
        // Long enough for a wait on an ad that never comes to run out.
        Frames(600);
        // The device has booked it, and the server only hears of it.
        Assert.EndsWith("False, True, True)", Assert.Single(Ends));
    }

    [Fact]
    public void WithoutAnAdTheServerHearsAtOnceAndNothingOpensBeforeTheBoardIsDone()
    {
        place = null;
        var end = End(canShow: false);
        Server.Answer(0L, Result.Finished, false);
        Assert.Equal(new Level(4), Assert.IsType<LevelPopup>(Assert.Single(Queued)).Level);
        // The server has answered and the popup is queued, but the action still waits for
        // CanShowPopups.
        Assert.False(end.IsDone);
        end.CanShowPopups = true;
        Frames();
        Assert.True(end.IsDone);
        Assert.Single(Ends);
    }

    [Fact]
    public void AFailedEndSaysSoAndTakesNothingAway()
    {
        place = null;
        // A negative coin count must not reach the server as it is, which the next line checks in
        // the recorded call.
        End(coins: -1);
        Assert.DoesNotContain("-1", Assert.Single(Ends));
        Server.Answer(0L, Result.Failed, false);
        Assert.IsType<IgnoreEventAction>(Assert.Single(Queued));
    }

    void ILevelWinAdLogic.LevelStart(Level level)
    {
    }

    void ILevelWinAdLogic.LevelEnd(LevelEndReason reason)
    {
    }

    string? ILevelWinAdLogic.GetAdPlace() => place;

    /// <summary>
    /// Starts the end of level 4 with a distinct action for success and for error, so a test can
    /// tell from the queued type which way was taken.
    /// </summary>
    private LevelEnd End(bool canShow = true, int coins = 0) => Run(new LevelEnd
    {
        CoinsCollected = coins,
        Level = new Level(4),
        CanShowPopups = canShow,
        OnSuccess = new LevelPopup { Popup = Loading },
        OnError = new IgnoreEventAction(),
        WatchAdAction = new WatchAd(),
        ShowAdConfirmAction = new ItemPopup { Popup = Loading },
        AdRewardAction = new ItemPopup { Popup = Loading },
    });
}
