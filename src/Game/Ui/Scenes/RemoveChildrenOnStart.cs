namespace Noxa;

/// <summary>Clears away what stands on its object only to be seen while the screen is designed.</summary>
public sealed class RemoveChildrenOnStart : Component
{
    protected override void Awake() => SceneObjectUtil.DestroyAllChildren(Transform);
}
