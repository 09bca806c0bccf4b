namespace Noxa.Switcher;

/// <summary>Shows that a tap ends the last show, while the board allows it. The tap itself is the board's.</summary>
public sealed class GameSkipController : Component
{
    /// <summary>The cue.</summary>
    public SceneObject Skip = null!;

    public GameBoardController? GameBoard;

    protected override void Start() => Follow(GameBoard);

    protected override void OnDestroy() => Follow(null);

    private void OnSkipAllowed(bool allowed) => Skip.Active = allowed;

    private void Follow(GameBoardController? board)
    {
        if (GameBoard is not null)
        {
            GameBoard.OnSkipAllowed -= OnSkipAllowed;
            GameBoard.OnReload -= Follow;
        }
        GameBoard = board;
        if (Skip.IsAlive()) Skip.Active = false;
        if (board is null) return;
        board.OnSkipAllowed += OnSkipAllowed;
        board.OnReload += Follow;
    }
}
