/*
 * Ranks friends' requests by descending Progress and cuts the list to maxEntries.
 */
using Noxa.Backend.Events;

namespace Noxa;

public interface IFriendRequestsSorter
{
    /// <summary>What lacks least stands first.</summary>
    List<OrvioTeamFriendRequest> SortRequests(IEnumerable<OrvioTeamFriendRequest> requests, int maxEntries);
}

public sealed class FriendRequestsSorter : IFriendRequestsSorter
{
    /// <summary>
    /// The sort is stable, so equal progress keeps the incoming order; the new list holds the same
    /// request objects.
    /// </summary>
    public List<OrvioTeamFriendRequest> SortRequests(IEnumerable<OrvioTeamFriendRequest> requests, int maxEntries) =>
        [.. requests.OrderByDescending(request => request.Progress).Take(maxEntries)];
}
