/*
 * Builds the world that tests of flow actions run in: a player, products and an inventory over one
 * in-memory store, a session whose answers the test gives, and a loading indicator that can block
 * input. The constructor puts these into the singletons that actions read, so a derived test can
 * replace single services afterwards. Run starts an action and lets a few frames pass; the test
 * then answers through Server, moves Clock on and looks at Queued, Reports and IsBlocked.
 */
using Noxa.Backend;
using Noxa.GoldMineFeature;
using Noxa.StateFlow;

namespace Noxa.Tests;

/// <summary>Actions in a running flow, with a player of their own and a server that answers when the test wants.</summary>
public abstract class ActionRun : GameTest
{
    protected const string Loading = "TestLoading";

    /// <summary>
    /// The last number is what one unit of the product contains. The five of EndSwipePackageAd come
    /// back as five moves in the level.
    /// </summary>
    private static readonly (ProductId Id, ProductCategory Category, int Amount)[] Catalogue =
    [
        (ProductId.GrabberHand, ProductCategory.GameBooster, 1), (ProductId.GoldBar, ProductCategory.Gift, 1),
        (ProductId.ExtraEnergy, ProductCategory.LifeItem, 1), (ProductId.Immortality, ProductCategory.ImmortalityItem, 1),
        (ProductId.EndSwipePackageAd, ProductCategory.OneTimeGameItem, 5), (ProductId.SpecialBoosterWand, ProductCategory.GameBooster, 1),
    ];

    /// <summary>
    /// Registered once, before the first test is built. The root's PopupIdentifier lets this scene
    /// stand in wherever an action opens a popup.
    /// </summary>
    static ActionRun() =>
        SceneManager.Register(Loading, () => new SceneObject("Scene").Containing(new SceneObject("Root").With<PopupIdentifier>()));

    protected ActionRun()
    {
        Machine.Clock = Clock;
        var store = new InMemoryStatePersistence();
        // The player starts with the maximum of 5 lives, and the total of 10 leaves room for
        // rewards beyond it. Tests count their lives from 5.
        var config = new Config("""{"life":{"max":5,"total_max":10,"regeneration_interval_seconds":1800} }""");
        Noxa.Player.instance = Player = new Player(store, new TimeProvider(), config);
        var products = new Products(store);
        foreach (var (id, category, amount) in Catalogue) products.Set(id, category, $"product{id.Id}", 10, amount, Level.Min, false);
        Products.instance = products;
        Inventory = new PlayerInventoryState(store, null);
        (Session, Server) = Respondent.Of<ISession>();
        Noxa.Session.instance = Session;
        PlayerInventory.instance = new PlayerInventory(Session, Inventory);
        var tracking = TrackingEvents.instance = new TrackingEvents();
        tracking.AddProvider(Recorder.Of<ITrackingEvents>(Reports));
        var screen = new SceneObject("Screen").With<PopupHost>().With<LoadingIndicator>().Enter();
        // The indicator blocks input by disabling this receiver, which is what IsBlocked reads.
        LoadingIndicator.Instance!.GraphicsRaycaster = screen.Add<PointerReceiver>();
    }

    protected TestClock Clock { get; } = new();

    protected Player Player { get; }

    protected PlayerInventoryState Inventory { get; }

    protected ISession Session { get; }

    protected Respondent Server { get; }

    /// <summary>What was reported, without the loading of popups.</summary>
    protected List<string> Reports { get; } = [];

    protected bool IsBlocked => !LoadingIndicator.Instance!.GraphicsRaycaster!.Enabled;

    /// <summary>What waits, the next one first.</summary>
    protected IEnumerable<IAction> Queued => Flow.QueuedActions.Reverse();

    /// <summary>Makes the level session that actions talk to.</summary>
    protected Game CreateGame() => Game.instance = new Game(
        Session, TrackingEvents.instance!, Recorder.Of<IGameResources>(), Recorder.Of<ICoins>(), Recorder.Of<ISpecialItems>(),
        Recorder.Of<ILastPlayedLevel>(), Recorder.Of<IAmuletBoosterManager>(), Recorder.Of<ISpecialBoostersState>(),
        Recorder.Of<ITutorialsState>(),
        Recorder.Of<IGoldMine>(), Recorder.Of<IGameTracker>(), Recorder.Of<IOrvioTeamManager>(), Recorder.Of<ITryAgainSettings>());

    /// <summary>Starts an action over everything else and lets its scene open.</summary>
    protected T Run<T>(T action) where T : FlowAction
    {
        if (action is LoadingPopup popup) popup.LoadingScene = Loading;
        Flow.StartAction(action);
        Frames(5);
        return action;
    }

    protected static InteractivePopup Popup(string scene) => new() { Popup = scene };

    /// <summary>
    /// The cast throws if anything but an InteractivePopup is queued, so use this only where popups
    /// alone are expected.
    /// </summary>
    protected string Scenes() => string.Join(' ', Queued.Cast<InteractivePopup>().Select(popup => popup.Popup.SceneName));
}
