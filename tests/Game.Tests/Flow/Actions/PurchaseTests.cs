/*
 * Covers buying with money and with gold, the shop that opens when gold is missing, and payments
 * left pending. A purchase passes two gates: first the platform respondent answers the native
 * store call, then the server answers the check of the receipt, and only then is the result final.
 * The constructor wires a real Store to these fakes through static instances and gathers each
 * result of Purchase in one list. Tests read the outcome from that list and from the queued
 * actions.
 */
using Noxa.Backend;
using Noxa.Backend.Events;
using Noxa.StateFlow;

namespace Noxa.Tests;

public class PurchaseTests : ActionRun
{
    private static readonly GoldProductId Package = new(31);

    private readonly Respondent platform;
    private readonly List<Store.BuyResult> results = [];

    public PurchaseTests()
    {
        var game = CreateGame();
        (var nativeStore, platform) = Respondent.Of<INativeStore>();
        // A respondent returns null for an unanswered array, so the empty list has to be given
        // explicitly.
        platform.Answers["Pending"] = Array.Empty<GoldProductId>();
        (Reachability.instance, var online) = Respondent.Of<IReachability>();
        online.Answers["InternetReachable"] = true;
        Server.Answers["IsLoggedIn"] = true;
        var products = new GoldProducts(new InMemoryStatePersistence());
        products.Set(Package, new GoldProduct
        {
            Id = Package, Name = "package", Items = [[new GoldProductItem(ProductId.GrabberHand, 2)]],
        });
        GoldProducts.instance = products;
        var store = Store.instance = new Store(
            "test", Session, Player, Products.instance!, products, Reachability.instance, nativeStore,
            TrackingEvents.instance!, game, Recorder.Of<IFacebook>());
        // Built on the same store as the purchases, so it can notice one that is still under way.
        PendingPurchases.instance = new PendingPurchases(store, RoutineHost.instance!);
        Purchase.OnBuyResult += (_, result) => results.Add(result);
    }

    /// <summary>
    /// With no event running nothing opens and an error is logged. One amount opens the plain sale,
    /// three open the wheel.
    /// </summary>
    [Theory]
    [InlineData(null, "")]
    [InlineData(1, "sale")]
    [InlineData(3, "wheel")]
    public void ASaleOfSeveralSizesComesWithTheWheel(int? amounts, string expected)
    {
        var events = Events.instance = new Events(new InMemoryStatePersistence());
        var products = new GoldProducts(new InMemoryStatePersistence());
        GoldProducts.instance = products;
        var id = new GoldProductId(900);
        // Only the length of Amounts matters here; its entries stay 0.
        products.Set(id, new GoldProduct { Id = id, Name = "sale", Amounts = new int[amounts ?? 1] });
        if (amounts is not null)
            events.AddEvent(Event.Create(EventId.SpecialGoldPackageWithTimer, JsonNode.Parse("""{"id":900,"timeleft":60}""")), false);
        Flow.StartAction(new QueueStoreSpecialSaleAction { ShowSalePopup = Popup("sale"), ShowGoldWheelOfFortunePopup = Popup("wheel") });
        Assert.Equal(expected, Scenes());
        Assert.Equal(amounts is null, Errors.Contains("No running special sale event!"));
    }

    [Theory]
    [InlineData(NativeStoreResult.Cancelled, "Cancelled")]
    [InlineData(NativeStoreResult.Failed, "Failed")]
    public void APurchaseThatFailsSaysWhy(NativeStoreResult result, string expected)
    {
        Run(new Purchase
        {
            Product = Package,
            OnFailure = new StorePurchaseResultAction { Popup = "Failed" },
            OnCancel = new StorePurchaseResultAction { Popup = "Cancelled" },
        });
        // The result chooses between OnFailure and OnCancel, and the popup that is queued must
        // also learn which product was meant.
        platform.Answer(result, null, null, null, null, null, "No.");
        Assert.Equal(expected, Assert.Single(results).ToString());
        Assert.Equal((expected, Package),
            Assert.Single(Queued) is StorePurchaseResultAction told ? (told.Popup.SceneName, told.GoldProductId) : default);
    }

