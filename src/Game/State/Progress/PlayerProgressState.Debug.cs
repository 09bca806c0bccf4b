/*
 * Rewrites results in place and saves them, so that the current level is derived anew and
 * listeners hear of it. Levels that a reset or a hat count touches become pending, as if they had
 * just been won.
 */
namespace Noxa;

/// <summary>For testers who need a player at a certain place.</summary>
public sealed partial class PlayerProgressState
{
    public void DebugResetProgressTo(Level level)
    {
        PendingSync.Clear();
        Progress.Clear();
        // Resetting to level 5 fills the levels up to 4 with one star each, and Save then finds 5.
        // The catalogue's end stops the loop early.
        for (var passed = Level.Min; passed < level && Universe.GetLevel(passed) is { } definition; passed++)
        {
            PendingSync.Add(passed);
            Progress[passed] = new LevelProgress { Score = definition.GetScoreForStars(1), Stars = 1, Nightmare = false };
        }
        Save();
    }

    public void DebugSetHatCount(Level minLevel, int hatCount)
    {
        int given = 0;
        for (var level = minLevel; level.ToInt() <= Progress.Count; level++, given++)
        {
            if (Find(level) is not { } progress) continue;
            PendingSync.Add(level);
            // Set directly, because a merge could not take a won hat back. From level 10 with a
            // count of 2, levels 10 and 11 are won and later ones are not.
            progress.Nightmare = given < hatCount;
        }
        Save();
    }

    public void DebugSetNightmareAvailability()
    {
        PendingSync.Clear();
        var first = NightmareMode.instance?.MinLevel ?? Level.Min;
        // Each level already has an entry, so the merge changes that object and adds nothing to
        // the dictionary, which would break the loop.
        foreach (var (level, progress) in Progress)
            if (level >= first)
                MergeProgressForLevel(level, progress.Score, progress.Stars, nightmareWon: false, 0, saveImmediately: false);
        Save();
    }
}
