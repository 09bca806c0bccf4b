/*
 * Shows a ball of wool that winds in its thread as it moves, and shrinks along a curve when it is
 * gathered. The base class draws the thread from Reach, while this class supplies that length, the
 * motions and the gathering path. OnUpdate compares the element's MoveCount with the last one seen
 * to decide when to shake.
 */
using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>Winds up its thread cell by cell, and at last hops into the cat's paws.</summary>
[ViewOf(ElementType.WoolBall)]
public sealed class WoolBallView : TetheredView
{
    private const float GatherSeconds = 0.5f, GatheredSize = 0.44f;

    private int moveCount;

    protected override Color Yarn => Color.Parse("#FF9CCB");

    /// <summary>
    /// A redirected ball gives zero, at which the base Start draws no thread. Otherwise a
    /// ChainLenght of 2 gives three cell widths.
    /// </summary>
    protected override Vector2 Reach =>
        Ball.GetBeRedirected() ? default : Ball.moveDirection.ToWay() * (Ball.ChainLenght + 1) * BoardSpace.CellWidth;

    private WoolBall Ball => (WoolBall)BaseElement;

    public override float GetMovementTimeNeeded(float distance) => AnimationDuration("move");

    public override float GetCollectTimeNeeded(float distance) => ScaledDuration(GatherSeconds);

    public override bool HasCustomGatherAnim() => true;

    public override Vector3 GetMovementPositionForGatherInto(Vector3 startPos, Vector3 endPos, float progress)
    {
        Transform.LocalScale = new Vector3(new Vector2(float.Lerp(1, GatheredSize, progress)), 1);
        return Curves.Through(startPos, new Vector2((startPos.X + endPos.X) / 2, 0), endPos, progress);
    }

    protected override bool ForceVisibilityOnMovement() => false;

    protected override bool IsElementReadyToAnimateMovement() => !IsBeingShaken && base.IsElementReadyToAnimateMovement();

    protected override void Start()
    {
        base.Start();
        if (BaseElement is not null) Traveller.Face(Ball.moveDirection);
    }

    protected override void OnUpdate(bool isOnBoard)
    {
        if (Ball.MoveCount != moveCount && !Ball.CanBeRemoved())
        {
            ShakeOnce();
            SoundHit();
        }
        // Stored whether or not the ball shook, so one change of the count causes at most one
        // shake.
        moveCount = Ball.MoveCount;
        base.OnUpdate(isOnBoard);
    }

    protected override void OnMovementStarted() => PlayAnimation("move");

    protected override void OnAwaitingCollection(RemovalType removalType) => Enqueue("gatherStart");
}
