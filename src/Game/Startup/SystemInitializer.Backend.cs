/*
 * Sets up the request queue and the API session, then gathers the services of the other parts into
 * one SessionServices and builds the game's session from it. Each Create method fills a property
 * and mostly a static instance too, and later ones read what earlier ones filled. The order of
 * calls therefore matters: fingerprint, reachability and backend session come before
 * CreateSession, and synchronization and initial data after it. An empty server address means that
 * there is no server.
 */
using Noxa.Backend;
using Noxa.Backend.Internal;

namespace Noxa;

/// <summary>The way to the server, and the session that does without it.</summary>
public sealed partial class SystemInitializer
{
    private const string InitialDataResource = "InitialData";

    /// <summary>Records the server's answers or plays them back, for testers.</summary>
    public RequestMode BackendRequestMode;

    /// <summary>
    /// Null until CreateFingerprint has run, whatever the type says; FirebaseInitRoutine waits for
    /// just that change.
    /// </summary>
    private SystemFingerprint Fingerprint { get; set; } = null!;

    private IReachability? Reachability { get; set; }

    private ApiSession BackendSession { get; set; } = null!;

    private Events Events { get; set; } = null!;

    private GoldProducts GoldProducts { get; set; } = null!;

    private AmuletBoosterManager AmuletBoosters { get; set; } = null!;

    private SessionServices SessionServices { get; set; } = null!;

    /// <summary>
    /// Null until CreateSession has run. The frame calls begin earlier and check for it.
    /// </summary>
    private ISession? GameSession { get; set; }

    private InitialData InitialData { get; set; } = null!;

    /// <summary>A browser build on its own server: it brings no data along and decides nothing itself.</summary>
    private static bool IsHosted => Platform.IsWeb && !Platform.IsLocal;

    private void CreateFingerprint() => SystemFingerprint.instance = Fingerprint =
        new SystemFingerprint(Persistence, BackupPersistence, PlayerPrefs, TimeProvider, Machine.Application.DeviceId);

    private void CreateReachability() => Noxa.Reachability.instance = Reachability = new Reachability(Host, TimeProvider, Config);

    private void CreateConnectivityTester() => ConnectivityTester.instance = new ConnectivityTester(Host, Config, Reachability!, Tracking);

    /// <summary>
    /// Needs the fingerprint for the local id, and BuildInfo.instance for the version. The queue
    /// and the session share one cookie store.
    /// </summary>
    private void CreateBackendSession()
    {
        var cookies = new CookieStore();
        var queue = CreateBackendRequestSender(GetBackendUrl(), cookies, Logger.Category.BackendRequests);
        // The queue is worked off by a routine on the host, which has to exist by now.
        Host.HostRoutine(queue.ProcessQueue());
        BackendSession = new ApiSession(
            queue, cookies, Tracking, Config.GetString("backend.api_key"), Fingerprint.GeneratedLocalId,
            Platform.IsWeb ? ApiSession.ApiVariant.Web : ApiSession.ApiVariant.Mobile, BuildInfo.instance!.AppVersion, Platform.Name);
        // Each server time that the session reports goes to SteadyTime, which times what the
        // player waits for.
        BackendSession.OnServerTime += SteadyTime.Hear;
    }

    private string GetBackendUrl() => ServerAddresses.Find(Config, IsHosted);

    private IRequestSender CreateBackendRequestSender(string serverUrl, CookieStore cookies, Logger.Category category)
    {
        var web = new EngineWebRequestSender(serverUrl, cookies, TimeProvider, new WireLog(category));
        var sender = new RequestRecorder(web, BackendRequestMode, serverUrl);
        // Only the game's own backend requests get the tracking sender; a sender made for another
        // log category stops here with the plain one.
        if (category != Logger.Category.BackendRequests) return new RequestSender(sender, TimeProvider);
        var tracker = new RequestTracker(Tracking, TimeProvider);
        tracker.AllowOnly("login", "sync", "currentLevel", "init");
        return new ApiRequestSender(sender, TimeProvider, tracker);
    }

