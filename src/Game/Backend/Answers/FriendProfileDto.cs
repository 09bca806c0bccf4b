/*
 * Holds what an answer says of one friend, with both names cut to a fixed length; a hat count that
 * is not named stays null and is not taken for zero.
 */
namespace Noxa.Backend.Internal;

/// <param name="CurrentLevel">The first level that the server names, or the very first one.</param>
public sealed record FriendProfileDto(
    PlayerId Id, FacebookId FacebookId, string? Name, string? FirstName, string Avatar, int? HatCount, bool Extra, Level CurrentLevel)
{
    /// <summary>Players name themselves.</summary>
    private const int LongestName = 100;

    /// <summary>
    /// Only the first entry of currentLevels counts, whatever follows it; an empty list gives
    /// Level.Min.
    /// </summary>
    public static FriendProfileDto FromJson(JsonNode json) => new(
        new PlayerId(json["id"].AsLong),
        new FacebookId(json["facebookId"].TextOrNone),
        StringUtil.Shorten3Dots(json["name"].TextOrNone, LongestName),
        StringUtil.Shorten3Dots(json["first_name"].TextOrNone, LongestName),
        json["avatar"].AsText,
        json["hatCount"].IsNothing ? null : json["hatCount"].AsInt,
        json["extra"].AsBool,
        json["currentLevels"].Count > 0 ? DtoParser.ReadPlace(json["currentLevels"][0]) : Level.Min);
}
