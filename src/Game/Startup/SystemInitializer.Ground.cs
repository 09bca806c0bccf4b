/*
 * Creates what the other parts build on: settings, configuration, storage, clocks, tracking, flow,
 * texts and options. Each creator fills a property or a static instance and checks little, so the
 * order of calls carries the dependencies: configuration before what reads it, storage before the
 * clocks, flow before the breadcrumbs. FinishBaseSystems closes this stage and sets the flag that
 * OnQuit asks.
 */
using Noxa.Backend;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>The services that all others stand on.</summary>
public sealed partial class SystemInitializer
{
    private const string OfficialGroup = "OfficialGroup";

    private PlayerPrefsWrapper PlayerPrefs { get; set; } = null!;

    private Config Config { get; set; } = null!;

    private IStatePersistence Persistence { get; set; } = null!;

    private TimeProvider TimeProvider { get; set; } = null!;

    /// <summary>For what the player waits for.</summary>
    private SteadyTime SteadyTime { get; set; } = null!;

    private TrackingEvents Tracking { get; set; } = null!;

    private Flow? Flow { get; set; }

    /// <summary>
    /// Throws instead of returning null, so that a scene without the host fails at the first
    /// service that needs it.
    /// </summary>
    private static RoutineHost Host => RoutineHost.instance ?? throw new InvalidOperationException("The first scene has no RoutineHost.");

    /// <summary>The map decides for the next run, and writes past the player's own settings.</summary>
    private static void SetupPreloaderSwapper() =>
        PreloaderSwapper.AllowChange = Machine.Preferences.GetInt("Noxa.UseSeasonalPreloader") != 0;

    private void CreatePlayerPrefsWrapper() => PlayerPrefsWrapper.instance = PlayerPrefs = new PlayerPrefsWrapper();

    private static void InitLogging()
    {
        Logger.LoadSettings();
        Logger.SetLevel(Logger.Level.Info);
    }

    private static void SetupCrashReportHandler() => Logger.ToggleLoggingToConsole(false);

    /// <summary>
    /// Passes on a digest, not the local id itself. Needs CreateFingerprint first, and does nothing
    /// without Crashlytics.
    /// </summary>
    private void NameCrashUser() => Crashlytics.Instance?.SetUser(SystemFingerprint.DigestOf(Fingerprint.GeneratedLocalId));

    private static void MeasureMachine() => PerformanceUtil.SetMaxSystemMemory(MemoryUtil.GetTotalMemoryKb());

    private static void CreateURLOpener() => URLOpener.instance = new URLOpener();

    private void MapAppLinks() => URLOpener.instance!.AddMapping(OfficialGroup, Config.GetString("facebook.group_app_link"));

    private void CreateConfig()
    {
        Config.instance = Config = new Config(ReadResource(Config.ResourceName));
        // Done right after the configuration is read, because GetBackendUrl looks up the server's
        // address in this same object.
        ServerAddresses.Complete(Config);
    }

    private void NameInputServer() =>
        InputHandler.instance?.SetRemoteUrl(
            Config.GetString(Platform.IsWeb ? InputHandler.Config.UploadUrlWebGL : InputHandler.Config.UploadUrl));

    private void CreatePersistence() => Persistence = Cache.CreateStatePersistence();

    /// <summary>
    /// The inner assignment runs first, so TimeProvider is set before SteadyTime is built with it.
    /// Persistence is only read here and must have been created.
    /// </summary>
    private void CreateTimeProvider() => SteadyTime = new SteadyTime(TimeProvider = new TimeProvider(), Persistence, BackupPersistence);

    private void CreateTracking() => TrackingEvents.instance = Tracking = new TrackingEvents();

    private static void LogBuild() => Logger.Log("Build: " + BuildInfo.instance?.BuildString);

    /// <summary>The language belongs to the device: it is read before anybody knows under whose keys to look.</summary>
    private static void CreateLanguage() => Language.instance = new Language(new PlayerPrefsWrapper());

    private void CreateFlow() => Flow.instance = Flow = new Flow(Host);

    private void SetTrackingInterval() => PerformanceUtil.SendIntervalSeconds = Config.GetInt("backend.tracking.perf.interval_seconds");

    private static void CreateTexts() => Texts.instance = new Texts();

    private void CreateOptions()
    {
        // The instance is set before the change is announced, so that a listener can already read
        // it.
        Options.instance = new Options(PlayerPrefs);
        Options.TriggerChanged();
    }

    private void CreateBreadcrumbs() =>
        Breadcrumbs.instance = new Breadcrumbs(Tracking.TrackingSessionId, Persistence, TimeProvider, Flow!);

    private static void FinishBaseSystems()
    {
        // Until this is set, quitting skips FinishPlay, which uses Flow, SteadyTime and
        // Persistence without null checks.
        BaseSystemsInitialized = true;
        Logger.Log("Initialized all base systems.");
    }

    /// <summary>
    /// For resources that the game cannot do without: a missing one stops the step with its name in
    /// the message. CreateHints reads its optional text directly instead.
    /// </summary>
    private static string ReadResource(string name) =>
        Machine.Texts.Read(name) ?? throw new InvalidOperationException($"The text resource '{name}' is missing.");
}
