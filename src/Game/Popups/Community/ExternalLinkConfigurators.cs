using Noxa.StateFlow;

namespace Noxa;

/// <summary>A popup that a web page could show in its place, and that leads to one address.</summary>
public abstract class ExternalLinkConfigurator : ExternalPopupConfigurator
{
    /// <summary>Gone when there is no address.</summary>
    public SceneObject? Button;

    private string? url;

    public void OpenURL() => URLOpener.instance?.OpenUrl(url);

    protected virtual string? FindUrl(object? action) => (action as UrlImagePopup)?.Url;

    protected override void Configure(object? action)
    {
        url = FindUrl(action);
        Button?.Active = !string.IsNullOrEmpty(url);
        base.Configure(action);
    }
}

public sealed class AddToGroupHTMLPopupConfigurator : ExternalLinkConfigurator;

public sealed class ChatBotSuggestionConfigurator : ExternalLinkConfigurator;

public sealed class LikeSuggestionConfigurator : ExternalLinkConfigurator
{
    protected override string? FindUrl(object? action) => Facebook.instance?.FanpageDefaultUrl;
}
