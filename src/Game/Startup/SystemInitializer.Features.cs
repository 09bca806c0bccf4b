/*
 * Creates the features around the levels, starts the platform's game services and offers game
 * values to the dynamic variables. Most creators set both a static instance, for code elsewhere,
 * and a property that later steps read. Coins, special items, the gold mine, the team and the
 * reward tracker go into SessionServices and must exist before CreateSession; the fortune, the
 * avatars and the profile need the session and follow it. The game services run as a task: start,
 * wait, then report.
 */
using System.Collections;
using Noxa.GoldMineFeature;

namespace Noxa;

/// <summary>Features beside the levels. Every build has them; those that need a server rest until one speaks of them.</summary>
public sealed partial class SystemInitializer
{
    private const string GameServicesTrace = "EngineGameService";

    /// <summary>
    /// Completed from the outset, so that WaitForGameServices ends at once if nothing was started.
    /// </summary>
    private Task gameServices = Task.CompletedTask;

    private ABTests ABTests { get; set; } = null!;

    private ICoinsState CoinsState { get; set; } = null!;

    private ISpecialItemsState SpecialItemsState { get; set; } = null!;

    private SpecialBoosters SpecialBoosters { get; set; } = null!;

    private IGoldMineState GoldMineState { get; set; } = null!;

    private OfflineStore OfflineStore { get; set; } = null!;

    private SpeedController SpeedController { get; set; } = null!;

    private DynamicVariableResolver DynamicVariableResolver { get; set; } = null!;

    /// <summary>
    /// Built anew at each read from the properties as they are then. Reachability, amulet boosters,
    /// inventory and products must therefore be there before coins or special items are created.
    /// </summary>
    private CollectingServices CollectingServices =>
        new(Config, Persistence, ProgressState, TimeProvider, Reachability!, AmuletBoosters, Tracking, InventoryState, Products);

    private void CreateABTests() => ABTests.instance = ABTests = new ABTests();

    private void CreateCoins() => Coins.instance = CoinsState = new Coins(CollectingServices);

    private void CreateSpecialItems() => SpecialItems.instance = SpecialItemsState = new SpecialItems(CollectingServices);

    private void CreateOrvioFortune() => OrvioFortune.instance = new OrvioFortune(InventoryState, GameSession!, Config);

    private void CreateSpecialBoosters() =>
        SpecialBoosters.instance = SpecialBoosters =
            new SpecialBoosters(Config, Persistence, Products, ProgressState, SteadyTime, Tracking);

    private void CreateGoldMine() =>
        GoldMine.instance = GoldMineState = new GoldMine(Persistence, PlayerPrefs, SteadyTime, ProgressState, TutorialsState, Tracking);

    /// <summary>
    /// CreateSession reads this instance, so the team has to be made before it.
    /// </summary>
    private void CreateOrvioTeam() => OrvioTeamManager.instance =
        OrvioTeamManager.Create(Tracking, ProgressState, TimeProvider, PlayerProfiles, Config, Player!, Products, PlayerPrefs);

    /// <summary>
    /// Comes after CreateSession and CreatePlayerAvatars, because it takes Facebook and the team
    /// from SessionServices and the avatars from their static instance.
    /// </summary>
    private void CreateMyProfile() => MyProfile.Instance = new MyProfile(
        SessionServices.Facebook, Player!, PlayerProfiles, PlayerAvatars.instance!, GameSession!, SessionServices.Team, Reachability!);

    private static void CreateUserConsentManager() => UserConsentManager.instance = new UserConsentManager();

    private void CreateOfflineStore()
    {
        OfflineStore = new OfflineStore(Persistence, TimeProvider);
        SpeedController = new SpeedController();
        SpeedController.OnSpeedChange += OnSpeedChange;
    }

    private void CreateRewardTracker() => RewardTracker.instance = new RewardTracker(Tracking, AmuletBoosters);

