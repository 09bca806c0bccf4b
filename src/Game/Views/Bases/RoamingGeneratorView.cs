using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>A generator that also goes from cell to cell, on the high arc.</summary>
public abstract class RoamingGeneratorView : GeneratorView
{
    private Vector3 target;
    private bool hasTakenOff;

    protected Traveller Traveller { get; private set; } = null!;

    /// <summary>Only its first move waits for a take-off.</summary>
    protected virtual bool TakesOffOnce => false;

    public override void Furnish(ElementKey key)
    {
        base.Furnish(key);
        Traveller = Traveller.PutOn(this);
    }

    public override Vector3 GetMovementPosition(Vector3 startPos, Vector3 endPos, float progress) =>
        Curve.HighArc.At(startPos, endPos, progress);

    protected override bool IsElementReadyToAnimateMovement() => Traveller.IsReady && !Spawner.IsBusy;

    protected override void OnSetMovementTarget(Vector3 to) => target = to;

    protected override void OnAwaitingMove()
    {
        if (hasTakenOff && TakesOffOnce) Traveller.TurnTowards(target, 0);
        else Traveller.TakeOff(target);
        hasTakenOff = true;
    }

    protected override void OnMovementStarted() => Traveller.Travel();

    protected override void OnMovementIsFinished() => Traveller.Land();
}
