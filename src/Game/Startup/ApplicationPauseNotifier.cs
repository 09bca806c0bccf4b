namespace Noxa;

/// <summary>Tells code that is no component when the game is paused and goes on.</summary>
public sealed class ApplicationPauseNotifier : Component
{
    public delegate void ApplicationPaused();

    public delegate void ApplicationResumed();

    public static ApplicationPauseNotifier? instance;

    public static event ApplicationPaused? OnAppPaused;

    public static event ApplicationResumed? OnAppResumed;

    protected override void Awake() => this.Claim(ref instance);

    protected override void OnPause(bool paused)
    {
        if (paused) OnAppPaused?.Invoke();
        else OnAppResumed?.Invoke();
    }
}
