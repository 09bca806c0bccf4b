using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>Goes to another cell by itself: the board waits for its take-off, and lets it leave once it has landed.</summary>
public abstract class MoverView : AnimatedElementView
{
    private bool isPushed;

    protected Traveller Traveller { get; private set; } = null!;

    /// <summary>Where its next or present move ends, in the board's space.</summary>
    protected Vector3 MovementTarget { get; private set; }

    /// <summary>Its way lasts one round of its motion, however far it is.</summary>
    protected virtual bool TravelsInOwnTime => false;

    protected virtual Curve Way => Curve.Straight;

    /// <summary>All others are only pushed aside by a swap, and make nothing of it.</summary>
    protected virtual bool TravelsBySwaps => false;

    private bool IsAtRest => Traveller.HasLanded && !IsAnimating;

    public override void Furnish(ElementKey key)
    {
        base.Furnish(key);
        Traveller = Traveller.PutOn(this);
    }

    public override float GetMovementTimeNeeded(float distance) =>
        TravelsInOwnTime ? Traveller.TravelTime : base.GetMovementTimeNeeded(distance);

    public override Vector3 GetMovementPosition(Vector3 startPos, Vector3 endPos, float progress) =>
        (isPushed ? Curve.Straight : Way).At(startPos, endPos, progress);

    public override bool IsReadyToAnimateSwapMovement() => Traveller.IsReady && !IsLocked;

    protected virtual void TakeOff() => Traveller.TakeOff(MovementTarget);

    protected virtual void Travel() => Traveller.Travel();

    protected virtual void Land() => Traveller.Land();

    protected override bool IsElementReadyToAnimateMovement() =>
        Traveller.IsReady && (IsAtRest || !IsCurrentlyCollected && !BaseElement.CanBeRemoved());

    protected override bool IsElementReadyToRemove() => IsAtRest && base.IsElementReadyToRemove();

    protected override void OnSetMovementTarget(Vector3 to) => MovementTarget = to;

    protected override void OnAwaitingSwap() => isPushed = !TravelsBySwaps;

    protected override void OnAwaitingMove()
    {
        if (!isPushed) TakeOff();
    }

    protected override void OnAwaitingGenerationMove() => Traveller.TurnTowards(MovementTarget, 0);

    protected override void OnMovementStarted()
    {
        if (!isPushed) Travel();
    }

    protected override void OnMovementIsFinished()
    {
        if (!isPushed) Land();
        isPushed = false;
    }

    /// <summary>What was turned stands up again on its way to the goals.</summary>
    protected override void OnWillBeRemoved(RemovalType removalType)
    {
        if (removalType == RemovalType.CollectedToHUD) Traveller.TurnTo(0, 0.25f);
        base.OnWillBeRemoved(removalType);
    }
}
