/*
 * Plates that give away their content as copies of themselves. A trigger makes a copy due,
 * ShouldClone and GetCloneCount announce it, and Cloned sets up the copy and does the plate's
 * bookkeeping. When all is given the plate is unlocked and changes its type to PlateOnly.
 * IsOnPlate tells plate and copy apart.
 */
namespace Noxa.Switcher;

/// <summary>Four slices; each match beside the plate gives one away.</summary>
public sealed class PizzaSlice : Element, IDependencyKey, IClonable, ITypeChanger
{
    /// <summary>
    /// Slices earned but not yet settled; clonedCount holds those handed out since the start.
    /// </summary>
    private int triggeredCount;
    private int clonedCount;

    public ElementTriggerCount TriggerCount { get; } = new(4);

    public int NextSlice { get; private set; } = 1;

    public bool IsOnPlate { get; private set; } = true;

    public override bool CanBeRemoved() => clonedCount >= TriggerCount.Needed;

    public override bool ActivatedByNeighbour() => true;

    public override bool CanHaveTileUnderneath() => TriggerCount.IsCompleted();

    public override bool IsBlockingTilesCreation() => !TriggerCount.IsCompleted();

    public bool IsUnlocked() => clonedCount == (int)TriggerCount.Needed;

    /// <summary>
    /// Stays true until the fourth slice is out, even when none is due; GetCloneCount is then 0.
    /// </summary>
    public bool ShouldClone() => TriggerCount.Needed > clonedCount;

    public int GetCloneCount() => triggeredCount;

    public float TotalGiven => TriggerCount.Needed;

    public void Cloned(Element clon)
    {
        var slice = (PizzaSlice)clon;
        slice.IsOnPlate = false;
        // The copy gets the current number and the plate moves on, so the slices are numbered 1 to
        // 4.
        slice.NextSlice = NextSlice++;
        clonedCount++;
        // The earned slices are cleared only when all copies are made. After two matches the first
        // copy leaves triggeredCount at 2, and the second, with clonedCount 2 and Current 2, sets
        // it to 0.
        if (clonedCount == (int)TriggerCount.Current) triggeredCount = 0;
    }

    public bool ShouldChangeType() => IsUnlocked();

    public void ChangeType() => Type = ElementType.PlateOnly;

    protected override void OnNeighbourMatched(List<Element> neighbours)
    {
        // Further matches must not earn a fifth slice.
        if (TriggerCount.IsCompleted()) return;
        triggeredCount++;
        TriggerCount.Increment(1);
    }
}

/// <summary>Candies that frogs take one by one.</summary>
public sealed class FrogPlate(int triggerCount, int seed) : Element, IDependencyKey, IClonable, ITypeChanger
{
    private bool shouldClone;

    public int Seed { get; private set; } = seed;

    public ElementTriggerCount TriggerCount { get; private set; } = new(triggerCount);

    /// <summary>Which of the candies a copy is; -1 for the plate.</summary>
    public int WhichCandy { get; private set; } = -1;

    public bool IsOnPlate { get; private set; } = true;

    public override bool CanBeRemoved() => TriggerCount.IsCompleted();

    public bool IsUnlocked() => TriggerCount.IsCompleted();

    public bool ShouldClone() => shouldClone;

    public int GetCloneCount() => 1;

    public float TotalGiven => TriggerCount.Needed;

    public void Cloned(Element clon)
    {
        shouldClone = false;
        var candy = (FrogPlate)clon;
        // The copy reads what is left before the plate counts it off. With 3 candies the first
        // copy gets a count of 3 and WhichCandy 2, and the last one gets WhichCandy 0.
        candy.TriggerCount = new(TriggerCount.Left());
        candy.IsOnPlate = false;
        candy.WhichCandy = (int)TriggerCount.Left() - 1;
        candy.Seed = Seed;
        TriggerCount.Increment(1);
    }

    public bool ShouldChangeType() => TriggerCount.IsCompleted();

    public void ChangeType() => Type = ElementType.PlateOnly;

    /// <summary>
    /// An empty plate ignores the trigger. Repeated triggers before the copy is made still yield
    /// one candy.
    /// </summary>
    protected override void OnTriggeredByOther(ITriggerOther trigger) => shouldClone = !TriggerCount.IsCompleted();
}
