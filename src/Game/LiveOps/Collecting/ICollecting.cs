namespace Noxa;

/// <summary>
/// An event in which levels hold something to collect, and rising totals bring rewards. It runs in rounds that the server announces.
/// Without a round, amounts are 0 and indexes -1.
/// </summary>
public interface ICollecting : ITimedEvent
{
    /// <summary>The player has collected more, or the server has counted anew.</summary>
    event Action? OnUpdated;

    /// <summary>Collected, but not yet counted by the server.</summary>
    int LocalAmount { get; }

    /// <summary>Collected since the round began.</summary>
    int TotalAmount { get; }

    /// <summary>The server's inventory has come, and with it the boosters among the rewards.</summary>
    bool InventoryHandled { get; set; }

    /// <summary>The player has come far enough to take part.</summary>
    bool CanProcess { get; }

    bool HasCurrentEvent { get; }

    /// <summary>Another round is announced.</summary>
    bool HasNext { get; }

    bool IsNextExpired { get; }

    /// <summary>The round has had its extra minute.</summary>
    bool IsExtended { get; }

    /// <summary>The server has ended the round.</summary>
    bool IsEndForced { get; }

    /// <summary>Every reward is reached.</summary>
    bool IsCompleted { get; }

    /// <summary>Something is left to reach, and nothing waits to be handed out.</summary>
    bool ExtraTimeAvailable { get; }

    /// <summary>Screens may tell what the rewards are.</summary>
    bool ShowRewards { get; }

    int GatheredRewardsCount { get; }

    /// <summary>Earned but not yet shown, the oldest first.</summary>
    IEnumerable<RewardItem> PendingRewards { get; }

    /// <summary>Rewards that wait or are still to reach; screens have room for three.</summary>
    int PendingGifts { get; }

    /// <summary>For each requirement what it can bring.</summary>
    IReadOnlyList<IReadOnlyList<RewardItem>>? PossibleRewardsToEarn { get; }

    /// <summary>The total that ends the step which screens show: one whose reward waits comes before the one the player is in.</summary>
    int CurrentEventRequirement { get; }

    /// <summary>How long that step is.</summary>
    int CurrentEventRequirementRelative { get; }

    /// <summary>How far the player has come in it.</summary>
    int CurrentEventRelativeAmount { get; }

    int CurrentEventRequirementIndex();

    /// <summary>Whether a level holds things to collect; for the invalid level, whether any does.</summary>
    bool IsActive(Level level, bool isNightmare);

    /// <param name="position">Of a reward, counted from 1.</param>
    bool CollectingForReward(int position);

    RewardSet? GetFirstRewardSet();

    /// <summary>The reward that a player with this total gets next.</summary>
    RewardItem? GetPossibleReward(int amount);

    RewardItem? GetPossibleRewardByIndex(int index);

    /// <summary>The totals that bring rewards; nothing without a round.</summary>
    List<int>? GetRequirements();

    /// <summary>Of the first requirement above an amount; -1 when all are reached.</summary>
    /// <param name="amount">Left out, here and below: the player's total.</param>
    int RequirementIndex(int? amount = null);

    /// <summary>The first requirement above an amount; the last one when all are reached.</summary>
    int NextRequirement(int? amount = null);

    /// <summary>The largest requirement that an amount has reached; 0 below the first.</summary>
    int PrevRequirement(int? amount = null);

    /// <summary>How long the step is in which an amount lies.</summary>
    int RelativeRequirement(int? amount = null);

    /// <summary>How far an amount has come in the step that ends at a requirement.</summary>
    int RelativeAmount(int amount, int requirement);
}
