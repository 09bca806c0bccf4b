namespace Noxa;

/// <summary>Uses a message box of the system: the game's own popups may be what failed.</summary>
public sealed class AlertFatalError : IFatalError
{
    public void ShowFatalError(string errorMessage)
    {
        Logger.LogError("FatalError: " + errorMessage);
        Machine.Application.ShowAlert("Fatal Error", errorMessage, "OK");
    }
}
