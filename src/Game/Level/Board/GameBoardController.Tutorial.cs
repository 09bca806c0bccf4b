/*
 * Lets a running tutorial take over the board's frames and answers what its Wants flags ask for.
 * RunTutorial claims the frame and UpdateTutorial picks the path: a wanted move or booster opens
 * the input, anything else is set up by MeetRequests and then awaited by LetTutorialGoOn, which
 * steps the board and reports back. MoveWanted and suggestionAlreadySet carry a request from
 * AskForMove to the swap that answers it in OnPillowsSwappedForTutorial. An error on the way ends
 * the tutorial, not the level.
 */
using Noxa.StateFlow;
using Noxa.Switcher;

namespace Noxa;

/// <summary>While a tutorial runs, it decides what the player may do and when the board goes on.</summary>
public sealed partial class GameBoardController
{
    /// <summary>
    /// Keeps the general hint from being set twice for one awaited move; the swap that answers it
    /// clears the flag.
    /// </summary>
    private bool suggestionAlreadySet;

    /// <summary>The player gives up the tutorial.</summary>
    public void ResetTutorialRequirements()
    {
        MoveWanted = null;
        Elements.ClearSuggestion();
        ResetSelection();
    }

    /// <summary>The move that the tutorial wants, else one that the board proposes.</summary>
    public Move? GetSuggestedMovePosition() =>
        Tutorial is { IsActive: true, HasWantedMove: true } ? Tutorial.GetWantedMove() : GameBoard.GetSuggestedMove();

    /// <returns>Whether the frame belongs to the tutorial.</returns>
    private bool RunTutorial()
    {
        if (!Tutorial.IsAlive() || !Tutorial.HasLoadedTutorial)
        {
            // Only a missing or unloaded tutorial counts as finished here; the next check returns
            // false too, but leaves TutorialIsFinished as it was.
            TutorialIsFinished = true;
            return false;
        }
        if (!Tutorial.IsActive || GameState!.IsWon()) return false;
        TutorialIsFinished = false;
        try
        {
            Elements.UpdateElementsAwaitingMovementAnimation();
            UpdateTutorial(Tutorial);
            if (Tutorial.WantsElementOnPosition)
            {
                // Looked up after UpdateTutorial, and only once: a missing element ends the
                // tutorial instead of being waited for.
                if (GameBoard.CheckElement(Tutorial.GetWantedElementType(), Tutorial.GetWantedPosition()))
                    Tutorial.ElementOnPositionCheck();
                else Tutorial.ForceFinish();
            }
        }
        catch (Exception error)
        {
            // The level can be played without being explained.
            Logger.LogException(error, this);
            Tutorial.ForceFinish();
        }
        return true;
    }

    /// <summary>
    /// One kind of request per call, with a move before a booster before the rest. AskForMove
    /// stands last in its condition because it changes state, and it has to set MoveWanted before
    /// any input is handled.
    /// </summary>
    private void UpdateTutorial(GameBoardTutorialController tutorial)
    {
        if (tutorial.WantsMove || tutorial.WantsDeactivatedBoosterUI)
        {
            if (State == ControllerState.WaitingForInput && !Elements.ElementsAreMoving && AskForMove(tutorial))
                HandleTutorialInput(boosterOnly: false);
        }
        else if (tutorial.WantsBooster)
        {
            HandleTutorialInput(boosterOnly: true);
        }
        else
        {
            MeetRequests(tutorial);
            LetTutorialGoOn(tutorial);
        }
    }

    /// <summary>A popup may lie over the tutorial.</summary>
    private void HandleTutorialInput(bool boosterOnly)
    {
        if (Flow.instance is not { IsBusy: true }) HandleInput(boosterOnly);
    }

    /// <returns>False when the wanted move makes no sense on this board: nobody must wait for it.</returns>
    private bool AskForMove(GameBoardTutorialController tutorial)
    {
        if (MoveWanted is not null) return true;
        if (tutorial.HasWantedMove)
        {
            var move = tutorial.GetWantedMove()!;
            if (!GameBoard.SwapWouldCauseMatch(move.From, move.To) && !GameBoard.SwapWouldActivateBooster(move.From, move.To))
            {
                tutorial.ForceFinish();
                return false;
            }
            List<int> ids = [GameBoard.GetPillowAtPosition(move.From)!.Id, GameBoard.GetPillowAtPosition(move.To)!.Id];
            MoveWanted = [.. ids.Select(id => Elements.GetPillowForId(id)!)];
            Elements.SetSuggestion(ids, 0, boosters: false);
            ListenToSwaps(listens: true);
        }
        else if (!suggestionAlreadySet && Elements.GetSuggestion() is null)
        {
            suggestionAlreadySet = true;
            Elements.SetSuggestion(GameBoard.GetSuggestion(), ThinkingTime, boosters: false);
            ListenToSwaps(listens: true);
        }
        return true;
    }

