namespace Noxa;

/// <summary>An event that runs for a time.</summary>
public interface ITimedEvent
{
    /// <summary>It began, ended, or something about it is different.</summary>
    event Action? EventChanged;

    /// <summary>The player takes part in it.</summary>
    bool IsEnabled { get; }

    int TimeLeftInSeconds { get; }

    /// <summary>Its time is up, but its rewards may still wait.</summary>
    bool IsExpired { get; }
}

public partial interface ICoins : ITimedEvent
{
    /// <summary>The player has more coins, or fewer.</summary>
    event Action? OnUpdated;

    /// <summary>How long levels hold more coins; none while they don't.</summary>
    SimpleTimer? ExtraCoinsTimer { get; }

    /// <summary>Coins that the last reward took.</summary>
    int PrevRequirement();

    /// <summary>The largest reward's price that so many coins have reached; 0 below the first.</summary>
    int PrevRequirement(int amount);

    /// <summary>Prices of the rewards, or nothing.</summary>
    List<int>? GetRequirements();

    bool HasCurrentEvent { get; }

    /// <summary>Coins from the last reward to the next one.</summary>
    int RelativeRequirement();
}

public partial interface ISpecialItems : ITimedEvent
{
    /// <summary>Prices of the rewards, or nothing.</summary>
    List<int>? GetRequirements();

    bool HasCurrentEvent { get; }
}

/// <summary>Holds the coin event of the run.</summary>
public sealed partial class Coins
{
    public static ICoins? instance;
}

/// <summary>Holds the event of special items of the run.</summary>
public sealed partial class SpecialItems
{
    public static ISpecialItems? instance;
}
