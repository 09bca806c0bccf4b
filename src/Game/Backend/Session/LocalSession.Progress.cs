using Noxa.Backend.Internal;

namespace Noxa;

/// <summary>Levels and progress as the server knows them.</summary>
public sealed partial class LocalSession
{
    public void HandleUniverse(LevelDefinitionDto[] universe)
    {
        Services.Universe.SetCount(universe.Length);
        foreach (var definition in universe)
        {
            Services.Universe.SetLevel(definition.Level, definition.Type, definition.TimeLock, definition.Scores, saveImmediately: false);
            if (InitializingOffline && definition.Level == Services.Progress.LastLevel) break;
        }
        Services.Universe.Save();
        if (InitializingOffline) return;
        Services.Progress.UpdateRemoteLevelLimit(new Level(universe.Length));
        Services.Progress.SetLevelLimitFromRemote();
    }

    public void HandleProgress(LevelProgressDto[] progress)
    {
        hatsAtServer = [.. progress.Where(level => level.Nightmare == true).Select(level => level.Level)];
        // Else the first answer after a start would shut what is open early.
        if (Options.instance?.HasEarlyNightmares == true) Services.NightmareMode.SetActive(true);
        foreach (var level in progress)
        {
            bool? nightmare = level.Nightmare ?? (Services.NightmareMode.IsEnabledForLevel(level.Level) ? false : null);
            Merge(level.Level, level.Score, level.Stars, nightmare, level.SecondsToUnlock);
        }
        UpdateNightmareActiveState(saveProgress: false);
        Services.Progress.Save();
    }

    /// <summary>The player came further on another device: the levels in between count as skipped.</summary>
    public void HandleCurrentLevel(Level level, int secondsToUnlock)
    {
        var progress = Services.Progress;
        if (level > progress.MaxLevel) return;
        // A newer edition of the game may have more levels than this one.
        if (level > progress.LastLevel) level = progress.LastLevel.Next();
        if (level > Services.Profiles.GetProgressForId(Services.Player.Id)) HandleCurrentLevelForPlayerProfile(level);
        if (progress.IsLevelUnlocked(level) && (secondsToUnlock < 1 || progress.IsLevelWon(level))) return;
        for (int number = progress.CurrentLevel.ToInt(); number < level.ToInt(); number++)
            Merge(new Level(number), PlayerProgress.LevelSkippedScore, 0, null, 0);
        if (secondsToUnlock > 0)
        {
            Merge(level, PlayerProgress.LevelSkippedScore, 0, progress.GetNightmareStateForLevel(level), secondsToUnlock);
        }
        else
        {
            // Whatever gate still is shut below that level opens.
            for (var passed = Level.Min; passed < level; passed++) Merge(passed, 0, 0, progress.GetNightmareStateForLevel(passed), 0);
        }
        progress.Save();
    }
}
