/*
 * Feeds recorded actions through the same paths as live input: HandleInput calls Replay in a frame
 * that accepts moves, and each call plays one action and steps on to the next.
 */
using Noxa.Switcher;

namespace Noxa;

/// <summary>Plays a recorded level again, one action whenever the board would take the player's next one.</summary>
public sealed partial class GameBoardController
{
    /// <summary>All that the player has done, for <see cref="Game.PlayerActivity"/>.</summary>
    public string PlayerActivity => playerActivityRecorder.ToJSONString();

    private void Replay()
    {
        if (!BoardInitialized || playerActivityPlayback is not { } playback || !playback.HasPendingActivity()) return;
        if (playback.IsSwap())
        {
            // The first click selects the piece and the second swaps it with its neighbour, so
            // with nothing chosen beforehand two clicks make one move.
            OnPillowClicked(PieceViewAt(playback.GetFrom()));
            OnPillowClicked(PieceViewAt(playback.GetTo()));
        }
        else if (playback.IsHandGrabber()) ReplayBooster(BoosterType.Grabber, playback.GetFrom());
        else if (playback.IsTornado()) ReplayBooster(BoosterType.Shuffle, default);
        else if (playback.IsGoldMixture()) ReplayBooster(BoosterType.GoldMixture, GameBoard.Center[0]);
        else if (playback.IsStarBall()) ReplayBooster(BoosterType.StarBall, GameBoard.Center[0]);
        else if (playback.IsMagicTornado()) ReplayBooster(BoosterType.MagicTornado, playback.GetFrom());
        else if (playback.IsMagicWand()) ReplayBooster(BoosterType.Wand, playback.GetFrom());
        else Logger.LogWarning("This part of the recorded level can't be played again.", this);
        // Reached after an unknown action too, which would otherwise be tried again in each frame.
        playback.Next();
    }

    private void ReplayBooster(BoosterType type, Position cell)
    {
        GameBoard.ActivateBooster(type, cell, null);
        stepper.Wake();
    }

    /// <summary>
    /// An empty cell gives null, which OnPillowClicked ignores.
    /// </summary>
    private SceneObject? PieceViewAt(Position cell) =>
        GameBoard.GetPillowAtPosition(cell) is { } piece ? Elements.GetPillowForId(piece.Id) : null;
}
