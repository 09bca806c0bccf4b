using Noxa.Backend.Internal;

namespace Noxa;

/// <summary>What a host says about a run before the game begins.</summary>
public sealed record RunSetup
{
    public Workplace Opens { get; init; }

    /// <summary>Holds all that the run saves. Without one, a window has the player's own and a rehearsal a fresh one.</summary>
    public string? DataFolder { get; init; }

    /// <summary>Laid over the shipped settings, one after the other.</summary>
    public IReadOnlyList<JsonNode> Settings { get; init; } = [];

    /// <summary>How long each frame of a rehearsal waits for the web.</summary>
    public TimeSpan WebPatience { get; init; }

    /// <summary>Whether the server's answers are kept for later, or come from an earlier run with the same data.</summary>
    public RequestMode ServerAnswers { get; init; }

    /// <summary>With which the game was opened.</summary>
    public IncomingLinks Links { get; init; } = new();

    /// <summary>
    /// Fills the slots of services that the host brings along. Called at each start, when the machine stands and no service yet.
    /// </summary>
    public Action? Furnish { get; init; }

    /// <summary>The only way to the debug tools: nothing that is stored or pressed switches them on.</summary>
    public bool HasDebugTools { get; init; }

    /// <summary>Where a test driver on this machine may connect. Without one, no door is open.</summary>
    public int? DriverPort { get; init; }
}
