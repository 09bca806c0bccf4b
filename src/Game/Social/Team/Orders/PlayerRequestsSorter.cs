/*
 * Puts requests that are ready before the rest and cuts the list to maxEntries.
 */
using Noxa.Backend.Events;

namespace Noxa;

public interface IPlayerRequestsSorter
{
    /// <summary>What can be collected stands first.</summary>
    IReadOnlyList<OrvioTeamRequest> SortRequests(IEnumerable<OrvioTeamRequest> requests, int maxEntries);
}

public sealed class PlayerRequestsSorter : IPlayerRequestsSorter
{
    /// <summary>
    /// True ranks above false in a descending sort, and a stable sort keeps the incoming order
    /// within both groups.
    /// </summary>
    public IReadOnlyList<OrvioTeamRequest> SortRequests(IEnumerable<OrvioTeamRequest> requests, int maxEntries) =>
        [.. requests.OrderByDescending(request => request.IsReady()).Take(maxEntries)];
}
