namespace Noxa.Switcher.View;

/// <summary>Gold fills it with colour from below, and each breath carries it to another cell.</summary>
[ViewOf(ElementType.HotAirBalloon)]
public sealed class HotAirBalloonView : MoverView
{
    private const float FillSeconds = 0.45f;

    private Charge charge = null!;
    private float hitsAtLanding;

    /// <summary>The player may swap it, too, and that is as quick as any swap.</summary>
    protected override bool TravelsInOwnTime => Hits.Current > hitsAtLanding;

    private ElementTriggerCount Hits => ((HotAirBalloon)BaseElement).TriggerCount;

    public override void Furnish(ElementKey key)
    {
        base.Furnish(key);
        charge = new Charge(this);
    }

    protected override void TakeOff()
    {
        ShowHit();
        base.TakeOff();
    }

    protected override void Land()
    {
        hitsAtLanding = Hits.Current;
        base.Land();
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
