/*
 * Checks when a watched ad pays, where its reward goes, and that the flow is released however the
 * ad ends. Watch starts an ad directly in the flow, the clock sets how long it has run, and
 * ads.Report plays the part of the ad service. Further tests cover ads that never report back, ads
 * that aren't available, and popups that offer or show a reward.
 */
using Noxa.StateFlow;

namespace Noxa.Tests;

public class AdTests : ActionRun
{
    private const string Place = "noLives";

    private readonly TestAds ads = new();

    public AdTests() => Ads.instance = ads;

    /// <summary>
    /// An ad that was merely closed pays from 20 seconds on, so 19.9 gives nothing. Success pays
    /// after any time, failure never.
    /// </summary>
    [Theory]
    [InlineData(AdResult.Closed, 19.9, 0)]
    [InlineData(AdResult.Closed, 20, 2)]
    [InlineData(AdResult.Successful, 1, 2)]
    [InlineData(AdResult.Failure, 60, 0)]
    public void AnAdPaysOnceWhenItWasWatchedLongEnough(AdResult result, double seconds, int reward)
    {
        int successes = 0;
        var ad = Watch(ProductId.ExtraEnergy, () => successes++);
        Assert.True(IsBlocked);
        Clock.Advance(seconds);
        ads.Report(result);
        // The reward of 2 makes 7 lives out of 5, and reward / 2 turns it into the one expected
        // success, or none for 0.
        Assert.Equal((true, false, 5 + reward, reward / 2), (ad.IsDone, IsBlocked, Player.Lives, successes));
        Clock.Advance(60);
        // A second report for the same ad, now long enough to pay, must change nothing. Paid
        // twice, the player would have 9 lives.
        ads.Report(AdResult.Closed);
        Assert.InRange(Player.Lives, 5, 7);
        Assert.InRange(successes, 0, 1);
    }

    [Fact]
    public void EachSortOfRewardGoesWhereItBelongs()
    {
        foreach (var id in new[] { ProductId.GrabberHand, ProductId.SpecialBoosterWand, ProductId.Immortality })
        {
            Watch(id);
            ads.Report(AdResult.Successful);
        }
        // The amount of 2 lands in the inventory for the first product and becomes 120 seconds of
        // immortality, a minute each, for the last. The wand must not show up in the inventory.
        Assert.Equal((2, 0, 120L), (Inventory.GetItemAmount(ProductId.GrabberHand), Inventory.GetItemAmount(ProductId.SpecialBoosterWand),
            Player.ImmortalityTimeLeftInSeconds));
    }

    [Fact]
    public void MovesForAnAdReachTheLevelThatWaitsForThem()
    {
        var game = CreateGame();
        List<string> heard = [];
        game.OnEndSwipeReceiveAttempt += product => heard.Add($"attempt {product.Id}");
        game.OnEndSwipeReceived += (product, moves) => heard.Add($"{moves} moves of {product.Id}");
        Watch(ProductId.EndSwipePackageAd);
        ads.Report(AdResult.Successful);
        // The order counts: the attempts are announced before the moves arrive. The 5 comes from
        // the catalogue's package, not from the ad's amount of 2.
        Assert.Equal(["attempt 210", "attempt 0", "5 moves of 210"], heard);
    }

    [Fact]
    public void TheRewardIsShownByACopyOfItsPopup()
    {
        var template = new ItemPopup { AdPlace = Place };
        Flow.StartAction(new WatchAd { Ad = Place, ProductId = ProductId.GrabberHand, Amount = 3, ShowRewardTemplate = template });
        ads.Report(AdResult.Successful);
        var popup = Assert.IsType<ItemPopup>(Assert.Single(Queued));
        // The copy's ad place is emptied, so the popup that shows the reward doesn't offer an ad
        // itself. The template must keep its own for the next use.
        Assert.Equal((ProductId.GrabberHand, 3, "", true), (popup.Product, popup.Amount, popup.AdPlace, popup.HideDescription));
        Assert.Equal(Place, template.AdPlace);
    }

    [Fact]
    public void AnAdThatNeverComesBackIsGivenUpAfterTheGameWentOn()
    {
        (ads.Place, ads.Counter) =
            (new AdPlace(Place) { MaxAmount = 4, Interval = 600 }, new AdCounter(1, new TimeProvider().UnixTimestamp - 100));
        new SceneObject("Pause").With<ApplicationPauseNotifier>().Enter();
        var ad = Watch(ProductId.ExtraEnergy);
        // The time limit starts only when the game resumes after a pause. Before that, even 60
        // frames don't end the ad; afterwards it lasts 4.9 seconds but not 5.1.
        Frames(60);
        Assert.False(ad.IsDone);
        World.Pause(true);
        World.Pause(false);
        Clock.Advance(4.9);
        Frames(3);
        Assert.False(ad.IsDone);
        Clock.Advance(0.2);
        Frames(3);
        Assert.Equal((true, false, 5), (ad.IsDone, IsBlocked, Player.Lives));
        // One of 4 ads is used, which leaves 3. Of the 600-second interval 100 had passed and
        // about 5 more went by here, so the text stops after "49" to match 490 to 499.
        Assert.Contains(Reports,
            report => report.StartsWith("AdHanging(noLives, AdLimits { AmountMax = 4, AmountLeft = 3, LimitMax = 600, LimitLeft = 49"));
    }

    [Theory]
    [InlineData(false, true)]
    [InlineData(true, false)]
    public void WithoutAnAdNobodyWaits(bool hasDisplayer, bool isReady)
    {
        (ads.HasDisplayer, ads.IsReady) = (hasDisplayer, isReady);
        Assert.True(Watch(ProductId.ExtraEnergy).IsDone);
        Assert.False(IsBlocked);
        Assert.True(Run(new StartInterstitialAd { AdPlace = Place, WatchAd = new WatchAd() }).IsDone);
        Assert.Empty(Reports);
    }

    [Fact]
    public void AnAdBetweenScreensHoldsUpWhatFollows()
    {
        // Closed at once, this ad frees the flow for what follows but grants nothing, although a
        // product is set.
        var action = Run(new StartInterstitialAd { AdPlace = Place, WatchAd = new WatchAd { ProductId = ProductId.GrabberHand } });
        Assert.False(action.IsDone);
        ads.Report(AdResult.Closed);
        Frames(3);
        Assert.False(Flow.IsBusy);
        Assert.Equal(0, Inventory.GetItemAmount(ProductId.GrabberHand));
    }

    [Fact]
    public void AnOfferWithoutAnAdNeverOpensAndCountsAsSkipped()
    {
        ads.HasDisplayer = false;
        List<string> skipped = [];
        ads.OnAdSkipped += skipped.Add;
        var offer = Run(new ItemPopup { Popup = Loading, AdPlace = Place });
        Assert.True(offer.IsDone);
        Assert.Equal([Place], skipped);
    }

    /// <summary>
    /// Starts the ad without letting frames pass, unlike Run, so a test sees the state right after
    /// the start.
    /// </summary>
    private WatchAd Watch(ProductId reward, System.Action? onSuccess = null)
    {
        var ad = new WatchAd { Ad = Place, ProductId = reward, Amount = 2, OnWatchSuccess = onSuccess };
        Flow.StartAction(ad);
        return ad;
    }
}
