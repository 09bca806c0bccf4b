/*
 * Moves the player to a chosen level. The keys make a level from the fields or take the last one,
 * and all end in Reset, which sets the progress, clears the tracker and the local toplists and
 * reports the level. The two plain resets by field are held to the last supported level; the
 * rocket is not.
 */
using Noxa.StateFlow;
using static Noxa.DebugWidgets;

namespace Noxa;

public sealed class ResetProgressButtonController : Component, IDebugSection
{
    private readonly InputField LevelId = Entry($"{Current.LevelId}"), EpisodeId = Entry($"{Current.EpisodeId}");
    private readonly InputField LevelNumber = Entry($"{Current.ToInt()}");

    private static PlayerProgress Progress => Need(PlayerProgress.instance);

    /// <summary>
    /// Level.Min fills the fields while there is no progress yet.
    /// </summary>
    private static Level Current => PlayerProgress.instance?.ActualLevel ?? Level.Min;

    public Node[] Furnish() =>
    [
        Note($"Last level: {PlayerProgress.instance?.LastLevel.ToInt()}, highest: {PlayerProgress.instance?.MaxLevel.ToInt()}"),
        Labelled("Episode", EpisodeId), Labelled("Level in it", LevelId), Deed("Reset to episode and level", ResetProgressById),
        Labelled("Level number", LevelNumber),
        Deeds(
            Deed("Reset to the number", ResetProgressByNumber), Deed("Rocket to the number", RocketJourney),
            Deed("Reset to the last level", ResetProgressToLastLevel)),
    ];

    public void ResetProgressById() => Reset(Supported(new Level(Number(LevelId), Number(EpisodeId), 1)));

    public void ResetProgressByNumber() => Reset(Supported(new Level(Number(LevelNumber))));

    public void ResetProgressToLastLevel() => Reset(Progress.LastLevel);

    public void RocketJourney()
    {
        // Checked here as well, since the first change of progress comes before the check in
        // Reset.
        var level = Valid(new Level(Number(LevelNumber)));
        Progress.DebugResetProgressTo(level, withRocket: false);
        Reset(level, withRocket: true);
    }

    private static Level Valid(Level level) => level.IsValid() ? level : throw new DebugRefusal("There is no such level.");

    /// <summary>
    /// Caps the level: if the last supported one is 500, then 600 becomes 500 and 40 stays 40.
    /// </summary>
    private static Level Supported(Level level) =>
        Need(Universe.instance).GetLastSupportedLevel() is var last && level > last ? last : level;

    /// <summary>The map is built for the progress that it found, so it is built anew.</summary>
    private void Reset(Level level, bool withRocket = false)
    {
        // Valid runs before the call, so a refused level leaves the progress, the tracker and the
        // toplists untouched.
        Progress.DebugResetProgressTo(Valid(level), withRocket);
        GameTracker.instance?.Clear();
        Toplists.instance?.DebugResetLocal();
        Report($"The player is at level {level.ToInt()}.");
        // In other scenes there is no map to build anew, and the panel stays open.
        if (World.Current.Scenes.Active.Name == SceneNames.Map) this.ClosePanel(ActionTemplates.ToMap);
    }
}
