/*
 * Replaces the move counter by which WalkerView notices a start with a Charge that is fed from
 * Hits. Subclasses only name the counter; this class passes it on when the walker is hit, barred,
 * travelling or landed. Furnish must run before OnInit, which already uses the charge.
 */
namespace Noxa.Switcher.View;

/// <summary>Sets off only when its gauge is full, and spends the charge on the way.</summary>
public abstract class ChargingWalkerView : WalkerView, ILateUpdate
{
    private const float FillSeconds = 0.4f;

    private Charge charge = null!;

    protected abstract ElementTriggerCount Hits { get; }

    public override void Furnish(ElementKey key)
    {
        base.Furnish(key);
        charge = new Charge(this);
    }

    public void ElementLateUpdate() => TakeHits();

    public override void ActivateByTip()
    {
        base.ActivateByTip();
        charge.Demonstrate(0.5f);
    }

    public override void ResetActivationByTip()
    {
        base.ResetActivationByTip();
        charge.Demonstrate(0);
    }

    protected override void TakeHits()
    {
        // MovesCount is not asked here: the start is shown only when Rise returns true.
        if (charge.Rise(Hits, FillSeconds)) ShowStart();
    }

    protected override void ShowBlocked()
    {
        base.ShowBlocked();
        charge.Settle(Hits, FillSeconds);
    }

    protected override void Travel()
    {
        base.Travel();
        charge.Burn(Hits, FillSeconds);
    }

    protected override void Land()
    {
        base.Land();
        // While the walker wants to go on, the charge is left alone between two cells.
        if (!Walker.WantsToSwap) charge.Settle(Hits, FillSeconds);
    }

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        charge.Settle(Hits, 0);
    }
}
