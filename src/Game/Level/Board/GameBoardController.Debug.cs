using Noxa.Switcher;

namespace Noxa;

/// <summary>What cheats and test tools do to a running level.</summary>
public sealed partial class GameBoardController
{
    /// <summary>The board has taken the player's input in the last frame, and nothing has begun to move since.</summary>
    public bool IsAwaitingMove =>
        Time.FrameCount - lastInputFrame <= 1 && BoardInitialized && !IsBusy && State == ControllerState.WaitingForInput;

    public void DebugWinGame(int score)
    {
        GameState!.DebugWinGame(score);
        stepper.Wake();
    }

    public void DebugLoseGame(LevelEndReason reason)
    {
        if (reason == LevelEndReason.NoMoreMatches) State = ControllerState.NoPossibleMoves;
        else GameState!.DebugLoseGame();
        stepper.Wake();
    }

    public void DebugSetMovesRemaining(int moves)
    {
        GameState!.Moves = Math.Max(moves, 0);
        OutOfMovesShown = false;
        if (Tutorial.IsAlive()) Tutorial.MovesLeft(GameState.Moves);
        GameBoard.MovesLeft(GameState.Moves);
    }

    public void DebugAddCoins(int amount) => GameState!.DebugAddCoins(amount);

    public void DebugAddSpecialItems(int amount) => GameState!.DebugAddSpecialItems(amount);

    public int DebugGetCoins() => GameState!.Coins;

    public int DebugGetSpecialItems() => GameState!.SpecialItems;
}
