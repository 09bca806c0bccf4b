/*
 * Takes a booster from the button press to its effect. ActivateBooster puts an armed booster back,
 * arms a selectable one or passes the rest to FireAtOnce; an armed one then waits for a press on
 * the board in UseArmedBooster, or for ConfirmBoosterActivation. The shots come together in Fire,
 * which starts the booster on the board and consumes the product. HandleBoosters shows the effect,
 * and OnBoosterFinishAnimating disarms through ResetBoosterSelection. ActiveBooster carries the
 * state between these steps, next to the selection that BoosterUIController keeps.
 */
using Noxa.Assets;
using Noxa.Switcher;
using Noxa.Switcher.View;

namespace Noxa;

/// <summary>Boosters that the player fires: at once, or aimed with the next press.</summary>
public sealed partial class GameBoardController
{
    /// <summary>
    /// The shuffle's way to the middle and its way back take this long each.
    /// </summary>
    private const float ShuffleTime = 0.3f;
    /// <summary>
    /// Measured in unscaled time: with a return at 10.0, HasYetToAim holds for an armed booster
    /// until just before 10.6. The initial minus infinity of cameBackAt makes the difference
    /// infinite, so nothing is held back then.
    /// </summary>
    private const double SecondsToAim = 0.6;

    /// <summary>Since then no popup lies over the board, and the player isn't in another window.</summary>
    private double cameBackAt = double.NegativeInfinity;

    /// <summary>Armed or at work.</summary>
    private BoosterHolder? ActiveBooster;

    /// <summary>
    /// Whoever clicks on a price once more than it takes, or on the board to come back to its window, doesn't aim what is armed by then.
    /// </summary>
    private bool HasYetToAim => ActiveBooster is not null && Time.UnscaledNow - cameBackAt < SecondsToAim;

    /// <summary>A booster button was pressed.</summary>
    public void ActivateBooster(BoosterHolder booster)
    {
        // Checked before the tests for tutorial, busy board and stock, so an armed booster can be
        // put back even when it couldn't be armed now.
        if (booster.IsSelectable && BoosterUIController.CurrentActiveBooster == booster.BoosterType)
        {
            SoundController.Say(Sounds.BoosterPutBack);
            ResetBoosterSelection();
            return;
        }
        if (Tutorial is { IsActive: true, WantsAnyMove: true }) return;
        // Runs before the remaining checks, so a press that is turned down below still clears the
        // marks on the board.
        ResetHoverAndSelection();
        Switcher.Debug.Assert(booster.BoosterType != BoosterType.None);
        if (BoosterUIController.IsBusy || State != ControllerState.WaitingForInput) return;
        if (AmountOf(booster.Product) < 1 && !Game.IsLevelEditor) return;
        ActiveBooster = booster;
        if (IsBoosterTutorial) Tutorial!.BoosterButtonClicked();
        // A selectable booster is just armed here: nothing is consumed until it is fired, so
        // putting it back costs nothing.
        if (booster.IsSelectable)
        {
            BoosterUIController.BoosterUISelection(booster);
            ResetSelection();
            return;
        }
        FireAtOnce(booster);
    }

    /// <summary>The player confirms an armed star ball.</summary>
    public void ConfirmBoosterActivation()
    {
        // The star ball needs no target, so a confirmation is enough to fire it; HasYetToAim holds
        // back one that comes too soon after the return to the board.
        if (BoosterUIController.IsBusy || IsBusy || BoosterUIController.CurrentActiveBooster != BoosterType.StarBall
            || ActiveBooster is null || HasYetToAim)
            return;
        FireStarBall(ActiveBooster);
    }

    bool IStepBack.StepBack()
    {
        // False leaves the booster state as it is: nothing selectable is armed, or the booster UI
        // is still busy.
        if (ActiveBooster is not { IsSelectable: true } armed || BoosterUIController.IsBusy) return false;
        // As with a second press on its button.
        ActivateBooster(armed);
        return true;
    }

    /// <summary>Disarms whatever is armed.</summary>
    public void ResetBoosterSelection()
    {
        if (ActiveBooster is null) return;
        // The board needs the type, so this comes before ActiveBooster is cleared.
        GameBoard.ResetBooster(ActiveBooster.BoosterType);
        ActiveBooster = null;
        // What it was aimed at is still marked.
        ResetHoverAndSelection();
        BoosterUIController.ResetController();
    }

