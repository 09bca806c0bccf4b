namespace Noxa;

/// <summary>
/// The calls that the server books and has not answered, oldest first. Each is written down before it goes out and repeated to the letter
/// until somebody answers, so that whatever was paid or granted arrives exactly once.
/// </summary>
public sealed class CallBook
{
    private const string CacheName = "Noxa.UnsettledCalls.dat", ListKey = "Calls", CodesKey = "RewardCodes";

    /// <summary>Earlier versions have kept only wins here.</summary>
    private const string EndKey = "Win";

    private readonly StateDocument document;
    private readonly List<OpenCall> calls;

    /// <summary>Each stays until the server has answered it, also while a call is open that tells it.</summary>
    private readonly List<string> rewardCodes;

    public CallBook(IStatePersistence persistence)
    {
        document = new StateDocument(CacheName, persistence);
        var kept = document.Load("Failed to load the book of sent calls.");
        calls = [.. kept[ListKey].Items.Select(OpenCall.FromJson)];
        rewardCodes = [.. kept[CodesKey].Items.Select(code => code.AsText)];
        if (kept[EndKey].IsObject) End = LevelResult.FromJson(kept[EndKey]);
    }

    /// <summary>The server has taken the code of a reward.</summary>
    public event Action<string>? RewardTaken;

    /// <summary>A level that is won or over, and whose end is booked nowhere yet.</summary>
    public LevelResult? End { get; private set; }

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

    /// <summary>Nobody but their own player can send them.</summary>
    public IEnumerable<OpenCall> Own => OwnAndPutOff.Where(call => call.IsAwaited || !call.HelpsOnlyAtOnce);

    /// <summary>With the orders that rest until somebody asks for the same goods again.</summary>
    public IEnumerable<OpenCall> OwnAndPutOff => calls.Where(call => call.Player == Player);

    /// <summary>The oldest code that is in no call yet.</summary>
    public string? NextRewardCode => rewardCodes.Find(code => !calls.Exists(call => call.RewardCode == code));

    public void AddRewardCode(string code)
    {
        if (rewardCodes.Contains(code)) return;
        rewardCodes.Add(code);
        Save();
    }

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

    /// <summary>Nothing more will be said of the code that the call has told.</summary>
    public void CloseRewardCode(OpenCall call, bool isTaken)
    {
        if (call.RewardCode is not { } code || !rewardCodes.Remove(code)) return;
        Save();
        if (isTaken) RewardTaken?.Invoke(code);
    }

    public void Note(LevelResult? end)
    {
        if (end == End) return;
        End = end;
        Save();
    }

    /// <summary>Something in a call has changed.</summary>
    public void Save()
    {
        var kept = JsonNode.NewObject(
            (ListKey, JsonNode.NewArray(calls.Select(call => call.ToJson()))),
            (CodesKey, JsonNode.NewArray(rewardCodes.Select(code => (JsonNode)code))));
        if (End is not null) kept[EndKey] = End.ToJson();
        document.Save(kept);
    }
}
