namespace Noxa;

/// <summary>The game's own event system: what is pressed stays pressed when the window loses the focus for a moment.</summary>
public sealed class NoxaEventSystem : EventSystem
{
    /// <summary>Gives way to the event system of a scene that is loaded on top.</summary>
    public bool CanBeReplaced;

    protected override void OnFocus(bool focused)
    {
    }
}