    /// <summary>A browser fetches no pictures before the server has said who plays.</summary>
    private void CreatePlayerAvatars()
    {
        var cache = PlayerAvatarsCache.instance = new PlayerAvatarsCache(Persistence);
        // Takes the session, so it runs after CreateSession, and before CreateMyProfile, which
        // reads the instance set here.
        PlayerAvatars.instance = new PlayerAvatars(cache, Host, GameSession!, PlayerProfiles, Reachability!, Persistence, Tracking);
        if (!Platform.IsWeb) PlayerAvatars.instance.AllowFetch();
        PlayerProfiles.OnUpdated += UpdateAvatars;
    }

    private void StartGameServices()
    {
        // Trace hands back a delegate, and the second pair of parentheses runs it. The trace stays
        // open until ReportGameServices ends it, so it covers the waiting too.
        Trace(GameServicesTrace)();
        gameServices = Machine.Application.StartGameServices();
    }

    /// <summary>
    /// Looks once a frame. A failed or cancelled task counts as completed as well, so a failure
    /// cannot hold up the start; ReportGameServices tells the outcomes apart.
    /// </summary>
    private IEnumerator WaitForGameServices()
    {
        while (!gameServices.IsCompleted) yield return null;
    }

    /// <summary>The game does without them when they fail.</summary>
    private void ReportGameServices()
    {
        // Call this only after the wait: a task still running is neither faulted nor cancelled and
        // would be logged as started.
        if (gameServices.IsFaulted) Logger.LogError($"The game services failed to start: {gameServices.Exception}");
        else if (gameServices.IsCanceled) Logger.LogWarning("The start of the game services was cancelled.");
        else Logger.Log("The game services have started.");
        EndTrace(GameServicesTrace)();
    }

    private void CreateDynamicVariableResolver() => DynamicVariableResolver = new DynamicVariableResolver();

    /// <summary>What the server's tests may ask for. Anything else stays the game's own business.</summary>
    private void InitDynamicVariableResolver()
    {
        // The readers are stored, not run, so each value is fetched when somebody asks. Player and
        // the feature states may be filled after this call, but before the first question; the
        // resolver itself must exist already.
        Offer("player", new()
        {
            ["Id"] = () => Player!.Id,
            ["Gold"] = () => Player!.Gold,
            ["Lives"] = () => Player!.Lives,
            ["MaxLives"] = () => Player!.MaxLives,
            ["IsPaying"] = () => Player!.IsPaying,
            ["IsImmortal"] = () => Player!.IsImmortal,
        });
        // Levels are offered as plain numbers, not as Level objects.
        Offer("progress", new()
        {
            ["CurrentLevel"] = () => ProgressState.CurrentLevel.ToInt(),
            ["LastLevel"] = () => ProgressState.LastLevel.ToInt(),
        });
        Offer("nightmaremode", new() { ["IsSupported"] = () => NightmareMode.IsSupported });
        Offer("coins", new() { ["TotalAmount"] = () => CoinsState.TotalAmount, ["HasCurrentEvent"] = () => CoinsState.HasCurrentEvent });
        Offer("specialitems", new()
        {
            ["TotalAmount"] = () => SpecialItemsState.TotalAmount,
            ["HasCurrentEvent"] = () => SpecialItemsState.HasCurrentEvent,
        });
        // A reader for a new value goes into the module's dictionary; its key is the name under
        // which it is asked for.
        Offer("specialboosters", new()
        {
            ["IsEnabled"] = () => SpecialBoosters.IsEnabled,
            ["UnlockedBoostersAmount"] = () => SpecialBoosters.UnlockedBoostersAmount,
            ["CollectedAmount"] = () => SpecialBoosters.CollectedAmount,
            ["TargetAmount"] = () => SpecialBoosters.TargetAmount,
        });

        void Offer(string module, Dictionary<string, Func<object?>> readers) => DynamicVariableResolver.RegisterModule(module, readers);
    }
}
