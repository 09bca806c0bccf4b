/*
 * Passes the progress of the start-up on to whatever widgets the scene has. StartProgress opens
 * the indicator, and StepProgress moves first the indicator and then each bar by one step. A
 * widget is used only after an IsAlive check, so a scene without it starts all the same.
 */
namespace Noxa;

/// <summary>What the player sees of the start-up.</summary>
public sealed partial class SystemInitializer
{
    public SystemInitializerProgress? ProgressIndicator;

    public List<ProgressBar> ProgressBars = [];

    /// <summary>Only a browser's player waits long enough to read it.</summary>
    public LocalizedText? LoadingText;

    public PreloaderLevelsConfigurator? PreloaderLevels;

    /// <summary>
    /// Called from InitialDataDelegate, so the last supported level is read only after the server
    /// has answered.
    /// </summary>
    private void SetupLevels()
    {
        if (PreloaderLevels.IsAlive()) PreloaderLevels.Setup(Universe.GetLastSupportedLevel().ToInt());
    }

    private void ShowLoadingText()
    {
        if (Platform.IsWeb && LoadingText.IsAlive()) LoadingText.SceneObject.Active = true;
    }

    private void StartProgress()
    {
        if (ProgressIndicator.IsAlive()) ProgressIndicator.StartProgress();
    }

    private void StepProgress()
    {
        if (ProgressIndicator.IsAlive()) ProgressIndicator.StepProgress();
        StepProgressBar();
    }

    private void StepProgressBar()
    {
        foreach (var bar in ProgressBars)
            if (bar.IsAlive()) bar.Proceed();
    }
}
