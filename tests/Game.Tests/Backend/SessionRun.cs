/*
 * Gives session tests a player whose requests really travel over HTTP to a TestServer. Restart
 * builds the sender, its queue, the ApiSession and the services anew on the state of the base
 * class, then picks a WebSession or a LocalSession by Variant. Nothing moves by itself: Frame
 * advances the time, steps the queue and updates the session, and WaitUntil repeats that until a
 * condition holds. Ask, Start, Play and Synchronize use it to turn callbacks into return values.
 * Subclasses vary the set-up by overriding virtual properties, so an override has to be ready when
 * Restart reads it.
 */
using System.Collections;
using System.Diagnostics;
using Noxa.Backend;
using Noxa.Backend.Events;
using Noxa.Backend.Internal;
using Noxa.GoldMineFeature;

namespace Noxa.Tests.Backend;

/// <summary>A player with the real session and the real wire, and a server that the test can switch on.</summary>
public abstract class SessionRun : PlayerRun, IDisposable, IGameResources
{
    /// <summary>
    /// WireTests unpacks the same text to verify the login's signature, so the two have to change
    /// together.
    /// </summary>
    private const string ApiKey = "뜗땩뛆뱭뙗뉥닗둡뛆땳";

    /// <summary>
    /// Server, network and texts are created once and outlive a Restart, while the sessions and
    /// services are replaced by it.
    /// </summary>
    private readonly TestServer server = new();
    private readonly Connection network = new();
    private readonly TextTable texts = [];
    /// <summary>
    /// Set by Restart, so no frame can pass before that has run.
    /// </summary>
    private IEnumerator queue = null!;
    private Events? events;

    internal TestServer Server => server;

    /// <summary>
    /// False until a test sets it. The value lives in the one Connection, so it also survives a
    /// Restart.
    /// </summary>
    protected bool IsOnline
    {
        get => network.InternetReachable;
        set => network.InternetReachable = value;
    }

    protected ApiSession Api { get; private set; } = null!;

    protected ISession Session { get; private set; } = null!;

    protected SessionServices Services { get; private set; } = null!;

    /// <summary>
    /// Decides two things that belong together: how ApiSession talks to the server, and which
    /// session class Restart creates.
    /// </summary>
    protected virtual ApiSession.ApiVariant Variant => ApiSession.ApiVariant.Mobile;

    /// <summary>The installation's own id, of 32 letters and digits.</summary>
    protected virtual string LocalId => "0123456789abcdef0123456789abcdef";

    protected virtual string Version => "1.2.3";

    protected virtual IAppleSignIn? SecondSignIn => null;

    /// <summary>
    /// When false, a recorder stands in for the gold mine, so the session still has an object to
    /// call.
    /// </summary>
    protected virtual bool HasMine => false;

    protected virtual IFacebook Network => Recorder.Of<IFacebook>();

    protected virtual IOrvioTeamManager Team => Recorder.Of<IOrvioTeamManager>();

    protected virtual IPendingPurchases Payments => new NothingOwed();

    protected Synchronization Synchronization { get; private set; } = null!;

    protected Events Events => events!;

    protected OfflineStore OfflineStore { get; private set; } = null!;

    protected TutorialsState Tutorials { get; private set; } = null!;

    protected ABTests ABTests { get; private set; } = null!;

    protected IReadOnlyDictionary<string, string> ServerTexts => texts;

    protected SpeedController Speed { get; } = new();

    /// <summary>How the clock goes while frames pass. Tries of a call start ten seconds apart.</summary>
    protected double SecondsPerFrame { get; set; }

    /// <summary>Levels above this one have no file.</summary>
    protected int LevelFiles { get; set; } = 100;

    /// <summary>
    /// Naming IDisposable again on this class makes this the method that a caller of the interface
    /// reaches. The plain Dispose() at the end is the inherited one, so this doesn't call itself.
    /// The server goes first, so Close runs when nothing listens any more.
    /// </summary>
    void IDisposable.Dispose()
    {
        server.Dispose();
        Close();
        Dispose();
    }

    /// <summary>
    /// Calls back before it returns. With the default of 100 files, level 100 gets a board text and
    /// level 101 gets 0 and null.
    /// </summary>
    void IGameResources.Loadlevel(Level level, bool abTest, LevelLoaded callback)
    {
        if (level.ToInt() <= LevelFiles) callback(20, "board " + level);
        else callback(0, null);
    }

