/*
 * Plays the machine that hands out boosters before a level: filling it from chests, opening more
 * windows, its tip, and buying what is missing. ComeTo sets the progress and waits for the level's
 * offer, and FillMachine collects two chests. Boosters gives the machine's state and
 * HasOpenWindows what the popup shows, so the tests often wait for both. Chests fill by the game's
 * clock, which the tests turn instead of waiting.
 */
using Noxa.StateFlow;

namespace Noxa.Tests;

/// <summary>The booster machine in the game as it ships: without a server.</summary>
public sealed class BoosterMachineRoadTests : IDisposable
{
    private const int LastLevelWithout = 22;

    private static readonly TimeSpan ChestTime = TimeSpan.FromMinutes(15);

    private readonly Rehearsal game = new();

    private static ISpecialBoostersState Boosters => SpecialBoosters.instance!;

    /// <summary>
    /// Counts the windows whose icon is switched on, so a window that is shut doesn't count.
    /// </summary>
    private int OpenWindows =>
        game.Host.Find<SpecialBoostersMachineConfigurator>().Windows.Count(window => window.Icon.SceneObject.Active);

    public void Dispose()
    {
        game.Dispose();
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void ItStartsWithItsLevelGrowsWithEachLevelPlayedAndStartsOverAfterALoss()
    {
        ComeTo(LastLevelWithout);
        Assert.False(Boosters.IsEnabled);
        // Reports the level as won without playing it, which takes the player to the first level
        // with the machine.
        Session.instance!.EndGameLocally(new Level(LastLevelWithout), new Level(60), false, LevelEndReason.Success, 500, 0, 0, false, null);
        game.Click("Panel/Close");
        WaitForOffer();
        Assert.False(Boosters.CanDrawBoosters());
        FillMachine();
        for (int windows = 1; windows <= 3; windows++)
        {
            game.Host.WaitUntil(() => Boosters.CanDrawBoosters() && HasOpenWindows(windows));
            // Copied before the click, so the level is compared with what was promised and not
            // with a list that may have changed.
            var promised = Boosters.UnlockedBoosters.ToArray();
            if (windows == 1) HearTheOwl();
            game.Click("Panel/Play");
            Assert.Equal(promised, Game.instance!.UnlockedBoosters);
            Assert.Equal(windows, Game.instance.SpecialBoostersAmount);

            // A game that is closed in a level has lost it.
            game.Reopen();
            game.Click("Play");
            WaitForOffer();
        }
        game.Host.Wait(3);
        // After the third start the machine is empty. It takes another chest, and then begins with
        // one window again.
        Assert.False(Boosters.CanDrawBoosters());
        game.Host.Clock.UtcNow += ChestTime;
        game.Click("Collect");
        game.Host.WaitUntil(() => Boosters.CanDrawBoosters() && HasOpenWindows(1));
        Assert.Empty(PlayerInventory.instance!.AllItems);
    }

    [Fact]
    public void ItsTipPressedWhileItComesKeepsNeitherBoostersNorTheOwlAway()
    {
        ComeTo(LastLevelWithout + 1);
        FillMachine();
        game.Click("Panel/Close");
        // Forgets what was already shown, so the machine makes its entrance again and the tip can
        // be pressed during it.
        SpecialBoostersMachineConfigurator.ForgetWhatWasSeen();
        game.Host.Click("Play");
        game.Host.WaitUntil(() => Flow.instance!.CurrentAction is LevelPopup { IsOpen: true });
        game.Host.Click("Running/Tip");
        game.Host.WaitUntil(() => HasOpenWindows(1));
        HearTheOwl();

        // Its rules shut the windows only for as long as they are read.
        game.Host.Click("Running/Tip");
        Assert.Equal(0, OpenWindows);
        // Moving the pointer off the tip closes the rules, and the window must be open again two
        // steps later.
        game.Host.MoveTo(new System.Numerics.Vector2(20, 20));
        game.Host.Step(2);
        Assert.Equal(1, OpenWindows);
    }

    [Fact]
    public void TheAmuletThatComesAlongIsSeenBesideTheMachine()
    {
        ComeTo(LastLevelWithout + 1);
        Assert.True(AmuletBoosterManager.Instance!.AddItem(ProductId.Amulet, 3));
        // More popups may follow the first, so the loop closes them until the map is free.
        game.Click("Panel/Close");
        while (Flow.instance!.CurrentAction is PopupBase) game.Click("Panel/Close");
        game.Host.Click("Play");
        WaitForOffer();
        Assert.Equal((true, true), (game.Host.Find<SpecialBoostersPopupConfigurator>().SceneObject.ActiveInHierarchy,
            game.Host.Find<PlayLevelConfigurator>().AmuletLuggage!.SceneObject.ActiveInHierarchy));
    }

    [Fact]
    public void AChestThatIsNotEnoughFillsWithTimeOrForGold()
    {
        ComeTo(LastLevelWithout + 1);
        Boosters.UpdateData(new Noxa.Backend.Events.SpecialBoostersEvent(EventId.SpecialBoosters)
        {
            State = SpecialBoostersState.Reset, Target = 20, RechargeAmount = 5, RechargeTime = 500, StartPrice = 7,
        });
        ((Player)Player.instance!).AddGold(10);
        game.Click("Collect");
        game.Host.Wait(2);
        // With the clock set far back, nothing may be ready, and the 5 already collected must
        // stay.
        game.Host.Clock.UtcNow -= TimeSpan.FromDays(400);
        game.Host.Wait(1);
        Assert.Equal((5, 0), (Boosters.CollectedAmount, Boosters.AvailableToCollectAmount));
        var ready = game.Host.Find<SpecialBoostersPopupConfigurator>().ToCollectAmount;
        Assert.False(ready.SceneObject.ActiveInHierarchy);
        // Half of the 500 seconds gives half of 5, so 2.5, shown as 2. That works only if the
        // filling counts from the clock that was set back. Collected, it makes 5 + 2 = 7 of the 20
        // needed.
        game.Host.Clock.UtcNow += TimeSpan.FromSeconds(250);
        game.Host.Wait(1);
        Assert.Equal(("2", true), (ready.Value, ready.SceneObject.ActiveInHierarchy));
        game.Click("Collect");
        game.Host.Wait(2);
        Assert.Equal(7, Boosters.CollectedAmount);
        game.Click("Buy");
        game.Host.WaitUntil(() => Boosters.CanDrawBoosters() && HasOpenWindows(1));
        // The price of 7 leaves 3 of the 10 gold.
        Assert.Equal((3, 0), (Player.instance.Gold, Boosters.JustBoughtBM));
    }

    [Fact]
    public void ItsBoostersArePlayedAndNewOnesAnnounced()
    {
        const int BringsTripleWand = 27;
        ComeTo(BringsTripleWand);
        FillMachine();
        var journey = new Journey(game, new Solver.GreedyPlayer().Choose);
        journey.PlayThrough(BringsTripleWand);
        game.WaitForRest();
        // Goes through the popups after the win until the new booster is announced. If the next
        // level's offer comes first, the announcement was left out and the test fails.
        while (Flow.instance!.CurrentAction is not SpecialBoosterItemPopup)
        {
            Assert.NotEqual(Ui.LevelStartPopup.Name, (Flow.instance.CurrentAction as PopupBase)?.SceneName);
            game.Host.PressKey(KeyCode.Return);
            game.WaitForRest();
        }
        Assert.Equal(ProductId.SpecialBoosterTrippleWand, ((SpecialBoosterItemPopup)Flow.instance.CurrentAction).Product);
    }

    private void HearTheOwl()
    {
        game.Host.Wait(2);
        game.Host.Click(new System.Numerics.Vector2(20, 640));
        // Waits for the tutorial to be recorded as done, so the owl can't take the next click.
        game.Host.WaitUntil(() => Tutorials.instance!.IsDone("LevelStartDrawMachine"));
    }

    /// <summary>One chest is not enough.</summary>
    private void FillMachine()
    {
        // The first chest is ready at once, the second only after its time has passed.
        game.Click("Collect");
        game.Host.Wait(2);
        Assert.False(Boosters.CanDrawBoosters());
        game.Host.Clock.UtcNow += ChestTime;
        game.Click("Collect");
    }

    /// <summary>
    /// The collecting display must be gone as well, since the windows take its place once the
    /// machine is full.
    /// </summary>
    private bool HasOpenWindows(int count) =>
        !game.Host.Find<SpecialBoostersPopupConfigurator>().CollectedContainer.Active && OpenWindows == count;

    private void ComeTo(int level)
    {
        game.WaitForRest();
        PlayerProgress.instance!.DebugResetProgressTo(new Level(level), withRocket: false);
        game.Click("Play");
        WaitForOffer();
    }

    private void WaitForOffer()
    {
        // Both the kind of popup and its name are checked, so another level popup doesn't end the
        // wait.
        game.Host.WaitUntil(() => Flow.instance!.CurrentAction is LevelPopup { IsOpen: true, SceneName: Ui.LevelStartPopup.Name }, 30);
        game.WaitForRest();
    }
}
