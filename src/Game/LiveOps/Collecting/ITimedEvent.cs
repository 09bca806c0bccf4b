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