    string? IGameResources.LoadTutorial(Level level) => null;

    string? IGameResources.LoadTutorial(string specialName) => null;

    /// <summary>The test is over.</summary>
    protected virtual void Close()
    {
    }

    protected override void Restart()
    {
        // Has to come first: Store, Time, Player and the other inherited state are handed to the
        // new objects below.
        base.Restart();
        var cookies = new CookieStore();
        var tracking = new TrackingEvents();
        var sender = new ApiRequestSender(Connect(cookies), Time, null);
        // Frame steps only this newest queue, so calls left in the queue of an earlier Restart are
        // not moved on by it.
        queue = sender.ProcessQueue();
        // The global instance and the services share one object, so an event seen through either
        // is the same.
        Noxa.Events.instance = events = new Events(Store);
        OfflineStore = new OfflineStore(Store, Time);
        Tutorials = new TutorialsState(Store);
        Api = new ApiSession(sender, cookies, tracking, ApiKey, LocalId, Variant, Version, "Standalone");
        // One manager serves the collecting features, the session and the reward tracker, so they
        // agree on the amulets.
        var amulets = new AmuletBoosterManager(Inventory, AmuletBoosterDefinitions.Shipped, Progress);
        var collecting = new CollectingServices(Config, Store, Progress, Time, network, amulets, tracking, Inventory, Products);
        var services = Services = new SessionServices
        {
            Team = Team,
            Backend = Api,
            Reachability = network,
            Facebook = Network,
            Apple = SecondSignIn,
            GameResources = this,
            Tracking = tracking,
            StatePersistence = Store,
            PlayerPrefs = new PlayerPrefsWrapper(),
            Player = Player,
            Progress = Progress,
            Inventory = Inventory,
            Profiles = Profiles,
            Universe = Universe,
            Tutorials = Tutorials,
            NightmareMode = Nightmare,
            Events = events,
            ABTests = ABTests = new ABTests(),
            Products = Products,
            GoldProducts = new GoldProducts(Store),
            OfflineStore = OfflineStore,
            Amulets = amulets,
            Coins = new Coins(collecting),
            SpecialItems = new SpecialItems(collecting),
            GoldMine = HasMine
                ? new GoldMine(Store, new PlayerPrefsWrapper(), Time, Progress, Tutorials, tracking)
                : Recorder.Of<IGoldMineState>(),
            Toplists = new ToplistState(Store, Time, Config),
            SpecialBoosters = new SpecialBoosters(Config, Store, Products, Progress, Time, tracking),
            RewardTracker = new RewardTracker(tracking, amulets),
            DynamicVariables = new DynamicVariableResolver(),
            SpeedController = Speed,
            Ads = new Ads(Store, Time, remoteConfig: null, Progress, cmp: null),
            Texts = texts,
        };
        Session = Variant == ApiSession.ApiVariant.Web ? new WebSession(services) : new LocalSession(services);
        Synchronization = new Synchronization(Session, services, Payments);
    }

    /// <summary>
    /// Called from Restart with that run's cookie store. An override can put another sender under
    /// the same session.
    /// </summary>
    protected virtual IInternalSender Connect(CookieStore cookies) =>
        new EngineWebRequestSender(server.Url, cookies, Time, new WireLog(Logger.Category.BackendRequests));

    /// <summary>The map has seen the server's news of a round.</summary>
    protected void JoinRound()
    {
        var coins = (Coins)Services.Coins;
        // A round that is already running stays as it is, so calling this twice adds no second
        // start event.
        if (coins.HasCurrentEvent) return;
        coins.AddStartEvent(new CoinsEvent(EventId.CoinsStartOrContinue, timeLeft: 9_000_000));
        coins.Update();
    }

    /// <summary>Lets frames pass, as the game does, until something has happened.</summary>
    protected void WaitUntil(Func<bool> condition)
    {
        // Patience is counted in real time, whatever SecondsPerFrame says. The condition is asked
        // before the first frame, so no frame passes when it already holds.
        for (var patience = Stopwatch.StartNew(); !condition();)
        {
            if (patience.Elapsed > TimeSpan.FromSeconds(20))
                throw new TimeoutException("It never happened. The server heard: " + string.Join(", ",
                    server.Calls.Select(call => call.Path)));
            Frame();
            // The faster the clock, the more time a slow machine needs for an answer until the player has waited too long.
            Thread.Sleep(1 + (int)(4 * SecondsPerFrame));
        }
    }

