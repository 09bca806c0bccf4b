/*
 * Creates the outbox and hands it to those who report through it: crash reports, performance
 * monitoring and attribution. The outbox gets MaySendReports as a callback, so consent is asked
 * for at the time and not fixed at creation. CreateOutbox must come first; RecallReports needs
 * Persistence, and AddressOutbox needs both Config and the crash reports.
 */
using Noxa.Performance;
using Noxa.Tracking;

namespace Noxa;

/// <summary>The outbox of all reports, and those who fill it by watching the game.</summary>
public sealed partial class SystemInitializer
{
    private ReportOutbox Outbox { get; set; } = null!;

    private CrashReports? CrashReports { get; set; }

    /// <summary>The answer to the terms of earlier runs counts until they are there themselves. In a browser the server knows it.</summary>
    private bool hasAgreed;

    /// <summary>
    /// While there is no Terms instance, the remembered hasAgreed decides. Afterwards the terms
    /// must need nothing more from the player and the additional consents must be complete; a
    /// missing consent manager gives null, which is not true and so counts as no.
    /// </summary>
    private bool MaySendReports() => Terms.instance is { } terms
        ? !terms.PlayerActionNeeded() && UserConsentManager.instance?.AdditionalConsentsCompleted == true
        : hasAgreed;

    private void RecallReports()
    {
        // In a browser this stays false, so the answer is no until Terms exists.
        hasAgreed = !Platform.IsWeb && Terms.IsAccepted(Persistence);
        Outbox.KeepIn(Persistence);
    }

    private void CreateOutbox() => ReportOutbox.instance = Outbox = new ReportOutbox(MaySendReports);

    private void CreatePerformanceMonitoring() => new PerformanceMonitoring().AddTracker(new FirebasePerformanceTracker(Outbox));

    private void CreateCrashReporter(IRemoteApi handler)
    {
        var tracker = new FirebaseCrashTracker(handler, CrashReports = new CrashReports(Outbox));
        Crashlytics.Instance = Platform.IsWeb ? new WebCrashlytics(tracker) : new MobileCrashlytics(tracker);
        // The application domain outlives this component and would keep it reachable through the
        // handler, hence the removal on the next line.
        AppDomain.CurrentDomain.UnhandledException += OnUnhandledException;
        UntilDestroyed(() => AppDomain.CurrentDomain.UnhandledException -= OnUnhandledException);
        SceneObject.With<CrashlyticsInput>().With<FirstSessionTimeTracking>();
    }

    /// <summary>
    /// May rely on CrashReports, because the handler is attached only after that property is set.
    /// </summary>
    private void OnUnhandledException(object sender, UnhandledExceptionEventArgs fault) => CrashReports!.Write($"{fault.ExceptionObject}");

    private void AddressOutbox()
    {
        Outbox.SendTo(Config.GetString(ReportOutbox.UrlKey));
        CrashReports!.SendNew();
    }

    private void InitSingularSDK() => new AttributionService(Outbox).Initialize(Fingerprint.GeneratedLocalId);

    private void InitSingularTracking() => Identity.AddAttribution(new AttributionService(Outbox));

    private void CreateReachabilityTracker() => ReachabilityTracker.Watch(Reachability!, Tracking);

    private void CreateSocialStatusTracker() =>
        SocialStatusTracker.Watch(GameSession!, SessionServices.Facebook, AppleSignIn.instance, Tracking);

    private void TellTrackingOfProgress() => Identity.SetProgress(ProgressState);

    private void CreateTrackingLogic()
    {
        TrackingLogic.instance = new TrackingLogic(
            Fingerprint, PlayerPrefs, Player!, Tracking, CookieManager.instance!, TimeProvider, PlayerProfiles, SessionServices.Facebook);
        TrackingLogic.instance.Initialize();
    }

    private void CreatePerformanceReporter()
    {
        var basic = new BasicPerformanceUtil(Persistence, CookieManager.instance!, Platform.IsWeb, PerformanceUtil.SendIntervalSeconds);
        basic.SetMaxSystemMemory(MemoryUtil.GetTotalMemoryKb());
        PerformanceReporter.instance = new PerformanceReporter(basic, Outbox, Player!);
    }
}
