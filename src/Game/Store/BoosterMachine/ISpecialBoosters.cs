namespace Noxa;

/// <summary>What the booster machine brings into levels.</summary>
public interface ISpecialBoosters
{
    IEnumerable<SpecialBoosterDefinition> UnlockedBoosters { get; }

    int UnlockedBoostersAmount { get; }

    /// <summary>From which level on each booster can be drawn.</summary>
    IEnumerable<SpecialBoosterUnlockLevelDefinition> SpecialBoostersUnlockLevels { get; }

    /// <summary>A lost level takes boosters.</summary>
    bool CanLoseSpecialBooster { get; }

    /// <summary>Negative once the time is up.</summary>
    int SecondsToEndOfBM { get; }

    bool IsActive(Level level, bool isNightmare);

    bool CanDrawBoosters();

    /// <summary>The first slot that can draw a product, from 1; −1 when none can.</summary>
    int GetNormalSlot(ProductId product);

    /// <summary>The machine runs for a time.</summary>
    bool TimeBoosterMachineActive();
}
