namespace Noxa;

/// <summary>
/// The calls that the server books and has not answered, oldest first. Each is written down before it goes out and repeated to the letter
/// until somebody answers, so that whatever was paid or granted arrives exactly once.
/// </summary>
public sealed class CallBook
{
    private const string CacheName = "Noxa.UnsettledCalls.dat", ListKey = "Calls";

    private readonly StateDocument document;
    private readonly List<OpenCall> calls;

    public CallBook(IStatePersistence persistence)
    {
        document = new StateDocument(CacheName, persistence);
        calls = [.. document.Load("Failed to load the book of sent calls.")[ListKey].Items.Select(OpenCall.FromJson)];
    }

    /// <summary>Who plays. What was written down before anybody had logged in is theirs, too.</summary>
    public PlayerId Player
    {
        get;
        set
        {
            field = value;
            if (!value.IsValid || calls.TrueForAll(call => call.Player.IsValid)) return;
            foreach (var call in calls)
                if (!call.Player.IsValid) call.Player = value;
            Save();
        }
    }

    /// <summary>Of all players of this device.</summary>
    public IReadOnlyList<OpenCall> Calls => calls;

    /// <summary>Nobody but their own player can send them.</summary>
    public IEnumerable<OpenCall> Own => calls.Where(call => call.Player == Player);

    public void Add(OpenCall call)
    {
        call.Player = Player;
        calls.Add(call);
        Save();
    }

    public void Remove(OpenCall call)
    {
        if (calls.Remove(call)) Save();
    }

    /// <summary>Something in a call has changed.</summary>
    public void Save() => document.Save(JsonNode.NewObject((ListKey, JsonNode.NewArray(calls.Select(call => call.ToJson())))));
}
