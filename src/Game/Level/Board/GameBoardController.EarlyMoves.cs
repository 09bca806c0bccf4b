using System.Numerics;
using Noxa.Switcher;

namespace Noxa;

/// <summary>
/// Players drag and tap before the last piece has come to rest: that is marked, and counts as soon as the board can answer, however long
/// that takes.
/// </summary>
public sealed partial class GameBoardController
{
    private static readonly Position[] Steps = [new(1, 0), new(-1, 0), new(0, 1), new(0, -1)];

    private EarlyMove? earlyMove;

    /// <summary>
    /// Whoever sees a popup, a lesson or the end has other things in mind afterwards. An armed booster takes the press itself.
    /// </summary>
    private bool TakesEarlyMoves => CanMakeMove() && IsQuitAllowed() && Tutorial is not { IsActive: true }
        && (ActiveBooster is null || BoosterUIController.IsBusy);

    /// <summary>Once a frame, whatever the board does.</summary>
    private void NoticeEarlyMove()
    {
        if (Input.GetMouseButtonDown(0)) BeginEarlyMove(CellAt(Input.mousePosition));
        else if (earlyMove is { } early && !(TakesEarlyMoves && early.IsPossible)) ForgetEarlyMove();
        else if (earlyMove is { IsHeld: true }) FollowEarlyMove(earlyMove);
    }

    private void BeginEarlyMove(Position cell)
    {
        var piece = GameBoard.GetPillowAtPosition(cell);
        var firstTap = FindFirstTap(cell, piece);
        if (earlyMove is not null) ForgetEarlyMove();
        startDragPosition = null;
        if (!Element.CanSwap(piece) || !TakesEarlyMoves || Input.IsPointerOverUI()) return;
        earlyMove = new EarlyMove(piece!, cell, Input.mousePosition, firstTap);
        LookAround(earlyMove);
        SetActiveSelection(isTile: false, Elements.GetPillowForId(piece!.Id));
    }

    /// <summary>
    /// The tap just before, if this one is on or beside its place, or where the marked piece has fallen to: they make a pair.
    /// </summary>
    private EarlyMove? FindFirstTap(Position cell, Element? piece)
    {
        if (earlyMove is not { IsHeld: false, Partner: null } tap) return null;
        bool isFollowed = ReferenceEquals(piece, tap.Piece) || Position.Distance(tap.Place, cell) > FarthestSwap;
        var from = isFollowed ? GameBoard.GetPillowPosition(tap.Piece.Id) : tap.Place;
        if (Position.Distance(from, cell) > FarthestSwap) return null;
        (tap.Step, tap.Partner) = (cell - from, piece);
        return tap;
    }

    private void FollowEarlyMove(EarlyMove early)
    {
        var step = StepOf(Input.mousePosition - early.Start);
        if (step != default)
        {
            // As on a board at rest, the first way that is far enough counts, not where the hand ends up.
            (early.IsHeld, early.Step, early.Partner) = (false, step, early.Around[Array.IndexOf(Steps, step)]);
            if (!Element.CanSwap(early.Partner)) ForgetEarlyMove();
        }
        else if (Input.GetMouseButtonUp(0))
        {
            early.IsHeld = false;
            earlyMove = early.FirstTap ?? early;
        }
        else if (!Input.GetMouseButton(0))
        {
            // The window has taken it out of the hand.
            ForgetEarlyMove();
        }
        else if (Input.mousePosition == early.Hand)
        {
            LookAround(early);
        }
        early.Hand = Input.mousePosition;
    }

    /// <summary>
    /// A hand means what lies beside the piece as it sets off, not what has come there before it is far enough. It may rest on its way.
    /// </summary>
    private void LookAround(EarlyMove early)
    {
        var cell = GameBoard.GetPillowPosition(early.Piece.Id);
        for (int i = 0; i < Steps.Length; i++) early.Around[i] = GameBoard.GetPillowAtPosition(cell + Steps[i]);
    }

    /// <summary>The board is at rest, and takes a drag as two taps.</summary>
    private void TakeEarlyMove()
    {
        if (earlyMove is not { IsHeld: false } early) return;
        earlyMove = null;
        var pillow = FindHeld(early);
        if (pillow is null || early.Partner is not null) ResetSelection();
        if (pillow is null) return;
        TakeHold(pillow);
        if (early.Partner is { } partner && Elements.GetPillowForId(partner.Id) is { } neighbour) TakeHold(neighbour);
        Go(default, isOver: true);
        chosenAt = early.Place;
    }

    /// <summary>The second of two taps comes only now that the board is at rest.</summary>
    private void TakeFirstTap()
    {
        if (earlyMove?.FirstTap is { } first && FindHeld(first) is { } chosen) Select(chosen);
        earlyMove = null;
    }

    /// <summary>The two may have fallen on together. But nobody means a newcomer, nor what has come apart.</summary>
    private SceneObject? FindHeld(EarlyMove early)
    {
        var cell = GameBoard.GetPillowPosition(early.Piece.Id);
        bool isMeant = Element.CanSwap(GameBoard.GetPillowAtPosition(cell)) && (early.Partner is null
            || Element.CanSwap(early.Partner) && ReferenceEquals(GameBoard.GetPillowAtPosition(cell + early.Step), early.Partner));
        return isMeant ? Elements.GetPillowForId(early.Piece.Id) : null;
    }

    private void ForgetEarlyMove()
    {
        earlyMove = null;
        ResetSelection();
    }

    /// <param name="piece">What the player has taken hold of.</param>
    /// <param name="place">Where it lay then.</param>
    /// <param name="start">Where the hand was, on the stage.</param>
    /// <param name="firstTap">Counts in place of this if this is only a tap, too.</param>
    private sealed class EarlyMove(Element piece, Position place, Vector2 start, EarlyMove? firstTap)
    {
        public Element Piece { get; } = piece;

        public Position Place { get; } = place;

        public Vector2 Start { get; } = start;

        /// <summary>Where it was a frame ago.</summary>
        public Vector2 Hand { get; set; } = start;

        public EarlyMove? FirstTap { get; } = firstTap;

        /// <summary>What lay beside it, step by step, when the hand set off.</summary>
        public Element?[] Around { get; } = new Element?[Steps.Length];

        /// <summary>Neither far enough yet nor let go.</summary>
        public bool IsHeld { get; set; } = true;

        /// <summary>From the piece to its partner.</summary>
        public Position Step { get; set; }

        /// <summary>None after a single tap.</summary>
        public Element? Partner { get; set; }

        /// <summary>
        /// Both pieces are still there. A single tap waits for the second all the same, or that would count for itself.
        /// </summary>
        public bool IsPossible => Partner is null || Piece.IsPresent() && Partner.IsPresent();
    }
}
