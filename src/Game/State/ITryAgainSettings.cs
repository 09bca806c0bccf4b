namespace Noxa;

/// <summary>What the player chose after a lost level, while further popups still follow.</summary>
public interface ITryAgainSettings
{
    bool ForceBackToMap { get; set; }

    bool TryAgain { get; set; }

    /// <summary>The lost level.</summary>
    Level Level { get; set; }

    void Setup(Level level, bool tryAgain, bool forceBackToMap);

    void Reset();
}
