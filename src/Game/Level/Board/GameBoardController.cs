using Noxa.Animation;
using Noxa.StateFlow;
using Noxa.Switcher;

namespace Noxa;

/// <summary>
/// Runs one level on screen: it owns the board and its rules, lets the views play what the board has done, and gives the board its next
/// step when they are at rest. A file for each concern.
/// </summary>
public sealed partial class GameBoardController : Component
{
    /// <summary>Off while the level ends or a tutorial holds the player.</summary>
    public UIButtonAcitivityController[] ButtonsToDisableIfBusy = [];

    /// <summary>Looks at the board.</summary>
    public Camera Camera = null!;

    public GameBoardElements Elements = null!;
    public GameBoardTiles TilesElements = null!;
    public GameBoardBackgroundTiles BackgroundTiles = null!;
    public BoosterUIController BoosterUIController = null!;

    /// <summary>May be absent.</summary>
    public GameTipsController? GameTipsController;

    public AmuletBoosterConfigurator? AmuletConfigurator;

    public FlowAction SwitchToMap = ActionTemplates.ToMap;
    public LevelEnd OnLevelEnd = ActionTemplates.EndLevel;
    public LevelOutOfMoves? OnOutOfMoves;

    private readonly GameBoardPlayerActivityRecorder playerActivityRecorder = new();
    private GameBoardPlayerActivityPlayback? playerActivityPlayback;
    private GameBoardHangCheck? hangCheck;
    private IGameBoardEventMapping GameBoardEventMapping = null!;
    private PillowsShootingController PillowShootingController = null!;
    private CustomSpawnAnimatorController CustomSpawnAnimator = null!;
    private GameBoardUpdater GameBoardUpdater = null!;
    private BoardStepper stepper = null!;

    private bool isAfterInit;

    public delegate void GameSkipAllowedCallback(bool allowed);

    public delegate void MoveMadeCallback(int movesLeft);

    public delegate void ReloadCallback(GameBoardController replacement);

    /// <summary>The player has made a move that counts.</summary>
    public event MoveMadeCallback? MoveMade;

    /// <summary>Another board has taken this one's place.</summary>
    public event ReloadCallback? OnReload;

    /// <summary>The last show may be skipped, or no longer.</summary>
    public event GameSkipAllowedCallback? OnSkipAllowed;

    /// <summary>Moves, goals and score of the level that is played.</summary>
    [field: PerRun]
    public static GameState? GameState { get; internal set; }

    /// <summary>Cleared before a board is built, so that nobody takes the former one for it.</summary>
    [field: PerRun]
    public static bool BoardInitialized { get; set; }

    public GameBoard GameBoard { get; private set; } = null!;

    public GameBoardTutorialController? Tutorial { get; private set; }

    public LevelRequirementsConfigurator Hud { get; private set; } = null!;

    public LevelCollectiblesConfigurator? CollectiblesHud { get; private set; }

    public ControllerState State { get; private set; }

    /// <summary>The player can begin.</summary>
    public bool IsReady => State != ControllerState.Initializing;

    /// <summary>A view still shows something.</summary>
    public bool NeedUpdating { get; private set; }

    public bool IsFalling { get; private set; }

    public bool IsBusy =>
        NeedUpdating || IsFalling || State != ControllerState.WaitingForInput || OutOfMovesShown || PlayingCongratulationAnimation
        || NoPossibleMovesShown || BoosterUIController.IsBusy;

    public bool IsGameEnding => PlayingCongratulationAnimation || CongratulationAnimationPlayed || IsEnding || IsGameOver
        || State is ControllerState.NoPossibleMoves or ControllerState.OutOfMoves || NoPossibleMovesShown || OutOfMovesShown;

    /// <summary>The player thinks about the next move, and a word would interrupt nothing.</summary>
    public bool AwaitsPlayer => !IsBusy && IsQuitAllowed() && Tutorial is not { IsActive: true } && !Input.GetMouseButton(0);

    public bool HasMoves => GameState?.Moves > 0;

    public bool HasTutorial => Tutorial.IsAlive() && !TutorialIsFinished;

    public bool IsBoosterTutorial => HasTutorial && Tutorial!.WantsBoosterButton;

    private static Game Game => Game.instance ?? throw new InvalidOperationException("There is no level session.");

    public void RegisterHud(LevelRequirementsConfigurator hud) => Hud = hud;

    public void RegisterCollectiblesHud(LevelCollectiblesConfigurator hud) => CollectiblesHud = hud;
}
