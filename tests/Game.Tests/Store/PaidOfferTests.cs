/*
 * Plays the map's paid offers through to the end: paying, cancelling, deferred approval, expiry,
 * restarts and slow or missing servers. A test describes its offers in a Scenario, enters the map
 * with EnterMap and opens an offer by the button that bears its event's name. Answer then presses
 * a buy button and replies in the payment dialog. What counts afterwards is the gold and items
 * owned, the steps left in the sale and whether the button is still on the map. Popups have to be
 * closed before the next click on the map, hence the many calls of CloseAll.
 */
using Noxa.Backend;
using Noxa.Sandbox;
using Noxa.Server;
using Noxa.StateFlow;
using Noxa.Tests.Backend;
using Noxa.Tests.Online;
using Noxa.Ui;

namespace Noxa.Tests.Shopping;

/// <summary>The starter package, the timed package and the sale, each from its button on the map.</summary>
public sealed class PaidOfferTests : ShopGame
{
    private const string Package = nameof(EventId.SpecialGoldPackageWithTimer), Sale = nameof(EventId.SpecialSaleEvent);

    /// <summary>
    /// Steps of the sale not yet taken. A step that is claimed or paid for drops out, so the next
    /// one becomes Entry0.
    /// </summary>
    private static int Left => SpecialSaleService.Instance!.ProductsDefinitions.Count;

    [Fact]
    public void TheStarterPackageStaysUntilItIsPaid()
    {
        Begin(Scenario.Shipped.Only("starterPackage"));
        EnterMap();
        var (gold, wands) = (Gold, Owned(ProductId.GrabberHand));
        Click(nameof(EventId.StarterPackage));
        Answer("Panel/Buy", "Cancel");
        CloseAll();
        // The button must still be there after the cancelled payment, or this click finds nothing.
        Click(nameof(EventId.StarterPackage));
        Answer("Panel/Buy", "Pay");
        Click("OK");
        Assert.Equal((gold + 40, wands + 2, false), (Gold, Owned(ProductId.GrabberHand), Sees(nameof(EventId.StarterPackage))));

        // A restart must neither grant the package a second time nor bring its button back.
        Sandbox.Open();
        EnterMap();
        Assert.Equal((gold + 40, wands + 2, false), (Gold, Owned(ProductId.GrabberHand), Sees(nameof(EventId.StarterPackage))));
        AssertNoErrors();
    }

    [Fact]
    public void WhoBuysTheStarterPackageWithoutMovesIsAskedAboutThemAgain()
    {
        Begin(Scenario.Shipped.Only("starterPackage"));
        EnterMap();
        int gold = Gold;
        RunOutOfMoves();
        Answer("Card/Buy", "Pay");
        Click("OK");
        // The popup for moves has to be open again once the package is paid, and its card is gone
        // because the package sells only once.
        Assert.Equal((OutOfMovesPopup.Name, gold + 20, false), (Open, Gold, Sees("Card")));

        Click("Popup/Edges/SafeArea/Gold/Plus");
        Host.Click(Host.Find<StorePopupConfigurator>().Configurators[0].BuyButton!.SceneObject);
        Answer(null, "Pay");
        Click("OK");
        Assert.Equal((OutOfMovesPopup.Name, gold + 40), (Open, Gold));
        AssertNoErrors();
    }

    [Fact]
    public void ATimedPackageCountsOnlyWhatIsPaid()
    {
        Begin(Scenario.Quiet.With("""{"packages":{"offers":[{"id":82,"seconds":1800,"counter":3}]}}"""));
        EnterMap();
        int gold = Gold;
        // Four rounds against a counter of 3: the cancelled one doesn't count, the deferred one
        // does once it is approved. Three payments of 80 gold make the 240 expected below, and
        // then the button is gone.
        foreach (string answer in (string[])["Cancel", "Pay", "Defer", "Pay"])
        {
            Click(Package);
            Assert.Equal(TimedPackagePopup.Name, Open);
            Answer("Panel/Buy", answer);
            CloseAll();
            if (answer == "Defer") AwaitApproval();
        }
        Assert.Equal((gold + 240, false), (Gold, Sees(Package)));
        AssertNoErrors();
    }

    [Fact]
    public void AnOfferThatIsGoneBeforeItsTurnLeavesNoPopupBehind()
    {
        Begin(Scenario.Quiet);
        EnterMap();
        var flow = Flow.instance!;
        foreach (var offer in (FlowAction[])[ActionTemplates.ShowStarterPackage, ActionTemplates.ShowSale.ShowSalePopup!])
            flow.QueueAction(DataAsset.Copy(offer));
        // The quiet scenario has neither offer, so both actions must end by themselves. A popup
        // left open would keep the flow busy and fail the wait.
        Host.WaitUntil(() => !flow.IsBusy);
        AssertNoErrors();

        // One that opens all the same is closed by its configurator.
        flow.QueueAction(new InteractivePopup { Popup = Ui.TimedPackagePopup.Name });
        Host.WaitUntil(() => !flow.IsBusy);
    }

