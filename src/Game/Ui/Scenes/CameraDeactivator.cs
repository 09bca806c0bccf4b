namespace Noxa;

/// <summary>Puts its scene's camera to sleep when the scene is loaded on top of another that has one.</summary>
public sealed class CameraDeactivator : Component
{
    protected override void OnEnable()
    {
        if (Camera.Main is { } main && main != GetComponent<Camera>()) SceneObject.Active = false;
    }
}
