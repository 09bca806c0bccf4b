/*
 * Answers the game's questions about the booster machine, almost all from one mutable State
 * object, so an answer changes as soon as the state does. The constructor loads that state and
 * then settles what an earlier run left open: boosters waiting to be restored are restored or
 * forgotten, and an interrupted level is ended. The setters save at once, so each assignment also
 * writes. Timed and ordinary machines share the state, and EndOfBMTimestamp tells them apart.
 */
using Noxa.Backend;

namespace Noxa;

/// <summary>
/// The booster machine. The player gathers diamonds until it starts; then it draws a booster for each of its slots, each level played
/// unlocks another one, and a level lost with all of them takes the machine away. A bought one runs for a time instead.
/// </summary>
public sealed partial class SpecialBoosters : ISpecialBoostersState
{
    private readonly IStatePersistence persistence;
    private readonly ITime time;
    private readonly IPlayerProgressState progress;
    private readonly IProducts products;
    private readonly ITrackingEvents tracking;
    private readonly Random random = new();
    private readonly StateDocument Document;
    private readonly Level MinLevel;
    private InternalState State = new();

    public SpecialBoosters(
        Config config, IStatePersistence persistence, IProducts products, IPlayerProgressState progress, ITime time,
            ITrackingEvents tracking)
    {
        (this.persistence, this.products, this.progress, this.time, this.tracking) = (persistence, products, progress, time, tracking);
        Document = new StateDocument(CacheName, persistence);
        MinLevel = new Level(config.GetInt("special_boosters.min_level"));
        Load();
        // A null list and an empty one both skip this step.
        if (State.RewardsToRestore is { Count: > 0 })
        {
            if (State.JustRestored) Restore();
            else
            {
                ForgetLostBoosters();
                Save();
            }
        }
        // Comes last, when the boosters to restore have already been settled.
        EndInterruptedLevel();
    }

    /// <summary>
    /// A timed machine counts as enabled even while State.IsEnabled is false.
    /// </summary>
    public bool IsEnabled => State.IsEnabled || TimeBoosterMachineActive();

    public int CollectedAmount => State.CollectedAmount;

    public int TargetAmount => State.Target;

    /// <summary>
    /// Boosters unlock in list order: with four rewards and two unlocked, these are the first two.
    /// </summary>
    public IEnumerable<SpecialBoosterDefinition> UnlockedBoosters => State.CurrentRewards.Take(State.UnlockedBoosters);

    public int UnlockedBoostersAmount => State.UnlockedBoosters;

    public bool CanLoseSpecialBooster => State.ShouldClearOnLoad && !AllSlotsAreEmpty();

    public bool CanLoseTimeBMConfiguration =>
        State.RestorableTimeBM && TimeBoosterMachineActive() && CanDrawBoosters() && AllAreUnlocked;

    /// <summary>
    /// Not clamped, so it turns negative after the end, and it means nothing while the timestamp is
    /// 0.
    /// </summary>
    public int SecondsToEndOfBM => (int)(State.EndOfBMTimestamp - time.UnixTimestamp);

    public bool IsBMRestored => State.IsBMRestored;

    /// <summary>
    /// Rounded down: with an amount of 100, a time of 600 and 150 seconds left, the ratio is 0.75
    /// and the result 75.
    /// </summary>
    public int AvailableToCollectAmount => (int)(State.RechargeAmount * WaitingTimeRatio);

    /// <summary>
    /// The clamp keeps WaitingTimeRatio between 0 and 1 even if the clock jumps. RechargeTime must
    /// not be negative, or Clamp throws.
    /// </summary>
    public int SecondsToNextRecharge => (int)Math.Clamp(State.NextRechargeTimestamp - time.UnixTimestamp, 0, State.RechargeTime);

    public int MachineStartPrice => State.MachineStartPrice;

    public int JustBoughtBM
    {
        get => State.JustBoughtBM;
        set
        {
            State.JustBoughtBM = value;
            Save();
        }
    }

