/*
 * Covers that open on a single notice: DependencyKeyCollected sets isOpen, which decides whether
 * the lock can be removed. Subclasses name the type of key, and its colour is the cover's own
 * unless they override that too.
 */
namespace Noxa.Switcher;

/// <summary>A cover that opens with its keys.</summary>
public abstract class LockedSwitcher : DynamicSwitcher, IDependencyLocker
{
    private bool isOpen;

    /// <summary>How many keys there were at the start.</summary>
    public int LockersCount { get; private set; }

    public override bool CanBeRemoved() => isOpen;

    public override bool ShouldUncage() => isOpen;

    public abstract ElementType GetDependencyKeyType();

    public virtual ElementColor GetDependencyKeyColor() => Color;

    /// <summary>
    /// Opens the lock whatever LockersCount holds, so the caller decides when enough keys are in.
    /// </summary>
    public void DependencyKeyCollected() => isOpen = true;

    public bool WasNotified() => isOpen;

    public void SetNumberOfDependencyLockers(int count) => LockersCount = count;
}

public sealed class FrozenStarLocker : LockedSwitcher
{
    public override ElementType GetDependencyKeyType() => ElementType.FrozenStar;
}

public sealed class MagicKeyLocker : LockedSwitcher
{
    public override ElementType GetDependencyKeyType() => ElementType.MagicKey;
}

/// <summary>A lock that is in turn the key of its keys.</summary>
public sealed class MutualKeyLockerBase(ElementType keyType) : LockedSwitcher, IDependencyKey
{
    public ElementType DependencyKeyType => keyType;

    public ElementColor DependencyKeyColor => ElementColor.None;

    /// <summary>
    /// True even while the lock is shut, whereas the base class waits for isOpen.
    /// </summary>
    public override bool ShouldUncage() => true;

    public override ElementType GetDependencyKeyType() => DependencyKeyType;

    public override ElementColor GetDependencyKeyColor() => DependencyKeyColor;

    /// <summary>
    /// As a key it counts as unlocked only after its own lock has been opened.
    /// </summary>
    public bool IsUnlocked() => CanBeRemoved();
}
