/*
 * Keeps the booster machine switched off on each level: questions get false, zero or an empty
 * sequence, and the calls around a level, a recharge or a restore change nothing. Only three
 * settable properties hold any state.
 */
namespace Noxa;

/// <summary>There is no booster machine.</summary>
internal sealed class NoBoosterMachine : ISpecialBoostersState
{
    public bool IsEnabled => false;

    public IEnumerable<SpecialBoosterDefinition> UnlockedBoosters => [];

    public int UnlockedBoostersAmount => 0;

    public bool CanLoseSpecialBooster => false;

    public bool CanLoseTimeBMConfiguration => false;

    public bool IsBMRestored => false;

    public int SecondsToEndOfBM => 0;

    /// <summary>
    /// This and the next two merely store what callers write. No method here sets or clears them,
    /// so they start at 0 and false and change only from outside.
    /// </summary>
    public int JustBoughtBM { get; set; }

    public bool JustRestored { get; set; }

    public bool NeedsRefresh { get; set; }

    public int AvailableToCollectAmount => 0;

    public int CollectedAmount => 0;

    public int TargetAmount => 0;

    public void Restore()
    {
    }

    public bool IsActive(Level level, bool isNightmare) => false;

    public bool CanDrawBoosters() => false;

    public bool TimeBoosterMachineActive() => false;

    public void LevelStart()
    {
    }

    public void LevelEnd(LevelEndReason reason)
    {
    }

    public void LevelFreeze()
    {
    }

    public void Collect(int diamonds, bool resetNextRecharge)
    {
    }

    public void SetupTimeBM(int seconds)
    {
    }

    public void StopOnNextLoss()
    {
    }
}
