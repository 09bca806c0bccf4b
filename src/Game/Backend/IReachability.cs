namespace Noxa;

/// <summary>Whether the server can be reached. Whoever needs it asks here first.</summary>
public interface IReachability
{
    /// <summary>After every check, also when nothing has changed.</summary>
    event Reachability.InternetReachableCallback? OnInternetReachable;

    /// <summary>The machine's own network has come, gone or changed.</summary>
    event Reachability.ReachabilityChangedCallback? OnReachabilityChanged;

    bool InternetReachable { get; }

    bool WifiConnection { get; }

    string LastMeasuredReachabilityString { get; }

    string DeviceReachabilityString { get; }

    /// <summary>Called once a frame.</summary>
    void Update();
}
