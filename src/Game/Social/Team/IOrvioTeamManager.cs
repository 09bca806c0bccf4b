using Noxa.Backend;
using Noxa.Backend.Events;
using Noxa.Backend.Internal;

namespace Noxa;

/// <summary>The player's team of friends: its news, its weekly contest and what its members ask each other for. Nothing is saved.</summary>
public interface IOrvioTeamManager
{
    event Action? OnStateUpdated;
    event Action? OnNewsRead;
    event Action? OnIndexUpdated;
    event Action? OnRequestsReceived;
    event Action? OnRequestSent;
    event Action? OnRequestsRead;
    event OrvioTeamManager.ItemReceivedCallback? OnItemReceived;

    /// <summary>This build has teams at all.</summary>
    bool IsEnabled { get; }

    /// <summary>The last level or synchronization has opened the team, and the player has not been shown it.</summary>
    bool HasJustUnlocked { get; }

    /// <summary>The next visit of the map need not ask for friends' requests: a popup is about to.</summary>
    bool SkipSyncOnMap { get; set; }

    /// <summary>Friends may have asked for something meanwhile.</summary>
    bool RequestsFetchNeeded { get; set; }

    /// <summary>All that the player has not seen yet, as one number for a badge.</summary>
    int OverallCountLimited { get; }

    /// <summary>The player has come far enough, whether or not <see cref="IsEnabled"/>.</summary>
    bool IsUnlocked();

    void ResetJustUnlocked();

    OrvioTeamPlacement GetCurrentPlacement();

    void LevelStart(Level level);

    void LevelEnd(LevelEndReason reason);

    /// <summary>Remembers whether the team is open, so that the end can tell what has changed.</summary>
    void SynchronizationStart();

    void SynchronizationEnd();

    void HandleEvent(OrvioTeamEvent news);

    /// <summary>All that is known was another player's.</summary>
    void Leave();

    /// <summary>Shows nobody who has no name.</summary>
    void ClearNonExistingFriends();

    /// <summary>The server tells of somebody whom it has not introduced, which the next synchronization may do.</summary>
    bool HasStrangers { get; }

    /// <summary>Who has just got a name joins the week's list at once.</summary>
    void PlayerProfileChanged();

    IReadOnlyList<PlayerId> GetFriendsSortedByProgress();

    bool CanShowRequestsAfterEndGame();

    bool CanShowTournamentAfterEndGame();

    bool CanShowNewsAfterEndGame();

    // The news.

    /// <summary>There has been news since the last level began.</summary>
    bool IsNewsUpdate { get; }

    /// <summary>A week has ended whose reward has not been shown.</summary>
    bool CanShowRewardPopup { get; set; }

    /// <summary>The newest update first.</summary>
    IReadOnlyList<NewsIndex> GetNewsIndexesSortedByNews();

    IReadOnlyList<PlayerId> GetAllPlayersWithNews();

    INewsUpdate? GetNewsUpdateForPlayer(NewsIndex index);

    /// <summary>None unless the entry tells of won levels.</summary>
    IReadOnlyList<Level>? GetNewsForPlayer(NewsIndex index);

    /// <summary>From 1; −1 unless the entry tells of a finished week.</summary>
    int GetPlaceForPlayer(NewsIndex index);

    RewardItem? GetWonRewardForPlayer(NewsIndex index);

    bool HasUnreadNews();

    int GetUnreadNewsCount();

    int GetUnreadNewsCountLimited();

    void NewsRead();

    void ClearNews();

    /// <summary>The map's counter waits for the week's reward.</summary>
    bool HoldsBackReward { get; }

    /// <summary>The map's counter waits for the week's reward no longer on the team's account.</summary>
    /// <param name="willFly">A popup is going to bring it there; otherwise the counter shows it at once.</param>
    void ReleaseReward(bool willFly);

    // The week. Its places count from 0, and −1 is none.

    /// <summary>The last news has changed somebody's total.</summary>
    bool IsWeeklyUpdate { get; }

    int WeekEndsInSeconds { get; }

    DayOfWeek WeekEndsInDay { get; }

    /// <summary>The last place with a crown, counted from 1.</summary>
    int MinimalPlaceForMedal { get; }

    int CurrentPlayerWeeklyIndex { get; }

    /// <summary>Where the player saw themselves last.</summary>
    int PreviousPlayerWeeklyIndex { get; }

    /// <summary>Where the player's last climb ended.</summary>
    int PreviousPlayerWeeklyAnimationIndex { get; }

    /// <summary>Places gained since the player looked.</summary>
    int PlayerWeeklyProgress { get; }

    int PlayerWeeklyProgressLimited { get; }

    /// <summary>Places gained since the last climb was shown.</summary>
    int PlayerWeeklyAnimationProgress { get; }

    IReadOnlyList<PlayerId> GetPlayersIdsSortedByWeeklyTotals(int maxEntries);

    IReadOnlyList<PlayerId> GetAllPlayersWithAnyWonLevel();

    int GetTotalWonLevelsForPlayer(PlayerId player);

    RewardItem? GetTournamentRewardForPlace(int place);

    void PlayerIndexUpdated();

    void PlayerIndexAnimated();

    // Requests. What the player does holds until the server's next list.

    void HandleRequests(RequestDto[]? requests);

    void HandleNextRequests(NextRequestDto[]? nextRequests);

    bool CanShowRequestsCenter();

    List<OrvioTeamFriendRequest> GetAllFriendsRequests();

    IReadOnlyList<OrvioTeamRequest> GetAllPlayerRequests();

    OrvioTeamRequest? GetPlayerRequest(ProductId product);

    /// <summary>How many of the player's own requests have something to collect.</summary>
    int GetReadyPlayerRequests();

    /// <summary>What can be asked for at all, and from when.</summary>
    IReadOnlyDictionary<RewardItem, OrvioTeamRequestTime> GetAllNextRequestTimestamps();

    /// <summary>The player may ask friends for this now.</summary>
    bool CanRequestItem(RewardItem item);

    RewardItem? GetItemToAsk(ProductId product);

    RewardItem? GetReadyItemToAsk(ProductId product);

    RewardItem? GetAnyReadyItemToAsk();

    /// <summary>The server has taken the player's request, and has listed it.</summary>
    void PlayerRequestSent();

    /// <summary>The server has taken the player's request, but has not listed it yet.</summary>
    void PlayerRequestSent(RewardItem item);

    /// <summary>The player helps; telling the server is up to the caller.</summary>
    void FriendRequestSent(PlayerId friend, RewardItem item);

    /// <summary>While help is on its way, no list of the server brings the request back.</summary>
    void SetHelpUnderWay(PlayerId friend, RewardItem item, bool isUnderWay);

    /// <param name="item">Of the player's own request.</param>
    /// <param name="remove">Nothing more will come of it.</param>
    /// <param name="helps">So many are collected; a newer list may name more.</param>
    void ItemReceived(RewardItem item, bool remove, int helps = int.MaxValue);

    int GetUnreadRequestsCount();

    int GetUnreadRequestsCountLimited();

    void RequestsRead();
}
