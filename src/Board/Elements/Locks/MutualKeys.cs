/*
 * Elements that are key and locked thing at once. Their own hits complete TriggerCount and make
 * IsUnlocked true; DependencyKeyCollected then reports that the keys they wait for are complete,
 * and only this allows removal. Thus a finished one stays on the board until the others are done.
 * Firefly follows the same path without the base class, because it leaves one step later.
 */
namespace Noxa.Switcher;

/// <summary>Unlocks what it opens by its own hits, and leaves only when that has opened.</summary>
public abstract class MutualKey(ElementType lockType, float hits) : Element, IDependencyKey, IDependencyLocker
{
    private bool keyCollected;

    public ElementTriggerCount TriggerCount { get; } = new(hits);

    public int LockerCount { get; private set; }

    public override bool CanBeRemoved() => keyCollected;

    public bool IsUnlocked() => TriggerCount.IsCompleted();

    public ElementType GetDependencyKeyType() => lockType;

    public ElementColor GetDependencyKeyColor() => ElementColor.None;

    public void DependencyKeyCollected() => keyCollected = true;

    public bool WasNotified() => keyCollected;

    public void SetNumberOfDependencyLockers(int count) => LockerCount = count;
}

/// <summary>All compasses have to agree on the way.</summary>
public sealed class Compass() : MutualKey(ElementType.Compass, 4)
{
    public override bool ActivatedByNeighbour() => !TriggerCount.IsCompleted();

    /// <summary>
    /// Adds the number of touched neighbours, not of matches: two calls with 2 each reach the 4
    /// needed.
    /// </summary>
    protected override void OnNeighbouringCombinationsMatched(int combinationsCount, int triggeredNeighbours) =>
        TriggerCount.Increment(triggeredNeighbours);
}

/// <summary>All panels have to be charged before the doors open.</summary>
public sealed class FuturisticPanel() : MutualKey(ElementType.FuturisticDoor, 2), INotifyGoldTileActivationEvenIfAlreadyCreated
{
    public override bool ActivatedByGoldTile() => !TriggerCount.IsCompleted();

    protected override void OnGoldTileCreated() => TriggerCount.Increment(1);
}

/// <summary>Flies into its jar as soon as all of them shine.</summary>
public sealed class Firefly : Element, IDependencyKey, IDependencyLocker, ILateUpdate
{
    private bool keyCollected;
    /// <summary>
    /// Follows keyCollected only at the late update, so the firefly is still on the board for the
    /// rest of the step in which its keys were collected.
    /// </summary>
    private bool canBeRemoved;

    public ElementTriggerCount TriggerCount { get; } = new(2);

    public override bool CanBeRemoved() => canBeRemoved;

    public override bool ActivatedByGoldTile() => !TriggerCount.IsCompleted();

    public bool IsUnlocked() => TriggerCount.IsCompleted();

    public ElementType GetDependencyKeyType() => ElementType.FireflyJar;

    public ElementColor GetDependencyKeyColor() => ElementColor.None;

    public void DependencyKeyCollected() => keyCollected = true;

    /// <summary>
    /// Reports the delayed flag, unlike MutualKey, which answers true at once.
    /// </summary>
    public bool WasNotified() => canBeRemoved;

    public void SetNumberOfDependencyLockers(int count)
    {
    }

    public void ElementLateUpdate() => canBeRemoved |= keyCollected;

    protected override void OnGoldTileCreated() => TriggerCount.Increment(1);
}
