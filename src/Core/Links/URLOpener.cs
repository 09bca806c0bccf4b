namespace Noxa;

/// <summary>Opens links, in the matching installed app when there is one.</summary>
public sealed class URLOpener
{
    public static URLOpener? instance;

    private readonly OrderedDictionary<string, string> NativeMappings = [];

    /// <summary>Links that contain the text may open this app link instead.</summary>
    public void AddMapping(string urlContains, string nativeUrl) => NativeMappings.Add(urlContains, nativeUrl);

    public void OpenUrl(string? url)
    {
        if (!string.IsNullOrEmpty(url)) OpenUrl(FindNative(url), url);
    }

    public static void OpenUrl(string? native, string? fallback)
    {
        // App links have schemes of their own. They come from the game's mappings, never from a server, so they need no check.
        if (!string.IsNullOrEmpty(native) && CanOpenUrl(native)) Machine.Application.OpenUrl(native);
        else Platform.OpenURL(fallback);
    }

    public string? FindNative(string url)
    {
        foreach (var (text, native) in NativeMappings)
            if (url.Contains(text, StringComparison.Ordinal)) return native;
        return null;
    }

    public static bool CanOpenUrl(string url) => Machine.Application.CanOpenUrl(url);
}
