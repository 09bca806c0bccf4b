/*
 * Answers with fixed values or with data of its own assembly, and serves as the default of
 * Machine.Application. Its members are virtual, so that a host can override only those it has a
 * real answer for.
 */
namespace Noxa;

/// <summary>A program without a window: links and alerts only leave a line in the log.</summary>
public class PlainApplication : IApplication
{
    public virtual PlatformKind Platform => PlatformKind.Standalone;

    public virtual string Version => typeof(PlainApplication).Assembly.GetName().Version?.ToString(3) ?? "0.0.0";

    public virtual string Revision => typeof(PlainApplication).Module.ModuleVersionId.ToString("N");

    public virtual string DeviceId => "plain";

    public virtual string? SystemLanguage => null;

    public virtual NetworkReachability Network => NetworkReachability.NotReachable;

    public virtual bool IsMediaMuted => false;

    public virtual void OpenUrl(string url) => Logger.Log($"Would open {url}");

    /// <summary>
    /// With false, URLOpener passes over the app link and opens the fallback.
    /// </summary>
    public virtual bool CanOpenUrl(string url) => false;

    public virtual Task StartGameServices() => Task.CompletedTask;

    public virtual void SetUpScreen(bool mayRotate, bool maySleep, int framesPerSecond)
    {
    }

    public virtual void ShowAlert(string title, string message, string button) => Logger.LogWarning($"{title}: {message}");
}
