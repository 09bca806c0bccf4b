using System.Collections;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>
/// Starts the game: makes every service in a fixed order, one step a frame, and hands over to the first screen. For the rest of the run
/// it drives those services that need a tick.
/// </summary>
public sealed partial class SystemInitializer : Component
{
    public static SystemInitializer? instance;

    /// <summary>The first screen.</summary>
    public FullSceneSwitch? DoneOnMobile;

    public FullSceneSwitch? DoneOnWeb;

    /// <summary>Takes a newcomer straight into the first level.</summary>
    public FullSceneSwitch? StartGameLevel;

    /// <summary>Tells that a newer version of the game is out.</summary>
    public ShowAppUpdatePopup? OnAppUpdateAction;

    /// <summary>The start-up scene's own, which steps back before that of the first screen.</summary>
    public EventSystem? EventSystem;

    public bool IsLevelEditor;

    /// <summary>True once popups may rely on all services.</summary>
    [field: PerRun]
    public static bool BaseSystemsInitialized { get; private set; }

    private IFatalError FatalErrorHandler { get; } = new StartupFatalError();

    protected override void Awake()
    {
        if (LoadingText.IsAlive()) LoadingText.SceneObject.Active = false;
        if (this.Claim(ref instance)) StartRoutine(InitializeSystems());
        else if (ProgressIndicator.IsAlive()) ProgressIndicator.SceneObject.Active = false;
    }

    private IEnumerator InitializeSystems()
    {
        foreach (var step in Steps)
        {
            if (!TryRun(step, out var wait)) yield break;
            do yield return null;
            while (wait is { IsDone: false });
            if (wait?.Fault is not { } fault) continue;
            GiveUp(fault);
            yield break;
        }
    }

    /// <param name="step">What to do now.</param>
    /// <param name="wait">What the step has begun and the next one must wait for.</param>
    private bool TryRun(StartupStep step, out Routine? wait)
    {
        wait = null;
        try
        {
            foreach (var call in step.Calls) call();
            if (step.Wait is not null) wait = StartRoutine(step.Wait());
            return true;
        }
        catch (Exception error)
        {
            Logger.LogException(error, this);
            GiveUp(error);
            return false;
        }
    }

    /// <summary>A game without one of its services cannot go on: the player hears why, and no later step runs.</summary>
    private void GiveUp(Exception reason) => FatalErrorHandler.ShowFatalError(FatalError.InPlainWords(reason));
}
