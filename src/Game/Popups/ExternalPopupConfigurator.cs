using Noxa.Design;

namespace Noxa;

/// <summary>
/// A popup whose content a web page around the game could show in a layer of its own. Here the game shows it, as its first frame; the page
/// can still send it away.
/// </summary>
public class ExternalPopupConfigurator : PopupConfigurator
{
    public IFrameChanger? Framer;

    protected override bool CanConfigure => Products.instance is not null;

    protected override void Configure(object? action)
    {
        if (Framer is null)
        {
            Actions.CloseThisPopup();
            return;
        }
        Framer.Current = 1;
        Framer.UpdateVisibility();
    }

    protected override void OnEnable() => WebGLJSListener.OnHideLayer += CloseLayer;

    protected override void OnDisable() => WebGLJSListener.OnHideLayer -= CloseLayer;

    /// <summary>A page has one layer open at a time, so its name doesn't matter.</summary>
    private void CloseLayer(string name) => Actions.CloseThisPopup();
}
