namespace Noxa;

/// <summary>Tells the player why the map doesn't move while the next land is on its way.</summary>
public sealed class MapLoadingIndicatorsController : Component
{
    public MapController MapControl = null!;
    public SceneObject GeneralIndicator = null!;

    protected override void OnEnable() => MapControl.OnCameraLocked += Show;

    protected override void OnDisable() => MapControl.OnCameraLocked -= Show;

    private void Show(MapController.CameraLockDirection direction) =>
        GeneralIndicator.Active = direction != MapController.CameraLockDirection.None;
}
