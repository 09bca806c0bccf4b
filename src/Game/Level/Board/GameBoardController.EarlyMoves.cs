using System.Numerics;
using Noxa.Switcher;

namespace Noxa;

/// <summary>
/// Players drag before the last piece has come to rest: such a drag is marked, and counts as soon as the board can answer.
/// </summary>
public sealed partial class GameBoardController
{
    private const double PatienceForEarlyMoves = 1.5;

    private EarlyMove? earlyMove;

    /// <summary>Once a frame, whatever the board does.</summary>
    private void NoticeEarlyMove()
    {
        if (Input.GetMouseButtonDown(0))
        {
            earlyMove = null;
            startDragPosition = null;
            if (IsGameEnding || ActiveBooster is not null || Tutorial is { IsActive: true } || Input.IsPointerOverUI()) return;
            if (GameBoard.GetPillowAtPosition(CellAt(Input.mousePosition)) is not { } piece || !Element.CanSwap(piece)) return;
            earlyMove = new EarlyMove(piece, Input.mousePosition);
            SetActiveSelection(isTile: false, Elements.GetPillowForId(piece.Id));
        }
        else if (earlyMove is { } early)
        {
            if (Input.GetMouseButtonUp(0))
                earlyMove = early with { Way = Input.mousePosition - early.Start, ForgottenAt = Time.Now + PatienceForEarlyMoves };
            else if (Time.Now > early.ForgottenAt) ForgetEarlyMove();
        }
    }

    private void TakeEarlyMove()
    {
        if (earlyMove is not { } early) return;
        ForgetEarlyMove();
        // The piece may have fallen on, or be gone.
        if (!ReferenceEquals(GameBoard.GetPillowAtPosition(CellAt(early.Start)), early.Piece)) return;
        if (Elements.GetPillowForId(early.Piece.Id) is not { } pillow) return;
        startDragPosition = early.Start;
        Select(pillow);
        if (early.Way is { } way) Drag(way);
    }

    private void ForgetEarlyMove()
    {
        earlyMove = null;
        ResetSelection();
    }

    /// <param name="Piece">What the player has taken hold of.</param>
    /// <param name="Start">Where, on the stage.</param>
    private readonly record struct EarlyMove(Element Piece, Vector2 Start)
    {
        /// <summary>Known once the player has let go.</summary>
        public Vector2? Way { get; init; }

        public double ForgottenAt { get; init; } = double.MaxValue;
    }
}
