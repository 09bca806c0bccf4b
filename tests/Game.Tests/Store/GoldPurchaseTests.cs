/*
 * Buys gold for money through the real popups, with the development store as cashier and the
 * sandbox's server keeping its own account. Each test ends a payment in a certain way, such as
 * cancelled, deferred, refused or cut off from the server, and compares the game's gold, the
 * server's gold and the file of unconfirmed payments. A payment leaves that file once it has been
 * dealt with, so "[]" means that nothing is open. Where the server has to fail, a TestServer
 * stands in between, answers api/buyItem itself and passes other calls on.
 */
using Noxa.OrvioShop;
using Noxa.Sandbox;
using Noxa.Server;
using Noxa.StateFlow;
using Noxa.Tests.Backend;
using Noxa.Tests.Online;
using Noxa.Ui;

namespace Noxa.Tests.Shopping;

/// <summary>Gold for money, from the map's button to the server's books.</summary>
public sealed class GoldPurchaseTests : ShopGame
{
    /// <summary>
    /// The development store's record of payments that the game has not yet confirmed.
    /// </summary>
    private static string Payments => Path.Combine(Machine.Folders.PersistentData, DevelopmentStore.FileName);

    [Fact]
    public void OnlyWhatIsPaidIsCreditedAndEveryOtherEndLeadsBackToTheShop()
    {
        Begin(Scenario.Quiet);
        EnterMap();
        int before = Gold;
        Click("Gold/Plus");
        // Neither ending may credit anything, and OK must lead back to the shop, or the next round
        // would find no Buy button.
        foreach (var (answer, result) in new[] { ("Cancel", GoldShopPopups.Cancelled), ("Decline", GoldShopPopups.Failed) })
        {
            Answer("Buy", answer);
            Assert.Equal((result, before), (Open, Gold));
            Click("OK");
            Assert.Equal(GoldShopPopups.Shop, Open);
        }
        Answer("Buy", "Pay");
        Assert.Equal((GoldShopPopups.Done, before + 10, before + 10), (Open, Gold, ServerGold));

        Sandbox.Open();
        EnterMap();
        // After a restart the gold is still 10 more and not 20, with no payment left to credit.
        Assert.Equal((before + 10, false), (Gold, PendingPurchases.instance!.HasPending));
        Click("Gold/Plus");
        Assert.Equal(5, Host.Find<StorePopupConfigurator>().Configurators.Count(offer => offer.SceneObject.Active));
        AssertNoErrors();
    }

    [Fact]
    public void ADeferredPaymentIsCreditedWhenItComesAndAnswersNoOtherPurchase()
    {
        Begin(Scenario.Quiet);
        EnterMap();
        int before = Gold;
        Click("Gold/Plus");
        Answer("Buy", "Defer");
        // To the player a deferred payment looks like a cancelled one, and nothing is credited
        // yet.
        Assert.Equal((GoldShopPopups.Cancelled, before), (Open, Gold));
        Click("OK");

        // Another package is being bought when the first payment is approved.
        Host.Click(Host.Find<StorePopupConfigurator>().Configurators[2].BuyButton!.SceneObject);
        Host.Wait(DevelopmentStore.ApprovalSeconds);
        // The purchase in progress must not take the approval of the other one for its own answer.
        Assert.True(Flow.instance!.HasCurrentAction(typeof(Purchase), ignoreSubType: true));
        Answer(null, "Cancel");
        // Cancelling the second purchase is reported as such, while the 10 gold of the first are
        // there.
        Assert.Equal((GoldShopPopups.Cancelled, before + 10, before + 10), (Open, Gold, ServerGold));
        Assert.Equal("[]", File.ReadAllText(Payments));

        // The thanks for the deferred payment wait until the shop has been closed.
        Click("OK", "Panel/Close");
        // The gold counts up.
        Host.Wait(1);
        Assert.Equal((GoldShopPopups.Done, "+10"), (Open, Host.Find<StorePurchaseResultConfigurator>().Amount!.Value));
        Host.PressKey(KeyCode.Escape);
        Host.Wait(2);
        Assert.Null(Open);
        AssertNoErrors();
    }

