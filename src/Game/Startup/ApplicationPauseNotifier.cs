namespace Noxa;

/// <summary>Tells code that is no component when the game is paused and goes on, and for how long it was.</summary>
public sealed class ApplicationPauseNotifier : Component
{
    public delegate void ApplicationPaused();

    public delegate void ApplicationResumed();

    public static ApplicationPauseNotifier? instance;

    [PerRun] private static double pausedBefore;
    [PerRun] private static double? pausedSince;

    public static event ApplicationPaused? OnAppPaused;

    public static event ApplicationResumed? OnAppResumed;

    /// <summary>All pauses of this run together, the one under way included.</summary>
    public static double SecondsPaused => pausedBefore + (pausedSince is { } since ? Now - since : 0);

    private static double Now => Machine.Clock.RealtimeSinceStartup;

    protected override void Awake() => this.Claim(ref instance);

    protected override void OnPause(bool paused)
    {
        if (paused)
        {
            pausedSince ??= Now;
            OnAppPaused?.Invoke();
        }
        else
        {
            (pausedBefore, pausedSince) = (SecondsPaused, null);
            OnAppResumed?.Invoke();
        }
    }
}
