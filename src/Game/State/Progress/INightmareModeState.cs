namespace Noxa;

public interface INightmareModeState : INightmareMode
{
    /// <summary>Nothing when the player has no count yet.</summary>
    int? GetUserHats();
}
