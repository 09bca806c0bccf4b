namespace Noxa;

/// <summary>Where the game runs, and under which names it says so.</summary>
public static class Platform
{
    private const string Web = "web";
    private const string Mobile = "mobile";

    public static bool IsWeb => Machine.Application.Platform == PlatformKind.Web;

    public static bool IsIOS => Machine.Application.Platform == PlatformKind.IOS;

    /// <summary>Whether a developer hosts this browser build; never in a shipped one.</summary>
    public static bool IsLocal => false;

    /// <summary>The name that the server hears.</summary>
    public static string Name => Machine.Application.Platform switch
    {
        PlatformKind.Web => "WebGL",
        var kind => kind.ToString(),
    };

    /// <summary>The name in tracking events.</summary>
    public static string SourceName => Machine.Application.Platform.ToString().ToLowerInvariant();

    /// <summary>Bundles with this prefix belong to this platform.</summary>
    public static string AssetPrefix => IsWeb ? Web : Mobile;

    public static string AssetPrefixToRemove => IsWeb ? Mobile : Web;

    /// <summary>
    /// Hands a link to the system's handler. Links may come from a server, and the handler would start programs too:
    /// only addresses of the web and of mail pass.
    /// </summary>
    public static void OpenURL(string? url)
    {
        if (string.IsNullOrEmpty(url)) return;
        if (Uri.TryCreate(url, UriKind.Absolute, out var address) && address.Scheme is "http" or "https" or "mailto")
            Machine.Application.OpenUrl(address.AbsoluteUri);
        else
            Logger.LogWarning($"Refused to open '{url}'.");
    }
}
