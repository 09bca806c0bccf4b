using Noxa.Backend.Internal;

namespace Noxa;

/// <summary>Friends' scores, level by level.</summary>
public partial interface IToplistState
{
    /// <summary>Nothing when the level has no list.</summary>
    IReadOnlyList<ToplistEntryDto>? Get(Level level);

    void Set(Level level, ToplistEntryDto[] entries);

    /// <summary>Enters the player's own score into a list that is there.</summary>
    void AddScore(Level level, PlayerId id, int score);
}

/// <summary>Holds the lists of the run.</summary>
public static class Toplists
{
    [PerRun] public static IToplistState? instance;
}
