/*
 * Drives the booster machine through collecting, unlocking, losing and restoring, with a restart
 * between the steps to prove that each state is stored. Collecting the target of ten unlocks the
 * first booster, and levels played after that raise the number to three. A level lost with three
 * unlocked takes them all, unless time has been bought, in which case the machine starts again
 * with one. The helpers at the end set the machine up by a server event and play levels as pairs
 * of start and end.
 */
using Noxa.Backend;
using Noxa.Backend.Events;

namespace Noxa.Tests;

public class BoosterMachineTests : PlayerRun
{
    public const string Setup = """{"target":10,"amount":6,"time":100,"restorable":true}""";

    private SpecialBoosters machine = null!;

    public BoosterMachineTests() => FillUniverse(40);

    /// <summary>
    /// The base constructor calls this before the constructor above has run its body, so the
    /// machine exists before the universe is filled.
    /// </summary>
    protected override void Restart()
    {
        base.Restart();
        machine = new SpecialBoosters(Config, Store, Products, Progress, Time, Recorder.Of<ITrackingEvents>());
    }

    /// <summary>All of it over restarts, which must neither give nor take anything.</summary>
    [Fact]
    public void DiamondsBecomeBoostersThatALostLevelTakesAndThePlayerCanBringBack()
    {
        SetUp();
        Assert.Equal((true, 6), (machine.IsEnabled, machine.AvailableToCollectAmount));
        machine.Collect(machine.AvailableToCollectAmount, true);
        Pass(50);
        Restart();
        // Half of the 100 seconds has passed, so half of the amount of 6 is ready again.
        Assert.Equal((6, 3, false), (machine.CollectedAmount, machine.AvailableToCollectAmount, machine.CanDrawBoosters()));
        // Asking for 50 fills the machine to its target of 10 and no further, though only 3 were
        // on offer.
        machine.Collect(50, true);
        Restart();
        Assert.Equal((10, true, 1), (machine.CollectedAmount, machine.CanDrawBoosters(), machine.UnlockedBoosters.Count()));
        // The loss comes with one booster unlocked and costs nothing: the count goes from 1 to 2,
        // then to 3, where the last win leaves it.
        PlayLevels(LevelEndReason.OutOfMoves, LevelEndReason.Success, LevelEndReason.Success);
        var boosters = machine.UnlockedBoosters.ToArray();
        Restart();
        Assert.Equal(boosters, machine.UnlockedBoosters);
        Assert.Equal(3, boosters.Length);
        PlayLevels(LevelEndReason.OutOfMoves);
        Assert.Equal((0, 0, true), (machine.UnlockedBoostersAmount, machine.CollectedAmount, machine.IsEnabled));
        // The flag must reach the store, because the machine that gives the boosters back is a new
        // one.
        machine.JustRestored = true;
        Restart();
        Assert.Equal(boosters, machine.UnlockedBoosters);
    }

    [Theory]
    [InlineData(1, false, 2)]
    [InlineData(3, false, 0)]
    [InlineData(3, true, 3)]
    public void AGameClosedInALevelHasLostItUnlessItHung(int unlocked, bool hung, int left)
    {
        SetUp();
        machine.Collect(10, true);
        // Starts at 1 because collecting the full target has already unlocked the first booster.
        for (int i = 1; i < unlocked; i++) PlayLevels(LevelEndReason.Success);
        machine.LevelStart();
        if (hung) machine.LevelFreeze();
        // The second restart must not count the same interrupted level again: one booster becomes
        // two and stays two.
        for (int i = 0; i < 2; i++)
        {
            Restart();
            Assert.Equal(left, machine.UnlockedBoostersAmount);
        }
    }

    [Fact]
    public void BoughtTimeAddsUpAndSurvivesLostLevels()
    {
        machine.SetupTimeBM(600);
        // Setting the clock back 400 days must not lengthen the time. Of 600 seconds 500 then
        // pass, and the 100 left plus 600 make 700.
        Pass(-400 * 24 * 3600);
        Restart();
        Pass(500);
        machine.SetupTimeBM(600);
        Assert.Equal((700, true, 1), (machine.SecondsToEndOfBM, machine.IsEnabled, machine.UnlockedBoostersAmount));
        // The count goes 1, 2, 3, and the third loss takes it back to 1 instead of 0 while bought
        // time is running.
        PlayLevels(LevelEndReason.OutOfMoves, LevelEndReason.OutOfMoves, LevelEndReason.OutOfMoves);
        Assert.Equal((700, 1), (machine.SecondsToEndOfBM, machine.UnlockedBoostersAmount));
        Pass(701);
        PlayLevels(LevelEndReason.OutOfMoves, LevelEndReason.OutOfMoves, LevelEndReason.OutOfMoves);
        Assert.False(machine.IsEnabled || machine.CanDrawBoosters());
    }

    /// <summary>Whatever stands in the document, the machine has something to draw.</summary>
    [Theory]
    [InlineData("{")]
    [InlineData("[]")]
    [InlineData("""{"State":"7","DrawSetup":[[],[]],"CurrentRewards":[{"Type":"wand","Amount":2}],"UnlockedBoosters":1,"Target":5}""")]
    [InlineData("""{"DrawSetup":[[{"Type":"99","Amount":1}],[{"Type":"Wand","Amount":0}],[{}]]}""")]
    public void ADamagedDocumentIsRepaired(string document)
    {
        Store.Save(SpecialBoosters.CacheName, document);
        Restart();
        machine.SetupTimeBM(60);
        // Bought time unlocks one booster and each win adds another, so three valid ones are due
        // whatever the document held.
        PlayLevels(LevelEndReason.Success, LevelEndReason.Success);
        Assert.Equal(3, machine.UnlockedBoosters.Count(booster => booster.IsValid()));
    }

    /// <summary>The server sets the machine up for a player who has come far enough.</summary>
    private void SetUp()
    {
        WinLevels(1, 3);
        machine.UpdateData((SpecialBoostersEvent)Event.Create(EventId.SpecialBoosters, JsonNode.Parse(Setup)));
    }

    private void PlayLevels(params LevelEndReason[] ends)
    {
        foreach (var end in ends)
        {
            machine.LevelStart();
            machine.LevelEnd(end);
        }
    }
}
