namespace Noxa;

/// <summary>What a request is, and how the inbox is kept.</summary>
public sealed partial class Requests
{
    public enum Type
    {
        AskForLife = 0,
        ReceiveLife = 1,
        ReceiveLifeBack = 2,
        Invite = 3,
        Unknown = 4,
    }

    private const string CacheName = "Noxa.Requests.dat";

    private readonly StateDocument Document;

    private void Load()
    {
        var stored = Document.Load("Failed to load local requests cache.");
        Unhandled.AddRange(stored["Requests"].Select(Request.FromJson));
        ProcessedAsks.AddRange(stored["ProcessedAsks"].Select(Request.FromJson));
        ProcessedRequests.AddRange(ProcessedAsks);
        NextRequestId = stored["NextRequestId"].AsLong;
        foreach (var (id, account) in stored["Taken"].Members) taken[id] = account.AsText;
        // Earlier editions did not note whose they are.
        foreach (var id in stored["Taken"].Items) taken[id.AsText] = "";
    }

    private void Save()
    {
        if (Count == 0 && ProcessedAsks.Count == 0) NextRequestId = 0;
        Document.Save(JsonNode.NewObject(
            ("Requests", JsonNode.NewArray(Unhandled.Select(request => request.ToJson()))),
            ("ProcessedAsks", JsonNode.NewArray(ProcessedAsks.Select(request => request.ToJson()))),
            ("NextRequestId", NextRequestId),
            ("Taken", JsonNode.NewObject([.. taken.Select(it => (it.Key, (JsonNode?)it.Value))]))));
        OnChanged?.Invoke();
    }

    /// <param name="Id">The inbox's own number for it.</param>
    /// <param name="FacebookRequestId">Empty for one that the game's server has announced.</param>
    /// <param name="Type">What it is about.</param>
    /// <param name="FriendId">Who has sent it.</param>
    /// <param name="Account">To whom, at the network. Empty where only the game's server, or an earlier edition, knows.</param>
    public sealed record Request(long Id, string FacebookRequestId, Type Type, FacebookId FriendId, string Account = "")
    {
        public static Request FromJson(JsonNode json) => new(
            json["Id"].AsLong, json["FacebookRequestId"].AsText, (Type)json["Type"].AsInt, new FacebookId(json["FriendId"].AsText),
            json["Account"].AsText);

        public JsonNode ToJson() => JsonNode.NewObject(
            ("Id", Id), ("FacebookRequestId", FacebookRequestId), ("Type", (int)Type), ("FriendId", FriendId.Id), ("Account", Account));
    }
}
