namespace Noxa;

public partial interface ISpecialBoostersState
{
    /// <summary>The server knows more about the machine than the game.</summary>
    bool NeedsRefresh { get; set; }

    /// <summary>Diamonds that the player may collect now.</summary>
    int AvailableToCollectAmount { get; }

    /// <summary>Until the chest is full.</summary>
    int SecondsToNextRecharge { get; }

    /// <summary>Gold that fills the machine at once; 0 when it is not for sale.</summary>
    int MachineStartPrice { get; }

    int CollectedAmount { get; }

    /// <summary>Diamonds that start the machine.</summary>
    int TargetAmount { get; }

    /// <summary>What the last lost level has taken, slot by slot; empty when nothing can be brought back.</summary>
    IReadOnlyList<SpecialBoosterDefinition> RestorableBoosters { get; }

    /// <summary>What was lost is a machine that ran for a time.</summary>
    bool TimeBoosterMachineToRestore { get; }

    /// <summary>The player does without what was lost.</summary>
    void ClearRestorableBoosters(bool save);

    /// <summary>Brings back the boosters that a lost level has taken.</summary>
    void Restore();
}
