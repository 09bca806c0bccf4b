using System.Collections;
using Noxa.Backend;

namespace Noxa;

/// <summary>
/// Hears from the web page around a browser build how its social network gets on, and helps out when the game has missed that it is ready.
/// Other builds have no such page.
/// </summary>
public sealed class CustomFacebookJSHandler : Component, IHostCallReceiver
{
    private const float SecondsToNotice = 0.5f;

    public static CustomFacebookJSHandler? Instance { get; private set; }

    // Called by the page, by name.
    public void OnInitComplete(string data) => StartRoutine(ReportFacebookInit());

    public void OnLoginComplete(string data)
    {
    }

    public void OnLogoutComplete(string data)
    {
    }

    public void OnGetAppLinkComplete(string data)
    {
    }

    public void OnAppRequestsComplete(string data)
    {
    }

    public void OnShareLinkComplete(string data)
    {
    }

    Action<string>? IHostCallReceiver.Find(string method) => method switch
    {
        nameof(OnInitComplete) => OnInitComplete,
        nameof(OnLoginComplete) => OnLoginComplete,
        nameof(OnLogoutComplete) => OnLogoutComplete,
        nameof(OnGetAppLinkComplete) => OnGetAppLinkComplete,
        nameof(OnAppRequestsComplete) => OnAppRequestsComplete,
        nameof(OnShareLinkComplete) => OnShareLinkComplete,
        _ => null,
    };

    protected override void Awake()
    {
        if (!Platform.IsWeb)
        {
            SceneObject.Destroy();
            return;
        }
        var handler = Instance;
        // The page looks for this name.
        if (this.Claim(ref handler)) SceneObject.Name = nameof(CustomFacebookJSHandler);
        Instance = handler;
    }

    private static IEnumerator ReportFacebookInit()
    {
        Logger.Log("Custom handler init recived!");
        yield return Wait.Seconds(SecondsToNotice);
        if (Facebook.instance is not { IsInitialized: false } facebook)
        {
            Logger.Log("Facebook already initialized!");
            yield break;
        }
        Logger.Log("Force fb initialization!");
        facebook.ForceInitFinish();
        TrackingEvents.instance?.FacebookInitFaild(true, facebook.GetInitTime());
    }
}
