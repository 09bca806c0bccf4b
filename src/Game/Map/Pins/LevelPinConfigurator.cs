/*
 * Shows one level's progress on its pin. OnEnable finds the MapPinHolder below it and calls
 * Configure, which reads the two flags at once and starts SetUp, the routine that draws the pin a
 * frame or more later. Level has to be set before that, since every question to PlayerProgress is
 * asked with it.
 */
using System.Collections;

namespace Noxa;

/// <summary>Lets a level's pin show how far the player is with it.</summary>
public sealed class LevelPinConfigurator : Component
{
    public Level Level;

    private MapPinHolder? MapPinHolder;

    [NotCopied]
    public bool IsUnlocked { get; private set; }

    [NotCopied]
    public bool IsSkipped { get; private set; }

    public void Configure()
    {
        ConfigureLevelState();
        StartRoutine(SetUp());
    }

    public void ConfigureLevelState()
    {
        // Without a PlayerProgress both flags are false, so the pin counts as closed.
        IsUnlocked = PlayerProgress.instance?.IsLevelUnlocked(Level) ?? false;
        IsSkipped = PlayerProgress.instance?.IsLevelSkipped(Level) ?? false;
    }

    /// <summary>
    /// Runs at the end of SetUp and whenever the nightmare mode changes; without a holder or a mode
    /// it leaves the pin as it is.
    /// </summary>
    public void ConfigureNightmare()
    {
        if (MapPinHolder is not { } pin || NightmareMode.instance is not { } mode) return;
        bool isWon = PlayerProgress.instance?.IsLevelWonOnNightmare(Level) ?? false;
        if (mode.IsSupported) pin.ShowNightmare(mode.IsActive() && mode.IsEnabledForLevel(Level), isWon);
        else pin.ShowNightmare(enabled: false, completed: false);
    }

    protected override void OnEnable()
    {
        MapPinHolder = GetComponentInChildren<MapPinHolder>(includeInactive: true);
        NightmareMode.OnNightmareModeStateChanged += ConfigureNightmare;
        Configure();
    }

    protected override void OnDisable()
    {
        MapPinHolder = null;
        NightmareMode.OnNightmareModeStateChanged -= ConfigureNightmare;
    }

    private IEnumerator SetUp()
    {
        // Yields before it looks, so at least one frame passes even if the holder is already
        // there.
        do yield return null;
        while (MapPinHolder is null);
        var progress = PlayerProgress.instance!;
        ConfigureLevelState();
        // The whole episode is grey while its level 1 is locked.
        MapPinHolder.GreyLock(!progress.IsLevelUnlocked(new Level(1, Level.EpisodeId, Level.WorldId)));
        // Who has won the very last level still stands there, but it shows its stars.
        bool isNext = Level.Equals(progress.CurrentLevel) && progress.CanProgress() && !progress.IsLevelWon(Level);
        // Has to come before ShowStars, which reads the isCurrent set here, and before
        // ConfigureNightmare, which may replace the sprite chosen here.
        MapPinHolder.Locked(!IsUnlocked, isNext);
        MapPinHolder.ShowStars(IsUnlocked && !IsSkipped);
        MapPinHolder.ShowLevelNumber(IsUnlocked);
        MapPinHolder.LevelNumber.Text = Level.ToString();
        if (IsUnlocked) MapPinHolder.SetStars(progress.GetStarsForLevel(Level));
        SceneObject.Active = progress.LastLevel >= Level;
        ConfigureNightmare();
    }
}
