using System.Collections;

namespace Noxa.StateFlow;

/// <summary>Brings and removes what screens are made of; used by everything that changes screens.</summary>
internal static class SceneContent
{
    public static void UnloadBundlesNotOnList(IReadOnlyCollection<string> bundlesToKeep)
    {
        if (AssetBundles.instance is not { } bundles) return;
        foreach (string name in bundles.BundlesLoaded.ToArray())
            if (!bundlesToKeep.Contains(name) && bundles.ShoudUnload(name)) bundles.Unload(name);
    }

    /// <summary>Not everything that a screen may ask for is a bundle of its own in every build.</summary>
    public static IEnumerator LoadAllBundlesOnList(IEnumerable<string> bundlesToLoad)
    {
        if (AssetBundles.instance is not { } bundles) yield break;
        foreach (string name in bundlesToLoad)
            if (bundles.Exists(name)) yield return bundles.Load(name);
    }

    /// <exception cref="InvalidOperationException">A scene cannot be loaded.</exception>
    public static IEnumerator LoadScenesAsyncInOrder(IReadOnlyCollection<string> sceneNames)
    {
        Logger.Log(Logger.Category.SceneLoading, "Starting Async Scene Loading for : " + string.Join(", ", sceneNames));
        var timer = new Profiler();
        foreach (string name in sceneNames)
        {
            if (World.Current.Scenes.Find(name) is not null) continue;
            timer.Start();
            var load = World.Current.Scenes.Load(name, SceneLoadMode.Additive);
            yield return load;
            timer.End(Logger.Category.SceneLoading, "Async Scene Loading: " + name);
            if (load.Error is { } error) throw new InvalidOperationException(error);
        }
    }
}
