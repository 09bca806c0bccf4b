using Noxa.StateFlow;

namespace Noxa;

/// <summary>Sends a request to all who are ticked in a list, whether it shows them or not.</summary>
public sealed class FacebookRequestButton : Component
{
    public FacebookSendRequest? RequestAction;
    public SearchableFriendsList? FriendsList;
    public FlowAction? OnNoInternetAction;

    public void SendRequests()
    {
        if (OnNoInternetAction is not null && Reachability.instance?.InternetReachable != true) this.Queue(OnNoInternetAction);
        else if (RequestAction?.To(FriendsList?.GetSelected() ?? []) is { FriendIds.Count: > 0 } request)
        {
            Logger.Log($"Sending requests to {request.FriendIds.Count} fiends!");
            this.Queue(request);
        }
    }
}
