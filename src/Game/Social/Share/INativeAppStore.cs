namespace Noxa;

/// <summary>The store that the game came from. What is not sold in a store has none.</summary>
public interface INativeAppStore
{
    /// <summary>Opens the page on which players rate the game.</summary>
    void Rate();

    void RateReview();

    /// <summary>Opens the page with the newest version.</summary>
    void Update();
}