    private void FireAtOnce(BoosterHolder booster)
    {
        var center = GameBoard.Center[0];
        switch (booster.BoosterType)
        {
            case BoosterType.Shuffle:
                playerActivityRecorder.AddTornado();
                Fire(booster.Product, BoosterType.Shuffle, default);
                break;
            case BoosterType.GoldMixture when GameBoard.IsBoosterActivationPossible(BoosterType.GoldMixture, center):
                playerActivityRecorder.AddGoldMixture();
                Fire(booster.Product, BoosterType.GoldMixture, center);
                break;
            case BoosterType.StarBall when GameBoard.IsBoosterActivationPossible(BoosterType.StarBall, center):
                BoosterUIController.BoosterUISelection(booster);
                FireStarBall(booster);
                break;
            // Reached when the board refused in the guarded cases above: the booster is disarmed
            // and nothing is consumed.
            case BoosterType.GoldMixture or BoosterType.StarBall:
                ResetBoosterSelection();
                break;
            // These need a target, so they are selected here and fired by UseArmedBooster.
            case BoosterType.Wand or BoosterType.MagicTornado:
                BoosterUIController.BoosterUISelection(booster);
                break;
            default:
                throw new NotImplementedException($"Booster {booster.BoosterType} is not implemented!");
        }
    }

    /// <summary>A press on the board while a booster is armed.</summary>
    /// <returns>Whether the press was the booster's.</returns>
    private bool UseArmedBooster()
    {
        if (ActiveBooster is not { } booster) return false;
        var (element, cell) = (lastHovered.Element, lastHovered.Position);
        bool holdsBack = Tutorial is { IsActive: true, WantsMove: true };
        switch (BoosterUIController.CurrentActiveBooster)
        {
            // A press that misses a valid target is still the booster's: nothing is fired, it
            // stays armed, and the method goes on to return true. A wand target suits both types,
            // while the tornado may also take cells that the board allows for it.
            case BoosterType.Wand or BoosterType.MagicTornado:
                if (element is not null && !holdsBack && (IsWandTarget(element, cell)
                    || booster.BoosterType == BoosterType.MagicTornado
                        && GameBoard.IsBoosterActivationPossible(BoosterType.MagicTornado, cell)))
                {
                    if (booster.BoosterType == BoosterType.Wand) playerActivityRecorder.AddMagicWand(cell);
                    else playerActivityRecorder.AddMagicTornado(cell);
                    FireArmed(booster.Product, booster.BoosterType, cell);
                }
                break;
            // Where the press landed doesn't matter, as the star ball is fired at the centre.
            case BoosterType.StarBall:
                FireStarBall(booster);
                break;
            case BoosterType.Grabber:
                if (Element.CanBeGrabbed(element) && !holdsBack)
                {
                    playerActivityRecorder.AddHandGrabber(cell);
                    FireArmed(ProductId.GrabberHand, BoosterType.Grabber, cell);
                }
                break;
            default:
                return false;
        }
        // A wanted move that begins and ends on the same cell is a single press, so the press just
        // handled counts for the tutorial.
        if (Tutorial is { IsActive: true, HasWantedMove: true } && Tutorial.GetWantedMove() is { } wanted && wanted.From == wanted.To)
            Tutorial.MovementInitiated();
        return true;
    }

    private void FireStarBall(BoosterHolder booster)
    {
        playerActivityRecorder.AddStarBall();
        FireArmed(booster.Product, BoosterType.StarBall, GameBoard.Center[0]);
    }

    private void FireArmed(ProductId product, BoosterType type, Position cell)
    {
        ResetHoverAndSelection();
        Fire(product, type, cell);
    }

    private void Fire(ProductId product, BoosterType type, Position cell)
    {
        // The product is consumed last, after the call to the board; an exception from the board
        // would leave the stock untouched.
        GameBoard.ActivateBooster(type, cell, null);
        stepper.Wake();
        matchSounds.StartAgain();
        Consume(product);
    }

    private void ResetHoverAndSelection()
    {
        ForgetHover();
        ResetSelection();
    }

