/*
 * Gives collectors a common way of counting: the interface answers for category, colour and the
 * step of one, and the two abstract classes add the counter, the kind taken and removal when the
 * count is complete. One is for Element, the other for BigElement, and since they share no class
 * below that, the common answers sit in the interface. The concrete classes mostly supply numbers
 * and shapes.
 */
namespace Noxa.Switcher;

/// <summary>Counts what it takes in. The answers are here, so that elements of one and of several cells share them.</summary>
public interface ICountingCollector : ICollector
{
    ElementTriggerCount TriggerCount { get; }

    /// <summary>
    /// These defaults are reached through the interface, not through a variable of the class. A
    /// class that has a public member of the same name replaces the default, as LockedCollector
    /// does with the colour.
    /// </summary>
    CollectorCategory ICollector.CollectorCategory => CollectorCategory.SimpleCollector;

    ElementColor ICollector.GetCollectingColor() => ElementColor.None;

    /// <summary>
    /// Counts one for each call, whatever the element is; the caller has to have checked its type.
    /// </summary>
    void ICollector.CollectableTriggered(ElementData e) => TriggerCount.Increment(1);
}

/// <summary>Takes a certain amount and leaves.</summary>
public abstract class CountingCollector(ElementType takes, float amount) : Element, ICountingCollector, IStrictAmountCollector
{
    public ElementTriggerCount TriggerCount { get; } = new(amount);

    public override bool CanBeRemoved() => TriggerCount.IsCompleted();

    /// <summary>
    /// The same test as CanBeRemoved, so it stops taking at the moment when it may leave.
    /// </summary>
    public bool IsDoneCollecting() => TriggerCount.IsCompleted();

    public ElementType GetCollectingType() => takes;
}

public sealed class CanOfPaint(int amount) : CountingCollector(ElementType.PaintTile, amount);

public sealed class CoconutDrink(int amount) : CountingCollector(ElementType.Coconut, amount);

/// <summary>The youngest hamster eats first.</summary>
public class Hamster(ElementType takes, float amount, ElementType kind, ElementSearchOrder order)
    : CountingCollector(takes, amount), ICollectorWithSearchOrder
{
    public Hamster() : this(ElementType.HamsterCandy, 2, ElementType.Hamster, ElementSearchOrder.Reversed)
    {
    }

    public ElementSearchOrder GetSearchOrder() => order;

    /// <summary>
    /// Each subclass passes its own type, so that peanut butter is not compared with hamsters.
    /// </summary>
    public ElementType GetCollectorTypeToCompare() => kind;
}

public sealed class PeanutButter() : Hamster(ElementType.Peanut, 3, ElementType.PeanutButter, ElementSearchOrder.Normal), IDependencyKey
{
    /// <summary>
    /// Being full and being unlocked are one state here: the last peanut makes it removable and a
    /// valid key at once.
    /// </summary>
    public bool IsUnlocked() => TriggerCount.IsCompleted();
}

public sealed class ShrimpsCoctail() : Hamster(ElementType.Shrimp, 2, ElementType.ShrimpsCoctail, ElementSearchOrder.Normal), IDependencyKey
{
    public bool IsUnlocked() => TriggerCount.IsCompleted();
}

/// <summary>The same on several cells. Unless it is strict, it takes all of a step that it can get.</summary>
public abstract class BigCountingCollector(ElementType takes, float amount, bool[,] shape) : BigElement, ICountingCollector
{
    public ElementTriggerCount TriggerCount { get; } = new(amount);

    public override bool[,] GetShape() => shape;

    public override bool CanBeRemoved() => TriggerCount.IsCompleted();

    public ElementType GetCollectingType() => takes;
}

public sealed class ChristmassTree() : BigCountingCollector(ElementType.ChristmassBauble, 5, Shapes.Tall);

public sealed class TeddyBear() : BigCountingCollector(ElementType.Balloon, 3, Shapes.Square)
{
    /// <summary>
    /// The exact opposite of CanBeRemoved: it blocks until the count is complete.
    /// </summary>
    public override bool IsBlockingTilesCreation() => !CanBeRemoved();
}

/// <summary>
/// The strict interface is added here and not in the base, because the tree and the bear do without
/// it.
/// </summary>
public sealed class SnowMan(int amount) : BigCountingCollector(ElementType.SnowTile, amount, Shapes.Tall), IStrictAmountCollector
{
    public bool IsDoneCollecting() => TriggerCount.IsCompleted();
}

public sealed class VintageVacuum(int amount)
    : BigCountingCollector(ElementType.DustBunnyLocker, amount, Shapes.Tall), IStrictAmountCollector
{
    public bool IsDoneCollecting() => TriggerCount.IsCompleted();
}
