/*
 * Keeps the player's level and picks from a fixed list a container whose level range holds it. The
 * constructor reads the level, makes the first pick and subscribes to
 * PlayerProgress.OnProgressChanged; on that event the level is read again before the new pick,
 * because IsAtHand compares against CurrentLevel. The parameterless Get and the tutorial flags
 * answer from the stored pick.
 */
namespace Noxa;

/// <summary>Where the player stands on the way to the next feature that is still closed.</summary>
public sealed class MapProgressState
{
    public enum ProgressType
    {
        Feather = 0,
        Chest = 1,
        OrvioTeam = 2,
        SpecialItems = 3,
    }

    [PerRun] public static MapProgressState? Instance;

    private readonly IReadOnlyList<ProgressContainerMap> Containers;
    private ProgressContainerMap? shown;

    public MapProgressState(params IReadOnlyList<ProgressContainerMap> containers)
    {
        Containers = containers;
        ReadLevel();
        shown = Containers.FirstOrDefault(IsAtHand);
        PlayerProgress.OnProgressChanged += OnProgressChanged;
    }

    public int CurrentLevel { get; private set; }

    /// <summary>The way has just begun.</summary>
    public bool IsOnStart => Get() is { } way && IsDue(way.StartTutorial) && CurrentLevel == way.ProgressBarAppearLevel;

    /// <summary>The feature has just opened.</summary>
    public bool IsOnEnd => Get() is { } way && IsDue(way.CompleteTutorial) && CurrentLevel == way.UnlockFeatureLevel + 1;

    public bool HasTutorial => Get()?.HasTutorial() == true;

    /// <summary>The way that the player is on, if any.</summary>
    public ProgressContainer? Get() => shown?.Container;

    public ProgressContainer? Get(ProgressType type) => Containers.FirstOrDefault(entry => entry.Type == type)?.Container;

    public ProgressType? GetProgressType() => shown?.Type;

    /// <summary>
    /// Without a Tutorials instance the comparison is null == false, which is false, so nothing is
    /// due.
    /// </summary>
    private static bool IsDue(string tutorial) => tutorial != "" && Tutorials.instance?.IsDone(tutorial) == false;

    /// <summary>
    /// Both ends count: with the bar appearing at level 5 and the feature unlocking at 8, the entry
    /// is at hand on levels 5 to 9. The extra level is the one IsOnEnd tests for.
    /// </summary>
    private bool IsAtHand(ProgressContainerMap entry) =>
        CurrentLevel >= entry.Container.ProgressBarAppearLevel && CurrentLevel <= entry.Container.UnlockFeatureLevel + 1;

    private void ReadLevel() => CurrentLevel = PlayerProgress.instance?.CurrentLevel.ToInt() ?? 0;

    private void OnProgressChanged()
    {
        ReadLevel();
        shown = Containers.LastOrDefault(IsAtHand);
    }

    public sealed record ProgressContainerMap(ProgressType Type, ProgressContainer Container);
}
