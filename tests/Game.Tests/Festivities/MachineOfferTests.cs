/*
 * Plays through what the booster machine offers for advertisements and for gold: filling up its
 * diamonds before a level, and bringing back boosters after a loss. OpenPanel leads to the level
 * popup with three of six diamonds collected. The tests about losses instead fill the machine
 * directly, report two wins to it and then lose a real level. Gold is compared on the client and
 * on the server, mostly after a restart, so that a result held only in memory does not pass.
 */
using Noxa.Sandbox;
using Noxa.Server;
using Noxa.StateFlow;
using Noxa.Ui;

namespace Noxa.Tests.Festivities;

/// <summary>The server's machine wants six diamonds, and its chest holds three.</summary>
public sealed class MachineOfferTests : EventGame
{
    /// <summary>
    /// The special boosters' place pays two diamonds and may be used once, which gives the sums
    /// below: 3 + 2 = 5 after one advertisement, and no second offer.
    /// </summary>
    private static readonly Scenario WithAds = Scenario.Shipped.Only("welcomeGold", "boosterMachine").With("""
        {"adPlaces":[{"name":"specialBoosters","interval":3600,"maxAmount":1,"diamonds":2},
                     {"name":"restoreBM","interval":3600,"maxAmount":2}]}
        """);

    private static ISpecialBoostersState Boosters => SpecialBoosters.instance!;

    [Fact]
    public void AnAdBringsItsDiamondsAndGoldTheRest()
    {
        OpenPanel();
        Answer("Watch", "Finish");
        Host.Wait(2);
        // Five of six are there, yet "Watch" must be gone because maxAmount is 1. The last diamond
        // is left for gold.
        Assert.Equal((5, false), (Boosters.CollectedAmount, Sees("Watch")));

        Click("Diamonds/Row/Buy");
        WaitFor("Booster");
        // After the restart the state is loaded anew, so the purchase must have been kept, and
        // paid once: 150 - 15 = 135 on both sides.
        Restart();
        Assert.Equal((150 - 15, 150 - 15, 1), (Gold, ServerGold, Boosters.UnlockedBoostersAmount));
    }

    [Fact]
    public void AnAdThatIsClosedEarlyBringsNothingAndHoldsNothingUp()
    {
        OpenPanel();
        Answer("Watch", "Close early");
        Host.Wait(2);
        // The count stays at 3, and the level popup is open again instead of being stuck waiting
        // for the advertisement.
        Assert.Equal((3, LevelStartPopup.Name), (Boosters.CollectedAmount, Open));
    }

    /// <summary>The game has stopped waiting for it, and the player has gone on.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AnAdThatOutlastsItsPopupIsPaidIfItHasBegunAndElseNeverBegins(bool hasBegun)
    {
        OpenPanel();
        var network = (DevelopmentAdNetwork)Noxa.AdNetwork.instance!;
        // Slow means that the advertisement has not begun by the time the popup is closed.
        // Otherwise it is already on the screen by then.
        network.IsSlow = !hasBegun;
        Host.Click("Watch");
        Host.Wait(1);
        // Going to the background and back comes before the long wait, which lasts until the game
        // no longer waits for the advertisement.
        World.Current.Pause(true);
        World.Current.Pause(false);
        Host.Wait(6);
        CloseAll();
        // Only now could a held-back advertisement begin. Its popup is gone, so no sheet may
        // appear.
        network.IsSlow = false;
        Host.Wait(1);
        Assert.Equal(hasBegun, Sees("AdSheet"));
        if (hasBegun) Answer(null, "Finish");
        // One that had begun is still paid, 3 + 2 = 5, although the popup that asked for it is
        // closed.
        Assert.Equal(hasBegun ? 5 : 3, Boosters.CollectedAmount);
    }

