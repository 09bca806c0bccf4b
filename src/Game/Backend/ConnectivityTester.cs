using System.Collections;
using Noxa.Backend;

namespace Noxa;

public interface IConnectivityTester
{
    void TestAndTrack();
}

/// <summary>After a login has failed for want of a connection: reports whether only the game's server is away, or the whole web.</summary>
public sealed class ConnectivityTester(IRoutineHost host, IConfig config, IReachability reachability, ITrackingEvents tracking)
    : IConnectivityTester
{
    private const int TimeoutSeconds = 5;

    public static IConnectivityTester? instance;

    private readonly string PingUrl = config.GetString(Reachability.ReachabilityUrl);

    /// <summary>A site that always answers.</summary>
    public string PublicUrl { get; init; } = "https://duckduckgo.com/";

    public void TestAndTrack() => host.HostRoutine(Test());

    private IEnumerator Test()
    {
        var (believed, measured, device) =
            (reachability.InternetReachable, reachability.LastMeasuredReachabilityString, reachability.DeviceReachabilityString);
        using var server = new WebRequest(PingUrl, "HEAD") { TimeoutSeconds = TimeoutSeconds };
        yield return server.SendExtension();
        using var web = new WebRequest(PublicUrl, "HEAD") { TimeoutSeconds = TimeoutSeconds };
        yield return web.SendExtension();
        tracking.FacebookConnectDetails(believed, measured, device, server.IsAnswered(), web.IsAnswered());
    }
}
