/*
 * Fills the popup of the timed package from the running event and starts its purchase. Configure
 * looks up the event and then its product, and closes the popup with a logged error if either is
 * missing. Otherwise it remembers the event for Buy and sets the contents, timer, purchases left,
 * discount, button and seasonal look.
 */
using Noxa.Backend.Events;
using Noxa.Design;

namespace Noxa;

/// <summary>Shows the package that is on offer for a while, and counts its purchases down.</summary>
public sealed class StoreSpecialSaleOneConfigurator : PopupConfigurator
{
    public TimeCountdown Timer = null!;

    /// <summary>"{0}" is the purchases that are left.</summary>
    public LocalizedText EndsIn = null!;

    public ProductConfigurator Gold = null!;
    public ProductConfigurator FirstItem = null!;

    /// <summary>For a package of several things.</summary>
    public ProductGroupConfigurator Boosters = null!;

    public BuyGoldProductButton BuyButton = null!;
    public SceneObject Discount = null!;
    public Text DiscountText = null!;
    public LocalizedText? Header;

    /// <summary>The usual look, and that of Christmas.</summary>
    public PopupFrameCustomizer Seasons = null!;

    /// <summary>
    /// Set only once both the event and its product are found; until then Buy does nothing.
    /// </summary>
    private SpecialGoldPackageWithTimerEvent? runningEvent;

    /// <summary>
    /// Configure uses GoldProducts.instance without a null check, so it relies on this.
    /// </summary>
    protected override bool CanConfigure => GoldProducts.instance is not null && Player.instance is not null;

    private static EventHolder? Running => Events.instance?.RunningEvents.GetEvent(EventId.SpecialGoldPackageWithTimer);

    public void Buy()
    {
        if (runningEvent is null) return;
        // The callback has to be in place before OnClick starts the purchase, or a paid package
        // wouldn't be counted down.
        BuyButton.OnEnd = PaidOffers.CountDownWhenPaid(runningEvent);
        Actions.CloseThisPopup();
        BuyButton.OnClick();
    }

    protected override void Configure(object? action)
    {
        // An event of another class under this id is treated like a missing one.
        if (Running is not { Event: SpecialGoldPackageWithTimerEvent sale } holder)
        {
            GiveUp("No running special dale event!");
            return;
        }
        if (GoldProducts.instance!.Get(sale.SpecialGoldProductId) is not { } product)
        {
            GiveUp("Can't show sale for gold product with id " + sale.SpecialGoldProductId);
            return;
        }
        runningEvent = sale;
        ShowContents(product);
        Timer.SceneObject.Active = !holder.IsInfiniteEvent;
        Timer.EndAt(holder.Expire);
        // At a counter of 0 or below the line is hidden.
        EndsIn.SceneObject.Active = sale.Counter > 0;
        EndsIn.Say(null, $"{sale.Counter}");
        (Discount.Active, DiscountText.Value) = (product.Discount > 0, $"-{product.Discount}%");
        // The product has to be set before Configure, which sets the button up for it.
        BuyButton.Product = product.Id;
        BuyButton.Configure();

        // Upper and lower case don't matter, so "Christmas_A" counts; a missing SaleType gives the
        // usual look.
        bool isChristmas = sale.SaleType?.Contains("christmas", StringComparison.OrdinalIgnoreCase) == true;
        Header.Say(isChristmas ? "popup.sale.header_christmas" : "popup.sale.header");
        Seasons.Current = isChristmas ? 2 : 1;
        Seasons.UpdateVisibility();
    }

    private void ShowContents(GoldProduct product)
    {
        Gold.Configure(ProductId.GoldBar, product.Amount);
        // The first item has a place of its own, whatever its kind. From the rest only game
        // boosters are taken: with a life and two boosters, the life goes to FirstItem and the two
        // to Boosters. A package without items hides both places.
        var first = product.AllItems.FirstOrDefault();
        FirstItem.SceneObject.Active = first is not null;
        if (first is not null) FirstItem.Configure(first.Id, first.Amount);
        GoldProductItem[] boosters = [.. product.AllItems.Skip(1).Where(item => ProductHelper.IsGameBooster(item.Id))];
        Boosters.SceneObject.Active = boosters.Length > 0;
        Boosters.Configure(boosters);
    }

    private void GiveUp(string complaint)
    {
        Logger.LogError(complaint);
        Actions.CloseThisPopup();
    }
}
