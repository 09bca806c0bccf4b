/*
 * Supplies the loading steps from which a switch can build its LoadAsync: bundles, scenes, the
 * episode background and the release of unused assets. Each step is a routine that has to be
 * yielded to run, and logs its own duration through a timer from StartTimer. Scene loading also
 * relies on LoadingCamera, which Switch sets just before it runs LoadAsync.
 */
using System.Collections;

namespace Noxa.StateFlow;

public abstract partial class FullSceneSwitch
{
    protected static void Log(string message) => Logger.Log(Logger.Category.SceneLoading, message);

    protected static IEnumerator UnloadBundlesNotOnList(IReadOnlyCollection<string> bundlesToKeep)
    {
        var timer = StartTimer();
        SceneContent.UnloadBundlesNotOnList(bundlesToKeep);
        // Bundles are gone at once here: there is nothing to wait for but the frame.
        yield return null;
        timer.End(Logger.Category.AssetBundles, "Unloading all");
    }

    protected static IEnumerator LoadAllBundlesOnList(IEnumerable<string> bundlesToLoad)
    {
        var timer = StartTimer();
        yield return SceneContent.LoadAllBundlesOnList(bundlesToLoad);
        timer.End(Logger.Category.AssetBundles, "Loading all");
    }

    /// <summary>Loads the scenes on top of what stands, then wakes them one a frame.</summary>
    protected IEnumerator LoadScenesAsyncInOrder(IReadOnlyCollection<string> sceneNames, bool enableTargetCamera)
    {
        // Every scene in the list is loaded before the first root is activated, so roots that wake
        // early find the later scenes already present.
        yield return SceneContent.LoadScenesAsyncInOrder(sceneNames);

        Log("Activating root game objects");
        var timer = StartTimer();
        foreach (string name in sceneNames)
        {
            Log($"Activating root game objects in scene '{name}'");
            // Cameras come on in the target scene only. For scenes A and B with B as target and
            // enableTargetCamera true, A wakes with false and B with true.
            bool enableCameras = enableTargetCamera && name == GetTargetScene().SceneName;
            int count = SceneObjectUtil.ActivateRootObjectsInScene(name, enableCameras);
            Log($"Activated {count} root game objects");
            // Runs after the activation and before the yield, so the listeners change over within
            // the same frame.
            if (enableCameras) HandOverListener(name);
            yield return null;
        }
        timer.End(Logger.Category.SceneLoading, "Activating root game objects");
        Log("Async Scene Loading done.");
        yield return null;
    }

    /// <summary>Lets go of all that the former screen alone has used.</summary>
    protected static IEnumerator UnloadUnusedEngineAssets()
    {
        var timer = StartTimer();
        EpisodeTextures.instance?.FreeUnused();
        Drawing.ForgetUnused();
        yield return null;
        timer.End(Logger.Category.SceneLoading, "Unused assets unloading");
    }

    protected static IEnumerator LoadEpisodeBackground(int episodeId)
    {
        // Without episode textures the routine ends at once, with no wait and no log entry.
        if (EpisodeTextures.instance is not { } textures) yield break;
        var timer = StartTimer();
        yield return textures.LoadBackground(episodeId);
        timer.End(Logger.Category.SceneLoading, $"Episode {episodeId} background");
    }

    protected static Profiler StartTimer()
    {
        var timer = new Profiler();
        timer.Start();
        return timer;
    }

    /// <summary>The player hears through one camera only: that of the new screen.</summary>
    private void HandOverListener(string sceneName)
    {
        // With the loading camera gone, or bearing no listener, there is nothing to switch off.
        if (!LoadingCamera.IsAlive() || LoadingCamera.GetComponent<AudioListener>() is not { } former) return;
        foreach (var root in Scenes.Find(sceneName)?.Roots ?? [])
        {
            // Only the roots themselves are looked at, not their children, and one needs both a
            // camera and an enabled listener to take over. If none qualifies, the former listener
            // stays on.
            if (root.SceneObject.GetComponent<Camera>() is null
                || root.SceneObject.GetComponent<AudioListener>() is not { Enabled: true } next) continue;
            // The loading camera may itself be a root of this scene; disabling its listener would
            // then leave the player without sound.
            if (ReferenceEquals(next, former)) continue;
            former.Enabled = false;
            Log($"The listener of {sceneName} takes over from that of {Scenes.Active.Name}.");
        }
    }
}
