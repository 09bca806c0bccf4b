using Noxa.StateFlow;

namespace Noxa;

/// <summary>Tells about a newer version; one that is needed cannot be put off.</summary>
public sealed class AppUpdateConfigurator : PopupConfigurator
{
    public SceneObject? CloseButton;

    /// <summary>Gone when this build does not know where new versions are.</summary>
    public SceneObject? GetButton;

    private static string Site => Config.instance?.GetString("support.site_url") ?? "";

    protected override bool CanConfigure => true;

    /// <summary>Leads to where the new version is.</summary>
    public void Click()
    {
        if (NativeAppStore.instance is { } store) store.Update();
        else Platform.OpenURL(Site);
    }

    protected override void Configure(object? action)
    {
        bool canGet = NativeAppStore.instance is not null || Site != "";
        if (GetButton.IsAlive()) GetButton.Active = canGet;
        if (CloseButton.IsAlive()) CloseButton.Active = !canGet || action is not ShowAppUpdatePopup { forceUpdate: true };
    }
}
