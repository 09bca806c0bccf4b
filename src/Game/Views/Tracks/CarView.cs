/*
 * Steers a car along its road while the element moves on the board. OnInit builds the steering
 * from the body, so it has to run before a move; Travel then starts it with direction and track
 * layout, GetMovementPosition feeds it the progress, and Land brings it to 1.
 */
using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>A match beside it starts its engine, and it drives on along its road by a cell.</summary>
[ViewOf(ElementType.Car)]
public sealed class CarView : MoverView
{
    private Steering steering = null!;
    private bool shouldMove;

    protected override Gait Gait => Gait.Drive;

    private Car Car => (Car)BaseElement;

    public override Vector3 GetMovementPosition(Vector3 startPos, Vector3 endPos, float progress)
    {
        steering.Follow(progress);
        return base.GetMovementPosition(startPos, endPos, progress);
    }

    protected override void TakeOff() => Traveller.TakeOff();

    protected override void Travel()
    {
        steering.Begin((Traveller.Target - Transform.LocalPosition).ToDirection(), Car.NextTrackLayout, Car.EndOfTrackReached);
        base.Travel();
    }

    protected override void Land()
    {
        steering.Follow(1);
        base.Land();
    }

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        steering = new Steering(Body!);
        Traveller.Face(Car.Direction);
    }

    protected override void OnUpdate(bool isOnBoard)
    {
        // Only the change from standing to moving shakes and sounds: shouldMove holds the answer
        // of the last update, so later updates with the same answer stay quiet.
        if (Car.ShouldMove() && !shouldMove)
        {
            ShakeOnce();
            SoundHit();
            PlayAnimation("active");
        }
        shouldMove = Car.ShouldMove();
        base.OnUpdate(isOnBoard);
    }
}
