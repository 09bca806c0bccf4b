using Noxa.Backend;
using Noxa.Backend.Events;
using Noxa.Backend.Internal;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>The way to the server, and the session that does without it.</summary>
public sealed partial class SystemInitializer
{
    private const string InitialDataResource = "InitialData";

    /// <summary>Records the server's answers or plays them back, for testers.</summary>
    public RequestMode BackendRequestMode;

    private SystemFingerprint Fingerprint { get; set; } = null!;

    private IReachability? Reachability { get; set; }

    private ApiSession BackendSession { get; set; } = null!;

    private Events Events { get; set; } = null!;

    private GoldProducts GoldProducts { get; set; } = null!;

    private AmuletBoosterManager AmuletBoosters { get; set; } = null!;

    private SessionServices SessionServices { get; set; } = null!;

    private LocalSession? LocalSession { get; set; }

    private InitialData InitialData { get; set; } = null!;

    private void CreateFingerprint() => SystemFingerprint.instance = Fingerprint =
        new SystemFingerprint(Persistence, BackupPersistence, PlayerPrefs, TimeProvider, Machine.Application.DeviceId);

    private void CreateReachability() => Noxa.Reachability.instance = Reachability = new Reachability(Host, TimeProvider, Config);

    private void CreateBackendSession()
    {
        var cookies = new CookieStore();
        var sender = new RequestRecorder(
            new WebSender(Config.GetString("backend.mobile_url"), cookies, TimeProvider, Logger.Category.BackendRequests),
            BackendRequestMode);
        var tracker = new RequestTracker(Tracking, TimeProvider);
        tracker.AllowOnly("login", "sync", "currentLevel", "init");
        var queue = new ApiRequestSender(sender, TimeProvider, tracker);
        Host.HostRoutine(queue.ProcessQueue());
        BackendSession = new ApiSession(
            queue, cookies, Tracking, Config.GetString("backend.api_key"), Fingerprint.LocalId, BuildInfo.instance!.AppVersion,
            Platform.Name);
    }

    private void CreateEvents() => Events.instance = Events = new Events(Persistence);

    private void CreateGoldProducts() => GoldProducts.instance = GoldProducts = new GoldProducts(Persistence);

    private void CreateAmuletBoosters() => AmuletBoosterManager.Instance = AmuletBoosters =
        new AmuletBoosterManager(InventoryState, AmuletBoosterDefinitions.Shipped, ProgressState);

    private void CreateCookieManager() =>
        CookieManager.instance = new CookieManager(new CookiePlayerPrefsStorage(Persistence, TimeProvider));

    private void CreateSession()
    {
        var speed = new SpeedController();
        speed.OnSpeedChange += OnSpeedChange;
        var abTests = new ABTests();
        ABTests.instance = abTests;
        RewardTracker.instance = new RewardTracker(Tracking, AmuletBoosters);
        SessionServices = new SessionServices
        {
            Backend = BackendSession,
            HasServer = Config.GetString("backend.mobile_url") != "",
            Reachability = Reachability!,
            GameResources = CreateGameResources(),
            Tracking = Tracking,
            StatePersistence = Persistence,
            PlayerPrefs = PlayerPrefs,
            Player = Player!,
            Progress = ProgressState,
            Inventory = InventoryState,
            Profiles = PlayerProfiles,
            Universe = Universe,
            Tutorials = TutorialsState,
            NightmareMode = NightmareMode,
            Events = Events,
            ABTests = abTests,
            Products = Products,
            GoldProducts = GoldProducts,
            OfflineStore = new OfflineStore(Persistence, TimeProvider),
            Amulets = AmuletBoosters,
            SpecialBoosters = new SpecialBoosters(Config, Persistence, Products, ProgressState, TimeProvider, Tracking),
            RewardTracker = RewardTracker.instance,
            DynamicVariables = ListVariables(),
            SpeedController = speed,
        };
        SessionServices.Facebook.OnLoggedIn += BackendSession.OnFBLoggedIn;
        Ads.instance = SessionServices.Ads;
        Session.instance = LocalSession = new LocalSession(SessionServices);
    }

    /// <summary>What the server's tests may ask for. Anything else stays the game's own business.</summary>
    private DynamicVariableResolver ListVariables()
    {
        var variables = new DynamicVariableResolver();
        variables.RegisterModule("player", new Dictionary<string, Func<object?>>
        {
            ["Gold"] = () => Player!.Gold,
            ["Lives"] = () => Player!.Lives,
            ["MaxLives"] = () => Player!.MaxLives,
            ["IsPaying"] = () => Player!.IsPaying,
            ["IsImmortal"] = () => Player!.IsImmortal,
        });
        variables.RegisterModule("progress", new Dictionary<string, Func<object?>>
        {
            ["CurrentLevel"] = () => ProgressState.CurrentLevel.ToInt(),
            ["LastLevel"] = () => ProgressState.LastLevel.ToInt(),
        });
        variables.RegisterModule("nightmaremode",
            new Dictionary<string, Func<object?>> { ["IsSupported"] = () => NightmareMode.IsSupported });
        return variables;
    }

    private void CreateLevelsABTest()
    {
        var test = LevelsAbTest.instance = new LevelsAbTest(Player!, Tracking);
        Player.OnUpdated += test.PlayerUpdated;
    }

    private void CreateSynchronization()
    {
        var synchronization = new Synchronization(LocalSession!, SessionServices, PendingPurchases.instance!, TimeProvider);
        synchronization.OnSynchronized += OnSync;
        Synchronization.instance = synchronization;
    }

    /// <summary>Levels and products that ship with the game stand in for a server's answer at every start.</summary>
    private void TakeOverInitialData()
    {
        InitialData = new InitialData(Persistence, Machine.Application.Version);
        LocalSession!.InitWithOfflineData(JsonNode.Parse(ReadResource(InitialDataResource)), InitialData.VersionChanged());
        InitialData.Save();
        Products.Lock();
    }
}
