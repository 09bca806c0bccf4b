using Noxa.StateFlow;

namespace Noxa;

/// <summary>What follows after the last event of a pass, in this order.</summary>
public sealed partial class EventProcessor
{
    private const string ContinueJourney = "mapContinueJourney";
    private const int ContinueJourneyLevel = 2;

    public void Finish()
    {
        if (ProgressEventsOccured) AddProgressAnimPause();
        ProgressEventsOccured = false;
        if (Wishes is { } options && PlayerProgress.instance is { } progress)
        {
            TeachTheMap(options, progress);
            if (options.ShowEpisodeLockedOnMapEnter) ProcessEpisodeLocked(progress);
            options.ShowEpisodeLockedOnMapEnter = false;
            if (options.ShowNMRewardOnMapEnter) ProcessNMReward(options, progress);
            options.ShowNMRewardOnMapEnter = false;
            if (options.ShowPlayLevelOnMapEnter) Queue<LevelPopup>(EventId.SugestNextLevel, popup => popup.Level = Level.Invalid, toEnd: true);
            options.ShowPlayLevelOnMapEnter = false;
        }
        PauseActive = false;
    }

    private void TeachTheMap(Options options, PlayerProgress progress)
    {
        if (progress.CurrentLevel.ToInt() != ContinueJourneyLevel || Tutorials.instance?.IsDone(ContinueJourney) != false) return;
        // A map without that tutorial offers the level like any other.
        if (Queue<MapTutorial>(EventId.TutorialMapContinueJourney, toEnd: true)) options.ShowPlayLevelOnMapEnter = false;
    }

    private void ProcessEpisodeLocked(PlayerProgress progress)
    {
        var level = progress.CurrentLevel;
        if (progress.GetSecondsToUnlockNextLevel(level) > 0) Queue<EpisodePopup>(EventId.LevelLocked, popup => popup.Level = level, toEnd: true);
    }

    private void ProcessNMReward(Options options, PlayerProgress progress)
    {
        if (!progress.IsLevelWon(progress.LastLevel) || NightmareMode.instance is not { IsSupported: true } mode || !mode.IsActive()) return;
        if (Queue<NightmareRewardPopup>(EventId.JustGotAHat, toEnd: true)) options.ShowPlayLevelOnMapEnter = false;
    }
}
