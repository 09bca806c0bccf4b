/*
 * Times the two steps of the move separately: the first lasts as long as the traveller's journey,
 * the second as long as the scaled stamp.
 */
using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>Leaps onto the end of a building and stamps it into the ground.</summary>
[ViewOf(ElementType.Gorilla)]
public sealed class GorillaView : TwoStepMoverView
{
    private const float StampSeconds = 0.3833333f;

    public override float CalculateTimeForMovementOne(Vector3 from, Vector3 to) => Traveller.TravelTime;

    public override float CalculateTimeForMovementTwo(Vector3 from, Vector3 to) => ScaledDuration(StampSeconds);

    /// <summary>
    /// Replaces the landing of the base class, so the stamp begins as the second step is about to
    /// bring it down.
    /// </summary>
    public override void SpecialMovementOneFinished() => PlayAnimation("moveComplete");

    protected override void OnAwake() => SortingLayerValue = Layers.Laser;

    protected override void OnAwaitingCollection(RemovalType removalType)
    {
        SortingLayerValue = Layers.Collection;
        MadeVisible();
    }
}
