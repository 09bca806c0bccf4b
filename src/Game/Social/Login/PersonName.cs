/*
 * Carries a person's name to and from JSON. FromJson and ToJson must use the same six keys, or a
 * part is lost on the way back.
 */
namespace Noxa;

/// <summary>A person's name in its parts, of which any may be missing.</summary>
public sealed record PersonName(
    string? Nickname = null, string? FamilyName = null, string? GivenName = null, string? MiddleName = null, string? NamePrefix = null,
    string? NameSuffix = null)
{
    public static PersonName FromJson(JsonNode json) => new(
        json["Nickname"].TextOrNone, json["FamilyName"].TextOrNone, json["GivenName"].TextOrNone, json["MiddleName"].TextOrNone,
        json["NamePrefix"].TextOrNone, json["NameSuffix"].TextOrNone);

    public JsonNode ToJson() => JsonNode.NewObject(
        ("Nickname", Nickname), ("FamilyName", FamilyName), ("GivenName", GivenName), ("MiddleName", MiddleName),
        ("NamePrefix", NamePrefix), ("NameSuffix", NameSuffix));

    /// <summary>
    /// Missing parts leave their label with nothing after it: with just the given name Ada it
    /// starts "NickName: , FamilyName: , GivenName: Ada, MiddleName: , ".
    /// </summary>
    public override string ToString() => $"NickName: {Nickname}, FamilyName: {FamilyName}, GivenName: {GivenName}, "
        + $"MiddleName: {MiddleName}, NamePrefix: {NamePrefix}, NameSuffix: {NameSuffix}";
}
