/*
 * Measures the start-up and records how far a first session has come. Reached, Log, Trace,
 * EndTrace and Mark return actions for the table in Steps, while MeasureStart and
 * CreateInitialTutorial are steps themselves. Each Mark reports the time since the profiler was
 * last restarted, so RestartProfiler has to stand before the stretch to be measured.
 */
using Noxa.Backend;
using Noxa.Performance;
using Noxa.Tracking;

namespace Noxa;

/// <summary>How long the start-up takes, and how far a newcomer got with it.</summary>
public sealed partial class SystemInitializer
{
    private const string FacebookTrace = "Facebook init";
    private const string StoreTrace = "Store and offline";

    private readonly Profiler profiler = new();

    /// <summary>A step of a newcomer's first session; reports know it by its name and number.</summary>
    private sealed record Milestone(string Name, int Number)
    {
        public static readonly Milestone
            CrashReports = new("Firebase initialization", 1), UserId = new("User id", 2), Progress = new("Progress", 3),
            InitData = new("InitData", 4), Facebook = new("Facebook", 5), FirstScreen = new("AfterInitMapLoading", 6);

        public void Complete() => InitialTutorialController.Instance?.CompleteStep(Name, Number, completeMissing: true);
    }

    /// <summary>
    /// Returns the action instead of running it, because the whole table of Steps is built before
    /// its first row runs; a direct call would complete the milestone too early.
    /// </summary>
    private static Action Reached(Milestone milestone) => milestone.Complete;

    private static Action Log(string text) => () => Logger.Log(text);

    private static Action Trace(string name) => () => PerformanceMonitoring.Instance?.Track(name, 0);

    private static Action EndTrace(string name) => () => PerformanceMonitoring.Instance?.EndTrack(name, 0);

    private Action Mark(string label) => () => profiler.End(Logger.Category.LoadingTimes, label);

    private void RestartProfiler() => profiler.Start();

    private void CreateInitialTutorial()
    {
        InitialTutorialController.Instance = new InitialTutorialController(Persistence, new DevToDevService(Outbox));
        InitialTutorialController.Instance.StartInitialTutorial();
    }

    private static void MeasureStart()
    {
        // Seconds become whole milliseconds: 2.5 gives 2500.
        long milliseconds = (long)(Machine.Clock.RealtimeSinceStartup * 1000);
        var timing = TimingTracker.instance = new TimingTracker();
        PerformanceMonitoring.Instance?.Report(TimingCategory.Boot, milliseconds);
        timing.Start(TimingCategory.Boot, sinceStartup: true);
        // Boot is counted from the program's start and closed at once, so its length is the time
        // up to here; TrackLaunch reads it later. FirstInteraction is left running.
        timing.End(TimingCategory.Boot);
        timing.Start(TimingCategory.FirstInteraction, sinceStartup: true);
        PerformanceMonitoring.Instance?.Track(TimingCategory.FirstInteraction, milliseconds);
    }
}
