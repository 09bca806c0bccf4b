/*
 * Passes questions and orders on to the state, which holds the results, limits and gates. A save
 * made there comes back through OnStateChanged and raises OnProgressChanged, so nothing here has
 * to raise it.
 */
namespace Noxa;

/// <summary>What the progress says of itself; <see cref="IPlayerProgressState"/> explains it.</summary>
public sealed partial class PlayerProgress
{
    /// <summary>
    /// A launch level replaces only this answer. CanProgress, IsLevelUnlocked and the others still
    /// go by the state's own current level.
    /// </summary>
    public Level CurrentLevel => launchLevel ?? State.CurrentLevel;

    public Level LastLevel => State.LastLevel;

    public int TotalEpisodeLockSeconds => State.TotalEpisodeLockSeconds;

    public Level RemoteLevelLimit => State.RemoteLevelLimit;

    public Level RemoteLevelLimitUncapped => State.RemoteLevelLimitUncapped;

    public Level MaxLevel => State.MaxLevel;

    /// <summary>Called every frame.</summary>
    public void Update() => State.UpdateLocks();

    public int GetSecondsToUnlockNextLevel(Level level) => State.GetSecondsToUnlockNextLevel(level);

    public bool? GetNightmareStateForLevel(Level level) => State.GetNightmareStateForLevel(level);

    public bool IsNightmareAvailableOnLevel(Level level) => State.IsNightmareAvailableOnLevel(level);

    public bool IsLevelWon(Level level) => State.IsLevelWon(level);

    public bool IsLevelWonOnNightmare(Level level) => State.IsLevelWonOnNightmare(level);

    public bool IsLevelUnlocked(Level level) => State.IsLevelUnlocked(level);

    public bool CanProgress() => State.CanProgress();

    /// <summary>
    /// Applies the limit in memory without a save, so OnProgressChanged is not raised by it.
    /// </summary>
    public void SetLevelLimitFromRemote() => State.SetLevelLimitFromRemote();

    public void Save() => State.Save();

    public bool IsOnLastXLevels(int x) => State.IsOnLastXLevels(x);

    /// <summary>
    /// Takes effect in memory; the kept document lists the level as pending until the next save.
    /// </summary>
    public void ClearPendingWin(Level level) => State.ClearPendingWin(level);
}
