/*
 * Covers that are worked off by collecting. CollectingSwitcher names its tool, adds one for each
 * CollectableTriggered call and can be removed as soon as the count is complete; its subclasses
 * only choose the tool. TNTBarrel counts in the same way, but asks for Pillow pieces of its own
 * colour and waits for the end of the collection.
 */
namespace Noxa.Switcher;

/// <summary>A cover that has to be worked off with something collected elsewhere.</summary>
public abstract class CollectingSwitcher(ElementType tool, int amount) : DynamicSwitcher, IStrictAmountCollector
{
    public ElementTriggerCount TriggerCount { get; } = new(amount);

    public int NeededTriggerCount => amount;

    public CollectorCategory CollectorCategory => CollectorCategory.SimpleCollector;

    public override bool CanBeRemoved() => TriggerCount.IsCompleted();

    public bool IsDoneCollecting() => TriggerCount.IsCompleted();

    public ElementType GetCollectingType() => tool;

    public ElementColor GetCollectingColor() => ElementColor.None;

    public void CollectableTriggered(ElementData e) => TriggerCount.Increment(1);
}

public sealed class Ivy(int amount) : CollectingSwitcher(ElementType.Pruner, amount);

public sealed class Rock(int amount) : CollectingSwitcher(ElementType.Pick, amount);

public sealed class RubyBox(int amount) : CollectingSwitcher(ElementType.RubyTile, amount);

public sealed class Wall(int amount) : CollectingSwitcher(ElementType.Ball, amount);

/// <summary>Takes all pieces of its colour that a step collects, and goes off when there were enough.</summary>
public sealed class TNTBarrel(int amount) : DynamicSwitcher, ICollectorWithCollectionFinishNotification
{
    private bool canBeRemoved;

    public ElementTriggerCount TriggerCount { get; } = new(amount);

    public CollectorCategory CollectorCategory => CollectorCategory.BarrelCollector;

    public override bool CanBeRemoved() => canBeRemoved;

    public ElementType GetCollectingType() => ElementType.Pillow;

    public ElementColor GetCollectingColor() => Color;

    public void CollectableTriggered(ElementData e) => TriggerCount.Increment(1);

    /// <summary>
    /// With an amount of 5, the fifth piece completes the count, but the barrel stays until this
    /// call, so pieces beyond the fifth can still reach it. Once set, the flag is not taken back.
    /// </summary>
    public void CollectToCollectorsFinished() => canBeRemoved |= TriggerCount.IsCompleted();
}
