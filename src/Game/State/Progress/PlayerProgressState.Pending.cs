/*
 * Lists the pending wins as copies and strikes off those that are done, in memory until the next
 * save.
 */
namespace Noxa;

/// <summary>The wins that the server has yet to hear of.</summary>
public sealed partial class PlayerProgressState
{
    public bool HasPendingWins() => PendingSync.Count > 0;

    /// <summary>
    /// Pending levels without an entry are left out; a win on nightmare alone can appear with score
    /// 0.
    /// </summary>
    public Dictionary<Level, int> GetPendingWins() =>
        PendingSync.Where(Progress.ContainsKey).ToDictionary(level => level, GetScoreForLevel);

    public Level[] GetPendingNightmareWins() => [.. PendingSync.Where(IsLevelWonOnNightmare)];

    public void ClearPendingWins(IEnumerable<Level> levels) => PendingSync.ExceptWith(levels);

    public void ClearPendingWin(Level level) => PendingSync.Remove(level);
}
