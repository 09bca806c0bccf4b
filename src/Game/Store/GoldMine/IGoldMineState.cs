namespace Noxa.GoldMineFeature;

public interface IGoldMineState : IGoldMine
{
    void SetNotAvailable();

    void SetCovered(int[] levelsWithDynamite, int unlockedAtLevel);

    void SetUncovered(ProductId productId, int unlockedAtLevel);

    void SetProducing(int collected, int available, int max, double secondsToNext, int rechargeTimeSeconds, int unlockedAtLevel);
}
