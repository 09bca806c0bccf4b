namespace Noxa;

/// <summary>The levels, or the nightmares, that friends have won.</summary>
public sealed class NewsUpdate(NewsUpdateType type, OrderedDictionary<PlayerId, List<Level>> news) : INewsUpdate
{
    public OrderedDictionary<PlayerId, List<Level>> News => news;

    public NewsUpdateType Type => type;

    public bool WasRead { get; set; }

    public IReadOnlyCollection<PlayerId> Players => news.Keys;

    public void Remove(PlayerId player) => news.Remove(player);
}
