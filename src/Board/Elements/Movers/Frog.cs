/*
 * Keeps two separate states: whether the frog can take a candy now, and whether its plates are
 * done. Gold makes it hungry, CanTrigger reports that, and ElementTriggered ends it.
 * SetNumberOfDependencyLockers supplies the plate count, DependencyKeyCollected drops it to zero,
 * and CollectToCollectorsFinished then permits removal.
 */
namespace Noxa.Switcher;

/// <summary>Leaps with every move. Fed by gold it takes a candy from a plate; once all plates are empty it hops away.</summary>
public sealed class Frog
    : CageElement, IEagerMover, IMovableWithConstraints, ICollectorWithCollectionFinishNotification, IPartnered,
    INotifyGoldTileActivationEvenIfAlreadyCreated
{
    private bool canBeFed = true;
    private bool isHungry;
    private bool canBeRemoved;

    public bool WantsToMove { get; set; }

    public ElementType Partner => ElementType.FrogPlate;

    /// <summary>Plates that still hold candies.</summary>
    public int LockerCount { get; private set; }

    public Element? TargetLock { get; set; }

    public CollectorCategory CollectorCategory => CollectorCategory.SimpleCollector;

    public override bool CanBeRemoved() => canBeRemoved;

    public override bool ShouldUncage() => true;

    /// <summary>Once in a collection step.</summary>
    public override bool ActivatedByGoldTile() => canBeFed;

    public int GetMoveConstraints() => (int)(MoveConstraints.MinimumTwoFieldsDistance | MoveConstraints.CanBeActivatedByGoldTiles);

    public ElementType GetCollectingType() => Partner;

    public ElementColor GetCollectingColor() => ElementColor.None;

    public void CollectableTriggered(ElementData e)
    {
    }

    /// <summary>
    /// Latches, so a later count does not take the removal back. LockerCount starts at zero, so the
    /// count must be set before this first runs, or the frog may leave at once.
    /// </summary>
    public void CollectToCollectorsFinished() => canBeRemoved |= WasNotified();

    public void ElementTriggered(ElementData e) => isHungry = false;

    public bool CanTrigger() => isHungry;

    public void DependencyKeyCollected() => LockerCount = 0;

    public bool WasNotified() => LockerCount < 1;

    public void SetNumberOfDependencyLockers(int count) => LockerCount = count;

    protected override void OnPlayerMoved() => WantsToMove = true;

    protected override void OnCollectionStep() => canBeFed = true;

    /// <summary>
    /// Feeding stays closed until OnCollectionStep reopens it, while the hunger lasts until
    /// ElementTriggered.
    /// </summary>
    protected override void OnGoldTileCreated() => (canBeFed, isHungry) = (false, true);
}