    [Theory]
    [InlineData(false, true)]
    [InlineData(true, true)]
    [InlineData(false, false)]
    [InlineData(true, false)]
    public void WhoHasPaidWhileTheServerIsOutHearsThatItIsSafeAndPaysOnce(bool isSilent, bool buysAgain)
    {
        Begin(Scenario.Quiet);
        bool isOut = true;
        // Only api/buyItem fails, and only while isOut holds, which the test can switch as it
        // goes. A silent server waits on a task that nobody completes; the other answers 503 at
        // once.
        using var wire = new TestServer
        {
            Answer = call => !isOut || call.Path != "api/buyItem" ? Sandbox.Server.Answer(call)
                : isSilent ? new Reply("") { After = new TaskCompletionSource().Task } : new Reply("", 503),
        };
        int before = PayInVain(wire);
        Assert.Equal((null, before), (Open, Gold));

        isOut = false;
        // Buying the same package again asks for no payment this time: no Pay is answered here,
        // and the 10 gold come from the first one.
        if (buysAgain) Click("Gold/Plus", "Buy");
        // Without a new purchase the game has to try again by itself within these 15 seconds.
        Host.WaitUntil(() => Open == GoldShopPopups.Done, 15);
        Assert.Equal((before + 10, before + 10, "[]"), (Gold, ServerGold, File.ReadAllText(Payments)));
    }

    /// <summary>Who has not been thanked would only hear that when they buy the same package again.</summary>
    [Fact]
    public void GoldThatComesDuringALevelIsThankedForThereAndTheNextPurchaseSells()
    {
        Begin(Scenario.Quiet);
        bool isOut = true;
        using var wire = new TestServer
        {
            Answer = call => isOut && call.Path == "api/buyItem" ? new Reply("", 503) : Sandbox.Server.Answer(call),
        };
        int before = PayInVain(wire);
        // The level begins with the payment still open, so its gold arrives during play.
        var board = EnterLevel();
        isOut = false;
        Host.WaitUntil(() => Open == GoldShopPopups.Done, 60);
        // The thanks appear over the board, and the level goes on.
        Assert.Equal((before + 10, false), (Gold, board.IsGameEnding));
        var again = DataAsset.Copy(ActionTemplates.BuyGold);
        // Takes the package that was just thanked for, since that is the one whose next purchase
        // could be mistaken for the old payment.
        again.Product = ((StorePurchaseResultAction)Flow.instance!.CurrentAction!).GoldProductId;
        Click("OK");
        Flow.instance.QueueAction(again);
        Answer(null, "Pay");
        Assert.Equal((GoldShopPopups.Done, before + 20), (Open, Gold));
    }

    /// <summary>The game goes on telling of the payment, and that may take long.</summary>
    [Fact]
    public void WhoWaitsForTheirGoldCanSpendTheRest()
    {
        Begin(Scenario.Quiet);
        // The server does its work on each call, but the reply to api/buyItem never arrives.
        using var wire = new TestServer
        {
            Answer = call => Sandbox.Server.Answer(call) with
            {
                After = call.Path == "api/buyItem" ? new TaskCompletionSource().Task : null,
            },
        };
        Sandbox.Open(server: wire.Url);
        EnterMap();
        ((IPlayerState)Player.instance!).AddGold(100);
        Click("Gold/Plus");
        Host.WebPatience = TimeSpan.Zero;
        Answer("Buy", "Pay");
        Host.WaitUntil(() => Open == GoldShopPopups.Late, 7);
        Click("OK");
        Host.Wait(4);
        // The store is still occupied with the payment, which is the very state in which the next
        // purchase must work.
        Assert.True(Store.instance!.IsBusy);
        Store.BuyResult? bought = null;
        Store.instance.SetBuyingMode(BuyMode.OnlineAndOffline);
        Store.instance.BuyForGold(ProductId.GrabberHand, 1, "", Level.Invalid, false, (result, _) => bought = result);
        Host.WaitUntil(() => bought is not null, 7);
        // The item comes although the gold purchase has not ended.
        Assert.Equal((Store.BuyResult.Success, 1), (bought, Owned(ProductId.GrabberHand)));
    }

    /// <summary>A round of coins comes with a start's synchronization, and only then.</summary>
    [Fact]
    public void APaymentThatIsRefusedLaterIsToldAndStandsInNobodysWay()
    {
        Begin(Scenario.Quiet.With("""{"coins":{"seconds":9000,"tiers":[{"needs":90,"rewards":[{"id":1,"amount":1}]}]}}"""), level: 30);
        // An error in a normal reply is a refusal, unlike a 503, after which the game tries again.
        using var wire = new TestServer
        {
            Answer = call => call.Path == "api/buyItem" ? new Reply("""{"error":"This receipt is none."}""") : Sandbox.Server.Answer(call),
        };
        EnterMap();
        int before = Gold;
        Click("Gold/Plus");
        // Deferred on the usual server, so that the refusal meets the payment only after the
        // restart below.
        Answer("Buy", "Defer");
        Sandbox.Open(server: wire.Url);
        Click("Play", "Panel/Close");
        Host.WaitUntil(() => Open == GoldShopPopups.Refused, 15);
        // The coins show that the start's synchronization got through. The gold is unchanged, and
        // the refused payment is off the list, so it is not sent again.
        Assert.Equal((true, before, "[]"), (Coins.instance!.HasCurrentEvent, Gold, File.ReadAllText(Payments)));
    }

