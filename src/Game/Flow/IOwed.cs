namespace Noxa.StateFlow;

/// <summary>
/// Shows the player something that is theirs already, or that nobody says again. Nobody who empties the flow may take that from them.
/// </summary>
public interface IOwed
{
    bool IsOwed { get; }
}
