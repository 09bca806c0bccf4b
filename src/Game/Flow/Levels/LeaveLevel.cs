namespace Noxa.StateFlow;

/// <summary>Asks whether the player wants to leave the level.</summary>
public sealed class LeaveLevel : InteractivePopup
{
    /// <summary>The game goes with it, not to the map.</summary>
    public bool EndsGame;
}
