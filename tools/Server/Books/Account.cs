using System.Text.Json.Serialization;

namespace Noxa.Server;

/// <summary>One player, on however many devices.</summary>
public sealed class Account
{
    public required long Id { get; init; }

    /// <summary>The ids of the installations that play it. The scenario's friends have none.</summary>
    public HashSet<string> Devices { get; init; } = [];

    /// <summary>For each service that vouches for the player, who they are there.</summary>
    public Dictionary<string, string> Links { get; init; } = [];

    public string? Name { get; set; }

    public string? Avatar { get; set; }

    /// <summary>Until <see cref="KnowsGold"/>, only what the server owes on top of the device's gold.</summary>
    public int Gold { get; set; }

    public bool KnowsGold { get; set; }

    public bool IsPaying { get; set; }

    /// <summary>The best score of each level that was won.</summary>
    public SortedDictionary<int, int> Scores { get; init; } = [];

    /// <summary>The levels that were won as nightmares.</summary>
    public SortedSet<int> Hats { get; init; } = [];

    /// <summary>The gate that the player has reached last.</summary>
    public Gate? Gate { get; set; }

    public SortedSet<string> Tutorials { get; init; } = [];

    /// <summary>Events that go out with the next answer that carries any, and only with that.</summary>
    public List<GameEvent> Waiting { get; init; } = [];

    public Notes Notes { get; init; } = new();

    [JsonIgnore]
    public string? SocialId => Links.GetValueOrDefault(Identity.SocialNetwork);

    /// <summary>No device keeps its lives and boosters.</summary>
    [JsonIgnore]
    public bool IsInBrowser => Devices.Contains(Session.Browser);

    public void Queue(int id, object? data = null) => Waiting.Add(new GameEvent(id, data));
}

/// <param name="Level">The level behind which it stands.</param>
public sealed record Gate(int Level, DateTime OpensAt);
