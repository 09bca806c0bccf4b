namespace Noxa;

/// <summary>Passes links on to the player's friends. A place's link is followed by the parameter.</summary>
public interface INativeShare
{
    /// <summary>The channel's application is installed.</summary>
    bool IsSharePossible<T>() where T : IShare;

    /// <returns>Whether the channel took it.</returns>
    bool Share<T>(string text, string linkKey, string param) where T : IShare;

    bool ShareURL<T>(string text, string url) where T : IShare;

    /// <summary>Lets the player choose how.</summary>
    void ShareDialog(string text, string linkKey, string param);

    void ShareDialogURL(string text, string url);

    string GetPlace(string key);
}
