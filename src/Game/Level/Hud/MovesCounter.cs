/*
 * Compares the current game state's moves with the number last shown each frame and rewrites the
 * text only on a difference; without a state it shows 0.
 */
namespace Noxa;

/// <summary>The moves that are left.</summary>
public sealed class MovesCounter : Component
{
    public Text Text = null!;

    private int shown = -1;

    protected override void Update()
    {
        int moves = GameBoardController.GameState?.Moves ?? 0;
        if (moves == shown) return;
        shown = moves;
        Text.Value = moves.ToString();
    }
}
