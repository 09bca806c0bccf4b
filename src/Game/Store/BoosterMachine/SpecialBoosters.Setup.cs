/*
 * Takes the server's settings for the machine and makes them usable. UpdateData stores the numbers
 * as the next ones, and ApplyNewStartValues makes them current only when Target is 0, so a machine
 * in progress is not changed midway; SetupFromBackend writes the current values directly. Draw
 * setups pass through ForceDrawSetupIntegrity and drawn boosters through RepairRewards, so that a
 * draw finds SLOT_COUNT slots, none of them empty.
 */
using Noxa.Backend.Events;
using Noxa.Backend.Internal;

namespace Noxa;

/// <summary>What the server makes of the machine, and what keeps it running when that makes no sense.</summary>
public sealed partial class SpecialBoosters
{
    private const int SLOT_COUNT = 3;

    /// <summary>
    /// Also the last fallback, handed out as this very list and not as a copy. It must keep
    /// SLOT_COUNT slots of valid boosters, because RepairRewards and ForceDrawSetupIntegrity index
    /// it without checks.
    /// </summary>
    private static readonly List<SpecialBoosterDefinition[]> DefaultDrawSetup =
    [
        [new(SpecialBoosterType.PermanentStellarField, 1), new(SpecialBoosterType.Wand, 1), new(SpecialBoosterType.GoldMixture, 1)],
        [new(SpecialBoosterType.TrippleWand, 1), new(SpecialBoosterType.MagicTornado, 1), new(SpecialBoosterType.ColorFeathers, 1)],
        [new(SpecialBoosterType.MagicTornado, 2), new(SpecialBoosterType.MagicTornado, 1), new(SpecialBoosterType.Dynamite, 1)],
    ];

    public void UpdateData(SpecialBoostersEvent setup)
    {
        State.State = setup.State;
        if (setup.State is SpecialBoostersState.Kill or SpecialBoostersState.Reset) Kill();
        // Kill stops here with the state wiped; Reset goes on below with the event's values and an
        // empty state.
        if (setup.State == SpecialBoostersState.Kill) return;
        if (setup.State == SpecialBoostersState.Freeze)
        {
            // Freeze turns the machine off but leaves its diamonds, target and running time as
            // they are; only the draw setups are replaced.
            State.IsEnabled = false;
            TakeSetups(setup);
            Save();
            return;
        }
        if (progress.CurrentLevel <= MinLevel) return;
        // DeActiveOnBmLose leaves IsEnabled alone, so the machine runs on until ClearCurrentBM
        // turns it off at a loss.
        if (setup.State != SpecialBoostersState.DeActiveOnBmLose)
            State.IsEnabled = setup is { Target: > 0, RechargeAmount: > 0, RechargeTime: > 0 };
        (State.NextTarget, State.NextRechargeAmount, State.NextRechargeTime) = (setup.Target, setup.RechargeAmount, setup.RechargeTime);
        TakeSetups(setup);
        (State.NextMachineStartPrice, State.TimeBMDuration) = (setup.StartPrice, setup.TimeBmDuration);
        (State.Restorable, State.RestorableTimeBM) = (setup.Restorable, setup.RestorableTimeBM);
        ApplyNewStartValues();
        Save();
    }

    public void SetupFromBackend(SpecialBoostersDto data)
    {
        (State.IsEnabled, State.State) = (true, data.State);
        // Without diamonds in the data the pattern does not match and the present numbers stay.
        if (data.Diamonds is var (collected, target, toCollect))
            (State.CollectedAmount, State.Target, State.NextTarget, State.RechargeAmount) = (collected, target, target, toCollect);
        State.CollectedAmount = Math.Min(State.CollectedAmount, State.Target);
        State.RechargeTime = State.NextRechargeTime = data.RechargeTime;
        State.NextRechargeTimestamp = time.UnixTimestamp + data.SecondsToRecharge;
        (State.MachineStartPrice, State.UnlockedBoosters) = (data.StartPrice, data.Unlocked);
        // The addition binds before ??, so without TimeLeft the whole sum is null and the end
        // becomes 0; at 1000 with 60 left it is 1060.
        State.EndOfBMTimestamp = time.UnixTimestamp + data.TimeLeft ?? 0;
        State.DrawSetup = ForceDrawSetupIntegrity(data.DrawnSetup, DefaultDrawSetup);
        State.DrawSetupTimeBM = ForceDrawSetupIntegrity(data.DrawSetupTimeBM, DefaultDrawSetup);
        (State.Restorable, State.RestorableTimeBM) = (data.Restorable, data.RestorableTimeBM);
        if (data.DrawnBoosters is { } drawn) State.CurrentRewards = [.. drawn];
        RepairRewards(State.CurrentRewards);
        if (SecondsToEndOfBM > 0) ForgetLostBoosters();
        UpdateCurrentStage();
    }

