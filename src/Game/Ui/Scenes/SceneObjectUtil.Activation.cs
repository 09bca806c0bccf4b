namespace Noxa;

/// <summary>Finds, wakes and removes scene objects.</summary>
public static partial class SceneObjectUtil
{
    /// <summary>
    /// Wakes the roots of a loaded scene. Of several canvases the scene's <see cref="UIActivator"/> chooses; without one all are woken.
    /// </summary>
    /// <returns>How many were woken.</returns>
    public static int ActivateRootObjectsInScene(string sceneName, bool enableCameras)
    {
        if (World.Current.Scenes.Find(sceneName) is not { } scene) return 0;
        int canvasCount = scene.Roots.Count(Has<Canvas>);
        bool noActivator = !scene.Roots.Any(Has<UIActivator>);
        if (canvasCount > 1 && noActivator)
            Logger.LogWarning($"Scene '{sceneName}' has {canvasCount} Canvases but no UIActivator.");

        int count = 0;
        foreach (var root in scene.Roots.ToArray())
        {
            if (Has<Canvas>(root) && canvasCount != 1 && !noActivator) continue;
            if (!enableCameras && Has<Camera>(root)) continue;
            root.SceneObject.Active = true;
            count++;
        }
        return count;
    }

    private static bool Has<T>(Transform root) where T : class => root.SceneObject.GetComponent<T>() is not null;
}
