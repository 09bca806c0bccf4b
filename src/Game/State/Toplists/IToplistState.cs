using Noxa.Backend.Internal;

namespace Noxa;

/// <summary>Friends' scores, level by level, the best first.</summary>
public interface IToplistState
{
    /// <summary>The server has not been asked for too long, or never.</summary>
    bool IsExpired(Level level);

    /// <summary>Nothing when the level has no list.</summary>
    IReadOnlyList<ToplistEntry>? Get(Level level);

    void Set(Level level, ToplistEntryDto[] toplist);

    /// <summary>Enters a score that was made here. A list that begins so is expired: the friends are missing from it.</summary>
    void AddScore(Level level, PlayerId id, int score);

    void Clear();
}
