namespace Noxa;

public sealed partial class SystemInitializer
{
    /// <summary>
    /// The order in which services come to life. Each finds what an earlier row has made, never what a later one will make. A new
    /// service brings its own factory method, in the file of its area, and takes its place here.
    /// </summary>
    private StartupStep[] Steps =>
    [
        new(CreatePlayerPrefsWrapper, SetupPreloaderSwapper),
        new(CreateRemoteConfig, CreatePerformanceMonitoring, MeasureStart, InitLogging, CreateFatalErrorHandler, MeasureMachine, CreateURLOpener),
        new(CreateConfig, CreatePersistence, CreateBackup, CreateTimeProvider, CreateFingerprint, CreateTracking, LogBuild, StartProgress,
            CreateSeed, CreateLanguage, CreateFlow),
        new(SetTrackingInterval, NameInputServer, CreateReachability, CreatePlayer, CreateAssetBundles),
        new(CreateBackendSession),
        new(CreateEvents, CreateUniverse, CreateProducts, CreateGoldProducts, CreatePlayerProfiles, CreateTutorialState,
            CreateProgressState, CreateInventoryState, CreateAmuletBoosters, CreateNightmareMode, CreateCookieManager, CreateTexts),
        new(CreateLevelsABTest, CreateSession, ShareFeatures),
        new(UsePlayersOwnSettings, CreateOptions, CreateBreadcrumbs, CreateLastPlayedLevel, CreateProgress, CreateInventory,
            CreatePlayerTracking),
        new(CreateTutorials, CreateTerms, TriggerTexts, CreateHints),
        new(CreateTryAgainSettings, CreateGame, CreateABTestProcessor, CreateMapUiController, StepProgress),
        new(CreateNativeAppStore, CreateStore, CreateSynchronization, StepProgress),
        new(CreateEpisodeTextures, CreateLoadingScreenTextures, TakeOverInitialData, CallServer),
        new(FinishBaseSystems, TrackProgress),
        new(StartPreparingAssetBundles) { Wait = ContinueWhenReady },
    ];
}
