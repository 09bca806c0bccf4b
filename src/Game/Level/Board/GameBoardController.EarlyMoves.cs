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
            var firstTapped = FindFirstTapped(cell);
            if (earlyMove is not null) ForgetEarlyMove();
            startDragPosition = null;
            if (IsGameEnding || ActiveBooster is not null || Tutorial is { IsActive: true } || Input.IsPointerOverUI()) return;
            if (GameBoard.GetPillowAtPosition(cell) is not { } piece || !Element.CanSwap(piece)) return;
            earlyMove = new EarlyMove(piece, Input.mousePosition, firstTapped);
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

    /// <summary>What was tapped just before, beside this cell or on it, unless that was a second tap itself.</summary>
    private Element? FindFirstTapped(Position cell) => earlyMove is { FirstTapped: null } tap && tap.Step == default
        && Position.Distance(GameBoard.GetPillowPosition(tap.Piece.Id), cell) <= FarthestSwap ? tap.Piece : null;

    /// <param name="isPressed">The last press comes just now and is no longer early: only the tap before it was.</param>
    private void TakeEarlyMove(bool isPressed)
    {
        if (earlyMove is not { } early) return;
        earlyMove = null;
        if (early.FirstTapped is { } first && Elements.GetPillowForId(first.Id) is { } chosen) Select(chosen);
        if (isPressed) return;
        // The piece may have fallen on, or be gone.
        if (!ReferenceEquals(GameBoard.GetPillowAtPosition(CellAt(early.Start)), early.Piece)
            || Elements.GetPillowForId(early.Piece.Id) is not { } pillow)
        {
            ResetSelection();
            return;
        }
        startDragPosition = early.Start;
        TakeHold(pillow);
        Go(early.Step, early.IsOver);
    }

    private void ForgetEarlyMove()
    {
        earlyMove = null;
        ResetSelection();
    }

    /// <param name="piece">What the player has taken hold of.</param>
    /// <param name="start">Where, on the stage.</param>
    /// <param name="firstTapped">Changes places with the piece if that is only tapped.</param>
    private sealed class EarlyMove(Element piece, Vector2 start, Element? firstTapped)
    {
        public Element Piece { get; } = piece;

        public Vector2 Start { get; } = start;

        public Element? FirstTapped { get; } = firstTapped;

        /// <summary>None until the hand has gone far enough.</summary>
        public Position Step { get; set; }

        /// <summary>Known once the player has let go.</summary>
        public double ForgottenAt { get; set; } = double.MaxValue;

        public bool IsOver => ForgottenAt < double.MaxValue;
    }
}
