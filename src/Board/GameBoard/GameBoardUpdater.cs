namespace Noxa.Switcher;

/// <summary>Settles a board at once, without any view: falls, refills and collects until nothing happens any more.</summary>
/// <param name="logError">Hears when the board does not come to rest.</param>
public sealed class GameBoardUpdater(Action<string> logError)
{
    public const int MaxAllowedUpdateLoopsWithoutMove = 100;

    private GameBoard? board;
    private bool wasCollecting;

    public void AttachToBoard(GameBoard gameBoard)
    {
        board = gameBoard;
        board.OnElementsCollected += _ => wasCollecting = true;
    }

    public void UpdateBoardState()
    {
        if (board is null) return;
        for (int loop = 0; loop < MaxAllowedUpdateLoopsWithoutMove; loop++)
        {
            if (board.PillowsStillFalling())
            {
                board.MovePillows();
                board.SpawnNewPillows();
                continue;
            }
            wasCollecting = false;
            board.CollectMatches();
            if (!wasCollecting) return;
        }
        logError("Exceeded max loop limit for board update!");
    }
}