    protected void Frame()
    {
        // The time moves first, so that the queue and the session both see the new moment. The
        // queue runs before the session, so an answer it delivers is there when the session
        // updates.
        RealtimeSinceStartup += SecondsPerFrame;
        queue.MoveNext();
        Session.Update();
    }

    /// <summary>Waits for the answer of a call.</summary>
    protected Result Ask(Func<ResponseDelegate, long> call)
    {
        Result? answer = null;
        // The callback outlives this method, so a second answer throws even if it comes during the
        // frames of a later wait.
        call((_, result) => answer = answer is null ? result : throw new InvalidOperationException("Answered twice."));
        WaitUntil(() => answer is not null);
        return answer!.Value;
    }

    /// <summary>
    /// Keeps the result and the board data and drops the callback's other three arguments.
    /// </summary>
    protected (Result Result, string? Data) Start(int level)
    {
        (Result, string?)? answer = null;
        Session.StartGame(new Level(level), false, (_, result, _, data, _) => answer = (result, data));
        WaitUntil(() => answer is not null);
        return answer!.Value;
    }

    /// <summary>Plays a level to its end.</summary>
    /// <returns>Whether only this device knows of it.</returns>
    protected bool Play(int level, int score = 300, LevelEndReason reason = LevelEndReason.Success, bool nightmare = false, int coins = 0)
    {
        // A level has to have started before it can end, so a failed start stops the test here.
        Assert.Equal(Result.Finished, Start(level).Result);
        // A level's end waits for its answer only for seconds, which a slow machine needs for real.
        double pace = SecondsPerFrame;
        // The minimum only ever slows the clock: a pace of 10 becomes 0.005, and a pace of 0 stays
        // 0. The old pace comes back after the wait.
        SecondsPerFrame = Math.Min(pace, 0.005);
        bool? isLocal = null;
        Session.EndGame(new Level(level), Progress.LastLevel, nightmare, reason, score, coins, 0, false, false, false,
            (_, _, local) => isLocal = local);
        WaitUntil(() => isLocal is not null);
        SecondsPerFrame = pace;
        return isLocal!.Value;
    }

    protected ErrorCause Synchronize(bool force = false)
    {
        ErrorCause? cause = null;
        void Hear(SynchronizationResult result, ErrorCause why, int count) => cause = why;
        // Listens before it asks, so that an answer given during the call isn't missed, and stops
        // listening afterwards, so that the next synchronization is heard only by its own handler.
        Synchronization.OnSynchronized += Hear;
        Synchronization.Synchronize(false, force);
        WaitUntil(() => cause is not null);
        Synchronization.OnSynchronized -= Hear;
        return cause!.Value;
    }

    /// <summary>
    /// A network that a test switches by hand. Its events keep no subscribers, so nobody is told of
    /// a change: code notices it only by reading InternetReachable, which WifiConnection follows.
    /// </summary>
    private sealed class Connection : IReachability
    {
        public event Reachability.InternetReachableCallback? OnInternetReachable
        {
            add { }
            remove { }
        }

        public event Reachability.ReachabilityChangedCallback? OnReachabilityChanged
        {
            add { }
            remove { }
        }

        public bool InternetReachable { get; set; }

        public bool WifiConnection => InternetReachable;

        public string LastMeasuredReachabilityString => "";

        public string DeviceReachabilityString => "";

        public void Update()
        {
        }
    }

    private sealed class TextTable : Dictionary<string, string>, ITexts
    {
        public bool ChangeAllowed { get; set; }

        public void Update(IEnumerable<KeyValuePair<string, string>> texts)
        {
            // Merges: new keys are added, known ones overwritten, and texts that the update
            // doesn't name stay.
            foreach (var (key, text) in texts) this[key] = text;
        }
    }

    /// <summary>
    /// A shop without open payments. PurchasePending reports success before it returns, so a
    /// synchronization that asks it needn't wait a frame.
    /// </summary>
    private sealed class NothingOwed : IPendingPurchases
    {
        public bool HasPending => false;

        public SettledPayment? TakeSettled(GoldProductId? package) => null;

        public void PurchasePending(PendingPurchaseCallback callback) => callback(PendingPurchaseResult.Success);
    }
}
