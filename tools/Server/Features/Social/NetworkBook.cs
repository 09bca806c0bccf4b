namespace Noxa.Server;

/// <summary>All that the pretended social network remembers. People are named by their ids there.</summary>
public sealed class NetworkBook
{
    /// <summary>By their tokens.</summary>
    public Dictionary<string, NetworkLogin> Logins { get; init; } = [];

    public List<AppRequest> Requests { get; init; } = [];

    public List<Posting> Postings { get; init; } = [];

    public int LastRequestId { get; set; }
}

public sealed class NetworkLogin
{
    public required string Person { get; init; }

    public SortedSet<string> Permissions { get; init; } = [];

    public bool IsExpired { get; set; }
}

/// <param name="Data">The game's own note, which the network only carries.</param>
public sealed record AppRequest(string Id, string From, string To, string Message, string? Data = null);

/// <param name="What">A story's action, or a link.</param>
/// <param name="To">On whose page it stands; none for the author's own.</param>
public sealed record Posting(string Author, string What, string? To = null);
