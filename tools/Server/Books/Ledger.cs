namespace Noxa.Server;

/// <summary>All that the server remembers. It is stored as a whole after every call that changed it.</summary>
public sealed class Ledger
{
    public long NextAccountId { get; set; } = 1001;

    /// <summary>Taken again if it is free, so that the addresses that games have stored stay good.</summary>
    public int Port { get; set; }

    /// <summary>How far the server's clock was put forward.</summary>
    public TimeSpan ClockShift { get; set; }

    public List<Account> Accounts { get; init; } = [];

    public Dictionary<string, Session> Sessions { get; init; } = [];

    /// <summary>For each player on each device the latest answers, oldest first, for the copies of their calls.</summary>
    public Dictionary<string, OrderedDictionary<string, Response>> Told { get; init; } = [];

    public Notes Notes { get; init; } = new();
}
