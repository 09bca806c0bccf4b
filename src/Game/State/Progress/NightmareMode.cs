/*
 * Decides whether nightmare mode is open to the player and on which levels. Support comes from the
 * config and can change through SetSupported, while the active flag starts false and lives only in
 * memory; playing also needs the player's own option. The progress knows which levels offer a
 * nightmare, and the profiles count the hats. Unlock joins these: it marks levels, switches the
 * mode on and tells the listeners.
 */
namespace Noxa;

public sealed class NightmareMode : INightmareModeState
{
    public delegate void NightmareModeStateChanged();

    public static class Config
    {
        public const string MinLevel = "nightmare_mode.min_level";
        public const string Supported = "nightmare_mode.supported_mobile";
        public const string HatsPerLevel = "nightmare_mode.hats_per_level";
        public const string RewardAmountPromise = "nightmare_mode.reward_amount_promise";
    }

    public static NightmareMode? instance;

    private readonly IPlayerProgressState Progress;
    private readonly IPlayerProfilesState Profiles;
    private bool isActive;

    public NightmareMode(IConfig config, IPlayerProgressState progress, IPlayerProfilesState profiles)
    {
        (Progress, Profiles) = (progress, profiles);
        MinLevel = new Level(config.GetInt(Config.MinLevel));
        IsSupported = config.GetInt(Config.Supported) == 1;
        HatsPerLevel = config.GetInt(Config.HatsPerLevel);
        NextLevelRewardAmount = config.GetInt(Config.RewardAmountPromise);
    }

    public static event NightmareModeStateChanged? OnNightmareModeStateChanged;

    public Level MinLevel { get; }

    public bool IsSupported { get; private set; }

    public int HatsPerLevel { get; }

    /// <summary>What the player is promised for the next nightmare level.</summary>
    public int NextLevelRewardAmount { get; }

    /// <summary>
    /// The setter changes only the option, so after writing true this still reads false while the
    /// mode is inactive or unsupported.
    /// </summary>
    public bool PlayInNightmareMode
    {
        get => isActive && IsSupported && Options.instance?.PlayInNightmareMode == true;
        set
        {
            if (Options.instance is { } options) options.PlayInNightmareMode = value;
        }
    }

    public bool IsActive() => isActive;

    /// <summary>
    /// Raises no event, unlike SetSupported and DebugSetActive.
    /// </summary>
    public void SetActive(bool state) => isActive = state;

    public void SetSupported(bool state)
    {
        IsSupported = state;
        OnNightmareModeStateChanged?.Invoke();
    }

    public void DebugSetActive(bool state)
    {
        isActive = state;
        OnNightmareModeStateChanged?.Invoke();
    }

    public bool IsEnabledForLevel(Level level) =>
        IsSupported && isActive && level >= MinLevel && Progress.IsNightmareAvailableOnLevel(level);

    /// <summary>
    /// Null means that there is no count yet, which GetUserLevel keeps apart from 0: at 10 hats per
    /// level, null gives level 0, 0 hats give 1 and 25 give 3.
    /// </summary>
    public int? GetUserHats() => Profiles.GetHatCountForId(OwnId);

    /// <summary>0 before the first hat count, then one more for every full set of hats.</summary>
    public int GetUserLevel() => GetUserHats() is not { } hats ? 0 : HatsPerLevel == 0 ? 1 : hats / HatsPerLevel + 1;

    public void Unlock(Level from, Level to, bool saveProgress)
    {
        if (!IsSupported) return;
        if (GetUserHats() is null) Profiles.AddHats(OwnId, 0);
        // Both ends are included. Zeros cannot lower a result and a won hat stays won, but a level
        // without an entry gets none, and a lock of 0 seconds opens the gate of an entry that has
        // one.
        for (int number = from.ToInt(); number <= to.ToInt(); number++)
            Progress.MergeProgressForLevel(new Level(number), 0, 0, nightmareWon: false, 0, saveImmediately: false);
        if (saveProgress) Progress.Save();
        DebugSetActive(true);
    }

    private static PlayerId OwnId => Player.instance?.Id ?? PlayerId.Invalid;
}
