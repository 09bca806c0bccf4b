using Noxa.Tracking;

namespace Noxa.StateFlow;

/// <summary>Asks the session to start a level, and leads to the board. A board that is shown already is built anew in its place.</summary>
public sealed partial class LevelStart : LoadingPopup
{
    /// <summary>When not valid, the session's own level is started.</summary>
    public Level Level;

    /// <summary>Runs after the board was built anew.</summary>
    public ReloadGame? ReloadAction;

    /// <summary>Comes before a board that is built anew.</summary>
    public StartInterstitialAd? InterstitialAd;

    /// <summary>Goes through a loading scene in any case.</summary>
    public bool FullReload;

    protected override void LoadingStart()
    {
        var game = Game.instance ?? throw new InvalidOperationException("There is no level session.");
        if (Level.IsValid())
        {
            game.CurrentLevel = Level;
            game.LastLevel = PlayerProgress.instance?.LastLevel ?? Level;
        }
        game.IsNightmare = NightmareMode.instance?.PlayInNightmareMode == true;
        LevelWinAdLogic.instance?.LevelStart(game.CurrentLevel);
        game.Start(GameStarted);
    }

    protected override void CustomizeLoadedPopupScene(PopupIdentifier identifier)
    {
    }

    private void GameStarted(GameStartResult result)
    {
        switch (result)
        {
            case GameStartResult.Error:
                QueueAndClose(OnError);
                break;
            case GameStartResult.NoLives:
                // The popup that follows says it already; the map need not say it again.
                Events.instance?.RemoveEventsOfType(EventId.NoLives, saveImmediately: true);
                QueueAndClose(OnFailure);
                break;
            case GameStartResult.Started:
                Logger.Log($"Starting level {Game.instance!.CurrentLevel} with seed {Game.instance.RandomSeed}");
                InitialTutorialController.ReportLoading(Game.instance.CurrentLevel, "Starting to load level", step: 1);
                if (!FullReload && OnSuccess is FullSceneSwitch { IsTargetShown: true })
                    Flow.RoutineHost.HostRoutine(ReloadGameScene());
                else
                    QueueAndClose(OnSuccess);
                break;
            default:
                Close();
                break;
        }
    }

    private void QueueAndClose(Action? template)
    {
        if (template is not null) Flow.QueueAction(Copy(template));
        Close();
    }
}