    [Fact]
    public void GoldForAnOfferIsPaidForAtOnceAndThenTheOfferIsBack()
    {
        Begin(Scenario.Quiet, level: 17);
        EnterMap();
        int before = Gold;
        Host.PressKey(KeyCode.Return);
        Click("Panel/Boosters/machine/StarField");
        Assert.Equal(BuyItemPopup.Name, Open);
        // More than one button may bear the name Plus; the last belongs to the popup in front.
        PopupHost.instance!.SceneObject.GetComponentsInChildren<Button>().Last(button => button.Name == "Plus").Click();
        Sandbox.Game.WaitForRest();
        Host.Click(Host.Find<StorePopupConfigurator>().Configurators[0].BuyButton!.SceneObject);
        Answer(null, "Pay");
        Assert.Equal((GoldShopPopups.Done, before + 10), (Open, Gold));
        Click("OK");
        // The shop was opened from this offer, so OK leads back to it and not to the shop.
        Assert.Equal(BuyItemPopup.Name, Open);
        Click("Panel/Close");
        Assert.Equal(LevelStartPopup.Name, Open);
        AssertNoErrors();
    }

    /// <summary>It takes the small note of the call, but not all that the answer changes.</summary>
    [Fact]
    public void APaymentIsConfirmedWhenTheDiskHasWhatItBrought()
    {
        Begin(Scenario.Quiet);
        EnterMap();
        int before = Gold;
        Click("Gold/Plus");
        // A folder under this name blocks the file that the game would write there, so saving
        // fails until it is deleted.
        var obstacle = Directory.CreateDirectory(
            Machine.Folders.PersistentData + ProtectedApplicationDataCache.STATE_CACHE_SUBDIR + "Together.dat.t");
        Answer("Buy", "Pay");
        Host.WaitUntil(() => Open == NoticePopups.SaveFailed, 10);
        // The payment must stay unconfirmed while its gold is not on disk; otherwise a crash now
        // would lose it.
        Assert.NotEqual("[]", File.ReadAllText(Payments));
        Host.Wait(1);
        Host.Click("OK");
        // With the way clear the game finishes the payment without another click on Buy.
        obstacle.Delete();
        Host.WaitUntil(() => Open == GoldShopPopups.Done, 10);
        Assert.Equal((before + 10, "[]"), (Gold, File.ReadAllText(Payments)));
    }

    [Fact]
    public void APaymentThatOutlivesItsRunIsCreditedOnceHoweverOftenItIsDelivered()
    {
        Begin(Scenario.Quiet);
        EnterMap();
        int before = Gold;
        Click("Gold/Plus");
        Answer("Buy", "Defer");
        // A copy of the open payment, to be laid before the store again in both runs below.
        string unconfirmed = File.ReadAllText(Payments);

        // First the server has never heard of it; then it has, but the game was killed before it could confirm.
        for (int run = 1; run <= 2; run++)
        {
            // Written before the start, since the new run has to find the payment waiting.
            File.WriteAllText(Payments, unconfirmed);
            Sandbox.Open();
            Host.Wait(2);
            // In the second run the server knows the payment already, so the gold stays at 10 more
            // instead of rising to 20.
            Assert.Equal((before + 10, before + 10, "[]"), (Gold, ServerGold, File.ReadAllText(Payments)));
            // The calls add up over the runs: the second sends the payment again, and it is the
            // server's answer that keeps it from counting twice.
            Assert.Equal(run, Sandbox.Calls.Count(call => call.Contains("buyItem")));
            AssertNoErrors();
        }
    }

