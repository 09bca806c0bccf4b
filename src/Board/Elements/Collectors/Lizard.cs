namespace Noxa.Switcher;

/// <summary>Catches one bow after the other, whenever gold reaches it.</summary>
public sealed class Lizard
    : BigElement, ICollectorWithCollectionFinishNotification, IDependencyLocker, ITriggerOther, ITargetLock,
    INotifyGoldTileActivationEvenIfAlreadyCreated
{
    private bool canTrigger;
    private bool canBeRemoved;

    public int LockerCount { get; private set; }

    public Element? TargetLock { get; set; }

    public CollectorCategory CollectorCategory => CollectorCategory.SimpleCollector;

    public override bool[,] GetShape() => Shapes.Wide;

    public override bool CanBeRemoved() => canBeRemoved;

    public override bool ActivatedByGoldTile() => true;

    public ElementType GetCollectingType() => ElementType.Bow;

    public ElementColor GetCollectingColor() => ElementColor.None;

    public void CollectableTriggered(ElementData e)
    {
    }

    public void CollectToCollectorsFinished() => canBeRemoved |= WasNotified();

    public ElementType GetDependencyKeyType() => ElementType.Bow;

    public ElementColor GetDependencyKeyColor() => ElementColor.None;

    public void DependencyKeyCollected() => LockerCount = 0;

    public bool WasNotified() => LockerCount < 1;

    public void SetNumberOfDependencyLockers(int count) => LockerCount = count;

    public ElementType GetTriggeringType() => ElementType.Bow;

    public ElementColor GetTriggeringColor() => ElementColor.None;

    public bool CanTrigger() => canTrigger;

    public void ElementTriggered(ElementData e) => canTrigger = false;

    public bool UpdatesOnStableBoard() => false;

    public ElementType GetTargetElementType() => ElementType.Bow;

    public ElementColor GetTargetElementColor() => ElementColor.None;

    public void TargetCountNotification(int count)
    {
    }

    public bool ShouldImmediatelyUpdateTarget() => true;

    protected override void OnGoldTileCreated() => canTrigger = true;
}