    public bool NeedsRefresh
    {
        get => State.NeedsRefresh;
        set
        {
            State.NeedsRefresh = value;
            Save();
        }
    }

    public bool JustRestored
    {
        get => State.JustRestored;
        set
        {
            State.JustRestored = value;
            Save();
        }
    }

    /// <summary>For all boosters of the machine that the catalogue knows.</summary>
    public IEnumerable<SpecialBoosterUnlockLevelDefinition> SpecialBoostersUnlockLevels =>
        products.AllProducts.Where(ProductHelper.IsSpecialBooster).Select(id =>
            new SpecialBoosterUnlockLevelDefinition(products.Get(id)!.Level, SpecialBoostersMap.GetTypeFromId(id), id));

    public int RechargeAmount => State.RechargeAmount;

    public int RechargeTime => State.RechargeTime;

    /// <summary>How far the next diamonds are, from 0 to 1.</summary>
    public float WaitingTimeRatio => State.RechargeTime == 0 ? 0
        : 1 - (float)SecondsToNextRecharge / State.RechargeTime;

    private bool AllAreUnlocked => State.UnlockedBoosters >= State.CurrentRewards.Count;

    /// <summary>
    /// A type that the catalogue lacks gives the default Level, because the definition is a struct
    /// and FirstOrDefault returns an empty one.
    /// </summary>
    public Level GetUnlockLevelFor(SpecialBoosterType type) =>
        SpecialBoostersUnlockLevels.FirstOrDefault(booster => booster.SpecialBoosterType == type).UnlockedAt;

    /// <summary>It helps where the player moves on, not in levels that are won.</summary>
    public bool IsActive(Level level, bool isNightmare)
    {
        if (!IsEnabled) return false;
        // A level that isn't valid counts as not yet won.
        if (!isNightmare) return !level.IsValid() || !progress.IsLevelWon(level);
        // Nightmare also needs the last normal level to be reached and won.
        return !(level.IsValid() && progress.IsLevelWonOnNightmare(level))
            && progress.CurrentLevel == progress.LastLevel && progress.IsLevelWon(progress.CurrentLevel);
    }

    public bool CanDrawBoosters() => State.CurrentStage == SpecialBoostersStage.Draw;

    /// <summary>
    /// Compares with 0 and not with the clock, so it stays true past the end until the timestamp is
    /// cleared.
    /// </summary>
    public bool TimeBoosterMachineActive() => State.EndOfBMTimestamp > 0;

    /// <summary>
    /// An empty reward list passes too, since TrueForAll holds for no elements.
    /// </summary>
    private bool AllSlotsAreEmpty() =>
        AllAreUnlocked && State.CurrentRewards.TrueForAll(booster => booster.Type == SpecialBoosterType.EmptySlot);

    /// <summary>What each slot can draw.</summary>
    public IReadOnlyList<SpecialBoosterDefinition[]> GetDrawSetup(bool isTimed) => isTimed ? State.DrawSetupTimeBM : State.DrawSetup;

    /// <summary>
    /// A product missing from the catalogue counts as locked, one without a valid level as unlocked
    /// from the start.
    /// </summary>
    public bool IsBoosterUnlocked(SpecialBoosterType type) =>
        products.Get(SpecialBoostersMap.GetIdFromType(type)) is { } product
            && (!product.Level.IsValid() || progress.IsLevelWon(product.Level));

    /// <summary>
    /// Slots count from 1: a find at index 2 returns 3, and no find returns -1, never 0. Only the
    /// ordinary setup is searched, not the timed one.
    /// </summary>
    public int GetNormalSlot(ProductId product)
    {
        var type = SpecialBoostersMap.GetTypeFromId(product);
        int index = State.DrawSetup.FindIndex(slot => slot.Any(booster => booster.Type == type));
        return index < 0 ? index : index + 1;
    }
}