    [Fact]
    public void AnOffersButtonGoesWithItsTime()
    {
        Begin(Scenario.Shipped.Only("starterPackage").With("""{"packages":{"offers":[{"id":3,"seconds":30}]}}"""));
        EnterMap();
        Assert.Equal([nameof(EventId.StarterPackage), Package], EventButtons);
        Click(Package, "Panel/Close");
        // Some of the 30 seconds have passed already, so this wait surely outlasts the package.
        // The starter package has no such limit and keeps its button.
        Host.Wait(30);
        Assert.Equal([nameof(EventId.StarterPackage)], EventButtons);
        AssertNoErrors();
    }

    [Theory]
    [InlineData(Package, """{"packages":{"offers":[{"id":3,"seconds":600}]}}""")]
    [InlineData(Package, """{"packages":{"offers":[{"id":90,"seconds":600,"counter":3}]}}""")]
    [InlineData(Sale, """{"sale":{"seconds":600,"products":[{"productIds":[{"id":1,"amount":1}]}]}}""")]
    public void AnOfferWhoseTimeRunsOutWhileTheComputerSleepsSellsNoMoreAndMakesRoomForTheNext(string button, string offer)
    {
        Begin(Scenario.Quiet.With(offer));
        EnterMap();
        Click(button);
        Assert.NotNull(Open);
        // The clock jumps 660 seconds at once, past the offer's 600, with no frame in between. The
        // offer therefore has to compare times and can't rely on counting frames.
        Host.Clock.UtcNow += TimeSpan.FromMinutes(11);
        Host.Wait(1);
        Assert.Equal((null, 0), (Open, EventButtons.Length));
        if (button == Sale) return;
        Sandbox.Send((int)EventId.SpecialGoldPackageWithTimer, """{"id":82,"timeleft":600,"show":"all"}""");
        Sandbox.Synchronize(allEvents: false);
        Sandbox.Game.WaitForRest();
        // Nobody has clicked: the new package opens by itself, which it could not do if the
        // expired one still held its place.
        Assert.Equal(TimedPackagePopup.Name, Open);
        AssertNoErrors();
    }

    [Fact]
    public void ASaleIsTakenStepByStepAndEqualStepsAreEachPaidFor()
    {
        // Four steps: free, paid, the same one paid again, free. The two equal ones show that a
        // step is told by its place and not by its product.
        Begin(Scenario.Quiet.With("""
            {"sale":{"seconds":9000,"products":[{"productIds":[{"id":80,"amount":3},{"id":1,"amount":1}]},
              {"goldProduct":151},{"goldProduct":151},{"productIds":[{"id":3,"amount":2}]}]}}
            """));
        EnterMap();
        var (gold, wands) = (Gold, Owned(ProductId.GrabberHand));
        // The second step can't be bought while the first is unclaimed, so no shop may appear.
        Click(Sale, "Entry1/Buttons/Buy");
        Assert.False(Sees("StoreSheet"));

        Click("Entry0/Buttons/Claim");
        Host.Wait(1);
        Assert.Equal((3, gold + 3, wands + 1), (Left, Gold, Owned(ProductId.GrabberHand)));
        Answer("Entry0/Buttons/Buy", "Cancel");
        Click("OK");
        // The map hasn't shown yet what the fair has given, but it can be spent.
        var purse = Host.Find<StorePopupConfigurator>().SceneObject.GetComponentInChildren<GoldCounter>()!;
        Assert.Equal($"{Gold}", purse.GetComponent<Text>()!.Value);
        Click("Panel/Close");
        Answer("Entry0/Buttons/Buy", "Pay");
        Click("OK");
        // 3 gold from the free step and 30 from the paid one. The equal step that follows is still
        // there and must be paid for separately.
        Assert.Equal((SpecialSalePopup.Name, 2, gold + 33), (Open, Left, Gold));

        Sandbox.Open();
        EnterMap();
        Click(Sale);
        Answer("Entry0/Buttons/Buy", "Pay");
        Click("OK");
        Host.Click("Entry0/Buttons/Claim");
        // The sale is closed right after the claim, and the last step must be taken nonetheless.
        Host.Click("Panel/Close");
        CloseAll();
        Assert.Equal((0, gold + 63, gold + 63, false), (Left, Gold, ServerGold, Sees(Sale)));
        // Rewards can hold back the amount shown on the map. None of these modifiers may remain,
        // or the counter would stay wrong.
        Assert.Empty(MapUiController.instance!.GetModifiers(MapUiController.HudElementType.Gold));
        AssertNoErrors();
    }

