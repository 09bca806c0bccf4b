/*
 * Reports the mine as NotAvailable for good. The Set methods take what they are told about a
 * covered, uncovered or producing mine and drop it, so CurrentState stays the same and
 * StateChanged is never raised.
 */
using Noxa.GoldMineFeature;

namespace Noxa;

/// <summary>There is no gold mine, whatever the server says.</summary>
internal sealed class NoGoldMine : IGoldMineState
{
    public event Action? StateChanged
    {
        add { }
        remove { }
    }

    public int SecondsToNext => 0;

    /// <summary>
    /// False although SecondsToNext is 0: the zero alone does not mean that gold is due.
    /// </summary>
    public bool NextGoldTimePassed => false;

    public GoldMineState CurrentState => GoldMineState.NotAvailable;

    public IReadOnlyCollection<int> LevelsWithDynamite => [];

    public bool IsEnabled => false;

    public int SecondsToFull => 0;

    public int GoldAvailable => 0;

    public int GoldCollected => 0;

    /// <summary>
    /// Only stored for the callers; no method here writes it.
    /// </summary>
    public int LastGoldCollected { get; set; }

    public ProductId WagonProductId => ProductId.Invalid;

    public bool ShouldQueuePopup => false;

    public bool Update() => false;

    public bool HasDynamiteOnLevel(Level level) => false;

    public void SetNotAvailable()
    {
    }

    public void SetCovered(int[] levelsWithDynamite, int unlockedAtLevel)
    {
    }

    public void SetUncovered(ProductId productId, int unlockedAtLevel)
    {
    }

    public void SetProducing(int collected, int available, int max, double secondsToNext, int rechargeTimeSeconds, int unlockedAtLevel)
    {
    }
}
