using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>Whoever has a <see cref="Gait"/> goes from cell to cell by itself, and the board waits for its take-off.</summary>
public partial class AnimatedElementView
{
    private const float UprightSeconds = 0.4f;

    private Traveller? traveller;

    /// <summary>Null for what is only moved by others.</summary>
    protected virtual Gait? Gait => null;

    protected Traveller Traveller => traveller ??= Traveller.PutOn(this);

    protected override Curve Route => Travels ? Gait!.Way : base.Route;

    private bool Travels => Gait is not null && !Traveller.IsPushed;

    public override float GetMovementTimeNeeded(float distance)
    {
        float usual = base.GetMovementTimeNeeded(distance);
        return Gait is { } gait ? Traveller.SecondsFor(gait, distance, usual) : usual;
    }

    public override void LookTo(Vector3 target)
    {
        if (Gait is not null) Traveller.TurnTowards(target, 0);
    }

    /// <summary>What was turned comes upright on its way off the board.</summary>
    protected void StandUp() => Traveller.TurnTo(0, UprightSeconds);

    protected virtual void TakeOff() => Traveller.TakeOff(Traveller.Target);

    protected virtual void Travel() => Traveller.Travel();

    protected virtual void Land() => Traveller.Land();

    protected override bool IsElementReadyToAnimateMovement() => Gait is null || Traveller.IsReady;

    protected override void OnSetMovementTarget(Vector3 to)
    {
        if (Gait is not null) Traveller.Target = to;
    }

    protected override void OnAwaitingSwap()
    {
        if (Gait is { TakesSwaps: false }) Traveller.IsPushed = true;
    }

    protected override void OnAwaitingMove()
    {
        if (Travels) TakeOff();
    }

    protected override void OnMovementStarted()
    {
        if (Travels) Travel();
    }

    protected override void OnMovementIsFinished()
    {
        if (Travels) Land();
        traveller?.IsPushed = false;
    }
}