    [Fact]
    public void TheServersShopShowsMoreOnRequestAndSellsBundlesWithAllTheyHold()
    {
        Begin(Scenario.Shipped.Only("standing"), level: 32);
        EnterMap();
        var (gold, wands) = (Gold, Owned(ProductId.GrabberHand));
        Click("Gold/Plus");
        // Offer2 is hidden at first and shows only after More.
        Assert.Equal((TemplateShopPopup.Name, true, false), (Open, Sees("Offer131"), Sees("Offer2")));
        Click("More");
        Assert.Equal((true, false), (Sees("Offer5"), Sees("More")));
        var shelves = Host.Find<OrvioShopConfigurator>().Scroll;
        // A place away from the ends, so that a list rebuilt from the top would be noticed.
        shelves.VerticalNormalizedPosition = 0.8f;
        Answer("Offer137/Column/Row/Buy", "Cancel");
        Click("OK");
        Assert.Equal(0.8f, Host.Find<OrvioShopConfigurator>().Scroll.VerticalNormalizedPosition, 0.01f);
        Click("Panel/Close", "Gold/Plus");
        // Closing the shop folds it up again, unlike a cancelled purchase, which keeps its place.
        Assert.True(Sees("More"));

        Answer("Offer137/Column/Row/Buy", "Pay");
        // The bundle gives all its parts at once: 50 gold, one wand and a time without losing
        // lives.
        Assert.Equal((gold + 50, wands + 1, true), (Gold, Owned(ProductId.GrabberHand), Player.instance!.IsImmortal));
        AssertNoErrors();
    }

    /// <summary>
    /// Only the first case can be shown. The others fail by a version above the game's, an unknown
    /// product, a layout of None and an odd type.
    /// </summary>
    [Theory]
    [InlineData("""{"goldProductId":3,"type":"Normal","layout":"Small"}""", "1.0.0", "3")]
    [InlineData("""{"goldProductId":3,"type":"Normal","layout":"Small"}""", "99.0.0", null)]
    [InlineData("""{"goldProductId":77,"type":"Normal","layout":"Small"}""", "1.0.0", null)]
    [InlineData("""{"goldProductId":3,"type":"Normal","layout":"None"}""", "1.0.0", null)]
    [InlineData("""{"goldProductId":3,"type":"Odd","layout":"Small"}""", "1.0.0", null)]
    public void ALayoutThatCannotBeShownWholeGivesWayToTheBuiltInOne(string entry, string version, string? shown)
    {
        // The closing braces stand apart because two in a row would end an insertion in this kind
        // of string.
        Begin(Scenario.Quiet.With(
            $$"""{"standing":[{"id":200,"data":{"layout":{"versionAndroid":"{{version}}","layout":[{{entry}}]} } }]}"""));
        EnterMap();
        Click("Gold/Plus");
        string layout = "";
        // The console command returns the layout in use as JSON, which is read instead of the
        // popup.
        new ConsoleCommands.ShopLayout().CreateWithArguments("", (text, _) => layout = text).Start();
        // Null stands for the built-in layout, whose products are compared in their order.
        Assert.Equal(shown ?? "137 138 131 2 3 4 5",
            string.Join(' ', JsonNode.Parse(layout)["layout"].Select(row => row["goldProductId"].AsInt)));
        AssertNoErrors("Missing OrvioShop gold product");
    }

    [Fact]
    public void AGameThatTakesNoMoneyOffersNothingEvenWithAServer()
    {
        // Furnish takes away payment and ads together, while the scenario still brings packages, a
        // sale and ad places that would offer something.
        Begin(Scenario.Shipped.Only("starterPackage", "packages", "sale", "adPlaces"), level: 32,
            new RunSetup { Furnish = () => (PaymentService.instance, Noxa.AdNetwork.instance) = (null, null) });
        // The way to the level must be free, with no offer in front of it.
        Click("Play");
        Assert.Equal(LevelStartPopup.Name, Open);
        Click("Panel/Close");
        Assert.Null(Open);
        Assert.Empty(EventButtons);
        // Where no ad can come, there is no point in asking for consent.
        Assert.False(Ads.instance!.CanRetriggerCMP(AdPlaces.NO_LIVES));
        Click("Gold/Plus");
        Assert.Equal(GoldShopPopups.Closed, Open);
        AssertNoErrors();
    }

    /// <returns>The gold that the player has, and keeps for now.</returns>
    private int PayInVain(TestServer wire)
    {
        // Starts the game anew on the given server, which must leave api/buyItem without success,
        // or the popup awaited below would not come. Needs a game that Begin has set up.
        Sandbox.Open(server: wire.Url);
        EnterMap();
        int before = Gold;
        Click("Gold/Plus");
        Answer("Buy", "Pay");
        Host.WaitUntil(() => Open == GoldShopPopups.Late, 7);
        Click("OK");
        return before;
    }
}
