namespace Noxa;

/// <summary>The note that travels with a request, and tells the friend's game what it is about.</summary>
internal static class RequestData
{
    public const string Gift = "GOT", Ask = "ASK", GiftBack = "BACK", Invite = "INVITE";

    /// <summary>The network takes no more.</summary>
    private const int MostCharacters = 255;

    /// <param name="type">One of the kinds above.</param>
    /// <param name="item">0 for lives and invitations.</param>
    /// <param name="answered">Friends whose gifts this answers; as many are named as fit.</param>
    public static string Write(string type, int item, params IReadOnlyList<PlayerId> answered)
    {
        var data = JsonNode.NewObject(("type", type), ("item", item), ("who", Player.instance?.Id.Id ?? 0));
        for (int count = answered.Count; count > 0; count--)
        {
            data["back"] = JsonNode.NewArray(answered.Take(count).Select(friend => (JsonNode)friend.Id));
            if (data.ToString().Length <= MostCharacters) break;
        }
        return data.ToString();
    }
}
