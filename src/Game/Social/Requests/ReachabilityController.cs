namespace Noxa;

/// <summary>For buttons whose action needs the internet and the social network.</summary>
public sealed class ReachabilityController : Component
{
    public FlowAction? OnNetworkNotReachable;
    public FlowAction? OnFacebookNotConnected;

    public void RunActionWithFallback(FlowAction action) => this.Queue(
        Reachability.instance?.InternetReachable != true && OnNetworkNotReachable is not null ? OnNetworkNotReachable
        : Facebook.instance is { IsLoggedIn: false } ? OnFacebookNotConnected : action);
}
