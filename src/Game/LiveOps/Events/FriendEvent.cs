namespace Noxa.Backend.Events;

/// <summary>Something between the player and some friends. One of a kind is enough: a second one while it waits is dropped.</summary>
public sealed class FriendEvent(EventId id, IEnumerable<PlayerId> friends) : Event(id)
{
    private List<PlayerId> friendIds = [.. friends];

    public IEnumerable<PlayerId> FriendIds => friendIds;

    public override void LoadDataFromJson(JsonNode data) =>
        friendIds = [.. data["ids"].Items.Select(friend => new PlayerId(friend.AsLong))];

    public override JsonNode SaveDataToJson() =>
        JsonNode.NewObject(("ids", JsonNode.NewArray(friendIds.Select(friend => (JsonNode)friend.Id))));
}
