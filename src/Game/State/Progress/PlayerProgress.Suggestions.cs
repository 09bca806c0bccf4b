namespace Noxa;

/// <summary>Which level to offer when the player cannot go on.</summary>
public sealed partial class PlayerProgress
{
    /// <summary>The next level; before a shut gate, and after the last level, the nearest one that is worth playing again.</summary>
    /// <param name="beginLastPlayedNM">Looks for nightmares around the level played last instead of from the first one on.</param>
    public Level GetSuggestedLevel(bool beginLastPlayedNM)
    {
        if (CanProgress() && !State.IsProgressCompleted()) return CurrentLevel;
        var last = LastPlayedLevel.Level;
        var suggested = Level.Invalid;
        if (!NightmareMode.PlayInNightmareMode)
        {
            suggested = FindClosestLevel(last.IsValid() ? last : CurrentLevel, IsNot3StarWin);
            if (!suggested.IsValid() && NightmareMode.IsSupported && NightmareMode.IsActive()) NightmareMode.PlayInNightmareMode = true;
        }
        if (NightmareMode.PlayInNightmareMode)
            suggested = FindClosestLevel(beginLastPlayedNM && last.IsValid() ? last : Level.Min, IsNightmareWithNotHat);
        return suggested.IsValid() ? suggested : CurrentLevel;
    }

    /// <summary>The first nightmare whose hat is still to be won.</summary>
    public Level? FindNightmareToWin()
    {
        for (var level = NightmareMode.MinLevel; level <= LastLevel; level++)
            if (IsNightmareWithNotHat(level)) return level;
        return null;
    }

    private bool IsNot3StarWin(Level level) => GetStarsForLevel(level) < 3;

    private bool IsNightmareWithNotHat(Level level) => NightmareMode.IsEnabledForLevel(level) && !IsLevelWonOnNightmare(level);

    /// <summary>Looks both ways from the start; of two levels equally far away the higher one wins.</summary>
    private Level FindClosestLevel(Level start, LevelCondition condition)
    {
        for (Level up = start, down = start; up <= CurrentLevel || down >= Level.Min;)
        {
            if (up <= CurrentLevel)
            {
                if (condition(up)) return up;
                up = up.Next();
            }
            if (down >= Level.Min)
            {
                if (condition(down)) return down;
                down = down.Prev();
            }
        }
        return Level.Invalid;
    }
}
