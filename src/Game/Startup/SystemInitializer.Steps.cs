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
        new(CreateRemoteConfig, CreatePerformanceMonitoring, InitLogging, CreateFatalErrorHandler, MeasureMachine, CreateURLOpener),
        new(CreateConfig, CreatePersistence, CreateBackup, CreateTimeProvider, CreateTracking, LogBuild, StartProgress, CreateSeed, CreateLanguage,
            CreateFlow),
        new(SetTrackingInterval, NameInputServer, CreatePlayer, CreateAssetBundles),
        new(CreateUniverse, CreateProducts, CreatePlayerProfiles, CreateTutorialState, CreateProgressState, CreateInventoryState, CreateNightmareMode,
            CreateTexts),
        new(CreateSession),
        new(CreateOptions, CreateBreadcrumbs, CreateLastPlayedLevel, CreateProgress, CreateInventory),
        new(CreateTutorials, TriggerTexts),
        new(CreateTryAgainSettings, CreateGame, StepProgress),
        new(StepProgress),
        new(CreateEpisodeTextures, CreateLoadingScreenTextures),
        new(FinishBaseSystems),
        new(StartPreparingAssetBundles) { Wait = ContinueWhenReady },
    ];
}
