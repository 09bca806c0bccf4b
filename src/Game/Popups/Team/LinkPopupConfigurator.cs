/*
 * Keeps the address of the UrlImagePopup that opened the popup, or null for any other action,
 * until OpenURL passes it on.
 */
using Noxa.StateFlow;

namespace Noxa;

/// <summary>Opens the page that its popup proposes.</summary>
public sealed class LinkPopupConfigurator : PopupConfigurator
{
    private string? url;

    protected override bool CanConfigure => true;

    public void OpenURL() => URLOpener.instance?.OpenUrl(url);

    protected override void Configure(object? action) => url = (action as UrlImagePopup)?.Url;
}
