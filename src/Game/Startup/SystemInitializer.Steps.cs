namespace Noxa;

public sealed partial class SystemInitializer
{
    /// <summary>
    /// The order in which services come to life. Each finds what an earlier row has made, never what a later one will make. A new
    /// service brings its own factory method, in the file of its area, and takes its place here.
    /// </summary>
    private StartupStep[] Steps =>
    [
        new(CreatePlayerPrefsWrapper, SetupPreloaderSwapper, RestartProfiler),
        new(CreateOutbox, CreateFirebase, InitFirebase, CreatePerformanceMonitoring, Mark("Firebase & Crashlytics"), MeasureStart,
            InitLogging, SetupCrashReportHandler, RestartProfiler, MeasureMachine, CreateURLOpener),
        new(CreateConfig, AddressOutbox, CreateSharePlaces, CreateNativeShare, MapAppLinks, CreatePersistence, RecallReports,
            CreateBackup, CreateInitialTutorial, CreateTimeProvider, CreateFingerprint, Reached(Milestone.UserId), InitSingularSDK,
            CreateTracking, NameCrashUser, LogBuild, StartProgress, CreateSeed, CreateLanguage, CreateFlow),
        new(SetTrackingInterval, NameInputServer, InitNotifications, CreateReachability, CreateConnectivityTester, CreatePlayer,
            CreatePlayerTracking, CreateReachabilityTracker, TrackLaunch, TrackNotifications, LogDevice, CreateSingularReward,
            CreateAssetBundles),
        new(CreateBackendSession, Log("Initialized API backend.")),
        new(CreateABTests, CreateEvents, CreateUniverse, CreateProducts, CreateGoldProducts, CreatePlayerProfiles, CreateToplistState,
            CreateTutorialState, CreateProgressState, TellTrackingOfProgress,
            CreateInventoryState, CreateAmuletBoosters, CreateCoins, CreateSpecialItems, CreateSpecialBoosters,
            CreateGoldMine, CreateNightmareMode, CreateOrvioTeam, CreateCookieManager, CreateTexts, ShowLoadingText),
        new(CreateUserConsentManager, CreateFacebook, CreateAppleSignIn, CreateOfflineStore, CreateRewardTracker,
            CreateDynamicVariableResolver, CreateAds, StartGameServices) { Wait = WaitForGameServices },
        new(ReportGameServices, CreateHints, TrackInstallOnPhone, CreateLevelsABTest, CreateSession, CreateSocialStatusTracker,
            Log("Initialized Session.")),
        new(InitDynamicVariableResolver, CreateInviteController, CreateLevelWinAdLogic, CreateSpecialSaleService),
        new(DoDataMigration, InitSingularTracking),
        new(UsePlayersOwnSettings, CreateOptions, CreateBreadcrumbs, CreatePlayerAvatars, CreateLastPlayedLevel, CreateProgress,
            Reached(Milestone.Progress), CreateInventory, CreateGameTracker, CreateMyProfile),
        new(CreateToplists, CreateOrvioFortune, CreateTutorials, Texts.TriggerChanged, CreateTerms, CreateSaveWatch,
            CreatePerformanceReporter),
        new(CreateTryAgainSettings, CreateGame, CreateABTestProcessor, CreateInitialData, StepProgress),
        new(Mark("Noxa code init"), RestartProfiler, Trace(FacebookTrace)) { Wait = InitFacebook },
        new(Reached(Milestone.Facebook), Mark("FB init"), EndTrace(FacebookTrace), Log("Initialized Facebook."), RestartProfiler,
            Trace(StoreTrace), CreateStore, Log("Initialized Store."), CreatePendingPurchases, CreateMapUiController,
            CreateNativeAppStore, CreateSynchronization, CreateRequests, ScheduleNotifications, StepProgress, CreateTrackingLogic),
        new(CreateEpisodeTextures, CreateLoadingScreenTextures, TakeOverInitialData, CreateMapProgressState, CallServer, TrackProgress),
        new(FinishBaseSystems) { Wait = WaitForInit },
        new(Mark("Store & InitOfflineData"), EndTrace(StoreTrace), StartPreparingAssetBundles) { Wait = ContinueWhenReady },
        new(TrackSoundStatus),
    ];
}
