using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>A locomotive or a wagon: it steams on along its rails with every move, and alone it turns around where they end.</summary>
[ViewOf(ElementType.Locomotive, ElementType.LocomotiveWagon)]
public sealed class LocomotiveView : ChainElementView
{
    private const float TurnSeconds = 0.5f;

    private Traveller traveller = null!;
    private Steering steering = null!;
    private Direction moveDirection;

    private LocomotiveChain Train => (LocomotiveChain)BaseElement;

    public override void Furnish(ElementKey key)
    {
        base.Furnish(key);
        (traveller, steering) = (Traveller.PutOn(this), new Steering(Body!));
    }

    public override bool ShouldReorderAfterSpawn() => true;

    public override float GetMovementTimeNeeded(float distance) => traveller.TravelTime;

    public override Vector3 GetMovementPosition(Vector3 startPos, Vector3 endPos, float progress)
    {
        steering.Follow(progress);
        return base.GetMovementPosition(startPos, endPos, progress);
    }

    /// <summary>A wagon looks to what draws it, the locomotive away from its wagons.</summary>
    protected override void Join(Vector2 back, Vector2 on) => traveller.Face(back != default ? back : -on);

    protected override bool IsElementReadyToAnimateMovement() => traveller.IsReady;

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        traveller.Face(Train.Direction);
    }

    protected override void OnSetMovementTarget(Vector3 to) => moveDirection = (to - Transform.LocalPosition).ToDirection();

    protected override void OnAwaitingMove() => traveller.TakeOff();

    protected override void OnMovementStarted()
    {
        steering.Begin(moveDirection, Train.nextTrackLayout, Train.endOfTrackReached);
        traveller.Travel();
    }

    protected override void OnMovementIsFinished()
    {
        steering.Follow(1);
        traveller.Land();
        if (Train.endOfTrackReached && Train.CanChangeInnerDirection()) traveller.Face(-moveDirection.ToWay(), ScaledDuration(TurnSeconds));
    }
}
