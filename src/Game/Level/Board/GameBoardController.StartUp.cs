/*
 * Start creates the board's helpers, hooks up the listeners and leaves the rest to InitWhenReady,
 * a routine that waits for the game's services and spreads the work over several frames. There the
 * GameState comes first, because both the HUD and the filling of the board read its requirements.
 * Update does nothing until the routine sets isAfterInit. For a restart, ReplaceWithClone makes a
 * second controller, which takes over the scene references and later destroys its forerunner from
 * within its own InitWhenReady. OnDisable unhooks the listeners and drops the GameState.
 */
using System.Collections;
using Noxa.Animation;
using Noxa.Switcher;

namespace Noxa;

/// <summary>Builds the level that the session has started.</summary>
public sealed partial class GameBoardController
{
    /// <summary>
    /// Inclusive: levels up to 3 hide the buttons that are marked DisableOnFirstLevels.
    /// </summary>
    private const int LastLevelOfFirstSteps = 3;
    private const int LevelWithGreenRequest = 331;
    /// <summary>
    /// Inclusive as well: level 14 is the first that can get the field, and only with the option
    /// switched on.
    /// </summary>
    private const int LastLevelWithoutStellarField = 13;

    /// <summary>Builds the board once more, for a level that begins anew in its place.</summary>
    public Template? BoardTemplate;

    /// <summary>
    /// Set only on a replacement. Until InitWhenReady clears it, being non-null also marks a level
    /// that begins anew.
    /// </summary>
    private GameBoardController? previousBoard;

    /// <summary>Lets a fresh board take this one's place.</summary>
    public GameBoardController ReplaceWithClone()
    {
        // The owl speaks in a scene of its own, which would stay.
        Tutorial?.ForceFinish();
        // Without a template this throws while the old board is still active and in place; only
        // the tutorial has been ended by then.
        var made = (BoardTemplate ?? throw new InvalidOperationException("The board has no template.")).Make();
        var replacement = made.GetComponent<GameBoardController>()!;
        // The replacement needs the HUD from here, as its InitWhenReady waits until Hud is set.
        replacement.TakeOver(this);
        OnReload?.Invoke(replacement);
        SceneObject.Active = false;
        made.Transform.SetParent(Transform.Parent, keepWorldPlace: false);
        return replacement;
    }

    /// <summary>What the scene has given the former board.</summary>
    private void TakeOver(GameBoardController former)
    {
        // Kept so that InitWhenReady can tell a restart from a first start and destroy the old
        // board.
        previousBoard = former;
        (BoardTemplate, Camera, ButtonsToDisableIfBusy) = (former.BoardTemplate, former.Camera, former.ButtonsToDisableIfBusy);
        (Hud, CollectiblesHud, GameTipsController, AmuletConfigurator) =
            (former.Hud, former.CollectiblesHud, former.GameTipsController, former.AmuletConfigurator);
        (SwitchToMap, OnLevelEnd, OnOutOfMoves) = (former.SwitchToMap, former.OnLevelEnd, former.OnOutOfMoves);
        // Both boards refer to the same value here; nothing is built anew.
        Elements.NightmareBalls = former.Elements.NightmareBalls;
    }

    protected override void Start()
    {
        State = ControllerState.Initializing;
        // On a screen 1280 wide this gives 60: StepOf takes a drag of 60 for no step yet, and one
        // of 61 for a step.
        MinimalMovementDrag = Screen.Width / DragScale;
        Tutorial = GetComponent<GameBoardTutorialController>();
        InitAds("endSwipe1");
        PreloadAd("afterGame");

        // One finder serves the board, the move finder and the shuffler, so they all judge matches
        // by the same instance. The hints get their own in CreateGameState.
        var matchFinder = new MatchFinder();
        var moveFinder = new MoveFinder(matchFinder);
        GameBoard = new GameBoard(matchFinder, moveFinder, new BoardShuffler(matchFinder, moveFinder), new MoveCreator());
        GameBoardEventMapping = new GameBoardEventMapping();
        PillowShootingController = new PillowsShootingController();
        GameBoardUpdater = new GameBoardUpdater(message => Logger.LogError(message, this));
        CreateHangCheck();
        if (Crashlytics.Instance is { } reports) playerActivityRecorder.OnActivityRecorded += reports.GetLevelTracker().ReportActivity;
        AddElementsListeners();
        if (Options.instance is { } options) options.ShowPlayLevelOnMapEnter = false;
        // The services may not exist yet, so whatever needs them goes on in a routine instead of
        // here.
        StartRoutine(RunOrEndLevel(InitWhenReady()));
    }

