/*
 * Plays the end of a won level, either as a show or unseen. ContinueWin is the show's state
 * machine: each call takes one branch, from the congratulation through the remaining bonuses and
 * EndGameLogic to GameWon, guided by the flags below. SkipWinning and EndAtOnce cut the views off
 * with LeaveViewsBehind and let WinUnseen reach the same end in one go. Both ways count the moves
 * left through ResolveWin and CollectElements before the score is handed to GameWon.
 */
using System.Collections;
using Noxa.Animation;
using Noxa.Assets;
using Noxa.StateFlow;
using Noxa.Switcher;
using Noxa.Tracking;
using static Noxa.Animation.InGameFullScreenAnimationController;
using static Noxa.Switcher.GameBoardStepData;

namespace Noxa;

/// <summary>A won level: all bonuses go off, the moves left turn into gold, and the player is celebrated.</summary>
public sealed partial class GameBoardController
{
    /// <summary>
    /// Added to the delay for each piece in EndGameLogic: the first starts at 0, the eleventh at
    /// about 0.59.
    /// </summary>
    private const float BetweenLastPieces = 0.059099294f;
    private const float FadeTime = 0.5f;
    /// <summary>
    /// Bounds the loops that step the board without views, so that a board that never settles
    /// cannot hold up the program.
    /// </summary>
    private const int MostSkippedSteps = 2000;

    private bool PlayingCongratulationAnimation;
    private bool CongratulationAnimationPlayed;
    private bool CanSkipWinning;
    private bool WinLogicIsPlaying;
    private bool WinLogicFinishedUpdating;

    public void SetSkippingAllowed(bool allowed)
    {
        CanSkipWinning = allowed;
        OnSkipAllowed?.Invoke(allowed);
    }

    /// <summary>The program is about to end: a level whose goals are met is won as if its show were skipped, any other is left.</summary>
    public void EndAtOnce()
    {
        if (!isAfterInit || LevelEndAction is not null) return;
        // Comes before any step, so that the views do not take part in what follows.
        LeaveViewsBehind();
        // The move under way may be the one that wins.
        for (int step = 0; step < MostSkippedSteps && stepper.Step() is not (BoardActivity.Settled or BoardActivity.Stuck); step++) { }
        if (!GameState!.IsWon())
        {
            Leave();
            return;
        }
        // PreEndState tells that the bonuses were set off already, by ContinueWin for instance;
        // they are not set off twice.
        if (!GameBoard.PreEndState) SetOffAllBonuses();
        WinUnseen();
    }

    private void SetOffAllBonuses()
    {
        GameBoard.PreEndState = true;
        GameBoard.ActivateAllBonuses();
        stepper.Wake(lateUpdate: true);
    }

    /// <summary>
    /// Must not be called while PlayingCongratulationAnimation is true, or the first branch would
    /// start the congratulation again. While EndGameLogic runs and no bonus is left, a call does
    /// nothing.
    /// </summary>
    private void ContinueWin()
    {
        if (!CongratulationAnimationPlayed)
        {
            SetOffAllBonuses();
            SetSkippingAllowed(true);
            PlayingCongratulationAnimation = true;
            StartRoutine(Congratulate());
        }
        else if (WinLogicFinishedUpdating)
        {
            IsGameOver = true;
            GameWon(GameState!.Score, skip: false);
        }
        else if (GameBoard.BonusCount > 0)
        {
            stepper.Wake(lateUpdate: true);
        }
        else if (!WinLogicIsPlaying)
        {
            WinLogicIsPlaying = true;
            ClearTip();
            StartRoutine(RunOrEndLevel(EndGameLogic()));
        }
    }

    private IEnumerator Congratulate()
    {
        Elements.ResetHover();
        yield return Play(Animations.Congratulation, hasMoves: false);
        // No yield lies between these two lines, so no frame sees the congratulation as neither
        // playing nor played.
        PlayingCongratulationAnimation = false;
        CongratulationAnimationPlayed = true;
    }

