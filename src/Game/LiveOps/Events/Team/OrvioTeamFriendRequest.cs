/*
 * Adds to a team request the player who made it and whether this player has helped. The friend's
 * id is saved and takes part in equality; Helped does neither, so a request read from JSON starts
 * as not helped.
 */
namespace Noxa.Backend.Events;

/// <summary>What somebody else in the team has asked for.</summary>
public sealed record OrvioTeamFriendRequest : OrvioTeamRequest
{
    private const string FriendKey = "friend_id";

    public OrvioTeamFriendRequest(RewardItem item, int friends, int required, int received, PlayerId friendId, long[]? friendsIds)
        : base(item, friends, required, received, friendsIds) => FriendId = friendId;

    public OrvioTeamFriendRequest(JsonNode data) : base(data) => FriendId = new PlayerId(data[FriendKey].AsLong);

    public PlayerId FriendId { get; set; }

    /// <summary>By the player. It stays the same request.</summary>
    public bool Helped { get; set; }

    public override JsonNode SaveDataToJson(JsonNode data)
    {
        data.Add(FriendKey, FriendId.Id);
        return base.SaveDataToJson(data);
    }

    /// <summary>
    /// The base call comes first because it also turns down null, which makes reading
    /// other.FriendId possible.
    /// </summary>
    public bool Equals(OrvioTeamFriendRequest? other) => base.Equals(other) && other.FriendId == FriendId;

    /// <summary>
    /// FriendId can be set, so changing it while the request is a key in a hash table would make
    /// the request unfindable.
    /// </summary>
    public override int GetHashCode() => HashCode.Combine(base.GetHashCode(), FriendId);
}
