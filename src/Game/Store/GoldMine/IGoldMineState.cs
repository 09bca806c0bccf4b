namespace Noxa.GoldMineFeature;

public interface IGoldMineState : IGoldMine
{
    /// <summary>It has gone with its player.</summary>
    void Leave();

    void SetNotAvailable();

    void SetCovered(int[] levelsWithDynamite, int unlockedAtLevel);

    void SetUncovered(ProductId productId, int unlockedAtLevel);

    /// <summary>It is paid for, and nobody must be sold another one before the server tells how the mine stands.</summary>
    void TakeWagon();

    void SetProducing(int collected, int available, int max, double secondsToNext, int rechargeTimeSeconds, int unlockedAtLevel);
}
