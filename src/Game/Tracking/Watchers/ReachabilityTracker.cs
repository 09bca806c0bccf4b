using Noxa.Backend;

namespace Noxa.Tracking;

/// <summary>Reports the run's first measurement of the way to the server, and later ones when something has changed.</summary>
public static class ReachabilityTracker
{
    public static void Watch(IReachability reachability, ITrackingEvents tracking)
    {
        var network = NetworkReachability.NotReachable;
        bool? reported = null;
        reachability.OnReachabilityChanged += now =>
        {
            if (now != network) (network, reported) = (now, null);
        };
        reachability.OnInternetReachable += isReachable =>
        {
            if (reported == isReachable) return;
            reported = isReachable;
            tracking.NetworkStatus(network != NetworkReachability.NotReachable, isReachable);
        };
    }
}