    [Fact]
    public void ResultsWithoutAPopupOfTheirOwnAreErrors()
    {
        var error = new InteractivePopup { Popup = "Error" };
        // This success action has no popup, and no failure action is given, so what goes wrong has
        // to fall back to OnError.
        Run(new Purchase { Product = Package, OnError = error, OnSuccess = new StorePurchaseResultAction() });
        platform.Answer(NativeStoreResult.Success, null, "1", "2", "EUR", "receipt", null);
        // The platform took the payment, but a message from the server turns the purchase into
        // Rejected.
        Server.Answer(0L, Result.Finished, "hash", "The receipt is forged.");
        Run(new ProductBuyForGold { Product = new ProductId(9999), OnError = error });
        Assert.Equal([Store.BuyResult.Rejected], results);
        // An error popup may still be queued, be open or be over by now, so all three places are
        // searched. Descriptions are compared because the flow may hold copies of the template.
        Assert.Equal(2,
            Queued.Concat(Flow.ActiveActions).Concat(Flow.PastActions).Count(action => action.Description == error.Description));
    }

    /// <summary>
    /// Two or three offers get a layout of their own size; none or four fall back to the one for
    /// five. The last row has two offers as well, yet goes to the layout popup, so the count alone
    /// does not decide.
    /// </summary>
    [Theory]
    [InlineData("", "five")]
    [InlineData("1 2", "two")]
    [InlineData("1 2 3", "three")]
    [InlineData("1 2 3 4", "five")]
    [InlineData("1 131", "layout")]
    public void TheShopFitsItsOffersAndOpensAgainAsItWas(string recommended, string expected)
    {
        (GoldProducts.instance, var offers) = Respondent.Of<IGoldProducts>();
        offers.Answers["GetRecommendedProducts"] =
            recommended.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(id => new GoldProductId(int.Parse(id))).ToArray();
        offers.Answers["GetRecommendedLayout"] = Array.Empty<Noxa.Backend.Events.OrvioShop.Template>();
        GoldBuy Shop(int missing) => new()
        {
            GoldMissing = missing, OnTwoProducts = new() { Popup = "two" }, OnThreeProducts = new() { Popup = "three" },
            OnFiveProducts = new() { Popup = "five" }, OnOrvioShopProducts = new() { Popup = "layout" },
        };
        // The second way is built with 0 missing but must show 7: it reopens the shop with what
        // the first visit remembered.
        foreach (var way in (FlowAction[])[Shop(7), new GoldBuyLatest { GoldBuyAction = Shop(0) }])
        {
            Flow.StartAction(way);
            var shop = Assert.IsType<GoldBuyPopup>(Flow.CurrentAction);
            Assert.Equal((expected, 7, "InGame"), (shop.Popup.SceneName, shop.GoldMissing, shop.Source));
        }
        // An offer outside the shop has nothing to do with what the player wanted then.
        new SceneObject("Buy").Add<BuyGoldProductButton>(button => button.OnBuy = new Purchase()).OnClick();
        Flow.StartAction(new GoldBuyLatest { GoldBuyAction = Shop(0) });
        Assert.Equal(0, Assert.IsType<GoldBuyPopup>(Flow.CurrentAction).GoldMissing);
    }

    [Fact]
    public void EachButtonHearsOfItsOwnPurchaseThoughAnotherBeganMeanwhile()
    {
        // The second button is clicked while the first purchase still waits for the platform. It
        // is turned down at once, so its NotReady is heard first, and the later Cancelled must
        // reach the first button only.
        var heard = new List<(GoldProductId, Store.BuyResult)>();
        foreach (var product in (GoldProductId[])[Package, new(82)])
        {
            new SceneObject("Buy").Add<BuyGoldProductButton>(button =>
            {
                (button.Product, button.OnBuy, button.RunImmediately) = (product, new Purchase { LoadingScene = Loading }, true);
                // The loop variable is new in each round, so each handler keeps its own product.
                button.OnEnd = result => heard.Add((product, result));
            }).OnClick();
            Frames(5);
        }
        platform.Answer(NativeStoreResult.Cancelled, null, null, null, null, null, null);
        Assert.Equal([(new(82), Store.BuyResult.NotReady), (Package, Store.BuyResult.Cancelled)], heard);
    }

