/*
 * Base of the eaters, driven by a counter and a latch. The fields are written from outside, OnInit
 * makes the counter from them, and each element taken raises it. Once IsFull is set it stays set,
 * makes the eater removable and ends its blocking of new tiles.
 */
namespace Noxa.Switcher;

/// <summary>Eats elements of one kind until it has had enough.</summary>
public class EaterBase : BigElement, ICollectorWithCollectionFinishNotification
{
    public int NeededTriggerCount;
    public ElementType DependencyElementType;
    public ElementColor DependencyElementColor;

    public ElementTriggerCount TriggerCount { get; set; } = new(0);

    protected bool IsFull { get; private set; }

    public virtual CollectorCategory CollectorCategory => CollectorCategory.SimpleCollector;

    public override bool[,] GetShape() => Shapes.Square;

    public override bool CanBeRemoved() => IsFull;

    public override bool IsBlockingTilesCreation() => !CanBeRemoved();

    public virtual ElementType GetCollectingType() => DependencyElementType;

    public virtual ElementColor GetCollectingColor() => DependencyElementColor;

    /// <summary>Who eats pieces takes all of the step; everybody else stops when full.</summary>
    public virtual void CollectableTriggered(ElementData e)
    {
        TriggerCount.Increment(1);
        IsFull |= TriggerCount.IsCompleted() && DependencyElementType != ElementType.Pillow;
    }

    public virtual int GetRequiredAmount() => (int)TriggerCount.Needed;

    /// <summary>
    /// For pieces the count is checked only here, so with a need of 10 a step may bring 12 before
    /// the eater is full.
    /// </summary>
    public virtual void CollectToCollectorsFinished() =>
        IsFull |= TriggerCount.IsCompleted() && DependencyElementType == ElementType.Pillow;

    protected override void OnInit() => TriggerCount = new(NeededTriggerCount);
}
