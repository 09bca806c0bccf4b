/*
 * Joins a charge, driven by the model's activation count, to the two-step move of the base class.
 * Gold and the awaited move raise the charge through ShowHit, and the move may start once the
 * charge stands still. Step one flies to a point 0.95 above the target, where TakesUp is played;
 * step two comes down while the charge settles on the count again. hasSetOff is true from the
 * start of step one to the end of step two.
 */
using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>Gold charges it. Once it is full it flies above its target, takes that up, and comes down in its place.</summary>
public abstract class SpacecraftView : TwoStepMoverView, ILateUpdate
{
    private const float FillSeconds = 0.45f, EmptySeconds = 0.3f;

    private Charge charge = null!;
    private bool hasSetOff;

    /// <summary>
    /// Keeps the updates coming while the charge still moves, even when the base class has no need
    /// of them.
    /// </summary>
    public override bool IsUpdating => base.IsUpdating || charge.IsMoving;

    protected override float HoverHeight => 0.95f;

    /// <summary>Played above the target.</summary>
    protected abstract string TakesUp { get; }

    private ElementTriggerCount Hits => ((Spacecraft)BaseElement).ActivationCount;

    public override void Furnish(ElementKey key)
    {
        base.Furnish(key);
        charge = new Charge(this);
    }

    /// <summary>A charge for which there was no target is lost.</summary>
    public void ElementLateUpdate()
    {
        // During a move the charge is left alone here; the start of step two settles it.
        if (!IsUnderWay) charge.Settle(Hits, EmptySeconds);
    }

    public override void AwaitingSpecialMove() => ShowHit();

    /// <summary>
    /// Once it has set off, a moving charge no longer holds it up.
    /// </summary>
    public override bool IsReadyToStartSpecialMove() => !charge.IsMoving || hasSetOff;

    public override void SpecialMovementOneStarted()
    {
        hasSetOff = true;
        PlayAnimation("fly", animationRepeatCount: 0);
    }

    public override void SpecialMovementOneFinished() => PlayAnimation(TakesUp);

    public override void SpecialMovementTwoStarted() => charge.Settle(Hits, EmptySeconds);

    public override void SpecialMovementTwoFinished()
    {
        hasSetOff = false;
        // The landing belongs here and not at the end of step one as in the base class, because
        // the craft is then still above its target.
        Traveller.Land();
        base.SpecialMovementTwoFinished();
    }

    public override Vector3 CalculateMovementOne(Vector3 from, Vector3 to, float progress)
    {
        // Turns towards the target at each step, by the direction in the plane of the board.
        Traveller.Face((to - from).AsVector2());
        return Curve.Corner.At(from, to, progress);
    }

    public override Vector3 CalculateMovementTwo(Vector3 from, Vector3 to, float progress) => Curve.Corner.At(from, to, progress);

    public override bool IsReadyToAnimateSwapMovement() => true;

    public override void ActivateByTip()
    {
        base.ActivateByTip();
        // A tip shows the charge half full without touching the model's count.
        charge.Demonstrate(0.5f);
    }

    public override void ResetActivationByTip()
    {
        base.ResetActivationByTip();
        charge.Demonstrate(0);
    }

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        charge.Settle(Hits, 0);
    }

    protected override void OnGoldTileCreation() => ShowHit();

    private void ShowHit()
    {
        // The order matters: a craft that is leaving or has set off never reaches Rise, so its
        // charge isn't raised in flight.
        if (!IsLeaving && !hasSetOff && charge.Rise(Hits, FillSeconds)) PlayAnimation("active");
    }
}
