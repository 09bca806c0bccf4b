/*
 * Fills a popup with the gold package of the running SpecialGoldPackageWithTimer event. Configure
 * looks up the event, checks that its product is known, then sets the purchase button and the
 * countdown; otherwise it logs an error and closes the popup.
 */
using Noxa.Backend.Events;

namespace Noxa;

/// <summary>Shows the package of gold that a running event offers. Without one the popup closes.</summary>
public sealed class TimedOfferConfigurator : PopupConfigurator
{
    public GoldProductConfigurator Offer = null!;

    /// <summary>Gone for an offer without an end.</summary>
    public SceneObject Countdown = null!;

    public TimeLeftText Time = null!;

    protected override bool CanConfigure => Events.instance is not null && GoldProducts.instance is not null;

    protected override void Configure(object? action)
    {
        var holder = Events.instance!.RunningEvents.GetEvent(EventId.SpecialGoldPackageWithTimer);
        // Falls back to Invalid when no such event runs, so the error below still has a product to
        // name.
        var product = (holder?.Event as SpecialGoldPackageWithTimerEvent)?.SpecialGoldProductId ?? GoldProductId.Invalid;
        if (holder is null || GoldProducts.instance!.Get(product) is null)
        {
            Logger.LogError($"No running event offers the gold product {product}.");
            Actions.CloseThisPopup();
            return;
        }
        Offer.Product = product;
        Offer.Configure();
        Countdown.Active = !holder.IsInfiniteEvent;
        // Computed anew at each call; the clock is turned to local time before it is taken from
        // Expire.
        Time.TimeLeft = () => (float)(holder.Expire - Machine.Clock.UtcNow.ToLocalTime()).TotalSeconds;
    }
}
