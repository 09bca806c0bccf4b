using Noxa.StateFlow;

namespace Noxa;

/// <summary>Sends a life to all who have asked for one or given one. Then these leave the inbox, and all else at once.</summary>
public sealed class SendAllRequestsButtonController : Component
{
    public FacebookSendRequest? OnSend;

    public void SendAll()
    {
        var inbox = Requests.instance!;
        var friends = inbox.OfType(Requests.Type.AskForLife).Concat(inbox.OfType(Requests.Type.ReceiveLife))
            .GroupBy(request => request.FriendId).ToArray();
        inbox.Remove([.. inbox.Pending.Except(friends.SelectMany(requests => requests))]);
        if (friends.Length == 0 || OnSend is null) return;

        // Whoever is too many for one message waits for the next.
        var receivers = friends.Take(FacebookSendRequest.MAX_FRIENDS_LIMIT).ToArray();
        var answer = OnSend.BackTo(receivers.Select(requests => requests.Key));
        answer.FriendIdsForBack =
        [
            .. receivers.Where(asked => asked.Any(request => request.Type == Requests.Type.ReceiveLife))
                .Select(asked => PlayerProfiles.instance!.GetIdForFacebookId(asked.Key)),
        ];
        answer.OnEnd = isDone =>
        {
            if (isDone) Requests.instance?.Remove(receivers.SelectMany(requests => requests));
        };
        this.Run(answer);
    }
}
