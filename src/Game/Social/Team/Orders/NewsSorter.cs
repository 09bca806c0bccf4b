/*
 * Ranks the players within one update of news, by a rule that depends on its kind: nearness to the
 * player's level, place in the week, or number of nightmares. The two rules for levels first sort
 * each player's list in place.
 */
namespace Noxa;

/// <summary>Orders the players of one update. Their lists of levels are sorted on the way.</summary>
public interface INewsSorter
{
    /// <summary>Who has come nearest to the player stands first.</summary>
    IReadOnlyList<PlayerId> SortNews(Level currentLevel, IReadOnlyDictionary<PlayerId, List<Level>> news);

    IReadOnlyList<PlayerId> SortTournament(IReadOnlyDictionary<PlayerId, TournamentResult> results);

    /// <summary>Who has won most stands first.</summary>
    IReadOnlyList<PlayerId> SortNightmareNews(IReadOnlyDictionary<PlayerId, List<Level>> news);
}

public sealed class NewsSorter(IPlayerProfiles friends) : INewsSorter
{
    public IReadOnlyList<PlayerId> SortNews(Level currentLevel, IReadOnlyDictionary<PlayerId, List<Level>> news)
    {
        SortLevels(news);
        // With the player at 50, friends whose newest levels are 48, 52 and 45 come out as 52, 48,
        // 45: the first two are both 2 away, and the higher wins the tie.
        return
        [
            .. news.Keys.OrderBy(id => Math.Abs(currentLevel.ToInt() - Newest(id))).ThenByDescending(Newest)
                .ThenByDescending(id => news[id].Count).ThenBy(friends.GetNameForId, NameOrder.Instance),
        ];

        // Relies on SortLevels having run, so that the last level is the highest; an empty list
        // counts as 0.
        int Newest(PlayerId id) => news[id] is [.., var last] ? last.ToInt() : 0;
    }

    public IReadOnlyList<PlayerId> SortTournament(IReadOnlyDictionary<PlayerId, TournamentResult> results) =>
        [.. results.Keys.OrderBy(id => results[id].Place)];

    public IReadOnlyList<PlayerId> SortNightmareNews(IReadOnlyDictionary<PlayerId, List<Level>> news)
    {
        SortLevels(news);
        return [.. news.Keys.OrderByDescending(id => news[id].Count).ThenBy(friends.GetNameForId, NameOrder.Instance)];
    }

    private static void SortLevels(IReadOnlyDictionary<PlayerId, List<Level>> news)
    {
        // Changes the update's own lists, so whoever reads them later finds the levels ascending.
        foreach (var levels in news.Values) levels.Sort((a, b) => a.ToInt().CompareTo(b.ToInt()));
    }
}
