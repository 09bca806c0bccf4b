/*
 * Gathers the ticked entries below FriendsList when SendLives is called, makes a request of their
 * friend ids through OnSend and queues it.
 */
using Noxa.StateFlow;

namespace Noxa;

/// <summary>Sends a life to the friends whose entries are ticked.</summary>
public sealed class SendLivesButtonController : Component
{
    public FacebookSendRequest? OnSend;

    /// <summary>Holds the entries.</summary>
    public SceneObject? FriendsList;

    public void SendLives()
    {
        var ticked = FriendsList?.GetComponentsInChildren<FriendListEntryConfigurator>().Where(entry => entry.IsSelected) ?? [];
        // Without OnSend, or with no friend in the request, it ends here, and nothing is logged or
        // queued.
        if (OnSend?.To(ticked.Select(entry => entry.FriendId)) is not { FriendIds.Count: > 0 } request) return;
        Logger.Log($"Sending lives to {request.FriendIds.Count} fiends!\n{string.Join(", ", request.FriendIds)}");
        this.Queue(request);
    }
}
