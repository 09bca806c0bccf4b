namespace Noxa.Backend.Events;

/// <summary>An item that somebody has asked the team for, and how far the team has helped.</summary>
public record OrvioTeamRequest
{
    private const string FriendsKey = "friends";

    public OrvioTeamRequest(RewardItem item, int friends, int required, int received, long[]? friendsIds)
    {
        (Item, Friends, Required, Received) = (item, friends, required, received);
        if (friendsIds is not null) FriendsIds = Array.ConvertAll(friendsIds, id => new PlayerId(id));
    }

    /// <summary>The helpers are either named or only counted.</summary>
    public OrvioTeamRequest(JsonNode data) : this(
        RewardItem.FromJson(data["item"]), data[FriendsKey].IsArray ? data[FriendsKey].Count : data[FriendsKey].AsInt,
        data["required"].AsInt, data["received"].AsInt, data[FriendsKey].IsArray ? [.. data[FriendsKey].Select(id => id.AsLong)] : null)
    {
    }

    public RewardItem Item { get; set; }

    /// <summary>How many have helped.</summary>
    public int Friends { get; set; }

    public int Required { get; set; }

    /// <summary>Helps that the player has collected already.</summary>
    public int Received { get; set; }

    /// <summary>Who has helped, if the server says.</summary>
    public PlayerId[]? FriendsIds { get; set; }

    /// <summary>From 0 to 1.</summary>
    public float Progress => Required > 0 ? (float)Friends / Required : 0;

    /// <summary>There is something to collect.</summary>
    public virtual bool IsReady() => Friends >= Required;

    public virtual JsonNode SaveDataToJson(JsonNode data)
    {
        data.Add("item", Item.ToJson());
        data.Add("required", Required);
        data.Add("received", Received);
        data.Add(FriendsKey, FriendsIds is [_, ..] ? JsonNode.NewArray(FriendsIds.Select(id => (JsonNode)id.Id)) : Friends);
        return data;
    }

    public virtual bool Equals(OrvioTeamRequest? other) => other?.EqualityContract == EqualityContract
        && (other.Item, other.Friends, other.Required, other.Received) == (Item, Friends, Required, Received)
        && (FriendsIds is null ? other.FriendsIds is null : other.FriendsIds?.SequenceEqual(FriendsIds) == true);

    public override int GetHashCode() => HashCode.Combine(Item, Friends, Required, Received, FriendsIds?.Length);
}
