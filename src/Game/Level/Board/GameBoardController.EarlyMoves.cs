using System.Numerics;
using Noxa.Switcher;

namespace Noxa;

/// <summary>
/// Players drag and tap before the last piece has come to rest: that is marked, and counts as soon as the board can answer.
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
            var cell = CellAt(Input.mousePosition);
            var firstTap = FindFirstTap(cell);
            if (earlyMove is not null) ForgetEarlyMove();
            startDragPosition = null;
            if (IsGameEnding || ActiveBooster is not null || Tutorial is { IsActive: true } || Input.IsPointerOverUI()) return;
            if (GameBoard.GetPillowAtPosition(cell) is not { } piece || !Element.CanSwap(piece)) return;
            earlyMove = new EarlyMove(piece, Input.mousePosition, firstTap);
            SetActiveSelection(isTile: false, Elements.GetPillowForId(piece.Id));
        }
        else if (earlyMove is { } early)
        {
            bool isOver = Input.GetMouseButtonUp(0);
            // As on a board at rest, the first way that is far enough counts, not where the hand ends up.
            if (early.Step == default && (isOver || Input.GetMouseButton(0))) early.Step = StepOf(Input.mousePosition - early.Start);
            if (isOver) early.ForgottenAt = Time.UnscaledNow + PatienceForEarlyMoves;
            else if (Time.UnscaledNow > early.ForgottenAt) ForgetEarlyMove();
        }
    }

    /// <summary>The tap just before, beside this cell or on it, unless that was a second one itself.</summary>
    private EarlyMove? FindFirstTap(Position cell) => earlyMove is { FirstTap: null } tap && tap.Step == default
        && Position.Distance(CellAt(tap.Start), cell) <= FarthestSwap ? tap : null;

    /// <param name="isPressed">The last press comes just now and is no longer early: only the tap before it was.</param>
    private void TakeEarlyMove(bool isPressed)
    {
        if (earlyMove is not { } early) return;
        earlyMove = null;
        if (early.FirstTap is { } first && FindHeld(first) is { } chosen) Select(chosen);
        if (isPressed) return;
        if (FindHeld(early) is not { } pillow)
        {
            ResetSelection();
            return;
        }
        startDragPosition = early.Start;
        TakeHold(pillow);
        Go(early.Step, early.IsOver);
    }

    /// <summary>The piece may have fallen on, or be gone: nobody means it any more.</summary>
    private SceneObject? FindHeld(EarlyMove early) => ReferenceEquals(GameBoard.GetPillowAtPosition(CellAt(early.Start)), early.Piece)
        ? Elements.GetPillowForId(early.Piece.Id) : null;

    private void ForgetEarlyMove()
    {
        earlyMove = null;
        ResetSelection();
    }

    /// <param name="piece">What the player has taken hold of.</param>
    /// <param name="start">Where, on the stage.</param>
    /// <param name="firstTap">What that took hold of changes places with the piece if this is only a tap, too.</param>
    private sealed class EarlyMove(Element piece, Vector2 start, EarlyMove? firstTap)
    {
        public Element Piece { get; } = piece;

        public Vector2 Start { get; } = start;

        public EarlyMove? FirstTap { get; } = firstTap;

        /// <summary>None until the hand has gone far enough.</summary>
        public Position Step { get; set; }

        /// <summary>Known once the player has let go.</summary>
        public double ForgottenAt { get; set; } = double.MaxValue;

        public bool IsOver => ForgottenAt < double.MaxValue;
    }
}
