using System.Collections;
using Noxa.Animation;
using Noxa.Assets;
using Noxa.StateFlow;
using Noxa.Switcher;
using static Noxa.Animation.InGameFullScreenAnimationController;

namespace Noxa;

/// <summary>Decides when the level is over, and ends it.</summary>
public sealed partial class GameBoardController
{
    private bool IsEnding;
    private bool IsGameOver;
    private bool OutOfMovesShown;
    private bool NoPossibleMovesShown;
    private int OutOfMovesCount;

    /// <summary>None while the level is played.</summary>
    private LevelEnd? LevelEndAction;

    /// <summary>Leaving the level is up to the player, but not when it is won and its last pieces still fall.</summary>
    public bool IsQuitAllowed() => CanBeLeft && Flow.instance is not { IsBusy: true };

    private bool CanBeLeft => !IsGameEnding && GameState?.IsWon() != true;

    /// <summary>Gives the level up. Coins that were collected belong to the player, as in any lost level.</summary>
    public void Leave() => EndLevel(LevelEndReason.UserQuit, score: 0, movesLeft: 0, canShowPopups: true);

    /// <returns>Whether the end has begun: nothing else happens in this frame.</returns>
    private bool CheckIfEnd()
    {
        var state = GameState!;
        if (state.IsWon())
        {
            PutToolsAway();
            ContinueWin();
            return true;
        }
        if (State == ControllerState.NoPossibleMoves)
        {
            PutToolsAway();
            if (NoPossibleMovesShown) LoseGame(noPossibleMoves: true);
            else if (!IsEnding) StartRoutine(GameLostOutOfMovesRoutine(noMorePossibleMoves: true));
            return true;
        }
        // Only now: nobody must buy moves for a board that has none.
        if (state is { Moves: 0, AllowNegativeMoves: false } && !IsEnding)
        {
            State = ControllerState.OutOfMoves;
            PutToolsAway();
            if (playerActivityPlayback is { } playback && playback.HasPendingActivity() && playback.IsEndSwipe())
                StartRoutine(EndSwipePlayback());
            else if (OutOfMovesShown) LoseGame(noPossibleMoves: false);
            else StartRoutine(GameLostOutOfMovesRoutine(noMorePossibleMoves: false));
            return true;
        }
        return false;
    }

    /// <summary>A booster may have been armed while the last move was under way.</summary>
    private void PutToolsAway()
    {
        Elements.ClearSuggestion();
        ResetBoosterSelection();
    }

    private IEnumerator GameLostOutOfMovesRoutine(bool noMorePossibleMoves)
    {
        IsEnding = true;
        yield return Play(Animations.Lost, hasMoves: noMorePossibleMoves);
        OutOfMovesShown = true;
        if (!noMorePossibleMoves) OfferMoves();
        yield return null;
        IsEnding = false;
        if (!noMorePossibleMoves) yield break;
        NoPossibleMovesShown = true;
        LoseGame(noPossibleMoves: true);
    }

    private void LoseGame(bool noPossibleMoves)
    {
        IsGameOver = true;
        DumpGameData();
        if (noPossibleMoves) Game.TrackNoPossibleMoves(PlayerActivity, State.ToString(), StellarFieldUsed);
        SoundController.Say(Music.JingleLevelLost);
        EndLevel(noPossibleMoves ? LevelEndReason.NoMoreMatches : LevelEndReason.OutOfMoves, score: 0, movesLeft: 0, canShowPopups: true);
    }

    /// <summary>Queues the way back to the map, and the result to run before it.</summary>
    private LevelEnd EndLevel(LevelEndReason reason, int score, int movesLeft, bool canShowPopups)
    {
        var end = DataAsset.Copy(OnLevelEnd);
        end.Level = Game.CurrentLevel;
        end.Reason = reason;
        end.Score = score;
        end.MovesLeft = movesLeft;
        end.CanShowPopups = canShowPopups;
        if (GameState is { } state)
        {
            end.CoinsCollected = state.Coins + (reason == LevelEndReason.Success ? Game.ExtraCoins : 0);
            end.CoinsOnLevelStart = state.CoinsOnStart;
            end.SpecialItemsCollected = state.SpecialItems;
            end.SpecialItemsOnLevelStart = state.SpecialItemsOnStart;
        }
        if (!Game.IsLevelEditor) Flow.instance?.QueueAction(DataAsset.Copy(SwitchToMap));
        Flow.instance?.QueueAction(end);
        return LevelEndAction = end;
    }

    /// <summary>A level that can't go on gives the player back to the map.</summary>
    private void EndWithError(Exception? error)
    {
        if (error is not null) Logger.LogException(error, this);
        if (IsGameOver) return;
        IsGameOver = true;
        if (GameState?.IsWon() == true)
        {
            GameWon(GameState.Score, skip: true);
            return;
        }
        // Whoever waits for this board must not wait for ever.
        if (State == ControllerState.Initializing) State = ControllerState.WaitingForInput;
        BoardInitialized = true;
        EndLevel(LevelEndReason.Error, score: 0, movesLeft: 0, canShowPopups: true);
    }

    /// <summary>A fault in the steps ends the level instead of leaving it hanging.</summary>
    private IEnumerator RunOrEndLevel(IEnumerator steps)
    {
        var work = StartRoutine(steps);
        while (!work.IsDone) yield return null;
        if (work.Fault is not null) EndWithError(null);
    }

    private IEnumerator Play(Animations animation, bool hasMoves)
    {
        if (!InGameFullScreenAnimationController.instance.IsAlive()) yield break;
        InGameFullScreenAnimationController.instance.PlayAnimation(animation, Game.CurrentLevel, GameState!.Score, hasMoves);
        while (InGameFullScreenAnimationController.instance.IsAlive() && !InGameFullScreenAnimationController.instance.IsDone())
            yield return null;
    }

    private void DumpGameData() => Logger.Log(
        $"Level {Game.CurrentLevel} ended with data: nightmare={Game.IsNightmare}, coins={Game.HasCoins}, "
        + $"seed={Game.RandomSeed}, stellarField={StellarFieldUsed}, playerActivities={PlayerActivity}");
}
