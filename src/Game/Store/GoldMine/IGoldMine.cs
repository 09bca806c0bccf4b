namespace Noxa.GoldMineFeature;

/// <summary>The mine that gives gold with time, once the player has dug it out.</summary>
public interface IGoldMine : ITimedEvent
{
    event Action? StateChanged;

    GoldMineState CurrentState { get; }

    /// <summary>Another player has come, and the server has not told yet whether they have a mine.</summary>
    bool IsAwaited { get; }

    /// <summary>Until the mine has made its next gold.</summary>
    int SecondsToNext { get; }

    /// <summary>Until it holds all that it can; 0 when it does.</summary>
    int SecondsToFull { get; }

    /// <summary>The next gold is due, but not yet counted.</summary>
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

    /// <summary>Those levels count in their order, up to the first that is not won.</summary>
    int CalcCollectedDynamites();

    /// <summary>How many blasts the player has seen; −1 before there is a mine.</summary>
    int LastDynamitesCollected { get; set; }

    /// <summary>Lies in the mine.</summary>
    int GoldAvailable { get; }

    int GoldMax { get; }

    bool GoldFull { get; }

    /// <summary>What the server has handed out with its last answer.</summary>
    int GoldCollected { get; }

    /// <summary>What the player took last.</summary>
    int LastGoldCollected { get; set; }

    /// <summary>Starts the mine.</summary>
    ProductId WagonProductId { get; }

    /// <summary>The player has not yet been told how to dig the mine out.</summary>
    bool ShouldQueuePopup { get; }

    /// <summary>A mine at work has nothing to say until gold lies ready.</summary>
    bool ShouldShowGoldMinePopup => CurrentState != GoldMineState.Producing || GoldAvailable >= 1;

    bool IsAvailable => CurrentState != GoldMineState.NotAvailable;

    /// <summary>Called every frame.</summary>
    /// <returns>Whether gold has come.</returns>
    bool Update();
}