    /// <summary>A booster takes effect on the board: first it is shown.</summary>
    private void HandleBoosters(Element? boosterElement, Element? activatedElement, Position position, BoosterType boosterType)
    {
        var cell = Elements.BoardCoordinateTo3DPosition(position) with { Z = Elements.GetZInFrontOfMask() };
        switch (boosterType)
        {
            // Uses the place where the piece is seen now, which can differ from its cell, and
            // keeps the depth in front of the mask.
            case BoosterType.Grabber:
                if (activatedElement is not null && Elements.GetPillowForId(activatedElement.Id) is { } grabbed)
                    cell = grabbed.Transform.LocalPosition with { Z = cell.Z };
                BoosterUIController.BoosterUIActivation(boosterType, activatedElement, cell);
                break;
            case BoosterType.Shuffle:
                GatherInTheMiddle();
                BoosterUIController.BoosterUIActivation(boosterType, activatedElement, GetCenter(local: true));
                break;
            case BoosterType.GoldMixture or BoosterType.StarBall:
                BoosterUIController.BoosterUIActivation(boosterType, activatedElement, GetCenter(local: true));
                break;
            // With a view to start from, the wand moves from there to the cell; without one the
            // next case shows it at the cell.
            case BoosterType.Wand when boosterElement is not null && Elements.GetPillowForId(boosterElement.Id) is { } start:
                BoosterUIController.BoosterUIActivationWithMovement(boosterType, activatedElement, cell, start.Transform.LocalPosition);
                break;
            case BoosterType.Wand or BoosterType.MagicTornado:
                BoosterUIController.BoosterUIActivation(boosterType, activatedElement, cell);
                break;
            case BoosterType.Dynamite or BoosterType.Bomb:
                BoosterUIController.BoosterUIActivation(boosterType, activatedElement, cell);
                if (activatedElement is not null) (Elements.GetElementView(activatedElement.Id) as BoosterView)?.OnBoosterActivation();
                break;
        }
        if (Tutorial is { IsActive: true, WantsBooster: true } && Tutorial.GetWantedBooster() == boosterType) Tutorial.BoosterUsed();
        Elements.ClearSuggestion();
    }

    private void OnBoosterFinishAnimating(BoosterType boosterType, Element? element)
    {
        if (boosterType == BoosterType.Shuffle) SpreadFromTheMiddle();
        ResetBoosterSelection();
    }

    private void GatherInTheMiddle()
    {
        var center = GetCenter(local: true);
        ForEachPiece((pillow, cell) =>
        {
            Elements.SetPillowPositionToAnimate(
                new GameBoardElements.Movement(pillow, cell, pillow.Transform.LocalPosition, center) { Time = ShuffleTime });
            // A cage lets go of its piece for the flight; SpreadFromTheMiddle gives it one again
            // on landing.
            CageAt(cell)?.UnSetElementInCage();
        });
    }

    private void SpreadFromTheMiddle()
    {
        var center = GetCenter(local: true);
        SoundController.Say(Sounds.PiecesShuffled);
        // The cells are asked for anew, so after a shuffle the pieces fly from the middle to the
        // places that the board gives them now.
        ForEachPiece((pillow, cell) =>
        {
            Elements.SetPillowPositionToAnimate(
                new GameBoardElements.Movement(pillow, cell, center, Elements.BoardCoordinateTo3DPosition(cell))
                {
                    Time = ShuffleTime,
                    // A cover that took it earlier would carry it where it flies past.
                    OnMovementCompleted = () => CageAt(cell)?.SetElementInCage(pillow.GetComponent<PillowView>()),
                });
        });
    }

    private void ForEachPiece(Action<SceneObject, Position> act)
    {
        // An element without a view is passed over.
        foreach (var element in GameBoard.GetAllElementsOfType(ElementType.Pillow, true, true, false))
            if (Elements.GetPillowForId(element.Id) is { } pillow) act(pillow, GameBoard.GetPillowPositionForSpawn(element.Id));
    }

    /// <summary>
    /// Null when the cell holds no cage or the cage has no view of its kind.
    /// </summary>
    private CageElementView? CageAt(Position cell) =>
        PieceAt(cell.x, cell.y) is CageElement cage ? Elements.GetElementView(cage.Id) as CageElementView : null;
}
