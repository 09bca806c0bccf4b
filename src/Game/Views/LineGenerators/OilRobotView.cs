/*
 * Draws a robot arm that stretches along the robot's direction and finally pulls back. Each
 * opening of the spawner starts Extend, and OnUpdate starts GrabAndRetract once the element can be
 * removed and nothing is owed. Both run through Stretch and change reach bit by bit, while
 * LateUpdate turns reach into the end point of the line.
 */
using System.Collections;
using System.Numerics;
using Noxa.Assets;
using Noxa.Ui;

namespace Noxa.Switcher.View;

/// <summary>Its arm grows by a cell with each unseen gift. At the barrel it grabs, and draws the arm back in.</summary>
[ViewOf(ElementType.OilRobot)]
public sealed class OilRobotView : GeneratorView
{
    /// <summary>In cells, as are all reaches: the hand rests at the edge of its own cell.</summary>
    private const float AtRest = 0.42f, Grab = 0.5f;

    private const float ArmWidth = 0.13f, HandSize = 0.36f;
    private const float StretchSeconds = 0.5f, GrabSeconds = 0.1f;

    private StretchedLine arm = null!;
    private SpriteRenderer hand = null!;
    /// <summary>
    /// At most one stretch runs at a time, since each of them writes reach.
    /// </summary>
    private Routine? stretching;
    /// <summary>
    /// Counts the cells that the arm has been sent out to, one for each Extend.
    /// </summary>
    private int blocked;
    /// <summary>
    /// Measured in cells from the resting hand, not from the robot's centre.
    /// </summary>
    private float reach;
    private bool isRetracting;

    /// <summary>
    /// Stays true until the arm is back in, so the robot counts as busy during the whole
    /// retraction.
    /// </summary>
    public override bool IsUpdating => base.IsUpdating || isRetracting && stretching is { IsDone: false };

    private OilRobot Robot => (OilRobot)BaseElement;

    /// <summary>
    /// A direction without a way counts as right, so that the arm always has a line to lie on.
    /// </summary>
    private Vector2 Way => Robot.Direction.ToWay() is var way && way != default ? way : Vector2.UnitX;

    public override void Furnish(ElementKey key)
    {
        base.Furnish(key);
        arm = StretchedLine.AddTo(this, ArmWidth, Pictures.Board.RobotTube);
        hand = arm.AddTip(Pictures.Board.RobotHandOpen, HandSize);
        arm.Order = -2;
    }

    protected override string HitMotion(int hit) => "active";

    protected override Spawner MakeSpawner() => new(this) { Timing = MotionStep.AtOnce, Opens = () => Stretch(Extend()) };

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        // The figure's own arm is hidden because the stretched line takes its place.
        Body!.FindPart("arm")!.IsVisible = false;
        var arrow = Body.FindPart("arrow")!;
        (arrow.IsVisible, arrow.Turn) = (true, Way.ToDegrees());
        arm.Share = 1;
    }

    protected override void OnUpdate(bool isOnBoard)
    {
        // The flag lets the retraction start only once, though the condition stays true on later
        // updates.
        if (!isRetracting && BaseElement.CanBeRemoved() && !Owes)
        {
            isRetracting = true;
            Stretch(GrabAndRetract());
        }
        base.OnUpdate(isOnBoard);
    }

    protected override void LateUpdate()
    {
        if (BaseElement is null) return;
        var step = Way * new Vector2(BoardSpace.CellWidth, BoardSpace.CellHeight);
        // At rest the hand is 0.42 of a cell away; with a reach of 0.58 it is exactly one cell
        // away.
        arm.To = Transform.TransformPoint(new Vector3(step * (AtRest + reach), 0));
    }

    private void Stretch(IEnumerator steps)
    {
        // Stops the running stretch first; Reach then starts from the present reach, so the arm
        // doesn't jump.
        stretching?.Stop();
        stretching = StartRoutine(steps);
    }

    private IEnumerator Extend()
    {
        // The first gift makes blocked 1 and the goal 0.58, which puts the hand in the middle of
        // the next cell.
        yield return Reach(++blocked - AtRest, StretchSeconds);
        PlayAudioClip(AudioClip.Named(Sounds.HitMetal));
    }

    private IEnumerator GrabAndRetract()
    {
        // After one gift the goal is 1.5, so the hand stops at 1.92 cells, just short of the
        // second cell's middle.
        yield return Reach(blocked + Grab, GrabSeconds);
        hand.Sprite = Art.Find(Pictures.Board.RobotHandClosed);
        PlayAudioClip(AudioClip.Named(Sounds.HitMetal));
        yield return Reach(0, StretchSeconds);
        arm.Share = 0;
    }

    private IEnumerator Reach(float cells, float seconds)
    {
        float start = reach;
        for (float elapsed = 0; elapsed < seconds; elapsed += ScaledDeltaTime())
        {
            reach = float.Lerp(start, cells, elapsed / seconds);
            yield return null;
        }
        // The loop ends before the share reaches 1, so the exact goal is set here.
        reach = cells;
    }
}
