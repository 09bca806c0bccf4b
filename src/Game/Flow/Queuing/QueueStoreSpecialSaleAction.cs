using Noxa.Backend.Events;

namespace Noxa.StateFlow;

/// <summary>
/// Leads to the package of gold that is on offer for a while; one of several possible sizes comes with a wheel of fortune.
/// </summary>
public sealed class QueueStoreSpecialSaleAction : QueuingAction
{
    public Action? ShowSalePopup;
    public Action? ShowGoldWheelOfFortunePopup;

    public override void Start()
    {
        if (!Store.TakesMoney) return;
        var running = Events.instance?.RunningEvents.GetEvent(EventId.SpecialGoldPackageWithTimer);
        if (running?.Event is not SpecialGoldPackageWithTimerEvent sale)
        {
            Logger.LogError("No running special sale event!");
            return;
        }
        if (GoldProducts.instance?.Get(sale.SpecialGoldProductId) is not { } product)
            Logger.LogError($"The running special sale offers the unknown gold product {sale.SpecialGoldProductId}.");
        else Queue(product.Amounts.Length > 1 ? ShowGoldWheelOfFortunePopup : ShowSalePopup);
    }
}
