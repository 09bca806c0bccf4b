using Noxa.Backend.Events;
using Noxa.StateFlow;

namespace Noxa.Tests;

public class QueuingTests : ActionRun
{
    [Theory]
    [InlineData(true, true, true, "unlocked team")]
    [InlineData(true, true, false, "benefits")]
    [InlineData(true, false, false, "info")]
    [InlineData(false, true, true, "info")]
    public void TheWayToTheTeamShowsWhatIsMissing(bool isUnlocked, bool isInitialized, bool isLoggedIn, string expected)
    {
        (OrvioTeamManager.instance, var team) = Respondent.Of<IOrvioTeamManager>();
        (Facebook.instance, var network) = Respondent.Of<IFacebook>();
        (team.Answers["IsUnlocked"], network.Answers["IsInitialized"], network.Answers["IsLoggedIn"]) = (isUnlocked, isInitialized, isLoggedIn);
        var tutorials = Tutorials.instance = new Tutorials(Session, new TutorialsState(new InMemoryStatePersistence()));
        Flow.StartAction(new QueueOrvioTeamProgressAction
        {
            ShowBenefitsPopupAction = Popup("benefits"),
            ShowOrvioTeamUnlocked = Popup("unlocked"),
            ShowOrvioTeamPopupAction = Popup("team"),
            ShowOrvioTeamUnlockInfoAction = Popup("info"),
        });
        Assert.Equal(expected, Scenes());
        Assert.Equal(isUnlocked, tutorials.IsDone("OrvioTeamUnlock"));
    }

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
        products.Set(id, new GoldProduct { Id = id, Name = "sale", Amounts = new int[amounts ?? 1] });
        if (amounts is not null)
            events.AddEvent(Event.Create(EventId.SpecialGoldPackageWithTimer, JsonNode.Parse("""{"id":900,"timeleft":60}""")), false);
        Flow.StartAction(new QueueStoreSpecialSaleAction { ShowSalePopup = Popup("sale"), ShowGoldWheelOfFortunePopup = Popup("wheel") });
        Assert.Equal(expected, Scenes());
        Assert.Equal(amounts is null, Errors.Contains("No running special sale event!"));
    }

    [Fact]
    public void PopupsWithNothingToShowStayClosed()
    {
        Events.instance = new Events(new InMemoryStatePersistence());
        (OrvioFortune.instance, var fortune) = Respondent.Of<IOrvioFortuneState>();
        (fortune.Answers["IsEnabled"], fortune.Answers["HasFreeSpins"]) = (true, true);
        Assert.True(Run(new ShowWheelOfFortunePopup { Popup = Loading, GoldVariant = true }).IsDone);
        Assert.False(Run(new ShowWheelOfFortunePopup { Popup = Loading }).IsDone);

        Run(new CoinsPopup { Popup = Loading, OnNoInternet = Popup(Loading) });
        Assert.IsType<InteractivePopup>(Flow.CurrentAction);
        Assert.True(Run(new SpecialItemsPopup { Popup = Loading }).IsDone);
    }

    private static InteractivePopup Popup(string scene) => new() { Popup = scene };

    private string Scenes() => string.Join(' ', Queued.Cast<InteractivePopup>().Select(popup => popup.Popup.SceneName));
}
