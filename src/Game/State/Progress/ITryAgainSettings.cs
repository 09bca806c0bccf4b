namespace Noxa;

/// <summary>Remembers, across the popups that follow a lost level, what the player wants to do next.</summary>
public interface ITryAgainSettings
{
    /// <summary>Leads back to the map whatever the player chose.</summary>
    bool ForceBackToMap { get; set; }

    bool TryAgain { get; set; }

    /// <summary>The level that was lost.</summary>
    Level Level { get; set; }

    void Setup(Level level, bool tryAgain, bool forceBackToMap);

    void Reset();
}
