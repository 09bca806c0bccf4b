using Noxa.StateFlow;

namespace Noxa;

/// <summary>What follows after the last event of a pass, in this order.</summary>
public sealed partial class EventProcessor
{
    private const int ContinueJourneyLevel = 2;

    [PerRun]
    private static bool TermsChecked, HasFinishedOnce;

    private static bool CameForNews => TryAgainSettings.Instance is { TryAgain: true, ForceBackToMap: true };

    public void Finish()
    {
        var options = Wishes;
        if (options?.ShowNotificationPopupOnMapEnter == true) Try(ProcessNotification);
        options?.ShowNotificationPopupOnMapEnter = false;
        ShowFeatures(MapProgressState.Instance);
        Try(AskForTerms);
        Try(TeachTheMap);
        Try(ShowTeam);
        Try(AskForProfile);
        if (ShouldShowPlayWithFriends) Try(() => ShowPlayWithFriends(toEnd: false));
        Try(CollectRewards);
        if (options is not null && PlayerProgress.instance is { } progress)
        {
            if (options.ShowEpisodeLockedOnMapEnter) Try(() => ProcessEpisodeLocked(progress));
            options.ShowEpisodeLockedOnMapEnter = false;
            if (options.ShowNMRewardOnMapEnter) Try(() => ProcessNMReward(options, progress));
            options.ShowNMRewardOnMapEnter = false;
            if (options.ShowPlayLevelOnMapEnter || CameForNews) Try(SuggestPlaying);
            options.ShowPlayLevelOnMapEnter = false;
        }
        (PauseActive, HasFinishedOnce) = (false, true);
    }

    /// <summary>A wish is granted once.</summary>
    private static bool Take(ref bool wish) => Interlocked.Exchange(ref wish, false);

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

    /// <summary>When a feature has just opened, its own show comes before all news.</summary>
    private void ShowFeatures(MapProgressState? way)
    {
        bool isAtEnd = way?.IsOnEnd == true;
        if (!isAtEnd)
        {
            Try(ProcessCoinEvents);
            Try(ProcessGoldMineEvents);
        }
        Try(RemindOfLogin);
        if (!isAtEnd) Try(ProcessSpecialItemsEvents);
        Try(OfferTheWheel);
        Try(TeachTheGoldMine);
        if (way?.IsOnStart == true) Try(() => QueueCopy(way.Get()!.OnStart));
        if (isAtEnd) CelebrateFeature(way!);
        if (Take(ref ProgressEventsOccured)) Try(AddProgressAnimPause);
        else if (way?.HasTutorial == true) Try(() => QueueCopy(way.Get()!.TutorialAction, toEnd: true));
    }

    private void CelebrateFeature(MapProgressState way)
    {
        Try(ProcessGoldMineEvents);
        Try(ProcessCoinEvents);
        Try(ProcessSpecialItemsEvents);
        bool leadsToTeam = way.GetProgressType() == MapProgressState.ProgressType.OrvioTeam;
        if (leadsToTeam) ShouldShowOrvioTeamPopup = false;
        if (!leadsToTeam || !ShouldShowMyProfilePopup) Try(() => QueueCopy(way.Get()!.OnComplete));
        ShouldShowOrvioTeamPromoPopup = false;
    }

    /// <summary>Rewards of the popups before land on the map before the player leaves it again.</summary>
    private void CollectRewards()
    {
        if (MapUiController.instance?.HasContainer() == true) Queue<FlowAction>(EventId.CollectHudRewards, toEnd: true);
    }

    /// <summary>Who wanted to try a lost level again gets it here: the map only had something to say first.</summary>
    private void SuggestPlaying()
    {
        var level = CameForNews ? TryAgainSettings.Instance!.Level : Level.Invalid;
        Queue<LevelPopup>(EventId.SugestNextLevel, popup => popup.Level = level, toEnd: true);
        if (level.IsValid()) TryAgainSettings.Instance!.Reset();
    }

    /// <summary>Before anything else that waits.</summary>
    private void AskForTerms()
    {
        if (TermsChecked || Terms.instance is not { } terms) return;
        TermsChecked = true;
        if (terms.PlayerActionNeeded() && map.GetActionForEvent(EventId.ShowTermsPopup) is { } popup)
            terms.QueueAction(DataAsset.Copy(popup));
    }

    private void TeachTheMap()
    {
        if (PlayerProgress.instance?.CurrentLevel.ToInt() != ContinueJourneyLevel) return;
        if (Tutorials.instance?.IsDone(MapController.JourneyTutorial) != false) return;
        // A map without that tutorial offers the level like any other.
        if (Queue<MapTutorial>(EventId.TutorialMapContinueJourney, toEnd: true)) Wishes?.ShowPlayLevelOnMapEnter = false;
    }

    private void ProcessEpisodeLocked(PlayerProgress progress)
    {
        var level = progress.CurrentLevel;
        if (progress.GetSecondsToUnlockNextLevel(level) <= 0) return;
        // The news of the last run's win may have told of it already.
        if (flow.QueuedActions.OfType<EpisodePopup>().Any(popup => popup.OnUnlocked is not null && popup.Level == level)) return;
        Queue<EpisodePopup>(EventId.LevelLocked, popup => popup.Level = level, toEnd: true);
        // Who buys the key there goes through the gate before the next level is offered.
        AddProgressAnimPause();
    }

    private void ProcessNMReward(Options options, PlayerProgress progress)
    {
        if (!progress.IsLevelWon(progress.LastLevel) || NightmareMode.instance is not { IsSupported: true } mode || !mode.IsActive())
            return;
        // So may the news of a new hat.
        if (flow.HasQueuedAction(typeof(NightmareRewardPopup)) || Queue<NightmareRewardPopup>(EventId.JustGotAHat, toEnd: true))
            options.ShowPlayLevelOnMapEnter = false;
    }
}