    protected override void OnDisable()
    {
        pace.Rest();
        LevelRecording.End();
        // No GameBoard means that Start hasn't got as far as adding listeners, so there is nothing
        // to take off.
        if (GameBoard is null) return;
        RemoveElementsListeners();
        // CanMakeMove is false without a state, so late taps on this board do nothing.
        GameState = null;
    }

    private IEnumerator InitWhenReady()
    {
        if (previousBoard is not null && AmuletConfigurator.IsAlive()) AmuletConfigurator.Reconfigure();
        while (Game.instance is null || PlayerInventory.instance is null || Universe.instance is null || Hud is null) yield return null;
        var level = Game.CurrentLevel;
        if (level.ToInt() <= LastLevelOfFirstSteps)
            foreach (var button in ButtonsToDisableIfBusy)
                if (button.IsAlive() && button.DisableOnFirstLevels) button.ToggleVisibility(false);
        ListenToPurchases(Game);
        LevelRecording.Begin(Game);
        // Must come before ConnectHud and BuildBoard: both read GameState.Requirements, and the
        // stepper is made here too.
        CreateGameState();
        ConnectHud();
        LoadPlayback();
        // While the board is being filled its events go through the delayed mapping. Afterwards
        // that is taken off, its remaining work is awaited, and only then do the direct handlers
        // take over for play.
        GameBoardEventMapping.RegisterEvents(GameBoard, Elements, TilesElements, delayed: true);
        if (level.ToInt() == LevelWithGreenRequest) GameBoard.RequestColorsChange(ElementColor.Green);
        // Read before previousBoard is cleared below: true on a first start, false on a restart.
        // The null test is meant, since a board that is no longer alive still counts as a restart.
        bool notLevelTutorials = previousBoard is null;
        if (previousBoard.IsAlive()) previousBoard.SceneObject.Destroy();
        previousBoard = null;
        // The former board is gone by the next frame.
        yield return null;

        bool hasTutorial = Tutorial.IsAlive() && Tutorial.TutorialExistsForLevel(level, notLevelTutorials);
        if (hasTutorial && Tutorial!.CurrentIs("InGameAmulet") && AmuletConfigurator.IsAlive()) AmuletConfigurator.AmuletTutorial();
        // True holds back the unlocked boosters at the start. With a tutorial for this level they
        // don't spawn at once, unless it is InGameSpecialBoosters; without a tutorial they do.
        BuildBoard(hasTutorial && !Tutorial!.CurrentIs("InGameSpecialBoosters"));
        GameBoardEventMapping.UnregisterEvents(GameBoard, Elements, TilesElements, delayed: true);
        yield return GameBoardEventMapping.WaitUntilDone();
        GameBoardEventMapping.RegisterEvents(GameBoard, Elements, TilesElements, delayed: false);
        yield return null;

        Elements.UpdateChainOrdering();
        Elements.HandleInitialVisibilityOfCagedElements();
        LateUpdateBoardView();
        UpdateElements();
        if (Game.HasSpecialItems) GameBoard.RequestRandomCageSpawn(Game.SpecialItemsType, true);
        State = ControllerState.WaitingForInput;
        // From now on Update runs its frames. State is already one of those at rest, so RunFrame
        // can get as far as the stepper.
        isAfterInit = true;
        LevelRecording.Run();
        if (Options.instance is { UseStellarFieldBooster: true } && level.ToInt() > LastLevelWithoutStellarField) GiveStellarField();
        StartRoutine(HangCheckUpdate());
        yield return Wait.Seconds(0.5f);
        // Cleared after half a second whether or not a field was given. While it is set,
        // HandlePlayer doesn't pass on to HandleInput.
        isGivingStellarField = false;
        // The override is enough by itself; otherwise the session must allow bonuses and the rules
        // level must have them.
        GameBoard.SetAutoBonuses(
            Game.AutoBonusOverriden || Game.AutoBonusEnabled && LevelRules.HasAutoBonuses(Game.RulesLevel.ToInt()));
        // Replay waits for this, so a recorded level starts only after the pause and with the
        // bonuses set.
        BoardInitialized = true;
        SoundController.Say(Game.IsNightmare ? Assets.Sounds.NightmareOn : Assets.Sounds.LevelStart);
    }

