namespace Noxa;

/// <summary>An application through which a link can be sent.</summary>
public interface IShare;

public sealed class MessengerShare : IShare;

/// <summary>Passes links on to the player's friends.</summary>
public interface INativeShare
{
    bool IsSharePossible<T>() where T : IShare;

    /// <returns>Whether the application took it.</returns>
    bool ShareURL<T>(string text, string url) where T : IShare;

    /// <summary>Lets the player choose how.</summary>
    void ShareDialogURL(string text, string url);
}

/// <summary>Holds the sharing of the run. A desktop has none.</summary>
public static class NativeShare
{
    [PerRun] public static INativeShare? instance;
}
