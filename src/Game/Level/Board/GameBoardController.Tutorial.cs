using Noxa.Switcher;

namespace Noxa;

/// <summary>While a tutorial runs, it decides what the player may do and when the board goes on.</summary>
public sealed partial class GameBoardController
{
    /// <summary>The player gives up the tutorial.</summary>
    public void ResetTutorialRequirements()
    {
        MoveWanted = null;
        Elements.ClearSuggestion();
        ResetSelection();
    }

    /// <summary>The move that the tutorial wants, else one that the board proposes.</summary>
    public Move? GetSuggestedMovePosition() => Tutorial is { IsActive: true, WantsMove: true } ? Tutorial.GetWantedMove() : GameBoard.GetSuggestedMove();

    /// <returns>Whether the frame belongs to the tutorial.</returns>
    private bool RunTutorial()
    {
        if (!Tutorial.IsAlive() || !Tutorial.HasLoadedTutorial)
        {
            TutorialIsFinished = true;
            return false;
        }
        if (!Tutorial.IsActive || GameState!.IsWon()) return false;
        TutorialIsFinished = false;
        return false;
    }
}
