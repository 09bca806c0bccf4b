using System.Collections;
using Noxa.Remote;

namespace Noxa;

/// <summary>The service behind reports of play and of crashes, and behind the remote switches. Nobody uses it before it is ready.</summary>
public interface IRemoteApi
{
    event EventHandler<IReadOnlyDictionary<string, string>?>? RemoteMessageRecived;

    event Action? NotificationOpened;

    bool IsReady();

    /// <summary>This build goes without it.</summary>
    bool IsDisabled();

    /// <summary>Under which push messages reach this device; empty when none do.</summary>
    string GetToken();

    /// <summary>Ends when the service is ready, or is waited for no longer.</summary>
    IEnumerator Initialize();

    IEnumerator ReportToTracking();

    void InitializeRemoteConfig(IRemoteConfigWrapper wrapper);
}
