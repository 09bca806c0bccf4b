/*
 * Ranks players by their weekly totals, with names deciding between equals.
 */
namespace Noxa;

public interface IWeeklyToplistSorter
{
    /// <summary>Who has won most stands first.</summary>
    IReadOnlyList<PlayerId> SortTotals(IReadOnlyDictionary<PlayerId, int> totals, int maxEntries);
}

public sealed class WeeklyToplistSorter(IPlayerProfiles friends) : IWeeklyToplistSorter
{
    /// <summary>
    /// Cuts only after sorting, so the top remains; an index in the result is a place counted from
    /// 0.
    /// </summary>
    public IReadOnlyList<PlayerId> SortTotals(IReadOnlyDictionary<PlayerId, int> totals, int maxEntries) =>
        [.. totals.Keys.OrderByDescending(id => totals[id]).ThenBy(friends.GetNameForId, NameOrder.Instance).Take(maxEntries)];
}
