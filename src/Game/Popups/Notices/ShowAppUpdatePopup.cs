namespace Noxa.StateFlow;

/// <summary>A newer version of the game is out.</summary>
public sealed class ShowAppUpdatePopup : InteractivePopup
{
    /// <summary>The game cannot be played without it.</summary>
    public bool forceUpdate;
}
