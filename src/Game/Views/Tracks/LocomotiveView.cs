using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>A locomotive or a wagon: it steams on along its rails with every move, and alone it turns around where they end.</summary>
[ViewOf(ElementType.Locomotive, ElementType.LocomotiveWagon)]
public sealed class LocomotiveView : ChainElementView
{
    private const float TurnSeconds = 0.5f;

    private Steering steering = null!;
    private Direction moveDirection;

    protected override Gait Gait => Gait.Drive;

    private LocomotiveChain Train => (LocomotiveChain)BaseElement;

    public override void Furnish(ElementKey key)
    {
        base.Furnish(key);
        steering = new Steering(Body!);
    }

    public override bool ShouldReorderAfterSpawn() => true;

    public override Vector3 GetMovementPosition(Vector3 startPos, Vector3 endPos, float progress)
    {
        steering.Follow(progress);
        return base.GetMovementPosition(startPos, endPos, progress);
    }

    /// <summary>A wagon looks to what draws it, the locomotive away from its wagons.</summary>
    protected override void Join(Vector2 back, Vector2 on) => Traveller.Face(back != default ? back : -on);

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        Traveller.Face(Train.Direction);
    }

    protected override void TakeOff() => Traveller.TakeOff();

    protected override void Travel()
    {
        moveDirection = (Traveller.Target - Transform.LocalPosition).ToDirection();
        steering.Begin(moveDirection, Train.nextTrackLayout, Train.endOfTrackReached);
        base.Travel();
    }

    protected override void Land()
    {
        steering.Follow(1);
        base.Land();
        if (Train.endOfTrackReached && Train.CanChangeInnerDirection()) Traveller.Face(-moveDirection.ToWay(), ScaledDuration(TurnSeconds));
    }
}