    public void StopOnNextLoss() => UpdateData(new SpecialBoostersEvent(EventId.SpecialBoosters)
    {
        Target = State.Target,
        RechargeAmount = State.RechargeAmount,
        RechargeTime = State.RechargeTime,
        StartPrice = State.MachineStartPrice,
        TimeBmDuration = State.TimeBMDuration,
        Restorable = State.Restorable,
        RestorableTimeBM = State.RestorableTimeBM,
        State = SpecialBoostersState.DeActiveOnBmLose,
    });

    private void Kill()
    {
        persistence.Remove(CacheName);
        State = new InternalState();
        // A new state has no draw setups, so the defaults must be put in.
        RepairSetups();
    }

    /// <summary>A running machine keeps its numbers until it starts over.</summary>
    private void ApplyNewStartValues()
    {
        if (State.Target != 0) return;
        (State.Target, State.RechargeAmount, State.RechargeTime) = (State.NextTarget, State.NextRechargeAmount, State.NextRechargeTime);
        State.MachineStartPrice = State.NextMachineStartPrice;
    }

    private void TakeSetups(SpecialBoostersEvent setup)
    {
        (State.DrawSetup, State.DrawSetupTimeBM) = (setup.DrawSetup ?? [], setup.DrawSetupTimeBM ?? []);
        RepairSetups();
    }

    private void RepairSetups()
    {
        State.DrawSetup = ForceDrawSetupIntegrity(State.DrawSetup, DefaultDrawSetup);
        // Falls back on the setup repaired just above, so this order matters.
        State.DrawSetupTimeBM = ForceDrawSetupIntegrity(State.DrawSetupTimeBM, State.DrawSetup);
    }

    private List<SpecialBoosterDefinition[]> ForceDrawSetupIntegrity(
        List<SpecialBoosterDefinition[]> setup, List<SpecialBoosterDefinition[]> fallback)
    {
        // An empty setup falls back without a log entry, unlike a malformed one.
        if (setup.Count == 0) return fallback;
        if (setup.Count != SLOT_COUNT)
        {
            Logger.LogError($"Incorrect slots count: {setup.Count} in draw setup! Reverting to default!");
            return fallback;
        }
        if (setup.Exists(slot => slot.Length == 0))
        {
            Logger.LogError("Slot can't have 0 length in draw setup! Reverting to default!");
            return fallback;
        }
        // Writes into the arrays of the given setup; each slot is mended from the fallback slot
        // with the same index.
        for (int i = 0; i < SLOT_COUNT; i++) Repair(setup[i], fallback[i]);
        return setup;
    }

    /// <summary>Boosters that were drawn or lost: one for each slot, or none at all.</summary>
    private void RepairRewards(List<SpecialBoosterDefinition> rewards)
    {
        if (rewards.Count == 0) return;
        // Too few cannot be matched to slots, so two boosters are dropped and all three slots
        // drawn from the defaults; with five, the last two are cut off.
        if (rewards.Count < SLOT_COUNT)
        {
            rewards.Clear();
            rewards.AddRange(Enumerable.Repeat(new SpecialBoosterDefinition(), SLOT_COUNT));
        }
        if (rewards.Count > SLOT_COUNT) rewards.RemoveRange(SLOT_COUNT, rewards.Count - SLOT_COUNT);
        for (int i = 0; i < SLOT_COUNT; i++)
            if (!rewards[i].IsValid()) rewards[i] = Pick(DefaultDrawSetup[i]);
    }

    private void Repair(SpecialBoosterDefinition[] slot, SpecialBoosterDefinition[] fallback)
    {
        for (int i = 0; i < slot.Length; i++)
            if (!slot[i].IsValid()) slot[i] = Pick(fallback);
    }

    /// <summary>
    /// The list must not be empty, or the index is out of range.
    /// </summary>
    private SpecialBoosterDefinition Pick(IReadOnlyList<SpecialBoosterDefinition> boosters) => boosters[random.Next(boosters.Count)];
}
