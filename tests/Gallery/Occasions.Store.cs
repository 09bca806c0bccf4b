/*
 * Adds the popups around purchases, ads, timed offers and gifts to All, and holds the helpers that
 * make them. An entry is a factory that runs only when its name is asked for. Some factories
 * merely fill a popup; those going through WithAd, After or OpenSale first change the running
 * game's Connection, Ads, Events or SpecialSaleService, and then return the popup to be queued.
 * They therefore need a game that has already set up these instances.
 */
using Noxa.Backend.Events;
using Noxa.Sandbox;
using Noxa.StateFlow;
using FlowAction = Noxa.StateFlow.Action;

namespace Noxa.Gallery;

/// <summary>
/// What costs money or an ad: filled by the real services from what a server would say, over the sandbox's store and ads.
/// </summary>
public static partial class Occasions
{
    /// <summary>A game with a store and ads, but without a server.</summary>
    public static RunSetup Setup { get; } = new()
    {
        Settings =
        [
            JsonNode.Parse("""{"ads_enabled":"true","ads":{"test_mode":1,"test_units":{"Rewarded":"a","RewardedInterstitial":"b"}}}"""),
        ],
        Furnish = () => (PaymentService.instance, AdNetwork.instance) = (new DevelopmentStore(), new DevelopmentAdNetwork()),
    };

    /// <summary>
    /// Called once, from the static constructor. It only stores lambdas, so no service has to exist
    /// yet at that time.
    /// </summary>
    private static void AddStore()
    {
        // The first number is the missing gold and the rest are package ids, so this shop lacks no
        // gold and offers packages 31, 32 and 33.
        All["Shop"] = () => Shop(0, 31, 32, 33);
        All["SmallShop"] = () => Shop(0, 31, 32);
        All["FullShop"] = () => Shop(100, 1, 2, 3, 4, 5);
        All["TemplateShop"] = () => ActionTemplates.ShowGoldShop.OnOrvioShopProducts!;
        // The layout is set on the copy that Fill makes, so TemplateShop above still shows the
        // template's own.
        All["ServersShop"] = () =>
            Fill(ActionTemplates.ShowGoldShop.OnOrvioShopProducts!, it => it.Layout = Backend.Events.OrvioShop.Template.ReadAll(
            JsonNode.Parse("""
                [{"goldProductId":137,"type":"BundleWithItems","layout":"Small","pink":true},
                 {"goldProductId":151,"type":"NormalAndItem","layout":"Small"},
                 {"goldProductId":3,"type":"Normal","layout":"Small","bandKey":"popup.shop.popular"},
                 {"goldProductId":5,"type":"NormalWithBand","layout":"Long","best":true},
                 {"goldProductId":4,"type":"Bundle","layout":"Long"}]
                """), "{0}"));
        All["Bought"] = () => Result(ActionTemplates.BuyGold.OnSuccess, 5);
        All["BoughtBundle"] = () => Result(ActionTemplates.BuyGold.OnSuccess, 138);
        All["NotBought"] = () => Result(ActionTemplates.BuyGold.OnFailure, 32);
        All["Cancelled"] = () => Result(ActionTemplates.BuyGold.OnCancel, 32);
        All["BoughtLate"] = () => ActionTemplates.BuyGold.OnLatePayment!;
        All["PaymentRefused"] = () => Result(ActionTemplates.BuyGold.OnRefusal, 32);

        All["Starter"] = () => After(EventId.StarterPackage, """ "all":110 """, ActionTemplates.ShowStarterPackage);
        // Arguments are evaluated from the inside out: the OutOfMoves popup is made and given its
        // two offers, WithAd then switches on the ad place, and After adds the event last. All of
        // this is done before the popup is queued.
        All["StarterCard"] = () => After(EventId.StarterPackage, """ "endSwipe":110 """, WithAd(AdPlaces.END_SWIPE_1, Fill(
            (LevelOutOfMoves)All["OutOfMoves"](), it =>
                it.EndSwipeProductIds = [ProductId.EndSwipePackage2, ProductId.EndSwipePackageAd])));
        All["Package"] = () =>
            After(EventId.SpecialGoldPackageWithTimer, """ "id":82,"timeleft":7000,"counter":2 """, ActionTemplates.ShowSale);
        All["ChristmasPackage"] = () =>
            After(EventId.SpecialGoldPackageWithTimer, """ "id":151,"timeleft":200000,"sale_type":"Christmas" """,
                ActionTemplates.ShowSale);
        // The three sale entries differ only in how many of the five steps are gone: none, the
        // first, or all of them.
        All["Sale"] = () => OpenSale(taken: 0);
        All["SaleBegun"] = () => OpenSale(taken: 1);
        All["SaleOver"] = () => OpenSale(taken: 5);

        All["Present"] = () => Gift(ProductId.Shuffle, 2);
        All["Gold"] = () => Gift(ProductId.GoldBar, GoldEvent.UsualReward);
        All["PresentExpired"] = () => Fill(Gift(ProductId.Shuffle, 2), it => it.RewardState = Reward.State.Expired);
        All["PresentForAd"] = () => ForAd(ActionTemplates.ShowGift, AdPlaces.REWARD_FOR_AD, ProductId.Immortality, 30);
        All["Amulet"] = () => ForAd(ActionTemplates.OfferAmulet, AdPlaces.AMULET_REWARD, ProductId.Amulet, 6);
        All["AdConfirm"] = () => ForAd(ActionTemplates.AskForAd, AdPlaces.LEVEL_WIN_REWARDED, ProductId.GoldBar, 2);
        All["FlyingReward"] = () =>
            WithAd(AdPlaces.FLYING_BM, new ShowFlyingRewardPopup { Popup = FlyingBoosterMachine.RewardPopup, IsBM = true });
    }

