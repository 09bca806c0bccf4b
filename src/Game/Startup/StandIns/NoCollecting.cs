/*
 * Serves as the state of the coins and of the special items at once, which works because both get
 * the same answers: not enabled, not active, nothing collected. Amounts, news and rewards that are
 * handed in are dropped, so no call changes a later answer, apart from the stored
 * InventoryHandled.
 */
using Noxa.Backend.Events;

namespace Noxa;

/// <summary>No event runs, so there is nothing to collect.</summary>
internal sealed class NoCollecting : ICoinsState, ISpecialItemsState
{
    public event Action? EventChanged
    {
        add { }
        remove { }
    }

    public event Action? OnUpdated
    {
        add { }
        remove { }
    }

    public bool IsEnabled => false;

    public int TimeLeftInSeconds => 0;

    /// <summary>
    /// False although no time is left: with no event there is none that could have ended.
    /// </summary>
    public bool IsExpired => false;

    public SimpleTimer? ExtraCoinsTimer => null;

    public int LocalAmount => 0;

    public int TotalAmount => 0;

    public int ExtraCoinsPromoAmount => 0;

    public Coins.CoinIcon CurrentCoinIcon => default;

    public SpecialItems.ItemIcon CurrentItemIcon => default;

    public bool InventoryHandled { get; set; }

    public bool IsActive(Level level, bool isNightmare) => false;

    public bool CollectingForReward(int index) => false;

    public bool HasCurrentEvent => false;

    public int PrevRequirement() => 0;

    public int PrevRequirement(int amount) => 0;

    /// <summary>
    /// Null and not an empty list, so callers must check before they count or index.
    /// </summary>
    public List<int>? GetRequirements() => null;

    public int RelativeRequirement() => 0;

    /// <summary>
    /// After AddLocal(5), LocalAmount is still 0.
    /// </summary>
    public void AddLocal(int amount)
    {
    }

    public void ClearLocal()
    {
    }

    public void UpdateServerAmount(int amount)
    {
    }

    public bool CanProcessNews => false;

    public bool HasNextRound => false;

    public bool ShouldShowPopup => false;

    public int PendingRewardsCount => 0;

    public void AddStartEvent(CollectingEvent news)
    {
    }

    public void AddEndEvent(CollectingEvent news)
    {
    }

    public void AddReward(RewardItem reward, IReadOnlyList<RewardItem>? possible)
    {
    }

    public void SetExtraCoinsPromo(float seconds, int amount)
    {
    }

    public void Update()
    {
    }
}
