/*
 * Keeps one finished week's results by player, with a filtered copy for display.
 */
namespace Noxa;

/// <summary>How a week has ended.</summary>
public sealed class TournamentUpdate(OrderedDictionary<PlayerId, TournamentResult> results) : INewsUpdate
{
    public OrderedDictionary<PlayerId, TournamentResult> TournamentNews { get; private set; } = new(results);

    public NewsUpdateType Type => NewsUpdateType.Tournament;

    public bool WasRead { get; set; }

    public IReadOnlyCollection<PlayerId> Players => TournamentNews.Keys;

    /// <summary>
    /// Starts from the full results each time, so a hidden player comes back with their place once
    /// known.
    /// </summary>
    public void ShowOnly(Func<PlayerId, bool> isKnown) => TournamentNews = new(results.Where(entry => isKnown(entry.Key)));
}
