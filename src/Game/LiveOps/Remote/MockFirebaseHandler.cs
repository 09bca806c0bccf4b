using System.Collections;
using Noxa.Remote;

namespace Noxa;

/// <summary>A service that never gets ready, so that the built-in switches hold. No messages come through it.</summary>
public class MockFirebaseHandler : IRemoteApi
{
    public event EventHandler<IReadOnlyDictionary<string, string>?>? RemoteMessageRecived
    {
        add { }
        remove { }
    }

    public event Action? NotificationOpened
    {
        add { }
        remove { }
    }

    public virtual bool IsReady() => false;

    public bool IsDisabled() => false;

    public string GetToken() => "";

    public virtual IEnumerator Initialize()
    {
        RemoteConfig.instance?.Fetch();
        yield break;
    }

    public virtual IEnumerator ReportToTracking()
    {
        yield break;
    }

    /// <summary>The defaults hold from the first frame: the game reads its switches whatever becomes of the service.</summary>
    public void InitializeRemoteConfig(IRemoteConfigWrapper wrapper)
    {
        RemoteConfig.instance = new RemoteConfig(wrapper);
        RemoteConfig.instance.Initialize();
        RemoteConfig.instance.SetDefaults();
    }
}
