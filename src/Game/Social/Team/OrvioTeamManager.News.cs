/*
 * Collects the server's news as a list of updates and answers questions about single entries in
 * it. TakeNews appends, the sorters order the players within an update, and a NewsIndex leads back
 * from a shown entry to its update. A finished week also brings the player's reward, which may be
 * held back from the map's counter until ReleaseReward.
 */
using Noxa.Backend;
using Noxa.Backend.Events;

namespace Noxa;

/// <summary>What friends have won, and how past weeks have ended.</summary>
public sealed partial class OrvioTeamManager
{
    /// <summary>The oldest first.</summary>
    private readonly List<INewsUpdate> NewsUpdates = [];

    /// <summary>
    /// Null until a week has been taken in, so the first one counts as new.
    /// </summary>
    private OrderedDictionary<PlayerId, TournamentResult>? LastFinishedTournament;

    /// <summary>The player owns it already, but the map's counter doesn't show it yet.</summary>
    private RewardItem? heldBack;

    public event Action? OnNewsRead;

    public bool IsNewsUpdate { get; private set; }

    public bool CanShowRewardPopup { get; set; }

    public bool HoldsBackReward => heldBack is not null;

    /// <summary>
    /// The index is taken before the list is reversed, so it is the position in NewsUpdates and
    /// stays right while updates are only appended; ClearNews makes it stale.
    /// </summary>
    public IReadOnlyList<NewsIndex> GetNewsIndexesSortedByNews() =>
        [.. NewsUpdates.Index().Reverse().SelectMany(entry => Sorted(entry.Item).Select(id => new NewsIndex(entry.Index, id)))];

    public IReadOnlyList<PlayerId> GetAllPlayersWithNews() => [.. NewsUpdates.SelectMany(update => update.Players)];

    public INewsUpdate? GetNewsUpdateForPlayer(NewsIndex index) => NewsUpdates.ElementAtOrDefault(index.NewsUpdateIndex);

    /// <summary>
    /// Hands out a copy, so a caller can't disturb the stored levels; an empty list gives null too.
    /// </summary>
    public IReadOnlyList<Level>? GetNewsForPlayer(NewsIndex index) =>
        (GetNewsUpdateForPlayer(index) as NewsUpdate)?.News.GetValueOrDefault(index.PlayerId) is [_, ..] levels ? [.. levels] : null;

    public int GetPlaceForPlayer(NewsIndex index) => FindResult(index) is { Place: > 0 } result ? result.Place : -1;

    public RewardItem? GetWonRewardForPlayer(NewsIndex index) => FindResult(index)?.Reward;

    public bool HasUnreadNews() => GetUnreadNewsCount() > 0;

    /// <summary>
    /// Counts entries, not updates or distinct players: unread updates with 3 and 2 players give 5,
    /// even if one friend is in both. Hidden players don't count.
    /// </summary>
    public int GetUnreadNewsCount() => NewsUpdates.Sum(update => update.WasRead ? 0 : update.Count);

    public int GetUnreadNewsCountLimited() => Math.Min(GetUnreadNewsCount(), NEWS_LIMIT);

    public void NewsRead()
    {
        foreach (var update in NewsUpdates) update.WasRead = true;
        OnNewsRead?.Invoke();
    }

    public void ClearNews() => NewsUpdates.Clear();

    public void ReleaseReward(bool willFly)
    {
        // With willFly the counter is left alone, since the popup brings the reward there.
        if (heldBack is not null && !willFly) MapUiController.instance?.Release(heldBack);
        heldBack = null;
    }

    private void TakeNews(OrvioTeamEvent news)
    {
        // The list is shown newest first, so of one event the finished week comes on top, then the
        // levels, then the nightmares.
        if (news.WonNightmareLevelsListByPlayer is { Count: > 0 } nightmares)
            NewsUpdates.Add(new NewsUpdate(NewsUpdateType.NightmareLevels, nightmares));
        if (news.WonLevelsListByPlayer is { Count: > 0 } levels) NewsUpdates.Add(new NewsUpdate(NewsUpdateType.Levels, levels));
        if (news.FinishedTournament is { Count: > 0 } results) TakeFinishedWeek(results, news.IsHeldBack);
    }

    private void TakeFinishedWeek(OrderedDictionary<PlayerId, TournamentResult> results, bool isHeldBack)
    {
        // Two weeks may well end alike, so only the very same records are the same week.
        if (LastFinishedTournament?.Values.SequenceEqual(results.Values, ReferenceEqualityComparer.Instance) != true)
        {
            // A week sent again adds no second entry, but the lines below still renew the popup
            // flag and the held reward.
            NewsUpdates.Add(new TournamentUpdate(results));
            ReportNews(results.Count, OrvioTeamNewsType.TOURNAMENT_PLACE);
        }
        (LastFinishedTournament, CanShowRewardPopup) = (results, true);
        // Without a reward for the player, or without a map counter to hold it back from, there is
        // nothing more to do.
        if (results.GetValueOrDefault(player.Id)?.Reward is not { } reward || MapUiController.instance is not { } hud) return;
        // There is room for one held reward, so an earlier one must reach the counter before it is
        // overwritten.
        ReleaseReward(willFly: false);
        heldBack = reward;
        if (!isHeldBack) hud.HoldBack(reward);
    }

    private void ReportNews(int count, OrvioTeamNewsType type)
    {
        if (count > 0) tracking.OrvioTeamFriendNewsGot(count, type, CurrentPlacement);
    }

    /// <summary>
    /// Null for a stale index, another kind of update or a player not in the results; the callers
    /// turn that into −1 or null.
    /// </summary>
    private TournamentResult? FindResult(NewsIndex index) =>
        (GetNewsUpdateForPlayer(index) as TournamentUpdate)?.TournamentNews.GetValueOrDefault(index.PlayerId);

    /// <summary>
    /// The last arm casts to NewsUpdate, so another kind of INewsUpdate needs an arm of its own
    /// before it.
    /// </summary>
    private IReadOnlyList<PlayerId> Sorted(INewsUpdate update) => update switch
    {
        TournamentUpdate week => newsSorter.SortTournament(week.TournamentNews),
        NewsUpdate { Type: NewsUpdateType.NightmareLevels } wins => newsSorter.SortNightmareNews(wins.News),
        _ => newsSorter.SortNews(playerProgress.CurrentLevel, ((NewsUpdate)update).News),
    };
}
