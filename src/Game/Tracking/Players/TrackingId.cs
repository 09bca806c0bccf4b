/*
 * Carries who plays and on which installation as a record whose properties are set at creation.
 * ToJson and the constructor from JSON mirror each other name for name, so a new property has to
 * go into both to survive the round trip. AddToJsonObject instead writes its own key names into an
 * object that the caller provides.
 */
namespace Noxa.Backend.Internal;

/// <summary>Who plays, and on which installation, as reports say it.</summary>
public sealed record TrackingId()
{
    public TrackingId(JsonNode json) : this()
    {
        BackendUserId = new PlayerId(json["BackendUserId"].AsLong);
        LocalId = json["LocalId"].AsText;
        FacebookId = json["FacebookId"].AsText;
        LoggedInToFacebook = json["LoggedInToFacebook"].AsBool;
        ClientInfo = json["ClientInfo"].AsText;
        Version = json["Version"].AsText;
        IsOldUser = json["IsOldUser"].AsBool;
    }

    public PlayerId BackendUserId { get; init; }

    public string LocalId { get; init; } = "";

    public string FacebookId { get; init; } = "";

    public bool LoggedInToFacebook { get; init; }

    public string ClientInfo { get; init; } = "";

    public string Version { get; init; } = "";

    /// <summary>Another player was here before.</summary>
    public bool IsOldUser { get; init; }

    /// <summary>
    /// The player goes in as a bare number, which the JSON constructor wraps in a PlayerId again.
    /// </summary>
    public JsonNode ToJson() => JsonNode.NewObject(
        ("BackendUserId", BackendUserId.Id), ("LocalId", LocalId), ("FacebookId", FacebookId), ("LoggedInToFacebook", LoggedInToFacebook),
        ("ClientInfo", ClientInfo), ("Version", Version), ("IsOldUser", IsOldUser));

    public void AddToJsonObject(JsonNode target, bool addClient)
    {
        // An id of 0 or less becomes null and others become text, whereas ToJson writes the number
        // in both cases.
        target["id1"] = BackendUserId.Id < 1 ? null : BackendUserId.ToString();
        target["id2"] = LocalId;
        target["facebook_id"] = FacebookId;
        target["fb_login"] = LoggedInToFacebook;
        // The key is written either way, with empty text when the caller does not want the client.
        target["client"] = addClient ? ClientInfo : "";
        target["version"] = Version;
    }

    /// <summary>
    /// Replaces the text that a record would generate, so printing one gives its JSON.
    /// </summary>
    public override string ToString() => ToJson().ToString();
}
