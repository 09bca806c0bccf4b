/*
 * Collectors whose goal depends on other elements of the board. They are told how many there are
 * through SetNumberOfDependencyLockers, count what arrives, and learn of the unlocked keys through
 * DependencyKeyCollected. MachineMonsterSafe stands on both sides: it fills up as a collector and
 * is then itself the key that MachineMonster takes.
 */
namespace Noxa.Switcher;

/// <summary>Takes its own keys: leaves when all of them are unlocked and in.</summary>
public abstract class LockedCollector(ElementType key, bool[,] shape) : BigElement, ICountingCollector, IDependencyLocker
{
    private bool wasNotified;

    public ElementTriggerCount TriggerCount { get; } = new(0);

    public int KeysCount { get; private set; }

    public override bool[,] GetShape() => shape;

    /// <summary>
    /// Both parts are needed: the notice tells that the keys are unlocked, the count that they have
    /// arrived.
    /// </summary>
    public override bool CanBeRemoved() => wasNotified && TriggerCount.IsCompleted();

    public ElementType GetCollectingType() => key;

    public virtual ElementColor GetCollectingColor() => ElementColor.None;

    public ElementType GetDependencyKeyType() => key;

    /// <summary>
    /// Goes through the virtual method, so that an override changes the colour of the keys and of
    /// what is collected together.
    /// </summary>
    public ElementColor GetDependencyKeyColor() => GetCollectingColor();

    public void DependencyKeyCollected() => wasNotified = true;

    public bool WasNotified() => wasNotified;

    public void SetNumberOfDependencyLockers(int count)
    {
        // Kept apart from the counter, so the total can still be read while keys come in.
        KeysCount = count;
        TriggerCount.Reset(count, true);
    }
}

public sealed class MachineMonster() : LockedCollector(ElementType.MachineMonsterSafe, Shapes.Square)
{
    /// <summary>
    /// Only safes of the monster's own colour are its keys and its food.
    /// </summary>
    public override ElementColor GetCollectingColor() => Color;
}

public sealed class MiniGolfField() : LockedCollector(ElementType.MiniGolfBall, Shapes.Tall);

/// <summary>Filled with pieces of its colour; the machine monster takes it when it is full.</summary>
public sealed class MachineMonsterSafe(int amount) : Element, ICountingCollector, ICollectorWithCollectionFinishNotification, IDependencyKey
{
    /// <summary>
    /// One flag for removal and for IsUnlocked, so the safe becomes a key exactly when it may
    /// leave.
    /// </summary>
    private bool canBeRemoved;

    public ElementTriggerCount TriggerCount { get; } = new(amount);

    public CollectorCategory CollectorCategory => CollectorCategory.SafeCollector;

    public override bool CanBeRemoved() => canBeRemoved;

    public bool IsUnlocked() => canBeRemoved;

    public ElementType GetCollectingType() => ElementType.Pillow;

    public ElementColor GetCollectingColor() => Color;

    /// <summary>
    /// Checked after the collection and not at each piece, so a safe that fills up halfway through
    /// still takes the rest of the step.
    /// </summary>
    public void CollectToCollectorsFinished() => canBeRemoved |= TriggerCount.IsCompleted();
}

/// <summary>Eats all blackberries of the board.</summary>
public sealed class Bird : Element, ICountingCollector, IDependencyLocker
{
    private bool wasNotified;

    public ElementTriggerCount TriggerCount { get; private set; } = new(0);

    public override bool CanBeRemoved() => TriggerCount.IsCompleted();

    public ElementType GetCollectingType() => ElementType.Blackberry;

    public ElementType GetDependencyKeyType() => ElementType.Blackberry;

    public ElementColor GetDependencyKeyColor() => ElementColor.None;

    public void DependencyKeyCollected() => wasNotified = true;

    public bool WasNotified() => wasNotified;

    /// <summary>
    /// Makes a new counter, so whatever was counted before is dropped.
    /// </summary>
    public void SetNumberOfDependencyLockers(int count) => TriggerCount = new(count);
}

/// <summary>Holds as many fireflies as the board has.</summary>
public sealed class FireflyJar : Element, ICollector, IDependencyLocker, IDependencyKey
{
    private bool isUnlocked;

    public int Count { get; private set; }

    public int Collected { get; private set; }

    public CollectorCategory CollectorCategory => CollectorCategory.SimpleCollector;

    /// <summary>
    /// Also true at 0 of 0, which is the state before the count is set.
    /// </summary>
    public override bool CanBeRemoved() => Collected == Count;

    public bool IsUnlocked() => isUnlocked;

    public ElementType GetCollectingType() => ElementType.Firefly;

    public ElementColor GetCollectingColor() => ElementColor.None;

    public void CollectableTriggered(ElementData e) => Collected++;

    public ElementType GetDependencyKeyType() => ElementType.Firefly;

    public ElementColor GetDependencyKeyColor() => ElementColor.None;

    /// <summary>
    /// Serves as notice and as key at once: the jar is unlocked when its fireflies are, whatever
    /// Collected says.
    /// </summary>
    public void DependencyKeyCollected() => isUnlocked = true;

    public bool WasNotified() => isUnlocked;

    public void SetNumberOfDependencyLockers(int count) => Count = count;
}
