using System.Collections;
using System.Numerics;
using Noxa.Assets;
using Noxa.Switcher;
using Noxa.Switcher.View;

namespace Noxa;

/// <summary>Turns taps and drags into swaps.</summary>
public sealed partial class GameBoardController
{
    /// <summary>A drag of this share of the screen's width is meant.</summary>
    private const float DragScale = 21.333334f;

    /// <summary>Only straight neighbours change places.</summary>
    private const float FarthestSwap = 1.05f;

    private float MinimalMovementDrag;
    private int lastInputFrame;

    /// <summary>Where the press took hold of a piece; none when it began elsewhere.</summary>
    private Vector2? startDragPosition;

    private SceneObject? previousPillowClicked;

    /// <summary>The cell in which it was tapped. Since then it may have fallen on.</summary>
    private Position chosenAt;

    /// <summary>Chosen until its neighbour, or it itself, was pressed: let go without a drag, that is the second tap.</summary>
    private SceneObject? firstTapped;

    /// <summary>The two pieces that a tutorial wants to be swapped.</summary>
    private List<SceneObject>? MoveWanted;

    /// <summary>One frame of the player's doings.</summary>
    /// <param name="boosterOnly">Only an armed booster may be used.</param>
    private void HandleInput(bool boosterOnly)
    {
        hangCheck?.InputTrigger();
        if (IsFalling || !CanMakeMove()) return;
        lastInputFrame = Time.FrameCount;
        Replay();
        UpdateLastHoveredElement();
        ShowTips();
        var pointer = Input.mousePosition;
        bool pressed = Input.GetMouseButtonDown(0);
        if (pressed) TakeFirstTap();
        else TakeEarlyMove();
        if (lastHovered.SceneObject.IsAlive() && pressed)
        {
            if (UseArmedBooster() || boosterOnly) return;
            if (lastHovered.CanSwap)
            {
                startDragPosition = pointer;
                TakeHold(lastHovered.SceneObject);
            }
        }
        // A flick may come to its end within the frame in which it gets far enough.
        if (boosterOnly || !previousPillowClicked.IsAlive() || !(Input.GetMouseButton(0) || Input.GetMouseButtonUp(0))) return;
        if (pressed && !lastHovered.CanSwap) ResetSelection();
        else if (startDragPosition is { } start) Follow(pointer - start);
    }

    /// <summary>What is pressed beside the chosen piece, or is that itself, may yet be dragged anywhere.</summary>
    private void TakeHold(SceneObject pillow)
    {
        SetActiveSelection(isTile: false, pillow);
        // Whoever taps a place twice doesn't mean what has fallen from it meanwhile.
        if (CellOf(pillow) == chosenAt && !ReferenceEquals(pillow, previousPillowClicked)) previousPillowClicked = null;
        if (previousPillowClicked.IsAlive() && MayBeDragged(previousPillowClicked, pillow))
            (firstTapped, previousPillowClicked, chosenAt) = (previousPillowClicked, pillow, CellOf(pillow));
        else
            OnPillowClicked(pillow);
    }

    /// <summary>A wanted move leaves the second piece no other way.</summary>
    private bool MayBeDragged(SceneObject chosen, SceneObject pillow) => ReferenceEquals(chosen, pillow)
        || MoveWanted is null && Position.Distance(CellOf(chosen), CellOf(pillow)) <= FarthestSwap;

    /// <summary>The pressed piece is held, or let go just now.</summary>
    private void Follow(Vector2 way)
    {
        // A gift may have come down on it meanwhile.
        if (CellOf(previousPillowClicked!) == Position.INVALID)
        {
            ResetSelection();
            return;
        }
        Go(StepOf(way), isOver: Input.GetMouseButtonUp(0));
    }

    /// <summary>Let go in place, the press is a tap.</summary>
    private void Go(Position step, bool isOver)
    {
        if (step != default || !isOver || !firstTapped.IsAlive())
        {
            Drag(step);
            return;
        }
        var second = previousPillowClicked;
        previousPillowClicked = firstTapped;
        OnPillowClicked(second);
    }

