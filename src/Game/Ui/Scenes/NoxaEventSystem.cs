namespace Noxa;

/// <summary>The game's own event system.</summary>
public sealed class NoxaEventSystem : EventSystem
{
    /// <summary>Gives way to the event system of a scene that is loaded on top.</summary>
    public bool CanBeReplaced;
}
