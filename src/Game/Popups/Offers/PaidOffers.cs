using Noxa.Backend.Events;

namespace Noxa;

/// <summary>
/// What a payment uses up, as the server counts it: by the package. One that is approved days later counts like any other.
/// </summary>
internal static class PaidOffers
{
    private static RunningEventsManager? Running => Events.instance?.RunningEvents;

    public static void UseUp(GoldProductId package)
    {
        if (Running?.GetEvent(EventId.SpecialGoldPackageWithTimer)?.Event is SpecialGoldPackageWithTimerEvent timed
            && timed.SpecialGoldProductId == package) CountDown(timed);
        if (SpecialSaleService.Instance is { ProductsDefinitions: [{ IsGoldProduct: true } next, ..] } sale
            && next.GoldProductId == package)
            sale.Remove(next);
    }

    /// <returns>For the purchase of the offer.</returns>
    public static Action<Store.BuyResult> CountDownWhenPaid(SpecialGoldPackageWithTimerEvent offer) => result =>
    {
        if (result == Store.BuyResult.Success) CountDown(offer);
    };

    /// <summary>An offer without a limit stays.</summary>
    private static void CountDown(SpecialGoldPackageWithTimerEvent offer)
    {
        if (offer.Counter > 0) offer.Counter--;
        if (offer.Counter == 0 && Running?.GetEvent(offer.Id)?.Event.Equals(offer) == true) Running.RemoveEvent(offer.Id);
    }
}
