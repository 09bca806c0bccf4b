/*
 * Keeps the open requests of friends and of the player, and the times from which the player may
 * ask again. HandleRequests and HandleNextRequests replace these with the server's lists; in
 * between, the methods for sending, helping and collecting change them locally so that the screen
 * is right at once. Each list from the server also feeds the tracker, which reports new requests
 * by product.
 */
using Noxa.Backend.Events;
using Noxa.Backend.Internal;

namespace Noxa;

/// <summary>What the team's members ask each other for.</summary>
public sealed partial class OrvioTeamManager
{
    /// <summary>So many requests for one product are answered together.</summary>
    public const int ManyRequests = 10;

    /// <summary>
    /// Stands for the required number until the server lists the request.
    /// </summary>
    private const int UsualHelpers = 3;
    private const string NextReportKey = "otRequestsHaveNextTime";

    private readonly List<OrvioTeamFriendRequest> FriendsRequests = [];
    private readonly List<OrvioTeamRequest> PlayerRequests = [];
    /// <summary>
    /// Outlives the lists: HandleRequests clears FriendsRequests but leaves out the pairs found
    /// here until SetHelpUnderWay removes them.
    /// </summary>
    private readonly HashSet<(PlayerId Friend, RewardItem Item)> helpUnderWay = [];
    /// <summary>
    /// The order matters: the searches below return the first match.
    /// </summary>
    private readonly OrderedDictionary<RewardItem, OrvioTeamRequestTime> TimeToNextRequests = [];
    private int ReadRequestsCount;
    /// <summary>
    /// Zero means that the tracker has still to be loaded for this player.
    /// </summary>
    private int HandledRequestsTimes;

    public delegate void ItemReceivedCallback(RewardItem item);

    public event Action? OnRequestsReceived;
    public event Action? OnRequestSent;
    public event Action? OnRequestsRead;
    public event ItemReceivedCallback? OnItemReceived;

    /// <summary>
    /// Null counts as an empty list, so it clears both kinds of requests.
    /// </summary>
    public void HandleRequests(RequestDto[]? requests)
    {
        requests ??= [];
        FriendsRequests.Clear();
        PlayerRequests.Clear();
        // Requests for products that this build doesn't know are skipped.
        foreach (var dto in requests.Where(dto => products.Get(dto.ItemId) is not null))
        {
            var item = new RewardItem(dto.ItemId, dto.ItemAmount);
            long[]? helpers = dto.FriendsIds?.Select(friend => friend.Id).ToArray();
            // IsKnown is asked first and notes an unnamed friend as a stranger, even though the
            // request isn't shown.
            if (dto.UserId == player.Id) PlayerRequests.Add(CreateRequest(item, dto.Friends, dto.Required, dto.Received, helpers));
            else if (IsKnown(dto.UserId) && !helpUnderWay.Contains((dto.UserId, item)))
                FriendsRequests.Add(new OrvioTeamFriendRequest(item, dto.Friends, dto.Required, dto.Received, dto.UserId, helpers));
        }
        // Counts from the raw list, so unnamed friends and those being helped are included.
        ReportRequests(product => requests.Count(dto => dto.UserId != player.Id && dto.ItemId == product));
        // Must follow ReportRequests, which takes zero for the first list.
        HandledRequestsTimes++;
        OnRequestsReceived?.Invoke();
    }

    public void HandleNextRequests(NextRequestDto[]? nextRequests)
    {
        TimeToNextRequests.Clear();
        foreach (var dto in nextRequests ?? [])
            if (products.Get(dto.ItemId) is not null) WaitFor(new RewardItem(dto.ItemId, dto.ItemAmount), dto.TimeLeft, dto.WaitTime);
    }

    public bool CanShowRequestsCenter() => FriendsRequests.Count + PlayerRequests.Count + TimeToNextRequests.Count > 0;

    public List<OrvioTeamFriendRequest> GetAllFriendsRequests() => friendRequestsSorter.SortRequests(FriendsRequests, Everybody);

    public IReadOnlyList<OrvioTeamRequest> GetAllPlayerRequests() => playerRequestsSorter.SortRequests(PlayerRequests, Everybody);

    public OrvioTeamRequest? GetPlayerRequest(ProductId product) => PlayerRequests.Find(request => request.Item.Item == product);

    public int GetReadyPlayerRequests() => PlayerRequests.Count(request => request.IsReady());

    public IReadOnlyDictionary<RewardItem, OrvioTeamRequestTime> GetAllNextRequestTimestamps() => TimeToNextRequests;

    /// <summary>
    /// An item that the server hasn't listed can't be asked for, and an open request for the same
    /// product blocks it whatever the amount.
    /// </summary>
    public bool CanRequestItem(RewardItem item) =>
        TimeToNextRequests.TryGetValue(item, out var next) && GetPlayerRequest(item.Item) is null && time.UnixTimestamp >= next.Timestamp;

    public RewardItem? GetItemToAsk(ProductId product) => TimeToNextRequests.Keys.FirstOrDefault(item => item.Item == product);

    /// <summary>
    /// One product may be listed in several amounts, so a later entry can be ready when the first
    /// is not.
    /// </summary>
    public RewardItem? GetReadyItemToAsk(ProductId product) =>
        TimeToNextRequests.Keys.FirstOrDefault(item => item.Item == product && CanRequestItem(item));

