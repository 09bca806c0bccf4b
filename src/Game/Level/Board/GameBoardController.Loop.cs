using Noxa.StateFlow;
using Noxa.Switcher;

namespace Noxa;

/// <summary>What happens in each frame. The board takes its next step only when nothing moves on screen.</summary>
public sealed partial class GameBoardController
{
    private bool TutorialIsFinished;

    /// <summary>The board came to rest and nobody has proposed a move yet.</summary>
    private bool shouldSuggestMove = true;

    private readonly CascadePace pace = new();

    /// <summary>What the views are showing.</summary>
    private BoardActivity activity;

    /// <summary>The last frame left the board to the player.</summary>
    private bool wasPlayersTurn = true;

    protected override void Update()
    {
        if (!isAfterInit) return;
        try
        {
            RunFrame();
            LoseNoLevelToAView();
            // Whoever sets off next begins at his own speed.
            SetPace();
        }
        catch (Exception error)
        {
            EndWithError(error);
        }
    }

    private void RunFrame()
    {
        foreach (var button in ButtonsToDisableIfBusy)
            if (button.IsAlive())
                button.ToggleInteractibility(CanBeLeft && (Tutorial is not { IsActive: true } || Tutorial.WantsAnyMove));
        PauseGameHangTracking = true;
        NoticeEarlyMove();
        if (CanSkipWinning && Input.GoesOn)
        {
            SkipWinning();
            return;
        }
        if (PlayingCongratulationAnimation || WinLogicIsPlaying) return;
        if (RunTutorial()) return;
        bool isCovered = Flow.instance is { IsBusy: true };
        if (isCovered || isAway) cameBackAt = Time.UnscaledNow;
        // Whoever clicks is back: some desktops say so only afterwards, or never.
        if (Input.GetMouseButtonDown(0)) isAway = false;
        if (isCovered)
        {
            ForgetHover();
            if (IsBuyingEndSwipe) State = ControllerState.OutOfMoves;
            return;
        }
        if (!GameBoard.Stable || State == ControllerState.UsingEndSwipe || IsGameOver || Elements.AreBoostersSpawning) return;

        PauseGameHangTracking = false;
        Elements.UpdateElementsAwaitingMovementAnimation();
        if (!IsAtRest(State)) return;
        NeedUpdating = UpdateElements();
        if (LetViewsCatchUp() && LetBoardGoOn()) HandlePlayer();
    }

    private void SetPace()
    {
        bool isTurn = activity == BoardActivity.Acting && IsAtRest(State) || Elements.IsSomeoneTravelling;
        if (wasPlayersTurn || IsGameEnding || Tutorial is { IsActive: true } || Flow.instance is { IsBusy: true }) pace.Rest();
        else pace.Watch(isTurn || Elements.IsCollecting || Hud.IsBusy);
        wasPlayersTurn = false;
    }

    private static bool IsAtRest(ControllerState state) =>
        state is ControllerState.WaitingForInput or ControllerState.OutOfMoves or ControllerState.CollectionFinished
            or ControllerState.NoPossibleMoves;

    /// <returns>Whether the board has come to rest and the player may act.</returns>
    private bool LetBoardGoOn()
    {
        if (hasExcused) Excuse(false);
        stepper.LetsBoostersIn = TutorialIsFinished;
        activity = stepper.Step();
        if (GameState!.IsWon()) Game.MeetGoals(GameState.Score, GameState.Coins, GameState.SpecialItems);
        if (activity is not (BoardActivity.Settled or BoardActivity.Stuck)) TellOfProgress();
        TilesElements.DeleteAwaiting(swappables: true);
        IsFalling = GameBoard.PillowsStillFalling() || Elements.HasMovingPillows;
        switch (activity)
        {
            case BoardActivity.Falling:
                ContinueFalls();
                shouldSuggestMove = true;
                return false;
            case BoardActivity.Collecting or BoardActivity.Acting or BoardActivity.Rescued:
                shouldSuggestMove = true;
                StartSpawningBoosters();
                return false;
            case BoardActivity.Stuck:
                State = ControllerState.NoPossibleMoves;
                break;
        }
        if (Hud.IsRemoving || CheckIfEnd()) return false;
        if (TutorialIsFinished) StartSpawningBoosters();
        State = ControllerState.WaitingForInput;
        return true;
    }

    /// <summary>
    /// The next cell of a fall begins in the frame in which the last one ended. Who hasn't been sent on has landed; in a hurry others
    /// already arrive now, and may still be sent on.
    /// </summary>
    private void ContinueFalls()
    {
        Elements.HandleDoneMovingPillows();
        Elements.MovePillows(Time.SmoothDeltaTime);
    }

    private void HandlePlayer()
    {
        wasPlayersTurn = true;
        if (shouldSuggestMove)
        {
            shouldSuggestMove = false;
            HandleMoveSuggestion();
        }
        if (Elements.BoostersToActivate.Count > 0)
        {
            ResetBoosterSelection();
            foreach (var booster in Elements.BoostersToActivate) GameBoard.ActivateBooster(booster, GameBoard.Center[0], null);
            Elements.BoostersToActivate.Clear();
            stepper.Wake();
        }
        else if (Input.IsPointerOverUI() || HasYetToAim)
        {
            ForgetHover();
        }
        else if (!isGivingStellarField)
        {
            HandleInput(boosterOnly: false);
        }
    }
}
