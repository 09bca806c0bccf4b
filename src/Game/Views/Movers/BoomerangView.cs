/*
 * Bends each flight by way of a banana tree: the first 40 % of the progress leads to the tree, the
 * rest from there to the destination. LockTarget aims at a tree or queues it, GetMovementPosition
 * steers and strikes in passing, and OnMovementIsFinished aims at the next living tree in the
 * queue. Without a tree, or once the model can be removed, the flight is one curve from start to
 * end.
 */
using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>Whirls out to a banana tree, hits it and comes down elsewhere. Its last flight ends in the tree.</summary>
[ViewOf(ElementType.Boomerang)]
public sealed class BoomerangView : AnimatedElementView, ILockView, ITargetLock, IPreCollectionMovable
{
    /// <summary>The share of a flight that leads to the tree.</summary>
    private const float WayOut = 0.4f;

    private readonly Queue<ElementView> queuedTrees = new();
    private ElementView? currentTarget;
    /// <summary>
    /// Noted when aiming, so the flight keeps its turning point even if the tree goes meanwhile.
    /// </summary>
    private Vector3 currentTreePosition;
    private int currentActivation;
    private bool wasTargetActivated;

    public Keyhole Keyhole { get; } = new();

    private Boomerang Boomerang => (Boomerang)BaseElement;

    public void LockTarget(ElementView? target, int totalTargets, bool overrideLock)
    {
        if (target is null) return;
        if (overrideLock || currentTarget is null)
        {
            // An override also drops the trees that were waiting, not just the current one.
            queuedTrees.Clear();
            Aim(target);
        }
        else if (!queuedTrees.Contains(target))
        {
            queuedTrees.Enqueue(target);
        }
    }

    public bool Precollection()
    {
        if (Boomerang.CurrentActivation == currentActivation) return false;
        currentActivation = Boomerang.CurrentActivation;
        return true;
    }

    /// <summary>
    /// If "active" lasts 1 second, a notified boomerang takes 0.4 seconds, any other the full
    /// second.
    /// </summary>
    public override float GetMovementTimeNeeded(float distance) => AnimationDuration("active") * (Boomerang.WasNotified() ? WayOut : 1);

    public override Vector3 GetMovementPosition(Vector3 startPos, Vector3 endPos, float progress)
    {
        if (Boomerang.CanBeRemoved() || currentTarget is null) return Curve.Corner.At(startPos, endPos, progress);
        // Each leg gets its own progress from 0 to 1: at 0.2 it is halfway to the tree, at 0.7
        // halfway from the tree to the end.
        if (progress < WayOut) return Curve.Corner.At(startPos, currentTreePosition, progress / WayOut);
        HitTree();
        return Curve.Corner.At(currentTreePosition, endPos, (progress - WayOut) / (1 - WayOut));
    }

    protected override bool IsElementReadyToRemove() => Keyhole.IsClear && base.IsElementReadyToRemove();

    protected override void OnMovementStarted() => PlayAnimation("active");

    protected override void OnMovementIsFinished()
    {
        // Strikes now if the flight hasn't done so, as when it was a single curve. The flag may be
        // cleared only afterwards, or the tree would be struck twice.
        HitTree();
        wasTargetActivated = false;
        // The lock is renewed with every step, so the tree that has just lost its last banana may still be in the queue.
        while (queuedTrees.TryPeek(out var bare) && (!bare.IsAlive() || bare.IsLeaving)) queuedTrees.Dequeue();
        Aim(queuedTrees.TryDequeue(out var next) ? next : null);
    }

    protected override void OnWillBeRemoved(RemovalType removalType)
    {
        if (removalType == RemovalType.Destroy) MadeVisible();
        base.OnWillBeRemoved(removalType);
    }

    private void Aim(ElementView? tree) =>
        (currentTarget, currentTreePosition) = (tree, tree.IsAlive() ? tree.Transform.LocalPosition : default);

    private void HitTree()
    {
        // Called at each step past the tree, so the flag limits it to one strike per flight.
        if (!wasTargetActivated && currentTarget.IsAlive()) currentTarget.ActivatedByOther();
        wasTargetActivated = true;
    }
}
