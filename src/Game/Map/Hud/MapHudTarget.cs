namespace Noxa;

/// <summary>Says where on the screen rewards of a kind arrive.</summary>
public sealed class MapHudTarget : Component
{
    public MapUiController.HudElementType Type;

    /// <summary>Flying icons land here.</summary>
    public SceneObject? GatherTarget;

    protected override void OnEnable()
    {
        if (GatherTarget.IsAlive()) MapUiController.instance?.AddHudTarget(this);
    }

    protected override void OnDisable() => MapUiController.instance?.RemoveHudTarget(this);
}
