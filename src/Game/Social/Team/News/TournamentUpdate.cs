namespace Noxa;

/// <summary>How a week has ended.</summary>
public sealed class TournamentUpdate(OrderedDictionary<PlayerId, TournamentResult> results) : INewsUpdate
{
    public OrderedDictionary<PlayerId, TournamentResult> TournamentNews { get; } = new(results);

    public NewsUpdateType Type => NewsUpdateType.Tournament;

    public bool WasRead { get; set; }

    public IReadOnlyCollection<PlayerId> Players => TournamentNews.Keys;

    public void Remove(PlayerId player) => TournamentNews.Remove(player);
}
