/*
 * Holds a door shut on screen after the rules have removed it, until its keys have been seen to
 * turn. Removal passes through three flags: OnWillBeRemoved sets willBeRemoved, OnUpdate sets
 * pendingRemoval and queues the opening once HasAllKeys agrees, and OnAnimation sets
 * isReadyToRemove when the animation has run.
 */
using System.Collections;
using Noxa.Assets;

namespace Noxa.Switcher.View;

/// <summary>A door that opens when all of its keys were turned, and is in turn the key of other doors.</summary>
public class MutualKeyLockerBaseView : CageElementView, IDependencyLocker, IDependencyKey
{
    private bool isReadyToRemove;
    /// <summary>
    /// With a LockersCount of 3, a count of 1 or 2 keeps the door waiting and 3 opens it; 0 does
    /// not hold it back.
    /// </summary>
    private int keysCollected;
    private bool willBeRemoved;
    private bool pendingRemoval;
    private bool notified;

    /// <summary>Keys that nobody has seen turn can't be waited for: the rules have opened the door.</summary>
    private bool HasAllKeys => keysCollected == 0 || BaseElement is LockedSwitcher doors && keysCollected >= doors.LockersCount;

    public void KeyCollected(IDependencyKey key)
    {
        // Counts just for doors without a key colour, and for keys of the type they ask for.
        if (BaseElement is MutualKeyLockerBase { DependencyKeyColor: ElementColor.None } doors && key.GetKeyType() == doors.DependencyKeyType) keysCollected++;
    }

    public bool WasNotified() => notified;

    public void Notify() => notified = true;

    /// <summary>
    /// True as soon as the opening is queued, so doors that depend on this one need not wait for
    /// its animation to end.
    /// </summary>
    public bool IsUnlocked() => pendingRemoval;

    public ElementColor GetKeyColor() => ElementColor.None;

    public ElementType GetKeyType() => BaseElement.Type;

    public override bool ShouldShowDestroyParticles() => false;

    public override bool ShouldScaleToDeathOnRemoval() => false;

    public override bool ShouldUncageOnRemoval() => true;

    public override bool ShouldHideElementInCage() => true;

    protected override bool IsElementReadyToRemove() => isReadyToRemove;

    protected override void OnInit(Element element)
    {
        (isReadyToRemove, keysCollected, willBeRemoved, pendingRemoval, notified) = (false, 0, false, false, false);
        base.OnInit(element);
    }

    protected override void OnWillBeRemoved(RemovalType removalType) => willBeRemoved = true;

    protected override void OnUpdate(bool isOnBoard)
    {
        // Testing pendingRemoval keeps the opening from being queued again on later updates.
        if (willBeRemoved && !pendingRemoval && HasAllKeys)
        {
            pendingRemoval = true;
            AnimationsToPlay.Enqueue("active");
        }
        base.OnUpdate(isOnBoard);
    }

    protected override IEnumerator OnAnimation()
    {
        string name = AnimationsToPlay.Dequeue();
        yield return Wait.Seconds(PlayAnimation(name, pendingRemoval ? AudioClip.Named(Sounds.DoorSlides) : null));
        isReadyToRemove = pendingRemoval;
    }
}