    [Fact]
    public void PaymentsThatArePendingWaitForThePurchaseThatMayBeOneOfThem()
    {
        Run(new Purchase { Product = Package });
        // The platform lists the package as pending while the server has yet to confirm it.
        // Settling it now could handle the same payment twice, so the pending check has to stay
        // silent for these 60 frames.
        platform.Answers["Pending"] = new[] { Package };
        platform.Answer(NativeStoreResult.Success, null, "1", "2", "EUR", "receipt", null);
        PendingPurchaseResult? settled = null;
        PendingPurchases.instance!.PurchasePending(result => settled = result);
        Frames(60);
        Assert.Null(settled);
        // Emptied together with the server's answer: the purchase has taken care of the payment,
        // and the waiting check may report success.
        platform.Answers["Pending"] = Array.Empty<GoldProductId>();
        Server.Answer(0L, Result.Finished, "hash", null);
        Frames(60);
        Assert.Equal(PendingPurchaseResult.Success, settled);
    }

    [Fact]
    public void WhatCameWithThePackageIsUsedAndNotBoughtAgain()
    {
        (OrvioFortune.instance, var fortune) = Respondent.Of<IOrvioFortuneState>();
        (SpecialBoosters.instance, var machine) = Respondent.Of<ISpecialBoostersState>();
        (fortune.Answers["BoughtFreeSpin"], machine.Answers["NeedsRefresh"]) = (true, true);
        // This purchase has to vanish from the queue, because the package already contains the
        // wanted hand; the unrelated action queued next has to stay.
        Flow.QueueAction(new ProductBuyForGold { Product = ProductId.GrabberHand });
        Flow.QueueAction(new IgnoreEventAction());
        Run(new Purchase
        {
            Product = Package,
            WantedProduct = ProductId.GrabberHand,
            OnSuccess = new StorePurchaseResultAction(),
            OnFreeSpinPurchase = new ShowWheelOfFortunePopup { GoldVariant = true },
            OnTimeBMPurchase = new SpecialBoostersCollect(SpecialBoostersCollectionSource.Normal),
        });
        platform.Answer(NativeStoreResult.Success, null, "1", "2", "EUR", "receipt", null);
        Server.Answer(0L, Result.Finished, "hash", null);
        Assert.Equal(
            [typeof(StorePurchaseResultAction), typeof(ShowWheelOfFortunePopup), typeof(IgnoreEventAction), typeof(SpecialBoostersCollect)],
            Queued.Select(action => action.GetType()));
        // The template says Normal, but the machine was filled by the package, so the queued copy
        // only fetches the new state.
        Assert.Equal(SpecialBoostersCollectionSource.UpdateOnly, ((SpecialBoostersCollect)Queued.Last()).CollectionSource);
        // The free spin flag is used up here, so it cannot open the wheel again.
        Assert.Contains("set_BoughtFreeSpin(False)", fortune.Calls);
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public void MissingGoldLeadsToTheShopOnlyWhereThatIsWanted(bool tryToBuyGold, int shops)
    {
        // Brings the gold to exactly 12, whatever the player began with. Two hands cost 20, so 20
        // - 12 = 8 are missing.
        Player.AddGold(12 - Player.Gold);
        Run(new ProductBuyForGold
        {
            Product = ProductId.GrabberHand, Amount = 2, PopupName = "level", TryToBuyGold = tryToBuyGold,
            OnFailure = new GoldBuy { OnNoInternet = new IgnoreEventAction() },
        });
        // The shop action is over by the end of the run, so it is looked for in the history.
        var opened = Flow.PastActions.OfType<GoldBuy>().ToList();
        Assert.Equal(shops, opened.Count);
        Assert.All(opened, shop => Assert.Equal((8, ProductId.GrabberHand, "level"), (shop.GoldMissing, shop.WantedProduct, shop.Source)));
    }
}
