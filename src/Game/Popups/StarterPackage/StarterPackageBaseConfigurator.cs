/*
 * Shows the starter package of one place and sells it. Configure finds the product through OfferAt
 * and fills icons, counters, discount and button, or closes the popup if there is none. It has to
 * run before Buy, which does nothing without a product. A successful purchase is tracked and
 * removes the starter package events.
 */
using Noxa.Backend;
using Noxa.Backend.Events;

namespace Noxa;

/// <summary>The offer for those who have never paid: what it holds, what it saves, and its button.</summary>
public sealed class StarterPackageBaseConfigurator : Component
{
    public LongEvent.Visibility Visibility = LongEvent.Visibility.Popup;
    public GoldProductIcon GoldProductIcon = null!;
    public Text GoldProductCounter = null!;
    public StarterPackageItemConfigurator Lives = null!;
    public StarterPackageItemConfigurator Boosters = null!;

    /// <summary>Gone when nothing is saved.</summary>
    public SceneObject? Discount;

    public Text? DiscountText;

    /// <summary>"{0}" is the discount.</summary>
    public LocalizedText? DiscountWithHeaderText;

    public BuyGoldProductButton BuyButton = null!;

    /// <summary>The popup around it comes back after the purchase.</summary>
    public bool KeepCurrentAction;

    private GoldProduct? product;

    public static StarterPackageEvent? Running =>
        Events.instance?.RunningEvents.GetEvent(EventId.StarterPackage)?.Event as StarterPackageEvent;

    /// <summary>
    /// Adds a handler to its own object when there is none, and later calls find that one.
    /// </summary>
    private ActionHandler Actions => GetComponent<ActionHandler>() ?? SceneObject.Add<ActionHandler>();

    /// <summary>What the place has to offer in a game that can sell it.</summary>
    public static GoldProduct? OfferAt(LongEvent.Visibility place) =>
        Store.TakesMoney && Running is { } running ? GoldProducts.instance?.Get(running.GetGoldProductId(place)) : null;

    public void Configure(LongEvent.Visibility visibility)
    {
        // None keeps the place set before, as when the popup opens without a
        // ShowStarterPackagePopup action.
        if (visibility != LongEvent.Visibility.None) Visibility = visibility;
        product = OfferAt(Visibility);
        if (product is null)
        {
            Logger.LogError(Running is null ? "No running Starter Package event! Closing..."
                : "Unsupported gold product in Starter Package! Closing...");
            Actions.CloseThisPopup();
            return;
        }
        BuyButton.Product = product.Id;
        BuyButton.Configure();
        GoldProductIcon.SetIcon(product.Id);
        GoldProductCounter.Value = ScoreCounter.FormatScore(product.Amount);
        // Items are sorted by kind. One that is neither life, immortality nor game booster appears
        // in neither group.
        Lives.Configure([.. product.AllItems.Where(item =>
            ProductHelper.IsImmortalityProduct(item.Id) || ProductHelper.IsLifeProduct(item.Id))]);
        Boosters.Configure([.. product.AllItems.Where(item => ProductHelper.IsGameBooster(item.Id))]);

        string discount = $"-{product.Discount}%";
        // A discount of 0 would read "-0%", so the object is switched off then.
        if (Discount.IsAlive()) Discount.Active = product.Discount > 0;
        if (DiscountText.IsAlive()) DiscountText.Value = discount;
        // A discount of 20 passes "-20%" and no key; a discount of 0 passes the key of the plain
        // header.
        DiscountWithHeaderText.Say(product.Discount > 0 ? null : "popup.starter.header", discount);
        TrackingEvents.instance?.StarterPackageShown($"{Visibility}", product.Id.Id, product.Name);
    }

    public void Buy()
    {
        if (product is not { } package) return;
        // Noted before the purchase, for the comparison in OnEnd: 4 boosters before and 7 after
        // make 3 gained.
        var (place, before) = ($"{Visibility}", CountBoosters());
        BuyButton.OnEnd = result =>
        {
            // Without success the event stays, and the offer with it.
            if (result != Store.BuyResult.Success) return;
            int gained = CountBoosters() - before;
            TrackingEvents.instance?.StarterPackageBought(place, package.Id.Id, package.Name, gained > 0, gained);
            Events.instance!.RemoveEventsOfType(EventId.StarterPackage, saveImmediately: true);
        };
        if (KeepCurrentAction) Actions.QueueSelf();
        Actions.CloseThisPopup();
        BuyButton.OnClick();
    }

    /// <summary>
    /// A missing inventory counts as 0.
    /// </summary>
    private static int CountBoosters() =>
        PlayerInventory.instance?.AllItems.Where(item => ProductHelper.IsAnyBooster(item.Product)).Sum(item => item.Amount) ?? 0;
}
