/*
 * Records wins, opens time gates and moves the level limits. WinLevel works out stars, gate and
 * nightmare state and hands them to MergeProgressForLevel, which also serves migration and never
 * lowers a result. A gate is stored on the level before it, and UpdateLocks opens it when its time
 * has come. Methods that do not end in Save change memory only, so their caller has to save.
 */
namespace Noxa;

/// <summary>How the progress changes.</summary>
public sealed partial class PlayerProgressState
{
    public void WinLevel(Level level, int score, bool nightmareWon, bool isLocal)
    {
        if (score <= 0 && !nightmareWon) return;
        // A level that the catalogue lacks is still won: without stars, and without a gate behind it.
        var definition = Universe.GetLevel(level);
        // Only a first pass at the front can shut a gate: an older level, or the last one, gets 0
        // seconds.
        int lockSeconds = level == StoredCurrentLevel && level < LastLevel ? definition?.TimeLock ?? 0 : 0;
        if (isLocal)
        {
            PendingSync.Add(level);
            // The catalogue only says whether there is a gate; for a win on this machine the
            // config sets its length.
            if (lockSeconds > 0) lockSeconds = TotalEpisodeLockSeconds;
        }
        // The known state is passed on because the merge would overwrite a false with null, and
        // the level would lose its nightmare.
        bool? nightmare = nightmareWon ? true : GetNightmareStateForLevel(level);
        MergeProgressForLevel(level, score, definition?.GetStarsForScore(score) ?? 0, nightmare, lockSeconds, saveImmediately: true);
    }

    public void MergeProgressForLevel(Level level, int score, int stars, bool? nightmareWon, int secondsToUnlock, bool saveImmediately)
    {
        // An existing entry never gets a new gate: a positive lock leaves its timestamp alone, so
        // replaying a gated level does not restart the wait, while a lock below 1 opens the gate.
        if (Find(level) is { } progress)
        {
            progress.Score = Math.Max(progress.Score, score);
            progress.Stars = Math.Max(progress.Stars, stars);
            if (progress.Nightmare != true) progress.Nightmare = nightmareWon;
            if (secondsToUnlock < 1) progress.UnlockTimestamp = 0;
        }
        else if (score > 0 || nightmareWon == true)
        {
            Progress[level] = new LevelProgress
            {
                Score = score,
                Stars = stars,
                Nightmare = nightmareWon,
                UnlockTimestamp = secondsToUnlock < 1 ? 0 : Time.UnixTimestamp + secondsToUnlock,
            };
        }
        if (saveImmediately) Save();
    }

    public void MigrateProgress(Level level, int score, int stars, bool nightmareWon, int secondsToUnlock, bool offline)
    {
        MergeProgressForLevel(level, score, stars, nightmareWon, secondsToUnlock, saveImmediately: false);
        if (offline) PendingSync.Add(level);
    }

    /// <summary>
    /// Only the stored current level is checked, since it stays on the gated level until the gate
    /// opens. If that is level 20, the save in RemoveTimeLock moves it to 21.
    /// </summary>
    public void UpdateLocks()
    {
        if (Find(StoredCurrentLevel) is not { UnlockTimestamp: not 0 } progress) return;
        long now = Time.UnixTimestamp;
        if (now >= progress.UnlockTimestamp)
        {
            RemoveTimeLock(StoredCurrentLevel);
            return;
        }
        // After the machine's clock was set back, the gate would stay shut for days or years.
        int longest = Math.Max(TotalEpisodeLockSeconds, Universe.GetLevel(StoredCurrentLevel)?.TimeLock ?? 0);
        if (progress.UnlockTimestamp <= now + longest) return;
        // With a longest wait of 3600, a gate due at 90000 while the clock says 1000 is moved to
        // 4600.
        progress.UnlockTimestamp = now + longest;
        Save();
    }

    public void RemoveTimeLock(Level level)
    {
        if (Find(level) is not { } progress) return;
        progress.UnlockTimestamp = 0;
        Save();
    }

    public void UpdateLastLevel(Level lastSupportedLevel) => LastLevel = Lower(lastSupportedLevel, MaxLevel);

    public void ForceCurrentLevel(Level level) => StoredCurrentLevel = level;

    public void UpdateRemoteLevelLimit(Level level)
    {
        // The capped value is what can be played here; the raw one is kept because IsOnLastXLevels
        // measures from it.
        RemoteLevelLimit = Lower(level, MaxLevel);
        RemoteLevelLimitUncapped = level;
    }

    public void SetLevelLimitFromRemote()
    {
        if (LastLevel == RemoteLevelLimit) return;
        UpdateLastLevel(RemoteLevelLimit);
        // Drops a forced level too, as the position is derived from the entries again.
        StoredCurrentLevel = FindCurrentLevel();
    }
}
