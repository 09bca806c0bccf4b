namespace Noxa;

/// <summary>
/// The player's inbox: what friends have sent or asked for through the social network. Gifted lives count as they arrive.
/// </summary>
public sealed partial class Requests
{
    public delegate void RequestsChangedCallback();

    public static Requests? instance;

    private readonly IFacebook Facebook;
    private readonly IPlayerState Player;
    private readonly IRewardTracker RewardTracker;
    private readonly IStatePersistence Persistence;
    private readonly bool AutoFetchAppRequests;

    /// <summary>As they have come in; nothing has been done about them yet.</summary>
    private readonly List<Request> Unhandled = [];

    /// <summary>They have had their effect and wait for the player's answer.</summary>
    private readonly List<Request> ProcessedRequests = [];

    /// <summary>Pleas that the player has not seen yet. Only these outlast the run.</summary>
    private readonly List<Request> ProcessedAsks = [];

    /// <summary>They have had their effect, but the network may not have heard that they are to go. By id; each with its account.</summary>
    private readonly Dictionary<string, string> taken = [];

    private long NextRequestId;

    public Requests(
        IFacebook facebook, IStatePersistence persistence, IPlayerState player, bool autoFetchAppRequests, IRewardTracker rewardTracker)
    {
        (Facebook, Player, AutoFetchAppRequests, RewardTracker) = (facebook, player, autoFetchAppRequests, rewardTracker);
        Persistence = persistence;
        Document = new StateDocument(CacheName, persistence);
        Load();
        facebook.OnLoggedIn += OnLoggedIn;
        facebook.OnLoggedOut += Leave;
        OnLoggedIn();
    }

    public event RequestsChangedCallback? OnChanged;

    /// <summary>Walk it to its end before changing anything.</summary>
    public IEnumerable<Request> Pending => Unhandled.Concat(ProcessedRequests);

    public bool IsFetching { get; private set; }

    public int Count => Unhandled.Count + ProcessedRequests.Count;

    public static Type GetTypeFromData(string data)
    {
        try
        {
            return JsonNode.Parse(data)["type"].AsText switch
            {
                RequestData.Ask => Type.AskForLife,
                RequestData.Gift => Type.ReceiveLife,
                RequestData.GiftBack => Type.ReceiveLifeBack,
                RequestData.Invite => Type.Invite,
                _ => Type.Unknown,
            };
        }
        catch (FormatException error)
        {
            Logger.LogWarning($"Can't recognize type from data: {data}, error: {error.Message}");
            return Type.Unknown;
        }
    }

    public IEnumerable<Request> OfType(Type type) => Pending.Where(request => request.Type == type);

    public Request? Get(string facebookRequestId) => Pending.FirstOrDefault(request => request.FacebookRequestId == facebookRequestId);

    public Request? Get(long id) => Pending.FirstOrDefault(request => request.Id == id);

    public void Fetch()
    {
        if (!Facebook.IsLoggedIn || IsFetching) return;
        IsFetching = true;
        string account = Facebook.Id;
        Facebook.GetAppRequests(fetched =>
        {
            IsFetching = false;
            if (Facebook.Id != account) Fetch();
            if (fetched is null || Facebook.Id != account) return;
            // Of other accounts this says nothing.
            foreach (var (id, _) in taken.Where(gone => gone.Value == account).ExceptBy(fetched.Select(it => it.Id), gone => gone.Key))
                taken.Remove(id);
            Unhandled.RemoveAll(IsFromNetwork);
            foreach (var request in fetched)
                if (!string.IsNullOrEmpty(request.Data) && GetTypeFromData(request.Data) is var type and not Type.Unknown)
                    Unhandled.Add(new Request(NextRequestId++, request.Id, type, request.FriendId, account));
            Process();
        });
    }

    /// <summary>Of each friend one request of a kind counts, until the player has answered it.</summary>
    public void Process() => Persistence.Together(() =>
    {
        int lives = 0;
        foreach (var request in Unhandled.Where(IsFromNetwork))
        {
            if (!taken.TryAdd(request.FacebookRequestId, Facebook.Id)) continue;
            if (request.Type is Type.Invite or Type.Unknown || IsHeld(request)) continue;
            ProcessedRequests.Add(request);
            if (request.Type == Type.AskForLife) ProcessedAsks.Add(request);
            else lives++;
        }
        if (lives > 0)
        {
            RewardTracker.TrackLivesFromFriends(lives);
            Player.AddLives(lives, asExtraLives: true);
        }
        Clear(alsoProcessed: false);
    });

    /// <summary>The network may bring the same life too, or have brought it already.</summary>
    public void Add(string facebookRequestId, Type type, FacebookId friendId)
    {
        var request = new Request(NextRequestId++, facebookRequestId, type, friendId);
        if (!IsFromNetwork(request) && !IsHeld(request)) TakeLife(type);
        Unhandled.Add(request);
        Save();
    }

    /// <summary>From a friend whom only the game's server knows.</summary>
    public void TakeLife(Type type)
    {
        if (type is Type.ReceiveLife or Type.ReceiveLifeBack && !Platform.IsWeb) Player.AddLives(1, asExtraLives: true);
    }

    public void Remove(string facebookRequestId) =>
        Remove(Pending.Where(request => request.FacebookRequestId == facebookRequestId).Take(1));

    public void Remove(long id) => Remove(Pending.Where(request => request.Id == id).Take(1));

    public void Remove(IEnumerable<Request> handled)
    {
        var gone = handled.ToHashSet();
        DeleteAtNetwork(Unhandled.Where(gone.Contains));
        if (Unhandled.RemoveAll(gone.Contains) + ProcessedRequests.RemoveAll(gone.Contains) > 0) Save();
    }

    public void Clear(bool alsoProcessed)
    {
        DeleteAtNetwork(Unhandled.Where(request => request.Type != Type.Unknown));
        Unhandled.RemoveAll(request => alsoProcessed || IsFromNetwork(request));
        if (alsoProcessed) ProcessedRequests.Clear();
        Save();
    }

    public void ClearProcessedAsks()
    {
        ProcessedAsks.Clear();
        Save();
    }

    /// <summary>Somebody else plays. What their own login at the network has already brought stays.</summary>
    public void Leave()
    {
        foreach (var held in (List<Request>[])[Unhandled, ProcessedRequests, ProcessedAsks])
            held.RemoveAll(request => !Facebook.IsLoggedIn || request.Account != Facebook.Id);
        Save();
    }

    /// <summary>What the game's server has announced has had its effect when it came, and only waits for the player's answer.</summary>
    private static bool IsFromNetwork(Request request) => request.FacebookRequestId != "";

    /// <summary>A friend may have written to two people who play here, each of whom gets their own.</summary>
    private bool IsHeld(Request request) => ProcessedRequests.Concat(Unhandled.Where(held => !IsFromNetwork(held))).Any(held =>
        held.FriendId == request.FriendId && held.Type == request.Type
        && (held.Account == request.Account || held.Account == "" || request.Account == ""));

    private void DeleteAtNetwork(IEnumerable<Request> requests)
    {
        string[] ids = [.. requests.Select(request => request.FacebookRequestId).Where(id => id != "")];
        if (ids.Length > 0) Persistence.WhenKept(() => Facebook.RemoveAppRequests(ids, null));
    }

    private void OnLoggedIn()
    {
        if (AutoFetchAppRequests) Fetch();
    }

}