    private IEnumerator EndGameLogic()
    {
        State = ControllerState.EndGameLogic;
        var state = GameState!;
        // Needs the moves before they are counted down below. The whole result is collected here;
        // what follows only shows it.
        var step = GameBoard.ResolveWin(state.Moves);
        state.CollectElements(step);
        yield return TilesElements.SpawnEndLogicTiles(step.CreatedGoldTilesByMatches, () =>
        {
            SoundController.Say(Sounds.MoveToBonus);
            state.Moved();
        });
        state.Moves = 0;
        SoundController.Say(Sounds.GoldTilesAll);
        float delay = 0;
        foreach (var element in OrderFromTheRight(step.Get(CollectionType.Other)))
        {
            // An invalid entry has no piece to collect, but its gold tile is still deleted and it
            // takes its turn in the delay.
            if (element.Id != ElementData.INVALID.Id) HandleCollectedElement(element, step, delay);
            TilesElements.DeleteGoldTile(element.Position, delay);
            delay += BetweenLastPieces;
        }
        Elements.CollectingPillowsToRemoveIsDone();
        Hud.CollectingForAnimationIsDone(shouldSort: false);
        TilesElements.DeleteAwaiting(swappables: false);
        while (Hud.IsBusy || Elements.IsCollecting || TilesElements.HasSomethingToRemove) yield return null;

        WinLogicFinishedUpdating = true;
        WinLogicIsPlaying = false;
        State = ControllerState.CollectionFinished;
        // What falls into the gaps may match once more.
        stepper.Wake();
        // Undoes two subscriptions of GameBoardEventMapping early; its own removal later finds
        // nothing and does no harm.
        GameBoard.OnGoldTilesCreated -= TilesElements.OnGoldTilesCreated;
        GameBoard.OnGoldTilesCreatedFromDirection -= TilesElements.OnGoldTilesCreatedFromDirection;
    }

    /// <summary>The piece that the step has collected last is left out of the sorting, so that the show ends where the step does.</summary>
    private static List<ElementData> OrderFromTheRight(List<ElementData> elements)
    {
        // Sorts a copy, so the step keeps its order. A piece gives way to a later one further
        // right whose y is not greater: (1,2), (3,2), (2,0), (0,0) becomes (3,2), (2,0), (1,2),
        // (0,0). Two pieces or fewer stay as they are.
        List<ElementData> ordered = [.. elements];
        for (int i = 0; i < ordered.Count; i++)
            for (int j = i + 1; j < ordered.Count - 1; j++)
                if (ordered[i].Position.x < ordered[j].Position.x && ordered[i].Position.y >= ordered[j].Position.y)
                    (ordered[i], ordered[j]) = (ordered[j], ordered[i]);
        return ordered;
    }

    private void GameWon(int score, bool skip)
    {
        DumpGameData();
        InitialTutorialController.ReportLoading(Game.CurrentLevel, "Gathered requirements", step: 7);
        if (Options.instance is { } options) options.ShowPlayLevelOnMapEnter = true;
        // After a shown win, popups wait until ShowVictory allows them; after a skipped one they
        // may come at once.
        var end = EndLevel(LevelEndReason.Success, score, GameState!.Moves, canShowPopups: skip);
        // The last show goes on while the level is being left.
        if (!skip) RoutineHost.instance?.HostRoutine(ShowVictory(end));
    }

    private IEnumerator ShowVictory(LevelEnd end)
    {
        yield return Play(Animations.Won, hasMoves: false);
        // The controller may be gone by now, but the popups must be released all the same.
        if (this.IsAlive()) SetSkippingAllowed(false);
        end.CanShowPopups = true;
    }

    /// <summary>The board fades, and the rest of the win is played without it.</summary>
    private void SkipWinning()
    {
        SetSkippingAllowed(false);
        Game.GameplaySkipped();
        LeaveViewsBehind();
        FadeOutElements();
        WinUnseen();
    }

    private void LeaveViewsBehind()
    {
        Elements.ClearSuggestion();
        foreach (var component in (ReadOnlySpan<Component?>)[this, Elements, TilesElements, Hud, CollectiblesHud])
            component?.StopAllRoutines();
        RemoveElementsListeners();
    }

    private void WinUnseen()
    {
        FireRemainingBonuses();
        // Comes after the bonuses have gone off. If GameEndLogic is set, the moves are not
        // resolved again.
        if (!GameBoard.GameEndLogic) GameState!.CollectElements(GameBoard.ResolveWin(GameState.Moves));
        GameState!.Moves = 0;
        GameBoardUpdater.UpdateBoardState();
        if (LevelEndAction is { } end) end.CanShowPopups = true;
        else GameWon(GameState.Score, skip: true);
        // Leaves the flags as a win shown to its end would.
        WinLogicFinishedUpdating = CongratulationAnimationPlayed = IsGameOver = true;
        (PlayingCongratulationAnimation, WinLogicIsPlaying) = (false, false);
    }

    /// <summary>Impatience costs no points.</summary>
    private void FireRemainingBonuses()
    {
        for (int step = 0; step < MostSkippedSteps; step++)
        {
            // Only a settled board is judged; any other result uses up one of the steps. Bonuses
            // still left then wake the board for another round, unless GameEndLogic is set.
            if (stepper.Step() != BoardActivity.Settled) continue;
            if (GameBoard.GameEndLogic || GameBoard.BonusCount == 0) return;
            stepper.Wake(lateUpdate: true);
        }
    }

    private void FadeOutElements()
    {
        foreach (var part in (ReadOnlySpan<Component>)[Elements, TilesElements, BackgroundTiles])
            FaderRenderer.Assign(part.SceneObject).Out(FadeTime).StartAnimation();
    }
}