    [Fact]
    public void ACancelledStepIsNotAskedForAgainWhenTheShopBehindItHasSoldSomething()
    {
        Begin(Scenario.Quiet.With("""{"sale":{"seconds":9000,"products":[{"goldProduct":151}]}}"""));
        EnterMap();
        Click(Sale);
        Answer("Entry0/Buttons/Buy", "Cancel");
        Click("OK");
        Host.Click(Host.Find<StorePopupConfigurator>().Configurators[0].BuyButton!.SceneObject);
        Answer(null, "Pay");
        Click("OK");
        // Buying gold in the shop that opened after the cancellation must not count as the step,
        // nor start its payment again.
        Assert.Equal((SpecialSalePopup.Name, 1), (Open, Left));
        Click("Panel/Close");
        Host.Wait(2);
        Assert.Equal((null, false), (Open, Sees("StoreSheet")));
        AssertNoErrors();
    }

    [Fact]
    public void AStepWhosePaymentIsApprovedLaterIsTakenAllTheSame()
    {
        Begin(Scenario.Quiet.With("""{"sale":{"seconds":9000,"products":[{"goldProduct":151},{"goldProduct":151}]}}"""));
        EnterMap();
        // Counts the steps that should be left after each round: 1, then 0, when the button must
        // disappear too. The popups are closed before the approval comes, so it has to work
        // without the sale being open.
        for (int left = 1; left >= 0; left--)
        {
            Click(Sale);
            Answer("Entry0/Buttons/Buy", "Defer");
            CloseAll();
            AwaitApproval();
            Assert.Equal((left, left > 0), (Left, Sees(Sale)));
        }
        AssertNoErrors();
    }

    [Fact]
    public void AFreeStepIsTakenThoughTheServerHasForgottenThePlayer()
    {
        Begin(Scenario.Shipped.Only("sale"), level: 32);
        EnterMap();
        Sandbox.Server.Control("logout");
        Click(Sale, "Entry0/Buttons/Claim");
        // The sale starts with five steps, so four left means that the claim went through in spite
        // of the logout.
        Assert.Equal((SpecialSalePopup.Name, 4), (Open, Left));
    }

    /// <param name="seconds">How long the server thinks.</param>
    /// <param name="comesBack">The player has closed the sale meanwhile, and asks again.</param>
    [Theory]
    [InlineData(8, false)]
    [InlineData(2, true)]
    public void AFreeStepIsTakenOnceHoweverSlowTheAnswer(float seconds, bool comesBack)
    {
        Begin(Scenario.Quiet.With("""
            {"sale":{"seconds":9000,"products":[{"productIds":[{"id":1,"amount":1}]},{"productIds":[{"id":3,"amount":1}]}]}}
            """));
        var thought = new TaskCompletionSource();
        using var wire = new TestServer
        {
            Answer = call => Sandbox.Server.Answer(call) with { After = call.Path == "api/claim_reward" ? thought.Task : null },
        };
        Sandbox.Open(server: wire.Url);
        EnterMap();
        int wands = Owned(ProductId.GrabberHand);
        Click(Sale);
        Host.WebPatience = TimeSpan.Zero;
        Host.Click("Entry0/Buttons/Claim");
        Host.Wait(seconds);
        // Claims the same step a second time while the first claim is still unanswered.
        if (comesBack) Click("Panel/Close", Sale, "Entry0/Buttons/Claim");
        thought.SetResult();
        Host.WebPatience = TimeSpan.FromSeconds(20);
        Host.Wait(2);
        Assert.Equal((1, wands + 1), (Left, Owned(ProductId.GrabberHand)));
        // The game may send the claim more than once, but always with the same hash, so that the
        // repeats can be recognized as one claim.
        Assert.Single(wire.Calls.Where(call => call.Path == "api/claim_reward").Select(call => call["hash"]).Distinct());
        AssertNoErrors();
    }

    [Fact]
    public void WithoutAConnectionAFreeStepIsKept()
    {
        Begin(Scenario.Shipped.Only("sale"), level: 32);
        EnterMap();
        Click(Sale);
        Sandbox.Server.Dispose();
        // The game has to notice the loss before the claim, as the test is about the notice for a
        // missing connection and not about a failed request.
        Host.WaitUntil(() => !Reachability.instance!.InternetReachable, 30);
        Click("Entry0/Buttons/Claim");
        Assert.Equal((NoticePopups.NoInternet, 5), (Open, Left));
    }

    private void AwaitApproval()
    {
        // One second more than the store takes to approve. The approval can open popups of its
        // own, which would cover the map's buttons if they weren't closed.
        Host.Wait(DevelopmentStore.ApprovalSeconds + 1);
        CloseAll();
    }
}
