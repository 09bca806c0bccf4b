using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>Sits on a piece and goes on to another: the board waits for its take-off, and the piece it sat on is seen again.</summary>
public abstract class CarrierView : HitCoverView
{
    protected static readonly Holding Covers = new() { Hides = true, UntilRevealed = true };

    private Vector3 target;
    private bool isPushed;
    private bool isTravelling;

    protected Traveller Traveller { get; private set; } = null!;

    protected virtual Curve Way => Curve.Straight;

    /// <summary>Its way lasts one round of its motion, however far it is.</summary>
    protected virtual bool TravelsInOwnTime => false;

    public override void Furnish(ElementKey key)
    {
        base.Furnish(key);
        Traveller = Traveller.PutOn(this);
    }

    public override float GetMovementTimeNeeded(float distance) =>
        TravelsInOwnTime ? Traveller.TravelTime : base.GetMovementTimeNeeded(distance);

    public override Vector3 GetMovementPosition(Vector3 startPos, Vector3 endPos, float progress) =>
        (isPushed ? Curve.Straight : Way).At(startPos, endPos, progress);

    /// <summary>Nothing stops it in mid-air.</summary>
    protected override bool IsElementReadyToAnimateMovement() =>
        isTravelling || Traveller.IsReady && base.IsElementReadyToAnimateMovement();

    protected override void OnSetMovementTarget(Vector3 to) => target = to;

    protected override void OnAwaitingSwap() => isPushed = true;

    protected override void OnAwaitingMove()
    {
        if (isPushed) ElementInCage?.Transform.SetParent(Transform);
        else Traveller.TakeOff(target);
    }

    protected override void OnAwaitingGenerationMove() => Traveller.TurnTowards(target, 0);

    protected override void OnMovementStarted()
    {
        isTravelling = true;
        if (isPushed) return;
        LetGo();
        Traveller.Travel();
    }

    protected override void OnMovementIsFinished()
    {
        if (isPushed) PutDown();
        else Traveller.Land();
        isTravelling = isPushed = false;
    }

    protected override void OnWillBeRemoved(RemovalType removalType)
    {
        base.OnWillBeRemoved(removalType);
        if (removalType == RemovalType.Destroy) return;
        Traveller.TurnTo(0, 0.25f);
        Traveller.Travel();
    }
}
