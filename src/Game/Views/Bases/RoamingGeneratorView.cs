namespace Noxa.Switcher.View;

/// <summary>A generator that also goes from cell to cell, on the high arc.</summary>
public abstract class RoamingGeneratorView : GeneratorView
{
    private static readonly Gait Roaming = new() { Way = Curve.HighArc, TakesSwaps = true };

    private bool hasTakenOff;

    /// <summary>Only its first move waits for a take-off.</summary>
    protected virtual bool TakesOffOnce => false;

    protected override Gait Gait => Roaming;

    protected override bool IsElementReadyToAnimateMovement() => Traveller.IsReady && !Spawner.IsBusy;

    protected override void TakeOff()
    {
        if (hasTakenOff && TakesOffOnce) Traveller.TurnTowards(Traveller.Target, 0);
        else base.TakeOff();
        hasTakenOff = true;
    }
}
