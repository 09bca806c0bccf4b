namespace Noxa.Backend.Internal;

/// <summary>Somebody of the team asks for an item.</summary>
/// <param name="Friends">How many have helped.</param>
/// <param name="FriendsIds">Who has helped, if the server says so.</param>
public sealed record RequestDto(PlayerId UserId, ProductId ItemId, int ItemAmount, int Required, int Received, int Friends,
    PlayerId[]? FriendsIds)
{
    public static RequestDto FromJson(JsonNode json)
    {
        var friends = json["friends"];
        return new RequestDto(
            new PlayerId(json["userId"].AsLong),
            new ProductId(json["itemId"].AsInt),
            json.Has("itemAmount") ? json["itemAmount"].AsInt : 1,
            json["required"].AsInt,
            json["received"].AsInt,
            friends.IsArray ? friends.Count : friends.AsInt,
            friends.Count > 0 ? [.. friends.Items.Select(friend => new PlayerId(friend.AsLong))] : null);
    }
}
