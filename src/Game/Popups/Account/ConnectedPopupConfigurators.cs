/*
 * Fills a popup whose words and frame depend on whether the player is logged in to a service. The
 * base class does the filling in Configure, and a subclass gives it the answer through
 * IsConnected. IsConnected reads the service's instance without a null check, so it may run only
 * where CanConfigure has been true.
 */
using Noxa.Design;

namespace Noxa;

/// <summary>Tells whether the player is logged in now.</summary>
public abstract class BaseConnectedPopupConfigurator : PopupConfigurator
{
    public LocalizedText? Header, Description;

    /// <summary>Frame 1 when they are, 2 when not.</summary>
    public PopupFrameCustomizer? FrameSwitcher;

    public string ConnectedHeaderKey = "", DisconnectedHeaderKey = "", ConnectedDescriptionKey = "", DisconnectedDescriptionKey = "";

    protected abstract bool IsConnected();

    protected override void Configure(object? action)
    {
        // Asked once, so that header, description and frame cannot disagree should the login
        // change meanwhile.
        bool connected = IsConnected();
        Header.Say(connected ? ConnectedHeaderKey : DisconnectedHeaderKey);
        Description.Say(connected ? ConnectedDescriptionKey : DisconnectedDescriptionKey);
        FrameSwitcher?.Current = connected ? 1 : 2;
        FrameSwitcher?.UpdateVisibility();
    }
}

public sealed class FacebookConnectedPopupConfigurator : BaseConnectedPopupConfigurator
{
    protected override bool CanConfigure => Facebook.instance is not null;

    protected override bool IsConnected() => Facebook.instance!.IsLoggedIn;
}

public sealed class AppleConnectedPopupConfigurator : BaseConnectedPopupConfigurator
{
    protected override bool CanConfigure => AppleSignIn.instance is not null;

    protected override bool IsConnected() => AppleSignIn.instance!.IsLoggedIn;
}