    private void CreateGameState()
    {
        var session = Game;
        AmuletMoves = session.AmuletMoves;
        // Only the level editor may play on below zero moves, and not with a recording, which then
        // stops at zero in CanMakeMove.
        bool allowsNegativeMoves = session.IsLevelEditor && string.IsNullOrEmpty(session.PlayerActivity);
        GameState = new GameState(session.Data?.Moves ?? 0, ScoreForStars(session.CurrentLevel, 1), allowsNegativeMoves, false)
        {
            CoinsOnStart = session.CoinsOfEvent,
            SpecialItemsOnStart = session.SpecialItemsOfEvent,
        };
        // Seed and colour flag are the same that BuildBoard gives to PresetParser. If they
        // differed, the goals could ask for other colours than the board holds. No parsed goals
        // means none are added.
        foreach (var goal in RequirementsParser.Parse(session.LevelData, session.RandomSeed, session.RandomizeColors) ?? [])
            GameState.AddRequirement(goal.Type, goal.Color, goal.Amount);
        GameState.AttachToGameBoard(GameBoard);
        GameBoard.Hints = new HintFinder(new MatchFinder(), GameBoard);
        GameState.OnCurrentMoves += Tracking.InitialTutorialController.OnCurrentInGameMoves;
        stepper = new BoardStepper(GameBoard, GameState);
        stepper.OnLateUpdated += LateUpdateBoardView;
        PillowShootingController.AttachToBoard(Elements, TilesElements, GameState);
        GameBoardUpdater.AttachToBoard(GameBoard);
    }

    private void ConnectHud()
    {
        // Uses the requirements as they stand now, so the goals have to be added before.
        Hud.Configure(GameState!.Requirements);
        Hud.ElementIsOnHud += Elements.RemoveElementsFromHud;
        Hud.ElementIsOnHud += TilesElements.RemoveElementsFromHud;
        Hud.ElementStartedMovingToHud += Elements.ReplaceElementMovingToHud;
        Hud.ElementStartedMovingToHud += TellOfProgress;
        Elements.OnDelivered += TellOfProgress;
        GameState.OnScoreCalculated += Hud.OnScoreCalculated;
        // The collectibles display is optional. This return ends the method, so hooks that don't
        // depend on it belong above.
        if (CollectiblesHud is not { } collectibles) return;
        collectibles.ElementIsOnHud += Elements.RemoveElementsFromHud;
        collectibles.Configure(Game.HasCoins, Game.HasSpecialItems, Game.SpecialItemIcon);
    }

    private void LoadPlayback()
    {
        if (string.IsNullOrEmpty(Game.PlayerActivity)) return;
        playerActivityPlayback = new GameBoardPlayerActivityPlayback();
        try
        {
            playerActivityPlayback.InitActivities(Game.PlayerActivity);
        }
        catch (Exception error)
        {
            // Half-read recordings are dropped: with null, Replay returns at once and the level
            // can be played by hand.
            playerActivityPlayback = null;
            Logger.LogError("Can't parse player activity json: " + error, this);
        }
    }

    private void BuildBoard(bool hasTutorial)
    {
        var session = Game;
        var preset = PresetParser.Parse(session.LevelData, session.RandomSeed, session.RandomizeColors);
        // Checks the level's own preset, before the player's boosters are added and before the
        // board is filled from it.
        LevelCheck.Require(preset);
        preset.Boosters.AddRange(ToPreset(session.UnlockedBoosters, spawnOnStart: !hasTutorial));
        GameBoard.InitWithPreset(preset, false);
        // Counted as soon as the board is filled, before nightmare and coins are set up.
        stepsAtStart = GoalSteps.Count(GameBoard, GameState!.Requirements);

        // Row 0 is the top one, as rows grow downwards: a centre cell at (4, 4) gives (4, 0).
        var top = new Position(GameBoard.Center[0].x, 0);
        CustomSpawnAnimator = new CustomSpawnAnimatorController(Elements.RootTransform, Elements.BoardCoordinateTo3DPosition(top));
        Elements.AttachCustomSpawnAnimator(CustomSpawnAnimator);
        if (AmuletConfigurator.IsAlive()) AmuletConfigurator.AttachCustomSpawnAnimator(CustomSpawnAnimator);
        if (session.IsNightmare)
        {
            // The second argument is true as long as the nightmare tutorial hasn't been done.
            GameBoard.SetupNightmare(true, !IsTutorialDone("gameNightmare"));
            // Without progress data the comparison with null gives false, hence no hat.
            session.LevelHasHat = PlayerProgress.instance?.IsLevelWonOnNightmare(session.CurrentLevel) == true;
        }
        if (session.HasCoins) AddCoins();
        SuggestBoosterMoveTutorialCompleted = IsTutorialDone(BoosterMoveTutorial);
    }

