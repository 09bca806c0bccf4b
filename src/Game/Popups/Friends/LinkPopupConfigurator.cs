/*
 * Keeps the address that a UrlImagePopup brings, or null when the action is of another kind, until
 * OpenURL hands it to the opener.
 */
using Noxa.StateFlow;

namespace Noxa;

/// <summary>Opens the page that its popup proposes.</summary>
public sealed class LinkPopupConfigurator : ExternalPopupConfigurator
{
    private string? url;

    public void OpenURL() => URLOpener.instance?.OpenUrl(url);

    protected override void Configure(object? action)
    {
        url = (action as UrlImagePopup)?.Url;
        base.Configure(action);
    }
}
