/*
 * Moves the machine through its cycle: diamonds or a timed run start it, levels open its slots,
 * and a loss may clear it. Collect and SetupTimeBM call Begin, which draws one booster for each
 * slot and opens the first. LevelStart saves flags that say what an interrupted level must lead
 * to, EndInterruptedLevel settles them, and LevelEnd drops them and decides by the real result.
 * ClearCurrentBM either starts over or, for a level begun in time, draws again; what it takes can
 * be kept for Restore until ForgetLostBoosters.
 */
namespace Noxa;

/// <summary>How the machine fills, and what levels do to it.</summary>
public sealed partial class SpecialBoosters
{
    public void Collect(int diamonds, bool resetNextRecharge)
    {
        ForgetLostBoosters();
        if (CanDrawBoosters()) return;
        // The sum is made in long so that it cannot overflow, then capped: 90 and 20 with a target
        // of 100 give 100.
        State.CollectedAmount = (int)Math.Min((long)State.CollectedAmount + diamonds, State.Target);
        if (resetNextRecharge) State.NextRechargeTimestamp = time.UnixTimestamp + State.RechargeTime;
        UpdateCurrentStage();
        if (CanDrawBoosters()) Begin();
        Save();
    }

    /// <summary>What is left of a running time is kept.</summary>
    public void SetupTimeBM(int seconds)
    {
        // At 1000 with 50 seconds left, 100 more end at 1150; time already up counts as 0, not as
        // a debt.
        State.EndOfBMTimestamp = time.UnixTimestamp + Math.Max(0, SecondsToEndOfBM) + seconds;
        if (State.RewardsToRestore is { Count: > 0 }) State.EndOfBMTimestampToRestore = State.EndOfBMTimestamp;
        if (!CanDrawBoosters()) Begin();
        UpdateCurrentStage();
        Save();
    }

    public IReadOnlyList<SpecialBoosterDefinition> RestorableBoosters => State.RewardsToRestore ?? [];

    public bool TimeBoosterMachineToRestore => State.RestorableTimeBM && State.EndOfBMTimestampToRestore > 0;

    public void ClearRestorableBoosters(bool save)
    {
        ForgetLostBoosters();
        if (save) Save();
    }

    public void Restore()
    {
        State.JustRestored = false;
        if (State.RewardsToRestore is not { Count: > 0 } lost) return;
        (State.CurrentRewards, State.UnlockedBoosters, State.IsBMRestored) = (lost, SLOT_COUNT, true);
        // Must be copied before ForgetLostBoosters sets the kept timestamp to 0.
        State.EndOfBMTimestamp = State.EndOfBMTimestampToRestore;
        ForgetLostBoosters();
        UpdateCurrentStage();
        Save();
    }

    public void LevelStart()
    {
        State.LevelFrozen = false;
        ForgetLostBoosters();
        if (CanDrawBoosters())
        {
            State.LevelStartTimestamp = time.UnixTimestamp;
            (State.ShouldClearOnLoad, State.ShouldUnlockNextOnLoad) = (AllAreUnlocked, !AllAreUnlocked);
        }
        // Saved before play goes on, since a game closed in the level can only be settled from
        // what is stored.
        Save();
    }

    public void LevelFreeze()
    {
        State.LevelFrozen = true;
        Save();
    }

    public void LevelEnd(LevelEndReason reason)
    {
        State.ShouldClearOnLoad = State.ShouldUnlockNextOnLoad = false;
        if (CanDrawBoosters())
        {
            // The order decides: while a slot is closed even a loss opens the next one, and only
            // with all open does a failed level cost the boosters, except when the player quits a
            // frozen one.
            if (AllSlotsAreEmpty()) ClearCurrentBM(setupRestore: false);
            else if (!AllAreUnlocked) State.UnlockedBoosters++;
            else if (reason == LevelEndReason.UserQuit && State.LevelFrozen) tracking.SpecialBoostersMachineSavedDueToSuspectedFreeze();
            else if (reason != LevelEndReason.Success) ClearCurrentBM(setupRestore: true);
        }
        Save();
    }

