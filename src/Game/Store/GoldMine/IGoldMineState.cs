namespace Noxa.GoldMineFeature;

/// <summary>The mine that gives gold with time, once the player has dug it out.</summary>
public partial interface IGoldMine
{
    GoldMineState CurrentState { get; }

    /// <summary>Numbers of the levels that bring dynamite.</summary>
    IReadOnlyCollection<int> LevelsWithDynamite { get; }

    bool IsEnabled { get; }

    bool HasDynamiteOnLevel(Level level);
}

public partial interface IGoldMineState : IGoldMine
{
    void SetNotAvailable();

    void SetCovered(int[] levelsWithDynamite, int unlockedAtLevel);

    void SetUncovered(ProductId productId, int unlockedAtLevel);

    void SetProducing(int collected, int available, int max, double secondsToNext, int rechargeTimeSeconds, int unlockedAtLevel);
}
