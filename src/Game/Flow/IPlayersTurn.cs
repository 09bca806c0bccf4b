namespace Noxa.StateFlow;

/// <summary>An action that stands still until the player does something.</summary>
public interface IPlayersTurn
{
    /// <summary>False while it is still on its way in or out.</summary>
    bool AwaitsPlayer { get; }
}
