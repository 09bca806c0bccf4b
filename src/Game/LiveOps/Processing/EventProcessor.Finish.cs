using Noxa.StateFlow;

namespace Noxa;

/// <summary>What follows after the last event of a pass, in this order.</summary>
public sealed partial class EventProcessor
{
    private const int ContinueJourneyLevel = 2;

    [PerRun]
    private static bool TermsChecked;

    public void Finish()
    {
        Try(ShowProgress);
        Try(AskForTerms);
        if (Wishes is { } options && PlayerProgress.instance is { } progress)
        {
            Try(() => TeachTheMap(options, progress));
            Try(CollectRewards);
            if (options.ShowEpisodeLockedOnMapEnter) Try(() => ProcessEpisodeLocked(progress));
            options.ShowEpisodeLockedOnMapEnter = false;
            if (options.ShowNMRewardOnMapEnter) Try(() => ProcessNMReward(options, progress));
            options.ShowNMRewardOnMapEnter = false;
            if (options.ShowPlayLevelOnMapEnter) Try(SuggestPlaying);
            options.ShowPlayLevelOnMapEnter = false;
        }
        PauseActive = false;
    }

    /// <summary>One screen that fails, or that the map lacks, must not keep the others away.</summary>
    private static void Try(System.Action step)
    {
        try
        {
            step();
        }
        catch (Exception error)
        {
            Logger.LogException(error);
        }
    }

    private void ShowProgress()
    {
        if (ProgressEventsOccured) AddProgressAnimPause();
        ProgressEventsOccured = false;
    }

    /// <summary>Rewards of the popups before land on the map before the player leaves it again.</summary>
    private void CollectRewards()
    {
        if (MapUiController.instance?.HasContainer() == true) Queue<FlowAction>(EventId.CollectHudRewards, toEnd: true);
    }

    private void SuggestPlaying() => Queue<LevelPopup>(EventId.SugestNextLevel, popup => popup.Level = Level.Invalid, toEnd: true);

    /// <summary>Before anything else that waits.</summary>
    private void AskForTerms()
    {
        if (TermsChecked || Terms.instance is not { } terms) return;
        TermsChecked = true;
        if (terms.PlayerActionNeeded() && map.GetActionForEvent(EventId.ShowTermsPopup) is { } popup)
            terms.QueueAction(DataAsset.Copy(popup));
    }

    private void TeachTheMap(Options options, PlayerProgress progress)
    {
        if (progress.CurrentLevel.ToInt() != ContinueJourneyLevel || Tutorials.instance?.IsDone(MapController.JourneyTutorial) != false) return;
        // A map without that tutorial offers the level like any other.
        if (Queue<MapTutorial>(EventId.TutorialMapContinueJourney, toEnd: true)) options.ShowPlayLevelOnMapEnter = false;
    }

    private void ProcessEpisodeLocked(PlayerProgress progress)
    {
        var level = progress.CurrentLevel;
        if (progress.GetSecondsToUnlockNextLevel(level) > 0)
            Queue<EpisodePopup>(EventId.LevelLocked, popup => popup.Level = level, toEnd: true);
    }

    private void ProcessNMReward(Options options, PlayerProgress progress)
    {
        if (!progress.IsLevelWon(progress.LastLevel) || NightmareMode.instance is not { IsSupported: true } mode || !mode.IsActive())
            return;
        if (Queue<NightmareRewardPopup>(EventId.JustGotAHat, toEnd: true)) options.ShowPlayLevelOnMapEnter = false;
    }
}
