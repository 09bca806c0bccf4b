namespace Noxa;

/// <summary>What the booster machine brings into levels.</summary>
public partial interface ISpecialBoosters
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

public partial interface ISpecialBoostersState : ISpecialBoosters
{
    bool CanLoseTimeBMConfiguration { get; }

    /// <summary>It was lost and bought back.</summary>
    bool IsBMRestored { get; }

    void LevelStart();

    void LevelEnd(LevelEndReason reason);

    /// <summary>The level hangs: the player must not lose boosters for it.</summary>
    void LevelFreeze();
}

public sealed partial class SpecialBoosters
{
    public static ISpecialBoostersState? instance;

    /// <summary>The player can move it on the board like any other piece.</summary>
    public static bool IsBoosterSwappable(SpecialBoosterType type) =>
        type is SpecialBoosterType.MagicTornado or SpecialBoosterType.StarBall or SpecialBoosterType.Dynamite or SpecialBoosterType.Bomb;
}
