/*
 * Counts hits and asks to move once there are enough. Subclasses call Hit; the move then ends in
 * Moved or MoveIsNotPossible, and both call Rest here, which clears the wish and the count for the
 * next hop.
 */
namespace Noxa.Switcher;

/// <summary>Hops to the next place of one kind after enough hits.</summary>
public abstract class Hopper(ElementType landingPlace, float hits) : Element, IEagerMover, IMovableOnElements
{
    public ElementTriggerCount ActivationCount { get; } = new(hits);

    public bool WantsToMove { get; set; }

    /// <summary>Nowhere is left to go.</summary>
    protected bool IsAtLastPlace { get; private set; }

    public override bool CanBeRemoved() => IsAtLastPlace;

    public ElementType GetElementType() => landingPlace;

    public virtual ElementColor GetElementColor() => ElementColor.None;

    public void NoMoreElementsToMoveOn() => IsAtLastPlace = true;

    public virtual void MoveIsNotPossible() => Rest();

    public virtual void Moved() => Rest();

    public bool IsDestroyingGoldTileAfterMovement() => false;

    protected void Hit()
    {
        ActivationCount.Increment(1);
        // Or-ing keeps a wish that is already set, even if the count says otherwise.
        WantsToMove |= ActivationCount.IsCompleted();
    }

    protected void Rest()
    {
        WantsToMove = false;
        ActivationCount.ResetCurrent(true);
    }
}