    public RewardItem? GetAnyReadyItemToAsk() => TimeToNextRequests.Keys.FirstOrDefault(CanRequestItem);

    public void PlayerRequestSent() => OnRequestSent?.Invoke();

    public void PlayerRequestSent(RewardItem item)
    {
        PlayerRequests.Add(CreateRequest(item, friends: 0, UsualHelpers, received: 0, friendsIds: null));
        // Starts the full wait again from now. An item without an entry gets none, as its waiting
        // time is unknown.
        if (TimeToNextRequests.TryGetValue(item, out var next)) WaitFor(item, next.WaitTime, next.WaitTime);
        PlayerRequestSent();
    }

    public void FriendRequestSent(PlayerId friend, RewardItem item)
    {
        // Does nothing if a newer list has already dropped the request.
        int at = FriendsRequests.FindLastIndex(request => request.FriendId == friend && request.Item == item);
        if (at < 0) return;
        // The object is changed before it leaves the list, because lists handed out earlier still
        // hold it.
        FriendsRequests[at].Helped = true;
        FriendsRequests[at].Friends++;
        FriendsRequests.RemoveAt(at);
        friendRequestsTracker.DecrementCounter(item.Item);
        OnRequestsRead?.Invoke();
    }

    public void SetHelpUnderWay(PlayerId friend, RewardItem item, bool isUnderWay)
    {
        if (isUnderWay) helpUnderWay.Add((friend, item));
        else helpUnderWay.Remove((friend, item));
    }

    public void ItemReceived(RewardItem item, bool remove, int helps)
    {
        int at = PlayerRequests.FindLastIndex(request => request.Item == item);
        if (at >= 0)
        {
            // Never lowers what is collected and never exceeds the friends who helped: with 1
            // received, 3 friends and helps at 2 it becomes 2; with the default helps it becomes
            // 3.
            PlayerRequests[at].Received = Math.Max(PlayerRequests[at].Received, Math.Min(PlayerRequests[at].Friends, helps));
            if (remove) PlayerRequests.RemoveAt(at);
        }
        // Raised even if no request matches, for instance when a newer list has removed it.
        OnItemReceived?.Invoke(item);
    }

    /// <summary>
    /// Four friends' requests and one ready, with three read, give 2. The list can shrink after
    /// reading, hence the floor of zero.
    /// </summary>
    public int GetUnreadRequestsCount() => Math.Max(0, FriendsRequests.Count + GetReadyPlayerRequests() - ReadRequestsCount);

    public int GetUnreadRequestsCountLimited() => Math.Min(GetUnreadRequestsCount(), REQUESTS_LIMIT);

    public void RequestsRead()
    {
        // Ready requests of the player's own are left out, so right after reading they are what
        // the badge still shows.
        ReadRequestsCount = FriendsRequests.Count;
        OnRequestsRead?.Invoke();
    }

    /// <summary>
    /// Life products get a subclass, so one list holds both sorts.
    /// </summary>
    private static OrvioTeamRequest CreateRequest(RewardItem item, int friends, int required, int received, long[]? friendsIds) =>
        ProductHelper.IsLifeProduct(item.Item)
            ? new OrvioTeamLifeRequest(item, friends, required, received, friendsIds)
            : new OrvioTeamRequest(item, friends, required, received, friendsIds);

    private void WaitFor(RewardItem item, double seconds, long waitTime)
    {
        // The limit comes before the cast, because converting a double beyond decimal's range
        // throws.
        decimal left = (decimal)EndTime.Limit(seconds);
        // Replaces an entry for the same item, so the last one listed wins. At timestamp 1000 with
        // 90 seconds left, asking is possible from 1090.
        TimeToNextRequests[item] = new OrvioTeamRequestTime(left, (long)(time.UnixTimestamp + left), waitTime);
    }

    /// <param name="countOf">How many friends ask for a product, also those who can't be shown.</param>
    private void ReportRequests(Func<ProductId, int> countOf)
    {
        // Not before: it must be known whose settings these are.
        if (HandledRequestsTimes == 0) friendRequestsTracker.Load();
        // Sent with the first list only, and at most once a day across sessions; a missing key
        // reads as the lowest number, so the first run reports.
        if (HandledRequestsTimes == 0 && time.UnixTimestamp >= playerPrefs.GetLong(NextReportKey, long.MinValue))
        {
            foreach (var product in FriendRequestsTracker.Tracked) tracking.OrvioTeamRequestsHave(product, countOf(product));
            playerPrefs.SetLong(NextReportKey, time.UnixTimestamp + TimePeriod.Day);
        }
        foreach (var product in FriendRequestsTracker.Tracked)
        {
            var counter = friendRequestsTracker.GetCount(product);
            counter.Current = countOf(product);
            // Twelve new requests for one product send this event with multi set, and the next one
            // as well.
            if (counter.New > 0) tracking.OrvioTeamRequestGot(product, counter.New, multi: counter.New >= ManyRequests);
            if (counter.New >= ManyRequests) tracking.OrvioTeamRequestMultiGot(product, counter.New);
            // Moves up only after the reports have read New.
            counter.Previous = counter.Current;
        }
        friendRequestsTracker.Save();
    }
}
