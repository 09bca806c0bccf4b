namespace Noxa.Backend.Events;

/// <summary>Something between the player and some friends. One of a kind is enough: a second one while it waits is dropped.</summary>
public sealed class FriendEvent(EventId id, IEnumerable<PlayerId> friends) : Event(id)
{
    private List<PlayerId> friendIds = [.. friends];

    public IEnumerable<PlayerId> FriendIds => friendIds;

    /// <summary>Lives, or the wish for one.</summary>
    public bool IsMail =>
        Id is EventId.LifeAskFromFriend or EventId.LifeReceiveFromFriend or EventId.LifeReceivedBackForAskFromFriend;

    public override bool IsSaidOnce => IsMail;

    public override void LoadDataFromJson(JsonNode data) =>
        friendIds = [.. data["ids"].Items.Select(friend => new PlayerId(friend.AsLong))];

    public override JsonNode SaveDataToJson() =>
        JsonNode.NewObject(("ids", JsonNode.NewArray(friendIds.Select(friend => (JsonNode)friend.Id))));
}