    private void AddCoins()
    {
        var session = Game;
        // Both ends count: rules levels 15 and 20 get 4, while 14 and 21 get 2.
        int sureCoins = session.RulesLevel.ToInt() is >= 15 and <= 20 ? 4 : 2;
        GameBoard.AddDrop(
            new CoinDrop(new Random(session.RandomSeed), session.Data!.Moves, session.CoinType, ElementColor.None, sureCoins));
    }

    private void AddElementsListeners()
    {
        // Handlers of an event run in the order in which they were added: this controller hears of
        // a booster before Elements does.
        GameBoard.OnBoosterActivated += HandleBoosters;
        GameBoard.OnBoosterActivated += Elements.HandleBoosters;
        GameBoard.OnEndSwipeActivated += HandleEndSwipes;
        GameBoard.OnElementsCollected += OnElementsCollected;
        GameBoard.OnBoardBoosterActivated += Elements.HandleOnBoardBooster;
        GameBoard.OnBoosterGenerated += Elements.OnBoosterGenerated;
        GameBoard.OnBoosterBonusGenerated += Elements.OnBoosterBonusGenerated;
        GameBoard.OnBonusOnElementActivated += Elements.HandleBonusOnElementActivation;
        if (Tutorial.IsAlive()) Tutorial.Listen(GameBoard, listens: true);
        BackgroundTiles.OnBoardMeasured += OnBoardMeasured;
        BoosterUIController.OnBoosterFinishAnimation += OnBoosterFinishAnimating;
    }

    /// <summary>What the board does from now on shows nowhere.</summary>
    private void RemoveElementsListeners()
    {
        // Mirrors AddElementsListeners and the HUD hooks of ConnectHud; a listener added there
        // needs its counterpart here. Taking off a handler that was never added does nothing, so
        // the board may also be disabled before ConnectHud has run.
        GameBoard.OnBoosterActivated -= HandleBoosters;
        GameBoard.OnBoosterActivated -= Elements.HandleBoosters;
        GameBoard.OnEndSwipeActivated -= HandleEndSwipes;
        GameBoard.OnElementsCollected -= OnElementsCollected;
        GameBoard.OnBoardBoosterActivated -= Elements.HandleOnBoardBooster;
        GameBoard.OnBoosterGenerated -= Elements.OnBoosterGenerated;
        GameBoard.OnBoosterBonusGenerated -= Elements.OnBoosterBonusGenerated;
        GameBoard.OnBonusOnElementActivated -= Elements.HandleBonusOnElementActivation;
        GameBoardEventMapping.UnregisterEvents(GameBoard, Elements, TilesElements, delayed: false);
        if (Tutorial.IsAlive()) Tutorial.Listen(GameBoard, listens: false);
        Elements.OnDelivered -= TellOfProgress;
        BackgroundTiles.OnBoardMeasured -= OnBoardMeasured;
        BoosterUIController.OnBoosterFinishAnimation -= OnBoosterFinishAnimating;
        // The HUD may still be missing if the board is disabled while InitWhenReady waits for it.
        if (Hud is not null)
        {
            Hud.ElementIsOnHud -= Elements.RemoveElementsFromHud;
            Hud.ElementIsOnHud -= TilesElements.RemoveElementsFromHud;
            Hud.ElementStartedMovingToHud -= Elements.ReplaceElementMovingToHud;
            Hud.ElementStartedMovingToHud -= TellOfProgress;
        }
        if (CollectiblesHud is { } collectibles) collectibles.ElementIsOnHud -= Elements.RemoveElementsFromHud;
    }
}
