using Noxa.StateFlow;

namespace Noxa;

/// <summary>Tells about a newer version; one that is needed cannot be put off.</summary>
public sealed class AppUpdateConfigurator : PopupConfigurator
{
    public SceneObject? CloseButton;

    protected override bool CanConfigure => true;

    /// <summary>Leads to where the new version is.</summary>
    public void Click() => Platform.OpenURL(Config.instance?.GetString("support.site_url"));

    protected override void Configure(object? action)
    {
        if (CloseButton.IsAlive()) CloseButton.Active = action is not ShowAppUpdatePopup { forceUpdate: true };
    }
}
