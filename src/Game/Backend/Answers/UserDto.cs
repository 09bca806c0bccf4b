namespace Noxa.Backend.Internal;

/// <summary>What the server knows of the player's account. Lives are counted on the device.</summary>
public sealed record UserDto(PlayerId Id, int Gold, int Coins, int SpecialItems, bool Paying, bool IsFan)
{
    public static UserDto FromJson(JsonNode json) => new(
        new PlayerId(json["id"].AsLong), json["gold"].AsInt, json["coins"].AsInt, json["specialItems"].AsInt, json["paying"].AsBool,
        json["isFan"].AsBool);
}
