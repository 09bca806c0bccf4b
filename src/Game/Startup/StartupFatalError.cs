namespace Noxa;

/// <summary>Before the first screen there is nothing to go back to: the player hears the first reason, and the program ends.</summary>
internal sealed class StartupFatalError : IFatalError
{
    public void ShowFatalError(string errorMessage)
    {
        if (GameRun.Current is { Failure: not null }) return;
        FatalError.CreateForPlatform().ShowFatalError(errorMessage);
        GameRun.Current?.Fail(errorMessage);
    }
}
