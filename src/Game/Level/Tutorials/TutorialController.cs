namespace Noxa;

/// <summary>Takes away the scene of a tutorial that it stands in.</summary>
public sealed class TutorialController : Component
{
    public Scene? OwningScene => SceneObject.Scene;

    /// <returns>What to wait for until the scene is gone.</returns>
    public SceneLoad? Close() => OwningScene is { } scene ? World.Current.Scenes.Unload(scene) : null;
}