    /// <summary>The game was closed in the middle of a level, which counts as lost unless the game itself hung.</summary>
    private void EndInterruptedLevel()
    {
        if (!State.ShouldClearOnLoad && !State.ShouldUnlockNextOnLoad) return;
        if (State.ShouldUnlockNextOnLoad)
        {
            if (CanDrawBoosters() && !AllAreUnlocked) State.UnlockedBoosters++;
        }
        else if (State.LevelFrozen) tracking.SpecialBoostersMachineSavedDueToSuspectedFreeze();
        else ClearCurrentBM(setupRestore: false);
        State.ShouldClearOnLoad = State.ShouldUnlockNextOnLoad = false;
        Save();
    }

    private void Begin()
    {
        DrawBoosters();
        tracking.SpecialBoostersMachineActive(State.UnlockedBoosters);
    }

    /// <summary>One for each slot, if possible of those that the player knows already.</summary>
    private void DrawBoosters()
    {
        bool isTimed = TimeBoosterMachineActive();
        State.CurrentRewards = [.. (isTimed ? State.DrawSetupTimeBM : State.DrawSetup).Select(slot =>
        {
            var unlocked = isTimed ? slot : Array.FindAll(slot, booster => IsBoosterUnlocked(booster.Type));
            // A slot with nothing unlocked yet draws from all its boosters, as Pick needs at least
            // one.
            return Pick(unlocked.Length > 0 ? unlocked : slot);
        })];
        State.UnlockedBoosters = 1;
    }

    /// <summary>
    /// A timed machine whose end is 500 is lost if the level began at 520, but drawn anew if it
    /// began at 480, since the time was still running then.
    /// </summary>
    private void ClearCurrentBM(bool setupRestore)
    {
        if (!TimeBoosterMachineActive())
        {
            if (State.State == SpecialBoostersState.DeActiveOnBmLose) State.IsEnabled = false;
            else if (State.Restorable && setupRestore) KeepLostBoosters();
            Clear();
        }
        else if (State.LevelStartTimestamp >= State.EndOfBMTimestamp)
        {
            LoseTimeBoosterMachine();
        }
        else
        {
            // Kept first because DrawBoosters replaces CurrentRewards.
            if (State.RestorableTimeBM && setupRestore) KeepLostBoosters();
            DrawBoosters();
        }
    }

    private void LoseTimeBoosterMachine()
    {
        if (State.Restorable) KeepLostBoosters();
        (State.EndOfBMTimestamp, State.UnlockedBoosters) = (0, 0);
        UpdateCurrentStage();
        if (CanDrawBoosters()) Clear();
        DisableWhenCannotCollect();
    }

    public void Clear()
    {
        (State.CollectedAmount, State.Target, State.UnlockedBoosters) = (0, 0, 0);
        State.CurrentRewards = [];
        State.ShouldClearOnLoad = State.ShouldUnlockNextOnLoad = State.IsBMRestored = false;
        (State.NextRechargeTimestamp, State.EndOfBMTimestamp) = (0, 0);
        // Takes effect only because Target was set to 0 above; otherwise the old numbers would
        // stay.
        ApplyNewStartValues();
        UpdateCurrentStage();
        DisableWhenCannotCollect();
        Save();
    }

    private void KeepLostBoosters() =>
        (State.RewardsToRestore, State.EndOfBMTimestampToRestore) = ([.. State.CurrentRewards], State.EndOfBMTimestamp);

    private void ForgetLostBoosters() => (State.RewardsToRestore, State.EndOfBMTimestampToRestore) = (null, 0);

    private void UpdateCurrentStage() => State.CurrentStage =
        (State.Target > 0 && State.CollectedAmount >= State.Target) || TimeBoosterMachineActive() || State.UnlockedBoosters > 0
            ? SpecialBoostersStage.Draw : SpecialBoostersStage.Collect;

    private void DisableWhenCannotCollect()
    {
        // With no target and no time nothing can start the machine, so it is turned off, and the
        // stage that UpdateCurrentStage chose is overridden.
        if (State.Target < 1 && !TimeBoosterMachineActive()) (State.IsEnabled, State.CurrentStage) = (false, SpecialBoostersStage.Collect);
    }
}