    private void ListenToSwaps(bool listens)
    {
        // Removing first keeps the handler subscribed once, however often this is called; removing
        // an absent handler does nothing.
        Elements.OnMovementFinished -= OnPillowsSwappedForTutorial;
        if (listens) Elements.OnMovementFinished += OnPillowsSwappedForTutorial;
    }

    private void OnPillowsSwappedForTutorial(MoveData move)
    {
        if (!move.IsSwap || Tutorial is not { IsActive: true, WantsMove: true, IsProperMovementInitated: true }) return;
        Tutorial.Moved();
        // With MoveWanted empty and the flag down, the next AskForMove makes a new request instead
        // of returning early.
        MoveWanted = null;
        suggestionAlreadySet = false;
        ListenToSwaps(listens: false);
    }

    /// <summary>The script sets the scene.</summary>
    private void MeetRequests(GameBoardTutorialController tutorial)
    {
        var to = tutorial.GetWantedElementPosition();
        // The four requests are tested one after another, not as alternatives, so one call can
        // meet several. The tutorial is told even if no pillow was found at the starting position;
        // otherwise it would repeat the request forever.
        if (tutorial.WantsGeneratedElement)
        {
            if (GameBoard.GetPillowAtPosition(tutorial.GetStartingElementPosition()) is { } generator)
                GameBoard.RequestGeneration(generator, to);
            tutorial.GeneratorSet();
            GoOn();
        }
        if (tutorial.WantsCollectorElement)
        {
            GameBoard.RequestCollector(GameBoard.GetPillowAtPosition(to) as ICollector);
            tutorial.CollectorSet();
            GoOn();
        }
        if (tutorial.WantsGeneratedElementPositionSet)
        {
            GameBoard.RequestGeneration(tutorial.GetWantedGeneratorType(), to);
            tutorial.GeneratedElementPositionSet();
            GoOn();
        }
        if (tutorial.ElementWantsToMoveOnPosition)
        {
            if (GameBoard.GetPillowAtPosition(tutorial.GetStartingElementPosition()) is { } mover) GameBoard.RequestMovement(mover, to);
            tutorial.ElementMoved();
            stepper.Wake(lateUpdate: true);
        }

        void GoOn()
        {
            State = ControllerState.WaitingForInput;
            stepper.Wake(lateUpdate: true);
        }
    }

    private void LetTutorialGoOn(GameBoardTutorialController tutorial)
    {
        // A collection plays itself.
        if (!IsAtRest(State)) return;
        if (tutorial.WantsStableBoard)
        {
            // Has to come before LetViewsCatchUp, which reads NeedUpdating. The board takes its
            // step only if the views have caught up.
            NeedUpdating = UpdateElements();
            if (LetViewsCatchUp() && LetBoardGoOn()) tutorial.Stabilized();
        }
        else if (tutorial.WantsElementsCollected)
        {
            // Takes two calls at least: one sees the collection begin, and a later one, let
            // through once State is at rest again, reports it as done.
            if (tutorial.IsCollectionStarted) tutorial.Collected();
            else if (FallOrCollect() == BoardActivity.Collecting) tutorial.CollectionStarted();
        }
        else if (tutorial.WantsPauseBeforeSwitchers)
        {
            if (FallOrCollect() == BoardActivity.Settled) tutorial.PausedBeforeSwitchers();
        }
        else if (tutorial.WantsPauseOnCollectionEnd)
        {
            // If the collection has finished and nothing moves, the right side is not evaluated,
            // so the board takes no further step before the pause. Otherwise it is stepped until
            // it settles.
            if (State == ControllerState.CollectionFinished && !Elements.ElementsAreMoving || FallOrCollect() == BoardActivity.Settled)
                tutorial.PausedOnCollectionEnd();
        }
        else
        {
            if (tutorial.WantsProductCheck)
            {
                if (AmountOf(tutorial.GetWantedProduct()) > 0) tutorial.ProductChecked();
                else tutorial.ForceFinish();
            }
            if (!Elements.ElementsAreMoving) tutorial.UpdateState();
        }
    }

    /// <summary>One step of what pieces do by themselves. Nothing else on the board acts meanwhile.</summary>
    private BoardActivity FallOrCollect()
    {
        NeedUpdating = UpdateElements();
        // Falling also stands for "not yet": the board was not stepped, and callers that wait for
        // Collecting or Settled simply try again.
        if (!LetViewsCatchUp()) return BoardActivity.Falling;
        var activity = stepper.FallOrCollect();
        if (activity == BoardActivity.Falling) ContinueFalls();
        return activity;
    }
}
