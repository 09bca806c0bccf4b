namespace Noxa.Switcher;

/// <summary>
/// Drives a board in the one order that replays rely on: fall and refill, collect, then the elements that act on a settled board, one group
/// a step. The game calls it whenever the views have caught up, tests and the solver call it at once.
/// </summary>
public sealed class BoardStepper
{
    private const int FirstShuffleTries = 100;
    private const int SecondShuffleTries = 150;

    /// <summary>An element may need one quiet round to turn around before it can act in the next.</summary>
    private const int QuietRoundsToSettle = 2;

    private readonly GameBoard board;
    private readonly IGameState gameState;
    private readonly List<Element> boosters = [];

    private bool hasCollected;
    private bool shouldLateUpdate;
    private bool shouldUpdateSwitchers;
    private bool shouldCheckForMoves = true;
    private int quietRounds;

    public BoardStepper(GameBoard board, IGameState gameState)
    {
        this.board = board;
        this.gameState = gameState;
        board.OnElementsCollected += _ => hasCollected = shouldLateUpdate = true;
    }

    /// <summary>The boosters won before the level may come in; a tutorial holds them back.</summary>
    public bool LetsBoostersIn { get; set; } = true;

    /// <summary>Called after each late phase of the board, for the views that have one of their own.</summary>
    public event Action? OnLateUpdated;

    /// <summary>Something outside has changed the board: look at everything again.</summary>
    public void Wake(bool lateUpdate = false, bool checkMoves = false)
    {
        quietRounds = 0;
        shouldLateUpdate |= lateUpdate;
        shouldCheckForMoves |= checkMoves;
    }

    /// <summary>The player has made a move on the board.</summary>
    public void PlayerMoved()
    {
        quietRounds = 0;
        shouldLateUpdate = true;
        shouldUpdateSwitchers = true;
    }

    public BoardActivity Step()
    {
        var activity = quietRounds >= QuietRoundsToSettle ? BoardActivity.Settled : Act();
        if (activity is BoardActivity.Falling or BoardActivity.Collecting or BoardActivity.Acting) shouldCheckForMoves = true;
        if (activity != BoardActivity.Settled)
        {
            quietRounds = 0;
            return activity;
        }
        if (++quietRounds < QuietRoundsToSettle && board.WasFirstMoveMade) return BoardActivity.Acting;
        return shouldCheckForMoves && !gameState.IsWon() ? CheckForMoves() : BoardActivity.Settled;
    }

    /// <summary>Lets pieces fall by a cell, or collects what matches; nothing acts by itself.</summary>
    public BoardActivity FallOrCollect()
    {
        if (board.PillowsStillFalling())
        {
            board.MovePillows();
            board.SpawnNewPillows();
            return BoardActivity.Falling;
        }
        hasCollected = false;
        board.CollectMatches();
        if (!hasCollected) return BoardActivity.Settled;
        shouldLateUpdate = true;
        return BoardActivity.Collecting;
    }

    private BoardActivity Act()
    {
        // Until the first move the board keeps still, so that the player sees what the level has laid out.
        bool keepsStill = !board.WasFirstMoveMade && !gameState.IsWon() && gameState.Moves >= 1;
        if (keepsStill) return SpawnBoosters() ? BoardActivity.Acting : BoardActivity.Settled;
        var activity = FallOrCollect();
        if (activity != BoardActivity.Settled) return activity;
        return !board.GameEndLogic && UpdateStableBoard() ? BoardActivity.Acting : BoardActivity.Settled;
    }

    /// <summary>One group of what acts only on a settled board. The first that does something ends the round.</summary>
    private bool UpdateStableBoard()
    {
        if (board.UpdateTriggeredElements(true) || board.UpdateMovableOnTrackElements() || board.UpdateGenerators(true, false)
            || board.UpdateMovableElements(false) || board.UpdateTimedElements() || board.UpdateGenerators(false, false))
            return true;
        if (shouldLateUpdate)
        {
            shouldLateUpdate = false;
            board.LateUpdateBoard();
            OnLateUpdated?.Invoke();
            return true;
        }
        if (board.UpdateSwapableElements(false, false))
        {
            board.UpdateDynamicCages();
            shouldLateUpdate = true;
            return true;
        }
        if (board.UpdateSwapableElements(false, true) || board.UpdateGenerators(false, true) || board.UpdateMovableElements(true))
        {
            shouldLateUpdate = true;
            return true;
        }
        if (board.UpdateNightmareSpawn() || board.ActivateDoubleStellarFieldBonuses()) return true;
        if (shouldUpdateSwitchers)
        {
            shouldUpdateSwitchers = false;
            board.UpdateActivationDependantElements(false, false);
            board.UpdateSwitchers();
            shouldLateUpdate = true;
            return true;
        }
        return SpawnBoosters();
    }

    private bool SpawnBoosters() => LetsBoostersIn && !board.BoosterSpawned && board.SpawnBoosterMachineBoosters();

    /// <summary>A player without a move gets one: a repainted piece, a shuffle of the pieces, or one that opens cages, too.</summary>
    private BoardActivity CheckForMoves()
    {
        shouldCheckForMoves = false;
        if (board.HasMoves()) return BoardActivity.Settled;
        if (board.CreateMove() || board.ShuffleBooster(false, FirstShuffleTries, true, false)
            || board.ShuffleBooster(false, SecondShuffleTries, true, true))
            return BoardActivity.Rescued;
        board.FindElementsWithBehaviour<IOnBoardBooster>(true, boosters);
        return boosters.Exists(booster => !((IOnBoardBooster)booster).DefaultActivationMechanicIsDisabled())
            ? BoardActivity.Settled
            : BoardActivity.Stuck;
    }
}
