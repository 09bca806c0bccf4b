namespace Noxa;

public sealed partial class SystemInitializer
{
    /// <summary>
    /// The order in which services come to life. Each finds what an earlier row has made, never what a later one will make. A new
    /// service brings its own factory method, in the file of its area, and takes its place here.
    /// </summary>
    private StartupStep[] Steps =>
    [
        new(CreatePlayerPrefsWrapper),
        new(CreateRemoteConfig, CreatePerformanceMonitoring, InitLogging, CreateFatalErrorHandler, MeasureMachine, CreateURLOpener),
        new(CreateConfig, NameInputServer, CreatePersistence, CreateTimeProvider, CreateTracking, LogBuild, StartProgress, CreateSeed, CreateLanguage, CreateFlow),
        new(SetTrackingInterval, CreateAssetBundles),
        new(CreateTexts),
        new(CreateLastPlayedLevel, CreateProgress, CreateSession),
        new(CreateOptions, CreateBreadcrumbs),
        new(TriggerTexts),
        new(CreateTryAgainSettings, CreateGame, StepProgress),
        new(StepProgress),
        new(CreateEpisodeTextures),
        new(FinishBaseSystems),
        new(StartPreparingAssetBundles) { Wait = ContinueWhenReady },
    ];
}
