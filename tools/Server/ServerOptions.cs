namespace Noxa.Server;

/// <param name="ContentFolder">The game's baked content.</param>
public sealed record ServerOptions(string ContentFolder, Scenario Scenario)
{
    /// <summary>Where the accounts are kept; without one they end with the server.</summary>
    public string? Folder { get; init; }

    /// <summary>0 takes the port of the last run, or any free one.</summary>
    public int Port { get; init; }

    /// <summary>Calls without a cookie play one fixed account, as a browser build needs it.</summary>
    public bool ServesBrowser { get; init; }

    /// <summary>Hears one line for each call, on any thread.</summary>
    public Action<string>? Log { get; init; }
}
