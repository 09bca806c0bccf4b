namespace Noxa;

/// <summary>The booster machine.</summary>
public interface ISpecialBoostersState : ISpecialBoosters
{
    bool CanLoseTimeBMConfiguration { get; }

    /// <summary>It was lost and bought back.</summary>
    bool IsBMRestored { get; }

    void LevelStart();

    void LevelEnd(LevelEndReason reason);

    /// <summary>The level hangs: the player must not lose boosters for it.</summary>
    void LevelFreeze();

    bool IsEnabled { get; }

    /// <summary>Starts bought and not yet used.</summary>
    int JustBoughtBM { get; set; }

    bool JustRestored { get; set; }

    /// <summary>The server sets the machine up.</summary>
    void UpdateData(Backend.Events.SpecialBoostersEvent setup);

    /// <summary>The server of a browser build runs the machine itself.</summary>
    void SetupFromBackend(Backend.Internal.SpecialBoostersDto data);

    void Collect(int diamonds, bool resetNextRecharge);

    /// <summary>Runs the machine for a time.</summary>
    void SetupTimeBM(int seconds);

    /// <summary>Its level is won, or it has none.</summary>
    bool IsBoosterUnlocked(SpecialBoosterType type);

    /// <summary>The server no longer mentions the machine: it stops with the next lost level.</summary>
    void StopOnNextLoss();

    /// <summary>The server knows more about the machine than the game.</summary>
    bool NeedsRefresh { get; set; }

    /// <summary>Diamonds that the player may collect now.</summary>
    int AvailableToCollectAmount { get; }

    /// <summary>What a full chest holds.</summary>
    int RechargeAmount { get; }

    /// <summary>Seconds in which an empty chest fills.</summary>
    int RechargeTime { get; }

    /// <summary>How full the chest is, from 0 to 1.</summary>
    float WaitingTimeRatio { get; }

    /// <summary>Until the chest is full.</summary>
    int SecondsToNextRecharge { get; }

    /// <summary>Gold that fills the machine at once; 0 when it is not for sale.</summary>
    int MachineStartPrice { get; }

    bool Buyable => MachineStartPrice > 0;

    /// <summary>The diamonds that lie ready start the machine.</summary>
    bool WillUnlockAtNextCollect => CollectedAmount + AvailableToCollectAmount >= TargetAmount;

    int CollectedAmount { get; }

    /// <summary>Diamonds that start the machine.</summary>
    int TargetAmount { get; }

    /// <summary>What the last lost level has taken, slot by slot; empty when nothing can be brought back.</summary>
    IReadOnlyList<SpecialBoosterDefinition> RestorableBoosters { get; }

    bool HasBoostersToRestore => RestorableBoosters.Count > 0;

    /// <summary>What was lost is a machine that ran for a time.</summary>
    bool TimeBoosterMachineToRestore { get; }

    /// <summary>The player does without what was lost.</summary>
    void ClearRestorableBoosters(bool save);

    /// <summary>Brings back the boosters that a lost level has taken.</summary>
    void Restore();

    /// <summary>The machine starts over with what the server has said last.</summary>
    void Clear();
}