    [Theory]
    [InlineData("Watch", 0, 3)]
    [InlineData("Panel/Buy", 9, 3)]
    [InlineData("Decline", 0, 0)]
    public void LostBoostersComeBackForAnAdOrForGold(string pressed, int price, int windows)
    {
        Join(WithAds, level: 25);
        // A full machine and two wins open the boosters that the loss then takes away.
        Boosters.Collect(Boosters.TargetAmount, resetNextRecharge: true);
        for (int won = 0; won < 2; won++) Boosters.LevelEnd(LevelEndReason.Success);
        // Copied before the loss, since the machine's own list changes with it.
        var lost = Boosters.UnlockedBoosters.ToArray();
        RunOutOfMoves();
        Click("GiveUp");
        while (Open != LevelResultPopups.Failed) Click("GiveUp");
        Click("Again");
        Assert.Equal(BoosterMachinePopups.Restore, Open);

        if (pressed == "Watch") Answer(pressed, "Finish");
        else Click(pressed);
        Host.WaitUntil(() => Open == LevelStartPopup.Name, 30);
        Restart();
        // The range takes the first boosters of the old list: 3 expects them all in the same
        // order, 0 expects none.
        Assert.Equal(lost[..windows], Boosters.UnlockedBoosters);
        Assert.Equal((150 - price, 150 - price), (Gold, ServerGold));
    }

    /// <summary>The offer comes once, as soon as the popup of the lost level is closed.</summary>
    [Fact]
    public void WhoHammersOnEscapeAfterALossStillHearsWhatTheMachineHasLost()
    {
        Join(WithAds, level: 25);
        Boosters.Collect(Boosters.TargetAmount, resetNextRecharge: true);
        for (int won = 0; won < 2; won++) Boosters.LevelEnd(LevelEndReason.Success);
        RunOutOfMoves();
        while (Open != LevelResultPopups.Failed) Click("GiveUp");
        // The presses go on past the closing of the failed popup, so one of them could also sweep
        // away the offer that follows.
        Host.HammerOnEscape(16);
        Assert.Equal(BoosterMachinePopups.Restore, Open);
    }

    [Theory]
    [InlineData("Panel/Buy", 3)]
    [InlineData("Decline", 1)]
    public void ATimedMachineRunsOnAfterALossAndOnlyGoldBringsItsBoostersBack(string pressed, int windows)
    {
        Join(WithAds, level: 25);
        Boosters.SetupTimeBM(3600);
        for (int won = 0; won < 2; won++) Boosters.LevelEnd(LevelEndReason.Success);
        var lost = Boosters.UnlockedBoosters.ToArray();
        RunOutOfMoves();
        while (Open != LevelResultPopups.Failed) Click("GiveUp");
        Click("Again");
        // With a timed machine the offer comes without an advertisement, although the scenario has
        // a place for it.
        Assert.Equal((BoosterMachinePopups.Restore, false), (Open, Sees("Watch")));
        // Only the case that expects all boosters back has paid. For "Decline" one window remains
        // and the price is 0.
        int price = windows == lost.Length ? Products.instance!.Get(ProductId.RestoreTimeSBMMobile)!.Price : 0;

        Click(pressed);
        Host.WaitUntil(() => Open == LevelStartPopup.Name, 30);
        Restart();

        Assert.Equal((windows, 150 - price, 150 - price), (Boosters.UnlockedBoostersAmount, Gold, ServerGold));
        if (price > 0) Assert.Equal(lost, Boosters.UnlockedBoosters);
        // The timer was set to 3600 seconds and must neither stop nor start afresh. The lower
        // bound leaves 200 seconds for the level and the restart.
        Assert.InRange(Boosters.SecondsToEndOfBM, 3400, 3600);
    }

    private void OpenPanel()
    {
        Join(WithAds, level: 25);
        Flow.instance!.QueueAction(DataAsset.Copy(ActionTemplates.PlayLevel));
        Sandbox.Game.WaitForRest();
        Host.Wait(2.5);
        // The tests count from these three, so a changed chest fails here and not in their sums.
        Assert.Equal(3, Boosters.CollectedAmount);
    }
}
