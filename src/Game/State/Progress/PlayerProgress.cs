namespace Noxa;

/// <summary>The player's progress as the map, the popups and the levels see it.</summary>
public sealed partial class PlayerProgress : IStateChangeListener
{
    public delegate void ProgressChanged();

    public delegate bool LevelCondition(Level level);

    /// <summary>Marks a level that was passed without being played.</summary>
    public const int LevelSkippedScore = 1;

    public static PlayerProgress? instance;

    private readonly ISession Session;
    private readonly IPlayerProgressState State;
    private readonly ILastPlayedLevel LastPlayedLevel;
    private readonly INightmareMode NightmareMode;
    private bool allowSkipLevel = true;

    /// <summary>Where a player waits for the rocket. The state forgets a forced level whenever it is saved.</summary>
    private Level? launchLevel;

    public PlayerProgress(ISession session, IPlayerProgressState state, ILastPlayedLevel lastPlayedLevel, INightmareMode nightmareMode)
    {
        (Session, State, LastPlayedLevel, NightmareMode) = (session, state, lastPlayedLevel, nightmareMode);
        state.SetChangeListener(this);
    }

    /// <summary>Raised after every save of the progress.</summary>
    public static event ProgressChanged? OnProgressChanged;

    /// <summary>Where the player stands on the map: after all levels are won, the one played last.</summary>
    public Level ActualLevel => State.IsProgressCompleted() && LastPlayedLevel.Level.IsValid() ? LastPlayedLevel.Level : CurrentLevel;

    public Level LevelToUnlock => CurrentLevel < LastLevel ? CurrentLevel + 1 : CurrentLevel;

    /// <summary>A new player goes straight into the first level.</summary>
    public bool ShouldStartFirstLevel() => CurrentLevel == Level.Min;

    public bool IsAllowingToSkipLevels => allowSkipLevel;

    public static void ForceProgressEvent() => OnProgressChanged?.Invoke();

    public void SetLevelSkipping(bool value) => (allowSkipLevel, launchLevel) = (value, null);

    public bool IsLevelSkipped(Level level) => allowSkipLevel && State.IsLevelSkipped(level);

    public int GetStarsForLevel(Level level) => IsLevelSkipped(level) ? 0 : State.GetStarsForLevel(level);

    public int GetScoreForLevel(Level level) => IsLevelSkipped(level) ? 0 : State.GetScoreForLevel(level);

    public void ForceCurrentLevel(Level level)
    {
        if (allowSkipLevel) State.ForceCurrentLevel(level);
        else launchLevel = level < LastLevel ? level : LastLevel;
        LastPlayedLevel.Level = level;
    }

    public void DebugResetProgressTo(Level level, bool withRocket)
    {
        Session.DebugResetProgress(level, null, withRocket);
        State.DebugResetProgressTo(level);
    }

    public void DebugSetHatCount(int hatCount)
    {
        Session.DebugResetNightmare(hatCount, NightmareMode.MinLevel, null);
        State.DebugSetHatCount(NightmareMode.MinLevel, hatCount);
    }

    public void DebugSetNightmareAvailability() => State.DebugSetNightmareAvailability();

    public void OnStateChanged() => ForceProgressEvent();
}
