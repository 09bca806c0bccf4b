namespace Noxa.GoldMineFeature;

/// <summary>The mine that gives gold with time, once the player has dug it out.</summary>
public partial interface IGoldMine : ITimedEvent
{
    event Action? StateChanged;

    GoldMineState CurrentState { get; }

    /// <summary>Until the mine has made its next gold.</summary>
    int SecondsToNext { get; }

    /// <summary>Gold lies ready.</summary>
    bool NextGoldTimePassed { get; }

    event Action? ITimedEvent.EventChanged
    {
        add => StateChanged += value;
        remove => StateChanged -= value;
    }

    int ITimedEvent.TimeLeftInSeconds => SecondsToNext;

    bool ITimedEvent.IsExpired => NextGoldTimePassed;

    /// <summary>Numbers of the levels that bring dynamite.</summary>
    IReadOnlyCollection<int> LevelsWithDynamite { get; }

    bool HasDynamiteOnLevel(Level level);
}

public partial interface IGoldMineState : IGoldMine
{
    void SetNotAvailable();

    void SetCovered(int[] levelsWithDynamite, int unlockedAtLevel);

    void SetUncovered(ProductId productId, int unlockedAtLevel);

    void SetProducing(int collected, int available, int max, double secondsToNext, int rechargeTimeSeconds, int unlockedAtLevel);
}

/// <summary>Holds the gold mine of the run.</summary>
public sealed partial class GoldMine
{
    public static IGoldMine? instance;
}
