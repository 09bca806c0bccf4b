/*
 * Spins the prize wheel, both free and paid for, and checks that it stops at what the player
 * really receives and can't be used more often than granted. Each test joins a scenario with one
 * free spin or an offer of two paid ones, then works the popup by its buttons. Popup and Pointed
 * look the wheel up afresh at each use, so they need an open wheel popup.
 */
using Noxa.Assets;
using Noxa.Server;
using Noxa.StateFlow;
using Noxa.Ui;

namespace Noxa.Tests.Festivities;

public sealed class WheelTests : EventGame
{
    private const string Box = nameof(EventId.SpecialGoldPackageWithTimer);

    private static readonly Scenario FreeSpin = Scenario.Quiet.With("""{"once":[{"id":143,"data":{"ids":[130],"amount":1}}]}""");

    private static readonly Scenario GoldWheel = Scenario.Quiet.With("""{"packages":{"offers":[{"id":90,"seconds":1800,"counter":2}]}}""");

    private WheelOfFortunePopupConfigurator Popup => Host.Find<WheelOfFortunePopupConfigurator>();

    private string Pointed => Popup.Wheel.Sectors[Popup.Wheel.Pointed].AmountLabel.Value;

    [Fact]
    public void AFreeSpinGivesWhatItsSectorSaysAndOnlyOnce()
    {
        Join(FreeSpin, level: 12);
        // Fewer prizes than sectors.
        OrvioFortune.instance!.SetPool(
            gold: false, [new(ProductId.TimeSpecialBoostersMachine, 10), new(ProductId.TimeSpecialBoostersMachine, 20)]);
        Win();
        ComeTo(WheelPopups.Wheel);
        Host.Wait(1);
        string[] sounds = [Sounds.WheelTick, Sounds.WheelStop, Sounds.GiftOpen];
        var heard = Host.ListenFor(sounds);
        // The second press and the attempt to close come while the wheel turns. Neither may have
        // an effect: the popup stays open and each sound is heard once, in order.
        Click("Spin", "Spin", "Panel/Close");
        Assert.Equal(WheelPopups.Wheel, Open);
        WaitFor("Continue");

        Assert.Equal(sounds, heard);
        // Rounding absorbs the seconds that have passed since the prize was given: 595 seconds
        // left are 9.9 minutes and still match the label "10m".
        Assert.Equal($"{Math.Round(SpecialBoosters.instance!.SecondsToEndOfBM / 60.0)}m", Pointed);
        Click("Continue");
        CloseAll();
        // After a restart, the state has to show that the spin was used up and its prize kept.
        Restart();
        Assert.NotEqual(WheelPopups.Wheel, Open);
        Assert.Equal((0, true), (Owned(ProductId.FreeSpin), SpecialBoosters.instance!.TimeBoosterMachineActive()));
    }

    [Fact]
    public void AWheelThatIsClosedUnspunWaitsInItsBoxAndForTheNextVisit()
    {
        Join(FreeSpin, level: 12);
        // The second visit proves that closing the wheel unspun didn't use up the spin. Within a
        // visit, none of the popups that follow may be the wheel again.
        for (int visit = 0; visit < 2; visit++)
        {
            Win();
            ComeTo(WheelPopups.Wheel);
            ((PopupBase)Flow.instance!.CurrentAction!).Close();
            for (Sandbox.Game.WaitForRest(); Flow.instance.CurrentAction is PopupBase other; Sandbox.Game.WaitForRest())
            {
                Assert.NotEqual(WheelPopups.Wheel, Open);
                other.Close();
            }
        }
        Click("SpinBox", "Spin");
        WaitFor("Continue");
        Click("Continue");
        CloseAll();
        Assert.False(Sees("SpinBox"));
        AssertNoErrors();
    }

    [Fact]
    public void TheGoldWheelStopsAtWhatTheServerPaidUntilTheOfferIsUsedUp()
    {
        Join(GoldWheel, level: 20);
        Click(Box);
        Answer("Panel/Buy", "Cancel");
        Assert.NotEqual(WheelPopups.GoldWheel, Open);
        CloseAll();

        Click(Box);
        // The offer allows two purchases, so the counter must read x1 after the first and x0 after
        // the second.
        for (int left = 1; left >= 0; left--)
        {
            // Both are read before paying. If the server's gold goes from 200 to 250, the wheel
            // has to stop at "x50", while the purse keeps its old number until the wheel is left.
            var (before, shown) = (ServerGold, ShownGold);
            Answer("Panel/Buy", "Pay");
            // Nobody may read from the purse where the wheel is going to stop.
            Assert.Equal((false, shown), (Popup.CloseButton.Interactable, ShownGold));
            Host.WaitUntil(() => Popup.CloseButton.Interactable);
            Assert.Equal(($"x{ServerGold - before}", $"x{left}", shown), (Pointed, Popup.CounterText!.Value, ShownGold));
        }
        Click("Continue");
        AssertGold(ServerGold);
        Assert.False(Sees(Box));
        Restart();
        AssertGold(ServerGold);
    }
}
