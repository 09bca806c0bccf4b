namespace Noxa;

/// <summary>The name of what is missing is for the log. Once the game plays, the screen that needs it tells the player.</summary>
internal sealed class MissingBundleError(IFatalError startup, Func<bool> isStarting) : IFatalError
{
    public void ShowFatalError(string errorMessage)
    {
        Logger.LogError(errorMessage);
        if (isStarting()) startup.ShowFatalError(FatalError.Damaged);
    }
}
