/*
 * Holds one update's won levels by player, and a view of them that shrinks or grows with the names
 * known.
 */
namespace Noxa;

/// <summary>The levels, or the nightmares, that friends have won.</summary>
public sealed class NewsUpdate(NewsUpdateType type, OrderedDictionary<PlayerId, List<Level>> news) : INewsUpdate
{
    public OrderedDictionary<PlayerId, List<Level>> News { get; private set; } = new(news);

    public NewsUpdateType Type => type;

    public bool WasRead { get; set; }

    public IReadOnlyCollection<PlayerId> Players => News.Keys;

    /// <summary>
    /// Filters the constructor's full list, not News, so somebody hidden earlier returns once
    /// isKnown accepts them.
    /// </summary>
    public void ShowOnly(Func<PlayerId, bool> isKnown) => News = new(news.Where(entry => isKnown(entry.Key)));
}
