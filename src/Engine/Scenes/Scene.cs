namespace Noxa.Engine;

/// <summary>A named set of root objects that come and go together.</summary>
public sealed class Scene(string name)
{
    public string Name { get; } = name;

    public bool IsLoaded { get; internal set; }

    public IReadOnlyList<Transform> Roots => RootList;

    internal List<Transform> RootList { get; } = [];

    /// <summary>Takes a floating object, or a root or child of another scene, as a root of this one.</summary>
    public void Adopt(SceneObject sceneObject)
    {
        // It may have given up as it awoke, before whoever made it could move it on.
        if (sceneObject.IsDestroyed) return;
        var transform = sceneObject.Transform;
        if (transform.Parent is not null) transform.SetParent(null);
        transform.LeaveSiblings();
        transform.OwnScene = this;
        RootList.Add(transform);
        sceneObject.RefreshActivity();
    }

    internal void Clear()
    {
        IsLoaded = false;
        while (RootList.Count > 0) RootList[^1].SceneObject.DestroyImmediate();
    }
}
