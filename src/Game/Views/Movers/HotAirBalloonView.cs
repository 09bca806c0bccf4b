/*
 * Keeps a charge in step with the model's trigger count. Gold, take-off and awaited collection all
 * lead to ShowHit, which queues the motion only when Rise reports true, so one hit isn't shown by
 * each of them.
 */
namespace Noxa.Switcher.View;

/// <summary>Gold fills it with colour from below, and each breath carries it to another cell.</summary>
[ViewOf(ElementType.HotAirBalloon)]
public sealed class HotAirBalloonView : MoverView
{
    private const float FillSeconds = 0.45f;

    private Charge charge = null!;

    protected override Gait Gait => Gait.Flight;

    private ElementTriggerCount Hits => ((HotAirBalloon)BaseElement).TriggerCount;

    public override void Furnish(ElementKey key)
    {
        base.Furnish(key);
        // Must exist before OnInit, which settles it at once.
        charge = new Charge(this);
    }

    protected override void TakeOff()
    {
        ShowHit();
        base.TakeOff();
    }

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        charge.Settle(Hits, 0);
    }

    protected override void OnGoldTileCreation() => ShowHit();

    protected override void OnAwaitingCollection(RemovalType removalType) => ShowHit();

    private void ShowHit()
    {
        if (charge.Rise(Hits, FillSeconds)) Enqueue("active");
    }
}
