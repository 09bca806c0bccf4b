namespace Noxa;

/// <summary>Keeps its object out of the browser.</summary>
public sealed class HideOnWeb : Component
{
    protected override void Awake() => SceneObject.Active = !Platform.IsWeb;
}
