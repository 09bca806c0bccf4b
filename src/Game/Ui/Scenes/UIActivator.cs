namespace Noxa;

/// <summary>Shows the phone's or the browser's variant of a screen. The desktop shows the phone's.</summary>
public sealed class UIActivator : Component
{
    public SceneObject? MobileUI;

    public SceneObject? WebUI;

    public void ActivatePlatformIU()
    {
        bool isWeb = Platform.IsWeb && WebUI.IsAlive();
        if (MobileUI.IsAlive()) MobileUI.Active = !isWeb;
        if (WebUI.IsAlive()) WebUI.Active = Platform.IsWeb;
    }

    public void DisableAll()
    {
        if (MobileUI.IsAlive()) MobileUI.Active = false;
        if (WebUI.IsAlive()) WebUI.Active = false;
    }

    protected override void OnEnable() => ActivatePlatformIU();
}
