namespace Noxa.StateFlow;

/// <summary>Opens the gold shop as it was shown last.</summary>
public sealed class GoldBuyLatest : Action
{
    public GoldBuy? GoldBuyAction;

    public override bool IsDone => true;

    public override void Start()
    {
        if (GoldBuyAction is null) return;
        var shop = Copy(GoldBuyAction);
        shop.UseLatest = true;
        Flow.StartAction(shop, Flow.StartBehavior.ReplaceCurrent);
    }
}
