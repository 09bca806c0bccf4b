namespace Noxa;

/// <summary>
/// What an attempt's end means for the player. It is worked out before anything is booked: afterwards the level no longer looks like the
/// one that was played.
/// </summary>
/// <param name="IsFirstWin">The level was never won before.</param>
/// <param name="IsNewestLevel">The player moves on to the next level.</param>
/// <param name="HasDynamite">The gold mine's, which lay in the level.</param>
public sealed record AttemptOutcome(bool IsFirstWin, bool IsNewestLevel, bool HasDynamite);
