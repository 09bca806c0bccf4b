namespace Noxa.Switcher;

/// <summary>Hops to the next place of one kind after enough hits and generates where it lands. It leaves from the last such place.</summary>
public abstract class HoppingGenerator(ElementType landingPlace, ElementType product, int amount, float hits)
    : HitGenerator(new(product, amount)), IStateGenerator, IEagerMover, IMovableOnElements
{
    private bool isAtLastPlace;

    public ElementTriggerCount ActivationCount { get; } = new(hits);

    public int GenerationCount => Generation.Amount;

    public bool WantsToMove { get; set; }

    public ElementType GetElementType() => landingPlace;

    public ElementColor GetElementColor() => ElementColor.None;

    public void NoMoreElementsToMoveOn() => isAtLastPlace = true;

    public virtual void MoveIsNotPossible()
    {
        ActivationCount.ResetCurrent(true);
        WantsToMove = false;
    }

    void IMovable.Moved() => (WantsToMove, Generation.Ready) = (false, true);

    bool IMovable.IsDestroyingGoldTileAfterMovement() => false;

    void IGenerator.Generated()
    {
        Generation.Completed();
        if (isAtLastPlace) Generation.Retire();
        ActivationCount.ResetCurrent(true);
    }

    protected void Hit()
    {
        ActivationCount.Increment(1);
        WantsToMove |= ActivationCount.IsCompleted();
    }
}
