/*
 * Treats several queued cells as one journey. Travel takes one road from ChainLayouts for each
 * cell and gives it to the steering, GetMovementPosition follows it, and Land decides by what is
 * still queued whether the journey goes on. isRolling carries that decision to the next cell,
 * where it suppresses a second start.
 */
using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>
/// Counts down the pieces of its colour, and follows its road through the bends. A journey of several cells has one start.
/// </summary>
[ViewOf(ElementType.SpaceRover)]
public sealed class SpaceRoverView : MoverView, ICollectingView
{
    private static readonly Manners Loading = new() { Taking = "gather" };
    private static readonly Gait Rolling = new() { TakesSwaps = true };

    private Steering steering = null!;
    private bool isRolling;

    public Collecting Collecting { get; private set; } = null!;

    public override bool IsUpdating => base.IsUpdating || Collecting.IsBusy;

    protected override Gait Gait => Rover.ChainLayouts.Count > 0 ? Rolling : Gait.Plain;

    private SpaceRover Rover => (SpaceRover)BaseElement;

    public override Vector3 GetMovementPosition(Vector3 startPos, Vector3 endPos, float progress)
    {
        // Before the first Travel of a journey, the steering has no road of it to follow.
        if (isRolling) steering.Follow(progress);
        return base.GetMovementPosition(startPos, endPos, progress);
    }

    protected override bool IsElementReadyToAnimateMovement() => !Collecting.IsBusy && base.IsElementReadyToAnimateMovement();

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        Collecting = new Collecting(this, Loading);
        steering = new Steering(Body!);
        Traveller.Face(Rover.Direction);
    }

    protected override void OnUpdate(bool isOnBoard)
    {
        Collecting.Update();
        base.OnUpdate(isOnBoard);
    }

    protected override void TakeOff()
    {
        if (!isRolling) Traveller.TakeOff();
    }

    protected override void Travel()
    {
        if (!isRolling) base.Travel();
        isRolling = true;
        // An empty queue is allowed and leaves the road at its default. Taking the road before
        // isEnd is worked out makes the count mean the cells after this one.
        Rover.ChainLayouts.TryDequeue(out var road);
        bool isEnd = Rover.EndOfTrackReached && Rover.ChainLayouts.Count == 0;
        steering.Begin((Traveller.Target - Transform.LocalPosition).ToDirection(), road, isEnd);
    }

    protected override void Land()
    {
        steering.Follow(1);
        // With 2 roads queued, the first landing finds 1 left and rolls on; the second finds 0 and
        // lands properly.
        isRolling = Rover.ChainLayouts.Count > 0;
        if (!isRolling) base.Land();
    }
}
