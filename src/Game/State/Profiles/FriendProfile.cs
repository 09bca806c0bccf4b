/*
 * Carries one person's data between the stored JSON and PlayerProfiles, which keeps it under the
 * player's id. The profile doesn't know that id itself, so ToJson has to be given it and FromJson
 * leaves it to the caller to read.
 */
namespace Noxa;

/// <summary>What the game shows of a person.</summary>
internal sealed class FriendProfile
{
    public FacebookId FacebookId { get; set; }

    public string? Name { get; set; }

    public string? FirstName { get; set; }

    /// <summary>Nightmares won; nothing when nobody has counted.</summary>
    public int? HatCount { get; set; }

    public string AvatarUrl { get; set; } = "";

    /// <summary>
    /// Not stored: PlayerProfiles works it out again from AvatarUrl after loading and after each
    /// change of the address.
    /// </summary>
    public AvatarType AvatarType { get; set; }

    /// <summary>Added by the server, no friend of the player.</summary>
    public bool Extra { get; set; }

    /// <summary>
    /// Only the first entry counts as the person's progress; an empty list means that it is
    /// unknown.
    /// </summary>
    public List<Level> CurrentLevels { get; set; } = [];

    public static FriendProfile FromJson(JsonNode json) => new()
    {
        FacebookId = new FacebookId(json["FacebookId"].TextOrNone),
        Name = json["Name"].TextOrNone,
        FirstName = json["FirstName"].TextOrNone,
        HatCount = json["HatCount"].IsNothing ? null : json["HatCount"].AsInt,
        AvatarUrl = json["Avatar"].AsText,
        Extra = json["Extra"].AsBool,
        CurrentLevels = [.. json["CurrentLevels"].Items.Select(number => new Level(number.AsInt))],
    };

    public JsonNode ToJson(PlayerId id) => JsonNode.NewObject(
        ("FacebookId", FacebookId.Id),
        ("Name", Name),
        ("Avatar", AvatarUrl),
        ("FirstName", FirstName),
        ("HatCount", HatCount is { } hats ? hats : JsonNode.Null),
        ("Extra", Extra),
        ("CurrentLevels", JsonNode.NewArray(CurrentLevels.Select(level => (JsonNode)level.ToInt()))),
        ("Id", id.Id));
}
