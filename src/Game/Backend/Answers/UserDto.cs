namespace Noxa.Backend.Internal;

/// <summary>What the server knows of the player's account.</summary>
public sealed record UserDto(PlayerId Id, int Gold, int Coins, int SpecialItems, bool Paying, bool IsFan)
{
    /// <summary>Only a browser build goes by the server's lives.</summary>
    public int Lives { get; init; }

    public int MaxLives { get; init; }

    /// <summary>Seconds until the next life.</summary>
    public int NextRegeneration { get; init; }

    /// <summary>Seconds that are left of it.</summary>
    public int Immortality { get; init; }

    public static UserDto FromJson(JsonNode json) => new(
        new PlayerId(json["id"].AsLong), json["gold"].AsInt, json["coins"].AsInt, json["specialItems"].AsInt, json["paying"].AsBool,
        json["isFan"].AsBool)
    {
        Lives = json["lives"].AsInt,
        MaxLives = json["maxLives"].AsInt,
        NextRegeneration = json["nextRegeneration"].AsInt,
        Immortality = json["immortality"].AsInt,
    };
}