    private void CreateEvents() => Events.instance = Events = new Events(Persistence);

    private void CreateGoldProducts() => GoldProducts.instance = GoldProducts = new GoldProducts(Persistence);

    private void CreateAmuletBoosters() => AmuletBoosterManager.Instance = AmuletBoosters =
        new AmuletBoosterManager(InventoryState, AmuletBoosterDefinitions.Shipped, ProgressState);

    private void CreateCookieManager() =>
        CookieManager.instance = new CookieManager(new CookiePlayerPrefsStorage(Persistence, SteadyTime));

    /// <summary>
    /// Reads each service once, at this moment. A property that is still unset would be handed over
    /// as null without complaint, since the exclamation marks check nothing at run time, so all the
    /// creators named here have to run first.
    /// </summary>
    private void CreateSession()
    {
        SessionServices = new SessionServices
        {
            Backend = BackendSession,
            HasServer = GetBackendUrl() != "",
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
            ABTests = ABTests,
            Products = Products,
            GoldProducts = GoldProducts,
            OfflineStore = OfflineStore,
            Amulets = AmuletBoosters,
            SpecialBoosters = SpecialBoosters,
            RewardTracker = RewardTracker.instance!,
            DynamicVariables = DynamicVariableResolver,
            SpeedController = SpeedController,
            Coins = CoinsState,
            SpecialItems = SpecialItemsState,
            GoldMine = GoldMineState,
            Team = OrvioTeamManager.instance!,
            Facebook = Facebook.instance!,
            Toplists = ToplistState,
            Apple = AppleSignIn.instance,
            Ads = Ads.instance!,
            Texts = Noxa.Texts.instance,
        };
        // FinishPlay finishes on the device only for a LocalSession; with a WebSession its cast
        // gives null and that step is left out.
        Session.instance = GameSession = IsHosted ? new WebSession(SessionServices) : new LocalSession(SessionServices);
    }

    private void CreateLevelsABTest()
    {
        if (IsHosted) return;
        var test = LevelsAbTest.instance = new LevelsAbTest(Player!, Tracking);
        Player.OnUpdated += test.PlayerUpdated;
    }

    private void CreateSynchronization()
    {
        // Wider than IsHosted: a browser build on a local server has a LocalSession, yet gets no
        // synchronization either.
        if (Platform.IsWeb) return;
        var synchronization = new Synchronization(GameSession!, SessionServices, PendingPurchases.instance!);
        synchronization.OnSynchronized += OnSync;
        Synchronization.instance = synchronization;
    }

    private void CreateInitialData() => InitialData = new InitialData(Persistence, Machine.Application.Version);

    /// <summary>Levels and products that ship with the game stand in for a server's answer at every start.</summary>
    private void TakeOverInitialData()
    {
        // The level editor takes the shipped data even in a hosted build, just as HasInitialData
        // lets it go on without the server's answers.
        if (IsHosted && !IsLevelEditor) return;
        var data = JsonNode.Parse(ReadResource(InitialDataResource));
        // A server that is only out of reach will book what is bought meanwhile, at its own prices.
        if (!SessionServices.HasServer) Reprice(data["products"], data["productsWithoutServer"]);
        // The prices are changed in the parsed data before this call hands it to the session. The
        // products are locked only after the session has had them.
        GameSession!.InitWithOfflineData(data, InitialData.VersionChanged());
        InitialData.Save();
        Products.Lock();
    }

    /// <summary>
    /// Changes the products in place. Changes are looked up by product name, and each member
    /// replaces or adds one key: a product "a" with price 5 and the change {"a": {"price": 3}} ends
    /// with price 3 and keeps its other keys.
    /// </summary>
    private static void Reprice(JsonNode products, JsonNode changesByName)
    {
        foreach (var product in products.Items)
            foreach (var (key, value) in changesByName[product["name"].AsText].Members) product[key] = value;
    }
}
