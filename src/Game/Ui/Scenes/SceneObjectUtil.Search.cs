namespace Noxa;

// Searches go depth first and find sleeping objects too, unless their names say "Active".
public static partial class SceneObjectUtil
{
    public static SceneObject? FindRootInScene(string name, Scene scene)
    {
        foreach (var root in scene.Roots)
            if (root.Name == name) return root.SceneObject;
        return null;
    }

    /// <summary>Somewhere below an object, by its name or the end of its path.</summary>
    public static SceneObject? FindRecursive(SceneObject? root, string name)
    {
        if (!root.IsAlive()) return null;
        if (root.Find(name) is { } found) return found;
        foreach (var child in root.Transform.Children)
            if (FindRecursive(child.SceneObject, name) is { } below) return below;
        return null;
    }

    public static SceneObject? FindRecursiveInScene(Scene scene, string name)
    {
        foreach (var root in scene.Roots)
            if ((root.Name == name ? root.SceneObject : FindRecursive(root.SceneObject, name)) is { } found) return found;
        return null;
    }

    /// <summary>The first one at or below the scene's roots; inactive objects hide theirs.</summary>
    public static T? FindRecursiveInScene<T>(Scene? scene) where T : class
    {
        foreach (var root in scene?.Roots ?? [])
            if (root.SceneObject.GetComponentInChildren<T>() is { } found) return found;
        return null;
    }

    /// <summary>At or below an object, whatever stands above it; a sleeping object hides all below it.</summary>
    public static T? FindRecursiveActive<T>(SceneObject? root) where T : class
    {
        if (!root.IsAlive() || !root.Active) return null;
        if (root.GetComponent<T>() is { } own) return own;
        foreach (var child in root.Transform.Children)
            if (FindRecursiveActive<T>(child.SceneObject) is { } found) return found;
        return null;
    }

    public static T? FindRecursiveInSceneActive<T>(Scene? scene) where T : class
    {
        foreach (var root in scene?.Roots ?? [])
            if (FindRecursiveActive<T>(root.SceneObject) is { } found) return found;
        return null;
    }

    public static List<SceneObject> FindWithTagRecursiveInScene(Scene scene, string tag)
    {
        var list = new List<SceneObject>();
        foreach (var root in scene.Roots) FindWithTagRecursive(root.SceneObject, tag, list);
        return list;
    }

    public static void FindWithTagRecursive(SceneObject root, string tag, List<SceneObject> list)
    {
        if (root.Tag == tag) list.Add(root);
        foreach (var child in root.Transform.Children) FindWithTagRecursive(child.SceneObject, tag, list);
    }

    /// <summary>By a path that begins with the object's own name, as "Canvas/Panel/Button" from Canvas.</summary>
    public static SceneObject? FindFromPathWithInactive(SceneObject? root, string path)
    {
        if (!root.IsAlive()) return null;
        if (root.Name == path) return root;
        if (!path.StartsWith(root.Name + "/", StringComparison.Ordinal)) return null;
        string rest = path[(root.Name.Length + 1)..];
        foreach (var child in root.Transform.Children)
            if (FindFromPathWithInactive(child.SceneObject, rest) is { } found) return found;
        return null;
    }

    /// <summary>Whether an object stands somewhere above another.</summary>
    public static bool IsParent(SceneObject? root, SceneObject? child) =>
        root.IsAlive() && child.IsAlive() && root != child && child.Transform.IsInside(root.Transform);

    /// <summary>The names from the root down, with slashes between.</summary>
    public static string GetFullPath(SceneObject sceneObject) =>
        sceneObject.Transform.Parent is { } parent ? $"{GetFullPath(parent.SceneObject)}/{sceneObject.Name}" : sceneObject.Name;

    /// <summary>For anything that isn't part of a scene, its name.</summary>
    public static string GetFullPath(EngineObject thing) => thing switch
    {
        SceneObject sceneObject => GetFullPath(sceneObject),
        Component { SceneObject: { } owner } => GetFullPath(owner),
        _ => thing.Name,
    };
}
