/*
 * Defines walkers that differ mainly in what sets them off, while the step, the blocking and the
 * end of the way come from Walker. A hook for matches, gold, player moves or collected items calls
 * SetOff, at once or after a condition. GoldWalker bundles the gold trigger for its subclasses,
 * and Robot overrides it to count first.
 */
namespace Noxa.Switcher;

public sealed class Pig(Direction direction) : Walker(direction)
{
    public int TriggerCount => MovesCount;

    public override bool ActivatedByNeighbour() => true;

    protected override void OnNeighbouringCombinationsMatched(int combinationsCount, int triggeredNeighbours) => SetOff();
}

public sealed class Snail(Direction direction) : Walker(direction)
{
    public override bool ActivatedByNeighbour() => true;

    protected override void OnNeighbouringCombinationsMatched(int combinationsCount, int triggeredNeighbours)
    {
        // A match that comes while a step is still pending is ignored, whereas Pig calls SetOff
        // for each one.
        if (!WantsToSwap) SetOff();
    }
}

public sealed class Crab(Direction direction) : Walker(direction)
{
    public override bool ActivatedByNeighbour() => true;

    protected override void OnNeighbourMatched(List<Element> neighbours) => SetOff();
}

/// <summary>Gold sets it off.</summary>
public abstract class GoldWalker(Direction direction) : Walker(direction), INotifyGoldTileActivationEvenIfAlreadyCreated
{
    public override bool ActivatedByGoldTile() => true;

    protected override void OnGoldTileCreated() => SetOff();
}

public sealed class LunaMoth(Direction direction) : GoldWalker(direction);

public sealed class Penguin() : GoldWalker(Direction.Down);

public sealed class Sheep() : GoldWalker(Direction.Down);

/// <summary>Takes a step when it is charged.</summary>
public sealed class Robot(Direction direction, int triggerCount) : GoldWalker(direction)
{
    public ElementTriggerCount TriggerCounter { get; } = new(triggerCount);

    public void ResetBlockade() => WasBlocked = false;

    protected override void OnGoldTileCreated()
    {
        // With a triggerCount of 3, two gold tiles only charge the robot and the third sets it
        // off. The count is reset before that, so the next step has to be charged afresh.
        TriggerCounter.Increment(1);
        if (!TriggerCounter.IsCompleted()) return;
        TriggerCounter.ResetCurrent(true);
        SetOff();
    }
}

/// <summary>Rises with every move until a match catches it. At the top it is lost.</summary>
public sealed class StarOrb() : Walker(Direction.Up), ITypeChanger
{
    private bool isCaught;

    public override bool CanBeRemoved() => isCaught || base.CanBeRemoved();

    public override bool ActivatedByNeighbour() => true;

    public override bool IsDestroyingGoldTileAfterCompletedMovement() => true;

    /// <summary>
    /// The orb can be removed for two reasons, and this tells them apart. One that ends its way
    /// uncaught turns into NotCollectable, while one that was caught keeps its type even if it is
    /// at the top.
    /// </summary>
    public bool ShouldChangeType() => base.CanBeRemoved() && !isCaught;

    public void ChangeType() => Type = ElementType.NotCollectable;

    protected override void OnPlayerMoved() => SetOff();

    protected override void OnNeighbourMatched(List<Element> neighbours) => isCaught = true;
}

/// <summary>Takes a step for the flowers of a move.</summary>
public sealed class Goat(Direction direction) : Walker(direction), ISwappableCollector, ICollector
{
    /// <summary>
    /// Flowers only until the first one is collected, then None until the next player move. This
    /// keeps further flowers of the same move from asking for another step.
    /// </summary>
    private ElementType appetite = ElementType.Flowers;

    /// <summary>
    /// Counts tries rather than steps, since Blocked raises it as well as Swapped.
    /// </summary>
    public int SwapCount { get; private set; }

    public CollectorCategory CollectorCategory => CollectorCategory.SimpleCollector;

    public ElementType GetCollectingType() => appetite;

    public ElementColor GetCollectingColor() => ElementColor.None;

    public bool ShouldNotCollectWhenMovementIsBlocked() => true;

    public void CollectableTriggered(ElementData e)
    {
        appetite = ElementType.None;
        SetOff();
    }

    public override void Swapped()
    {
        base.Swapped();
        SwapCount++;
    }

    public override void Blocked()
    {
        base.Blocked();
        SwapCount++;
    }

    protected override void OnPlayerMoved() => appetite = ElementType.Flowers;
}