    /// <summary>A tap on a piece; drags and replays come here as well.</summary>
    public void OnPillowClicked(SceneObject? pillow)
    {
        if (IsFalling || !CanMakeMove() || !pillow.IsAlive()) return;
        if (!previousPillowClicked.IsAlive())
        {
            Select(pillow);
            return;
        }
        var to = CellOf(pillow);
        var from = CellOf(previousPillowClicked);
        if (Position.Distance(from, to) > FarthestSwap)
        {
            Select(pillow);
            return;
        }
        if (to != from) ClearTip();
        if (GameBoard.SwapWouldCauseMatch(from, to)) MakeMove(from, to, pillow);
        else if (GameBoard.SwapWouldActivateBooster(from, to)) FireByHand(from, to);
        else Refuse(from, to);
    }

    private void Drag(Position step)
    {
        var from = CellOf(previousPillowClicked!);
        var piece = GameBoard.GetPillowAtPosition(from);
        var neighbour = GameBoard.GetPillowAtPosition(from + step);
        // Not far enough yet: the piece stays selected.
        if (ReferenceEquals(neighbour, piece)) return;
        if (neighbour is null || !Element.CanSwap(neighbour, piece))
        {
            ResetSelection();
            return;
        }
        Elements.ClosePillowEyes(previousPillowClicked);
        var target = Elements.GetPillowForId(neighbour.Id);
        if (MoveWanted is null || target is not null && MoveWanted.Contains(target)) OnPillowClicked(target);
    }

    /// <summary>No hand draws straight lines: the longer side counts. Rows grow downwards, the pointer's way upwards.</summary>
    private Position StepOf(Vector2 way)
    {
        var (across, up) = (Math.Abs(way.X), Math.Abs(way.Y));
        if (Math.Max(across, up) <= MinimalMovementDrag) return default;
        return across > up ? new Position(way.X < 0 ? -1 : 1, 0) : new Position(0, way.Y > 0 ? -1 : 1);
    }

    private void MakeMove(Position from, Position to, SceneObject pillow)
    {
        playerActivityRecorder.AddSwap(from, to, false);
        ResetSelection();
        SoundController.Say(Sounds.Swap);
        GameBoard.MakeMove(from, to);
        var state = GameState!;
        state.Moved();
        MoveMade?.Invoke(state.Moves);
        GameBoard.MovesLeft(state.Moves);
        WakeBoard();
        Elements.ClearSuggestion();
        if (Tutorial.IsAlive())
        {
            Tutorial.MovesLeft(state.Moves);
            Tutorial.MovementInitiated();
        }
        Elements.ClosePillowEyes(pillow);
        if (!SuggestBoosterMoveTutorialCompleted) MovesSinceBoosterSuggestion++;
    }

    /// <summary>A booster on the board is swapped or tapped: that costs no move.</summary>
    private void FireByHand(Position from, Position to)
    {
        playerActivityRecorder.AddSwap(from, to, false);
        ResetSelection();
        SoundController.Say(Sounds.Swap);
        GameBoard.MakeMove(from, to);
        WakeBoard();
        if (SuggestBoosterMoveTutorialCompleted) return;
        SetTutorialDone(BoosterMoveTutorial);
        SuggestBoosterMoveTutorialCompleted = true;
    }

    /// <summary>Nothing would match: the pieces go there and back.</summary>
    private void Refuse(Position from, Position to)
    {
        playerActivityRecorder.AddSwap(from, to, true);
        ResetSelection();
        GameBoard.SwapPillows(from, to, true);
        GameBoard.SwapPillows(to, from, true);
        SoundController.Say(Sounds.SwapWrong);
        StartRoutine(ShakeHeads(PieceViewAt(from), PieceViewAt(to)));
    }

    private IEnumerator ShakeHeads(params SceneObject?[] pieces)
    {
        while (Elements.AreSwapingElementsUpdating) yield return null;
        foreach (var piece in pieces)
            if (piece.IsAlive()) AnimatedElementView.ApplyShake(piece.GetComponentInChildren<Animator>(), looped: false);
    }

    private void WakeBoard()
    {
        lastInputFrame = 0;
        matchSounds.StartAgain();
        // The same view may stand under the pointer afterwards, in another cell or for another element.
        ForgetHover();
        stepper.PlayerMoved();
    }

    private bool CanMakeMove() => GameState is { } state && (state.Moves != 0 || state.AllowNegativeMoves);

    private void Select(SceneObject pillow)
    {
        SoundController.Say(Sounds.PieceSelect);
        SetActiveSelection(isTile: false, pillow);
        previousPillowClicked = pillow;
        chosenAt = CellOf(pillow);
        firstTapped = null;
    }

    private Position CellOf(SceneObject pillow) => GameBoard.GetPillowPosition(Elements.GetPillowId(pillow));
}
