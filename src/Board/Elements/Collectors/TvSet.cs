/*
 * Collectors whose food is set by the level. TvSet adds search order and the amount left to
 * EaterBase, Computer holds collecting back until it has been activated, and AdjustTvSet collects
 * nothing itself but turns into a TvSet with the values it was given.
 */
namespace Noxa.Switcher;

/// <summary>Collects whatever the level shows on it.</summary>
public class TvSet : EaterBase, ICollectorWithSearchOrder, ICollectorWithExposedAmount
{
    public override CollectorCategory CollectorCategory => CollectorCategory.TVCollector;

    /// <summary>
    /// Colour matters only for pieces; for other food the given colour is ignored.
    /// </summary>
    public override ElementColor GetCollectingColor() => CollectsPieces ? DependencyElementColor : ElementColor.None;

    public virtual ElementSearchOrder GetSearchOrder() => CollectsPieces ? ElementSearchOrder.Normal : ElementSearchOrder.Reversed;

    public virtual ElementType GetCollectorTypeToCompare() => ElementType.TvSet;

    public virtual int GetCollectingAmountLeft() => (int)TriggerCount.Left();

    private bool CollectsPieces => DependencyElementType == ElementType.Pillow;
}

/// <summary>A TV set that three gold tiles have to start first.</summary>
public sealed class Computer : TvSet, IStrictAmountCollector, INotifyGoldTileActivationEvenIfAlreadyCreated
{
    private bool isReadyToCollect;

    public ElementTriggerCount ActivationsTriggerCount { get; } = new(3);

    public override bool ActivatedByGoldTile() => !ActivationsTriggerCount.IsCompleted();

    /// <summary>
    /// True while the computer is still off, which keeps elements away from it. Once it is ready
    /// this stays false.
    /// </summary>
    public bool IsDoneCollecting() => !isReadyToCollect;

    protected override void OnGoldTileCreated() => ActivationsTriggerCount.Increment(1);

    /// <summary>
    /// The third gold tile only completes the count; collecting opens at the next collection step.
    /// </summary>
    protected override void OnCollectionStep() => isReadyToCollect |= ActivationsTriggerCount.IsCompleted();
}

/// <summary>A TV set without a picture: matches beside it tune it in.</summary>
public sealed class AdjustTvSet(ElementType elType, ElementColor elColor, int toCollect)
    : BigElement, IReplaceable, IFakeCollectorWithExposedAmount
{
    public int AdjustTriggerCount { get; private set; } = 3;

    public bool Adjusted { get; private set; }

    public override bool[,] GetShape() => Shapes.Square;

    public override bool CanBeRemoved() => Adjusted;

    public override bool ActivatedByNeighbour() => true;

    public bool ShouldReplace() => Adjusted;

    public ElementType GetReplacementType() => ElementType.TvSet;

    public ElementColor GetReplacementColor() => ElementColor.None;

    public void Replaced(Element element)
    {
        // The cast relies on GetReplacementType: another kind of element would throw.
        var tvSet = (TvSet)element;
        tvSet.DependencyElementType = elType;
        tvSet.DependencyElementColor = elColor;
        tvSet.NeededTriggerCount = toCollect;
        // Sets the counter as well as the need, so the result is the same whether OnInit of the
        // new set runs before or after this.
        tvSet.TriggerCount = new(toCollect);
    }

    public int GetCollectingAmountLeft() => toCollect;

    public ElementType GetCollectingType() => elType;

    protected override void OnNeighbouringCombinationsMatched(int combinationsCount, int triggeredNeighbours)
    {
        // Counts neighbours, not combinations, so it can jump past zero: two and two take it from
        // 3 to 1 to -1, hence the test for less than 1.
        AdjustTriggerCount -= triggeredNeighbours;
        Adjusted |= AdjustTriggerCount < 1;
    }
}
