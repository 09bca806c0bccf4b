namespace Noxa.Server;

/// <summary>An entry of an answer's "events".</summary>
/// <param name="Data">Anything that is written as a JSON object.</param>
public sealed record GameEvent(int Id, object? Data = null);
