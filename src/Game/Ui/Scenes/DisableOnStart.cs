namespace Noxa;

/// <summary>Puts its object to sleep as soon as everything on it is ready.</summary>
public class DisableOnStart : Component
{
    protected override void Start() => SceneObject.Active = false;
}
