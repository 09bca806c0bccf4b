namespace Noxa.Switcher;

/// <summary>Stretches its arm by one cell with every gold tile until it can pierce an oil barrel.</summary>
public sealed class OilRobot(Direction direction)
    : GoldHitGenerator(new(ElementType.InvisibleBlocker)), IToElementGenerator, IDestoryBeforeLandingGenerator, IGenerateAfterSwappables
{
    public Direction Direction { get; } = direction;

    /// <summary>Something was in the way of the arm.</summary>
    public bool GenerationWasInterrupted { get; private set; }

    public Direction GetDirection() => Direction;

    public ElementType GetNeededElementType() => ElementType.OilBarrel;

    public ElementColor GetNeededElementColor() => ElementColor.None;

    public void ReachedEnd() => Generation.Retire();

    public void WasInterrupted()
    {
        Generation.Ready = false;
        GenerationWasInterrupted = true;
    }

    public ElementType GetTriggeringType() => ElementType.OilBarrel;

    public ElementColor GetTriggeringColor() => ElementColor.None;

    public void ElementTriggered(ElementData e)
    {
    }

    /// <summary>It fires by reaching the barrel, never from afar.</summary>
    public bool CanTrigger() => false;

    public bool UpdatesOnStableBoard() => false;

    protected override void OnCollectionStep() => GenerationWasInterrupted = false;
}
