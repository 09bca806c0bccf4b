using Noxa.StateFlow;

namespace Noxa;

/// <summary>Sends a life to all who have asked for one or given one, and empties the inbox.</summary>
public sealed class SendAllRequestsButtonController : Component
{
    public FacebookSendRequest? OnSend;

    public void SendAll()
    {
        var givers = FriendsWith(Requests.Type.ReceiveLife);
        if (OnSend?.To(FriendsWith(Requests.Type.AskForLife).Union(givers)) is { FriendIds.Count: > 0 } request)
        {
            request.FriendIdsForBack = givers;
            this.Run(request);
        }
        Requests.instance!.Clear(alsoProcessed: true);
    }

    private static List<PlayerId> FriendsWith(Requests.Type type) =>
        [.. Requests.instance!.OfType(type).Select(request => PlayerProfiles.instance!.GetIdForFacebookId(request.FriendId)).Distinct()];
}
