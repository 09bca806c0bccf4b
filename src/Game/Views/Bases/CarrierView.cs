namespace Noxa.Switcher.View;

/// <summary>
/// Sits on a piece and goes on to another: the piece it sat on is seen again. Pushed by a swap, it takes its piece along.
/// </summary>
public abstract class CarrierView : HitCoverView
{
    protected static readonly Holding Covers = new() { Hides = true, UntilRevealed = true };

    protected override Gait Gait => Gait.Plain;

    protected override bool IsElementReadyToAnimateMovement() => Traveller.IsReady && base.IsElementReadyToAnimateMovement();

    protected override void OnAwaitingMove()
    {
        if (Traveller.IsPushed) ElementInCage?.Transform.SetParent(Transform);
        base.OnAwaitingMove();
    }

    protected override void Travel()
    {
        LetGo();
        base.Travel();
    }

    protected override void OnMovementIsFinished()
    {
        if (Traveller.IsPushed) PutDown();
        base.OnMovementIsFinished();
    }

    protected override void OnWillBeRemoved(RemovalType removalType)
    {
        base.OnWillBeRemoved(removalType);
        if (removalType == RemovalType.Destroy) return;
        StandUp();
        Traveller.Travel();
    }
}
