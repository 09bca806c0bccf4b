/*
 * Decides when the team is open and passes each server event through news, week and names. A level
 * or a synchronization is bracketed by a start and an end call: the start stores whether the team
 * was open, and the end compares. IsKnown ties the parts together, as players without a name are
 * hidden everywhere and noted as strangers, whom a later synchronization may introduce.
 */
using Noxa.Backend;
using Noxa.Backend.Events;

namespace Noxa;

/// <summary>When the team opens, and how it takes in the server's news.</summary>
public sealed partial class OrvioTeamManager(
    ITrackingEvents tracking, INewsSorter newsSorter, IWeeklyToplistSorter weeklySorter, IFriendsSorter friendsSorter,
    IFriendRequestsSorter friendRequestsSorter, IPlayerRequestsSorter playerRequestsSorter, IPlayerProgressState playerProgress, ITime time,
    IPlayerProfiles playerProfiles, IConfig config, IPlayer player, IProducts products, IFriendRequestsTracker friendRequestsTracker,
    IPlayerPrefs playerPrefs) : IOrvioTeamManager
{
    /// <summary>More entries than any team has.</summary>
    public const int Everybody = 9999;

    private const int NEWS_LIMIT = 20, REQUESTS_LIMIT = 20, WEEKLY_LIMIT = 99, OVERALL_LIMIT = 99;

    public static IOrvioTeamManager? instance;

    /// <summary>Winning it opens the team.</summary>
    private readonly Level MinLevel = config.GetInt(Config.MinLevel) is > 0 and var number ? new Level(number) : Level.Invalid;

    /// <summary>For so long nobody asks again about somebody who stays unknown.</summary>
    private const int SecondsBetweenIntroductions = 10 * TimePeriod.Minute;

    /// <summary>
    /// The strangers are found afresh by ClearNonExistingFriends; unintroduced keeps those whom a
    /// synchronization has already been tried for.
    /// </summary>
    private readonly HashSet<PlayerId> strangers = [], unintroduced = [];

    /// <summary>The synchronization under way may introduce them.</summary>
    private PlayerId[] sought = [];
    private float nextIntroduction;
    private OrvioTeamPlacement CurrentPlacement = OrvioTeamPlacement.START_APP;
    private Level CurrentlyPlayedLevel = Level.Invalid;
    private bool PreviousIsUnlocked;
    private bool WonLastGame;

    public event Action? OnStateUpdated;

    /// <summary>
    /// Read once at construction; only the value 1 turns teams on.
    /// </summary>
    public bool IsEnabled { get; } = config.GetInt(Config.Enabled) == 1;

    public bool HasJustUnlocked { get; private set; }

    public bool SkipSyncOnMap { get; set; }

    public bool RequestsFetchNeeded { get; set; }

    /// <summary>
    /// Somebody not yet sought calls for a synchronization at once; if all have been sought before,
    /// the interval must have passed.
    /// </summary>
    public bool HasStrangers =>
        strangers.Count > 0 && (!strangers.IsSubsetOf(unintroduced) || time.RealtimeSinceStartup >= nextIntroduction);

    /// <summary>
    /// The parts are capped first, so at most 20 + 20 + 99 = 139 is cut to 99.
    /// </summary>
    public int OverallCountLimited =>
        Math.Min(GetUnreadNewsCountLimited() + GetUnreadRequestsCountLimited() + PlayerWeeklyProgressLimited, OVERALL_LIMIT);

    public static OrvioTeamManager Create(
        ITrackingEvents tracking, IPlayerProgressState progress, ITime time, IPlayerProfiles profiles, IConfig config, IPlayer player,
        IProducts products, IPlayerPrefs prefs) => new(
        tracking, new NewsSorter(profiles), new WeeklyToplistSorter(profiles), new FriendsSorter(profiles), new FriendRequestsSorter(),
        new PlayerRequestsSorter(), progress, time, profiles, config, player, products, new FriendRequestsTracker(prefs), prefs);

    /// <summary>
    /// With a minimal level of 10 the team opens when the current level is 11, that is, after 10 is
    /// won.
    /// </summary>
    public bool IsUnlocked() => playerProgress.CurrentLevel.ToInt() > MinLevel.ToInt();

    public void ResetJustUnlocked() => HasJustUnlocked = false;

    public OrvioTeamPlacement GetCurrentPlacement() => CurrentPlacement;

    public void LevelStart(Level level)
    {
        (CurrentlyPlayedLevel, PreviousIsUnlocked, CurrentPlacement) = (level, IsUnlocked(), OrvioTeamPlacement.END_GAME);
        // These flags gather what happens from here on, so they start anew with each level.
        IsNewsUpdate = IsWeeklyUpdate = RequestsFetchNeeded = false;
    }

    public void LevelEnd(LevelEndReason reason)
    {
        WonLastGame = reason == LevelEndReason.Success;
        // Also true when the level is won again; only the state stored by LevelStart tells the
        // first win from a replay.
        bool opensTeam = WonLastGame && CurrentlyPlayedLevel == MinLevel;
        HasJustUnlocked = opensTeam && !PreviousIsUnlocked;
        if (opensTeam) SkipSyncOnMap = RequestsFetchNeeded = true;
    }

    /// <summary>
    /// The strangers are copied because an event during the synchronization clears and rebuilds
    /// them.
    /// </summary>
    public void SynchronizationStart() => (PreviousIsUnlocked, sought) = (IsUnlocked(), [.. strangers]);

    public void SynchronizationEnd()
    {
        HasJustUnlocked = !PreviousIsUnlocked && IsUnlocked();
        // Takes in those asked about and those met meanwhile, so neither prompts another
        // synchronization before the interval is over.
        unintroduced.UnionWith(strangers.Union(sought));
        nextIntroduction = time.RealtimeSinceStartup + SecondsBetweenIntroductions;
    }

    public void HandleEvent(OrvioTeamEvent news)
    {
        // Taken before the news is added, for the comparison further down.
        int newsBefore = GetUnreadNewsCount();
        TakeNews(news);
        TakeWeek(news);
        // Must follow TakeNews and TakeWeek and precede the counting, so that unnamed players
        // neither raise the unread count nor hold a place.
        ClearNonExistingFriends();
        ReportNews(news.WonLevelsListByPlayer.Keys.Count(IsKnown), OrvioTeamNewsType.LEVELS_COMPLETED);
        ReportNews(news.WonNightmareLevelsListByPlayer.Keys.Count(IsKnown), OrvioTeamNewsType.NM_LEVELS_COMPLETED);
        // Once set it stays so until the next level starts, even if a later event brings nothing.
        IsNewsUpdate |= newsBefore < GetUnreadNewsCount();
        CompareTotals();
        OnStateUpdated?.Invoke();
    }

    public void Leave()
    {
        // The next player's counter must not wait for this reward.
        ReleaseReward(willFly: false);
        strangers.Clear();
        NewsUpdates.Clear();
        (LastFinishedTournament, IsNewsUpdate, CanShowRewardPopup) = (null, false, false);
        HandleNextRequests([]);
        // Comes before the counters are reset, as it raises HandledRequestsTimes itself; from
        // zero, the next list loads the tracker again.
        HandleRequests([]);
        (HandledRequestsTimes, ReadRequestsCount) = (0, 0);
        LeaveWeek();
        OnStateUpdated?.Invoke();
    }

    public void ClearNonExistingFriends()
    {
        // Rebuilt by the IsKnown calls below, so whoever has got a name since drops out.
        strangers.Clear();
        foreach (var update in NewsUpdates) update.ShowOnly(IsKnown);
        // Unlike news and totals, these are really removed and return only with the server's next
        // list.
        FriendsRequests.RemoveAll(request => !IsKnown(request.FriendId));
        foreach (var (id, total) in everybodysTotals)
        {
            // Brings back the total of somebody who has just got a name; an entry already there is
            // left as it is.
            if (IsKnown(id)) TotalWon.TryAdd(id, total);
            else TotalWon.Remove(id);
        }
        // People coming or going shift the places, so the player's is looked up again.
        FindPlayersPlace();
    }

    public void PlayerProfileChanged()
    {
        ClearNonExistingFriends();
        OnStateUpdated?.Invoke();
    }

    public IReadOnlyList<PlayerId> GetFriendsSortedByProgress() => friendsSorter.SortFriends(playerProfiles.AllProfiles);

    /// <summary>
    /// Unread requests of friends alone aren't enough: something of the player's own must be ready
    /// to collect.
    /// </summary>
    public bool CanShowRequestsAfterEndGame() => GetUnreadRequestsCountLimited() > 0 && GetReadyPlayerRequests() > 0;

    public bool CanShowTournamentAfterEndGame() => PlayerWeeklyProgressLimited > 0 && WonLastGame;

    public bool CanShowNewsAfterEndGame() => GetUnreadNewsCountLimited() > 0 && WonLastGame;

    /// <summary>Notes who is not.</summary>
    private bool IsKnown(PlayerId id)
    {
        bool isKnown = !string.IsNullOrEmpty(playerProfiles.GetFirstNameForId(id));
        // The player is no stranger, even while their own name is missing.
        if (!isKnown && id != player.Id) strangers.Add(id);
        return isKnown;
    }

    public static class Config
    {
        public const string Enabled = "orvio_team.enabled";
        public const string MinLevel = "orvio_team.min_level";
    }
}
