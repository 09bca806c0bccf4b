namespace Noxa;

/// <summary>The player's way through the levels. What says so below does not save by itself.</summary>
public interface IPlayerProgressState
{
    /// <summary>The next level to play; the last one when there is nothing left.</summary>
    Level CurrentLevel { get; }

    /// <summary>The last level that can be played.</summary>
    Level LastLevel { get; }

    int TotalEpisodeLockSeconds { get; }

    /// <summary>How many levels the server knows, up to <see cref="MaxLevel"/>.</summary>
    Level RemoteLevelLimit { get; }

    Level RemoteLevelLimitUncapped { get; }

    Level MaxLevel { get; }

    /// <summary>Seconds until the level after this one opens; 0 when it is open.</summary>
    int GetSecondsToUnlockNextLevel(Level level);

    int GetScoreForLevel(Level level);

    int GetStarsForLevel(Level level);

    /// <summary>Nothing while the level cannot be played as a nightmare, then whether it was won as one.</summary>
    bool? GetNightmareStateForLevel(Level level);

    bool IsLevelWon(Level level);

    bool IsLevelWonOnNightmare(Level level);

    bool IsNightmareAvailableOnLevel(Level level);

    bool IsLevelUnlocked(Level level);

    /// <summary>Passed without being played, because the server knew a later level.</summary>
    bool IsLevelSkipped(Level level);

    /// <summary>False while the player waits at a gate.</summary>
    bool CanProgress();

    /// <summary>Every level is won.</summary>
    bool IsProgressCompleted();

    /// <summary>Whether the server has yet to hear of a win.</summary>
    bool HasPendingWins();

    Dictionary<Level, int> GetPendingWins();

    Level[] GetPendingNightmareWins();

    /// <summary>Does not save.</summary>
    void ClearPendingWins(IEnumerable<Level> levels);

    /// <summary>Does not save.</summary>
    void ClearPendingWin(Level level);

    /// <param name="level">The level that was won.</param>
    /// <param name="score">Without one, only a nightmare counts as won.</param>
    /// <param name="nightmareWon">Whether it was played as a nightmare; the score is then the one it had before.</param>
    /// <param name="isLocal">The server has not heard of it yet.</param>
    void WinLevel(Level level, int score, bool nightmareWon, bool isLocal);

    /// <summary>Takes over what somebody else knows of a level; nothing that the player has reached is lost.</summary>
    void MergeProgressForLevel(Level level, int score, int stars, bool? nightmareWon, int secondsToUnlock, bool saveImmediately);

    /// <summary>Does not save.</summary>
    void MigrateProgress(Level level, int score, int stars, bool nightmareWon, int secondsToUnlock, bool offline);

    void DebugResetProgressTo(Level level);

    void DebugSetNightmareAvailability();

    /// <summary>Called every frame: opens the gate when its time has come.</summary>
    void UpdateLocks();

    void RemoveTimeLock(Level level);

    void SetChangeListener(IStateChangeListener listener);

    /// <summary>Does not save.</summary>
    void UpdateLastLevel(Level lastSupportedLevel);

    void Save();

    void DebugSetHatCount(Level minLevel, int hatCount);

    /// <summary>Until the next save. Does not save.</summary>
    void ForceCurrentLevel(Level level);

    /// <summary>Does not save.</summary>
    void UpdateRemoteLevelLimit(Level level);

    /// <summary>Lets the player go as far as the server's levels. Does not save.</summary>
    void SetLevelLimitFromRemote();

    bool IsOnLastXLevels(int x);

    /// <summary>Levels won as nightmares; nothing while no level can be played as one.</summary>
    int? CountNightmareHats();

    bool IsOnFirstXLevels(int x);
}
