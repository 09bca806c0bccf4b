namespace Noxa;

/// <summary>Tells the player why the map doesn't move while the next land is on its way.</summary>
public sealed class MapLoadingIndicator : Component
{
    public MapController Controller = null!;
    public SceneObject Sign = null!;

    protected override void OnEnable() => Controller.OnCameraLocked += Show;

    protected override void OnDisable() => Controller.OnCameraLocked -= Show;

    private void Show(MapController.CameraLockDirection direction) => Sign.Active = direction != MapController.CameraLockDirection.None;
}
