/*
 * Turns an answer into avatar addresses, each the shared base with the entry's name appended as it
 * stands; a missing list becomes an empty one.
 */
namespace Noxa.Backend.Internal;

public sealed record AvatarsDto(string BaseUrl, AvatarsDto.AvatarDto[] Avatars)
{
    public sealed record AvatarDto(string Url, string Crc);

    public static AvatarsDto FromJson(JsonNode json)
    {
        string baseUrl = json["baseUrl"].AsText;
        return new(baseUrl,
            DtoParser.ReadArray(json, "avatars",
                avatar => new AvatarDto(baseUrl + avatar["name"].AsText, avatar["modified"].AsText)) ?? []);
    }
}
