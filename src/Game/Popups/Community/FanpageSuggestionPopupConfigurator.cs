namespace Noxa;

/// <summary>Leads to the page for fans. Whatever the player answers, they are left alone for a while.</summary>
public sealed class FanpageSuggestionPopupConfigurator : PopupConfigurator
{
    /// <summary>Gone when there is no address.</summary>
    public SceneObject? Button;

    private string? url;

    protected override bool CanConfigure => true;

    public void OpenUrlIfNotNull() => URLOpener.instance?.OpenUrl(url);

    protected override void Configure(object? action)
    {
        if (Facebook.instance is not { } network) return;
        url = Facebook.FanpageControl?.Url is { Length: > 0 } own ? own : network.FanpageDefaultUrl;
        Button?.Active = url != "";
        CookieManager.instance?.Set(Cookie.FANPAGE_SUGGESTION, true, network.FanpageInterval);
    }
}
