namespace Noxa.Server;

/// <summary>Why an answer carries events.</summary>
public enum Occasion
{
    /// <summary>The game asks for all that runs, and ends what it doesn't hear of.</summary>
    Everything,
    LevelEnd,
    Payment,
    Other,
}
