namespace Noxa;

/// <summary>Beside a camera: a scene that is loaded on top of another does without its own.</summary>
public sealed class CameraDeactivator : Component
{
    protected override void OnEnable()
    {
        foreach (var other in World.Current.Track<Camera>())
            if (other.IsAlive() && !ReferenceEquals(other.SceneObject, SceneObject))
            {
                SceneObject.Active = false;
                return;
            }
    }
}
