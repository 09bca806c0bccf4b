/*
 * Looks up the network id of each friend, since the inbox files requests under that, and adds one
 * entry per friend, all with the same RequestId.
 */
namespace Noxa.StateFlow;

/// <summary>Puts requests into the inbox that have not come through the social network.</summary>
public sealed class FacebookReceiveRequest : Action
{
    public string RequestId = "";
    public Requests.Type RequestType;
    public List<PlayerId> FriendIds = [];

    public override bool IsDone => true;

    public override void Start()
    {
        foreach (var friend in FriendIds)
        {
            if (PlayerProfiles.instance?.GetFacebookIdForId(friend) is { IsValid: true } id)
                Requests.instance?.Add(RequestId, RequestType, id);
            else
            {
                // Without a valid network id there is no sender to file, so TakeLife gets just the
                // type.
                Logger.Log("Request - cannot determine facebook Id of friend: " + friend);
                Requests.instance?.TakeLife(RequestType);
            }
        }
    }
}
