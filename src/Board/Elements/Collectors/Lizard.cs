/*
 * Follows its partner, the bow, by a locker count and leaves once that is zero and a collection
 * has finished. Gold arms it through canTrigger, and ElementTriggered disarms it until the next
 * gold.
 */
namespace Noxa.Switcher;

/// <summary>Catches one bow after the other, whenever gold reaches it.</summary>
public sealed class Lizard
    : BigElement, ICollectorWithCollectionFinishNotification, IPartnered, INotifyGoldTileActivationEvenIfAlreadyCreated
{
    private bool canTrigger;
    private bool canBeRemoved;

    public ElementType Partner => ElementType.Bow;

    public int LockerCount { get; private set; }

    public Element? TargetLock { get; set; }

    public CollectorCategory CollectorCategory => CollectorCategory.SimpleCollector;

    public override bool[,] GetShape() => Shapes.Wide;

    public override bool CanBeRemoved() => canBeRemoved;

    public override bool ActivatedByGoldTile() => true;

    public ElementType GetCollectingType() => Partner;

    public ElementColor GetCollectingColor() => ElementColor.None;

    /// <summary>
    /// Nothing to count: progress comes from LockerCount alone.
    /// </summary>
    public void CollectableTriggered(ElementData e)
    {
    }

    public void CollectToCollectorsFinished() => canBeRemoved |= WasNotified();

    public void DependencyKeyCollected() => LockerCount = 0;

    /// <summary>
    /// Zero is also the starting value, so the count has to be set before the first
    /// CollectToCollectorsFinished, or that call would already make it removable.
    /// </summary>
    public bool WasNotified() => LockerCount < 1;

    public void SetNumberOfDependencyLockers(int count) => LockerCount = count;

    public bool CanTrigger() => canTrigger;

    public void ElementTriggered(ElementData e) => canTrigger = false;

    protected override void OnGoldTileCreated() => canTrigger = true;
}
