namespace Noxa.Backend.Internal;

/// <summary>What the server says of the player's account. What it doesn't name is null, and stays as it is.</summary>
public sealed record UserDto(PlayerId? Id, int? Gold, int? Coins, int? SpecialItems, bool? Paying, bool? IsFan)
{
    /// <summary>Only a browser build goes by the server's lives.</summary>
    public int? Lives { get; init; }

    public int? MaxLives { get; init; }

    /// <summary>Seconds until the next life.</summary>
    public int? NextRegeneration { get; init; }

    /// <summary>Seconds that are left of it.</summary>
    public int? Immortality { get; init; }

    public static UserDto FromJson(JsonNode json) => new(
        json["id"].IsNothing ? null : new PlayerId(json["id"].AsLong), Number(json["gold"]), Number(json["coins"]),
        Number(json["specialItems"]), Flag(json["paying"]), Flag(json["isFan"]))
    {
        Lives = Number(json["lives"]),
        MaxLives = Number(json["maxLives"]),
        NextRegeneration = Number(json["nextRegeneration"]),
        Immortality = Number(json["immortality"]),
    };

    /// <summary>Lays what was named over the player.</summary>
    public void MergeInto(IPlayerState player) => player.Merge(
        Id ?? player.Id, Lives ?? player.Lives, MaxLives ?? player.MaxLives, Gold ?? player.Gold,
        Immortality ?? (int)player.ImmortalityTimeLeftInSeconds, NextRegeneration ?? (int)player.NextLifeRegenerationInSeconds,
        Paying ?? player.IsPaying, IsFan ?? player.IsFan);

    private static int? Number(JsonNode value) => value.IsNothing ? null : value.AsInt;

    private static bool? Flag(JsonNode value) => value.IsNothing ? null : value.AsBool;
}
