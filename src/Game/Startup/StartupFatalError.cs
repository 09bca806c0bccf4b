namespace Noxa;

/// <summary>Before the first screen there is nothing to go back to, so the program ends. Later, whichever screen misses something says so.</summary>
internal sealed class StartupFatalError(Func<bool> isStarting) : IFatalError
{
    /// <summary>The player hears the first reason only.</summary>
    public static void End(string reason)
    {
        if (GameRun.Current is { Failure: not null }) return;
        FatalError.CreateForPlatform().ShowFatalError(reason);
        GameRun.Current?.Fail(reason);
    }

    public void ShowFatalError(string errorMessage)
    {
        Logger.LogError(errorMessage);
        if (isStarting()) End(FatalError.Damaged);
    }
}