    /// <summary>
    /// Builds a new popup instead of copying a template, so whatever is not set here keeps the
    /// class's default.
    /// </summary>
    private static GoldBuyPopup Shop(int goldMissing, params int[] packages) =>
        new() { Popup = Ui.GoldShopPopups.Shop, GoldMissing = goldMissing, Products = [.. packages.Select(id => new GoldProductId(id))] };

    /// <summary>
    /// The cast lets Fill set GoldProductId; a template of another action type fails here with an
    /// InvalidCastException.
    /// </summary>
    private static StorePurchaseResultAction Result(FlowAction? template, int package) =>
        Fill((StorePurchaseResultAction)template!, it => it.GoldProductId = new GoldProductId(package));

    private static ItemPopup Gift(ProductId product, int amount) =>
        Fill(ActionTemplates.ShowGift, it => (it.Product, it.Amount) = (product, amount));

    /// <summary>
    /// The same place goes into the popup and into the list of ads, so that the ad the popup refers
    /// to is one that Ads has been given.
    /// </summary>
    private static FlowAction ForAd(ItemPopup template, string place, ProductId product, int amount) =>
        WithAd(place, Fill(template, it => (it.AdPlace, it.Product, it.Amount, it.HideDescription) = (place, product, amount, true)));

    /// <summary>
    /// Returns the popup as it came, so the call can be wrapped around any expression that makes
    /// one. Fill has already run by then, as its result is the argument.
    /// </summary>
    private static FlowAction WithAd(string place, FlowAction popup)
    {
        Connection.Set(isOnline: true);
        // The list handed over has this one place only, with zero moves.
        Ads.instance!.ToggleAds([new GameAdPlace(place, Moves: 0)]);
        return popup;
    }

    /// <summary>
    /// Takes the event's data as JSON members without the outer braces, which are added here:
    /// "all":110 becomes {"all":110}.
    /// </summary>
    private static FlowAction After(EventId id, string data, FlowAction popup)
    {
        // Several popups can be shown in one run, and some use the same event id, as Package and
        // ChristmasPackage do. Removing the earlier event first keeps its data from standing
        // beside the new one.
        Events.instance!.RunningEvents.RemoveEvent(id);
        // The id must be one for which Event.Create yields a LongEvent, or the cast throws.
        Events.instance.RunningEvents.AddEvent((LongEvent)Event.Create(id, JsonNode.Parse("{" + data + "}")));
        return popup;
    }

    /// <summary>
    /// Accepts 0 to 5 for taken; a larger number makes the range below throw.
    /// </summary>
    private static FlowAction OpenSale(int taken)
    {
        string[] steps =
        [
            """{"productIds":[{"id":80,"amount":3},{"id":1,"amount":1}]}""", """{"goldProduct":151}""",
            """{"productIds":[{"id":106,"amount":30}]}""", """{"goldProduct":152,"featured":true}""",
            """{"productIds":[{"id":3,"amount":2}]}""",
        ];
        // Each step is a JSON object of its own, so joining them with commas gives the inside of
        // an array. With taken at 1 the first is dropped and four remain; with 5 the text is empty
        // and the array is [], while products_count stays 5.
        string left = string.Join(',', steps[taken..]);
        After(EventId.SpecialSaleEvent, $""" "timeleft":86000,"products_count":5,"popup_theme":"gold","products":[{left}] """,
            ActionTemplates.ShowSpecialSale);
        // The event is read back after parsing, so the service gets its theme, count and products
        // from the same data as the event, and the two agree when the popup opens.
        var sale = (SpecialSaleEvent)Events.instance!.RunningEvents.GetEvent(EventId.SpecialSaleEvent)!.Event;
        SpecialSaleService.Instance!.SetPopupTheme(sale.PopupTheme);
        SpecialSaleService.Instance.UpdateProductsDefinitions(sale.TotalProductsCount, sale.ProductDefinitions);
        return ActionTemplates.ShowSpecialSale;
    }
}
