/*
 * Routes a collector's callbacks to its Tongue: the first piece announced starts the shot, and
 * readiness follows HasCaught. Reel then gives each piece its path, and landings pass on to
 * Collecting.
 */
using System.Collections;
using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>A collector that fetches each piece with its <see cref="Tongue"/>.</summary>
public interface ITongueView : ICollectingView, IDirectionDependantCollector, ICustomMovementCollector, ITargetLock
{
    Tongue Tongue { get; }

    Routine StartRoutine(IEnumerator steps);

    bool ICollector.IsReadyToCollect() => Tongue.HasCaught;

    void IDirectionDependantCollector.WillCollectElementFrom(Vector3 worldPosition) => Tongue.Aim(worldPosition);

    void IIntakeView.OnDeliveryAnnounced() => StartRoutine(Tongue.Shoot());

    void IIntakeView.OnArrived(SceneObject piece, bool isLast)
    {
        // Shoot starts only for the first piece of a delivery, so retracting before the last would
        // bring no new shot for the rest.
        if (isLast) Tongue.Retract();
        Collecting.Take(piece, isLast);
    }

    Vector3 ICustomMovementCollector.GetCustomMovement(Vector3 to, Vector3 from, float progress) => Tongue.Reel(from, to, progress);

    bool ICustomMovementCollector.ShouldApplyScaleOnCollectionMovement() => true;

    /// <summary>
    /// Shrinks evenly from full size to half: progress 0.5 gives 0.75, and anything past 1 stays at
    /// 0.5.
    /// </summary>
    Vector3 ICustomMovementCollector.GetCustomScale(Vector3 to, Vector3 from, float progress) =>
        new(new Vector2(float.Lerp(1, 0.5f, Math.Min(progress, 1))), 1);

    void ITargetLock.LockTarget(ElementView? target, int totalTargets, bool overrideLock) => Tongue.Target = target;
}
