using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>Goes to a point above another element, stays there for a moment, and comes down in its place.</summary>
public abstract class TwoStepMoverView : AnimatedElementView, ITwoStepMovement
{
    private const float SecondsPerUnit = 0.156f;

    /// <summary>From the moment at which the rules send it until it has come down.</summary>
    protected bool IsUnderWay { get; private set; }

    /// <summary>How far above its target the first step ends.</summary>
    protected virtual float HoverHeight => 0;

    public virtual void SpecialMovementStarted() => IsUnderWay = true;

    public virtual void AwaitingSpecialMove() => Traveller.TakeOff();

    public virtual bool IsReadyToStartSpecialMove() => Traveller.IsReady;

    public virtual void SpecialMovementOneStarted() => Traveller.Travel();

    public virtual void SpecialMovementOneFinished() => Traveller.Land();

    public virtual void SpecialMovementTwoStarted()
    {
    }

    public virtual void SpecialMovementTwoFinished()
    {
        IsUnderWay = false;
        RestoreOriginalSortingLayer();
    }

    public virtual Vector3 GetFinishPositionForMoveOne(Vector3 target) => target + new Vector3(0, HoverHeight, 0);

    public virtual Vector3 GetFinishPositionForMoveTwo(Vector3 target) => target;

    public virtual float CalculateTimeForMovementOne(Vector3 from, Vector3 to) =>
        Vector2.Distance(from.AsVector2(), to.AsVector2()) * SecondsPerUnit;

    public virtual float CalculateTimeForMovementTwo(Vector3 from, Vector3 to) => 0.3f;

    public virtual Vector3 CalculateMovementOne(Vector3 from, Vector3 to, float progress) => Curve.HighArc.At(from, to, progress);

    public virtual Vector3 CalculateMovementTwo(Vector3 from, Vector3 to, float progress) => Vector3.Lerp(from, to, progress);

    public virtual float GetWaitTime() => 0;

    protected override bool IsElementReadyToAnimateMovement() => !IsUnderWay;

    protected override bool IsElementReadyToRemove() => !IsUnderWay && base.IsElementReadyToRemove();
}
