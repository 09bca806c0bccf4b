/*
 * Answers what the player has reached, what is open and how long a gate stays shut. Everything
 * rests on the entries in Progress: the stored current level is derived from them at construction
 * and at each save, and CurrentLevel cuts it to the last level. The constructor reads the kept
 * document, then settles the limits. The other parts of the class change the entries, save them
 * and track pending wins.
 */
namespace Noxa;

/// <summary>
/// Keeps the player's way through the levels: best results, gates that open with time, and wins the server has yet to hear of.
/// </summary>
public sealed partial class PlayerProgressState : IPlayerProgressState
{
    public static class Config
    {
        public const string LevelLimit = "level.limit";
        public const string MaxLevel = "level.max";
        public const string TotalEpisodeLockSeconds = "episode.max_lock_time_seconds";
    }

    private readonly ITime Time;
    private readonly IUniverse Universe;
    private readonly StateDocument Document;
    private readonly Dictionary<Level, LevelProgress> Progress = [];
    /// <summary>
    /// May hold a level that has no entry, as MigrateProgress adds it without looking.
    /// </summary>
    private readonly HashSet<Level> PendingSync = [];
    private IStateChangeListener? ChangeListener;

    /// <summary>One past the highest level reached, so it can lie beyond the last level.</summary>
    private Level StoredCurrentLevel = Level.Min;

    public PlayerProgressState(IStatePersistence persistence, ITime time, IUniverse universe, IConfig config, IBackupPersistence? backup)
    {
        (Time, Universe) = (time, universe);
        Document = new StateDocument(CacheName, persistence, backup);
        MaxLevel = new Level(config.GetInt(Config.MaxLevel));
        Load();
        // The higher of config and kept limit counts, up to MaxLevel: with 100 in the config, 120
        // kept and a maximum of 110, the last level is 110.
        LastLevel = Lower(Higher(new Level(config.GetInt(Config.LevelLimit)), LastLevel), MaxLevel);
        TotalEpisodeLockSeconds = config.GetInt(Config.TotalEpisodeLockSeconds);
        // Needs the entries and the clock, so it comes after Load.
        StoredCurrentLevel = FindCurrentLevel();
        if (RemoteLevelLimit == Level.Min) RemoteLevelLimit = LastLevel;
        if (RemoteLevelLimitUncapped == Level.Min) RemoteLevelLimitUncapped = LastLevel;
    }

    /// <summary>
    /// After level 100 of 100 is won, 101 is stored and this gives 100.
    /// </summary>
    public Level CurrentLevel => Lower(StoredCurrentLevel, LastLevel);

    public Level LastLevel { get; private set; } = Level.Min;

    public Level RemoteLevelLimit { get; private set; } = Level.Min;

    public Level RemoteLevelLimitUncapped { get; private set; } = Level.Min;

    public Level MaxLevel { get; }

    public int TotalEpisodeLockSeconds { get; }

    /// <summary>
    /// Takes the level before the gate, not the one behind it. Gives 0 when there is no entry or no
    /// gate, or when the time is up.
    /// </summary>
    public int GetSecondsToUnlockNextLevel(Level level) =>
        Find(level) is { UnlockTimestamp: not 0 } progress
            ? (int)Math.Clamp(progress.UnlockTimestamp - Time.UnixTimestamp, 0, int.MaxValue)
            : 0;

    public int GetScoreForLevel(Level level) => Find(level)?.Score ?? 0;

    public int GetStarsForLevel(Level level) => Find(level)?.Stars ?? 0;

    public bool? GetNightmareStateForLevel(Level level) => Find(level)?.Nightmare;

    public bool IsLevelWon(Level level) => GetScoreForLevel(level) > 0;

    public bool IsLevelWonOnNightmare(Level level) => GetNightmareStateForLevel(level) == true;

    public bool IsNightmareAvailableOnLevel(Level level) => GetNightmareStateForLevel(level) is not null;

    /// <summary>
    /// Level 21 needs a position of at least 21, a limit that includes it and an open gate on 20.
    /// The gate is asked for separately because a forced position can lie beyond a shut one.
    /// </summary>
    public bool IsLevelUnlocked(Level level) =>
        level <= Level.Min || (level <= StoredCurrentLevel && level <= LastLevel && GetSecondsToUnlockNextLevel(level.Prev()) == 0);

    public bool IsLevelSkipped(Level level) => IsLevelUnlocked(level) && GetScoreForLevel(level) == PlayerProgress.LevelSkippedScore;

    /// <summary>
    /// While a gate is shut the current level is the gated one itself, so its own timestamp
    /// answers.
    /// </summary>
    public bool CanProgress() => GetSecondsToUnlockNextLevel(CurrentLevel) < 1;

    /// <summary>
    /// Looks at the last level's score alone; gaps below it, or a win there only on nightmare, do
    /// not count.
    /// </summary>
    public bool IsProgressCompleted() => IsLevelWon(LastLevel);

    /// <summary>
    /// With a limit of 100 and x = 5 this is true from level 96 on.
    /// </summary>
    public bool IsOnLastXLevels(int x) => CurrentLevel.ToInt() > RemoteLevelLimitUncapped.ToInt() - x;

    public bool IsOnFirstXLevels(int x) => CurrentLevel.ToInt() <= x;

    /// <summary>
    /// Null when no level offers a nightmare, 0 when some do but none is won.
    /// </summary>
    public int? CountNightmareHats()
    {
        int? hats = null;
        foreach (var progress in Progress.Values)
            if (progress.Nightmare is { } won) hats = (hats ?? 0) + (won ? 1 : 0);
        return hats;
    }

    /// <summary>
    /// There is room for one listener; a second call replaces the first.
    /// </summary>
    public void SetChangeListener(IStateChangeListener listener) => ChangeListener = listener;

    private static Level Lower(Level a, Level b) => a < b ? a : b;

    private static Level Higher(Level a, Level b) => a > b ? a : b;

    private LevelProgress? Find(Level level) => Progress.GetValueOrDefault(level);

    /// <summary>One past the highest level reached, but that level itself while its gate is shut. Gaps below do not matter.</summary>
    private Level FindCurrentLevel()
    {
        var highest = Level.Invalid;
        foreach (var (level, progress) in Progress)
            if (progress.IsReached && level.IsValid() && level > highest) highest = level;
        if (!highest.IsValid()) return Level.Min;
        // With 1, 2 and 5 reached this gives 6, or 5 while the gate on 5 is shut. The result may
        // exceed LastLevel, which CurrentLevel evens out.
        return GetSecondsToUnlockNextLevel(highest) > 0 ? highest : highest + 1;
    }
}
