/*
 * Opens a popup by loading its bundles and its scene, then moving the popup's root under the host
 * and unloading the emptied scene. Open runs as a routine over many frames, so it checks after the
 * load whether the host has gone or the popup was closed meanwhile. Whichever way it ends, its
 * finally block stops the measurements and calls GiveUp if State is still Starting. GiveUp and the
 * early exit for a closed popup both leave the loaded scene to Discard.
 */
using System.Collections;
using Noxa.Backend;
using Noxa.Performance;

namespace Noxa.StateFlow;

public abstract partial class PopupBase
{
    private const float ShowIndicatorAfterSeconds = 1;

    /// <summary>
    /// The scene "PopupLoading" has the bundle "popuploading"; the invariant form gives the same
    /// name under every system language.
    /// </summary>
    private string BundleName => SceneName.ToLowerInvariant();

    private IEnumerator Open(PopupHost host)
    {
        SceneLoad? load = null;
        var (measurement, timer) = (new Measurement(SceneName), new Profiler());
        try
        {
            TrackingEvents.instance?.LoadPopup(SceneName);
            PerformanceMonitoring.Instance?.Track(measurement, 0);
            timer.Start();

            // Blocks the player at once, though the indicator itself may appear later or not at
            // all. Reset lifts this after the load or in GiveUp.
            if (LoadingIndicator.Instance.IsAlive()) LoadingIndicator.Instance.BlockUI();
            if (AssetBundles.instance is { } bundles && bundles.Exists(BundleName))
                yield return ShowWait(host.StartRoutine(LoadBundles(bundles)));

            load = World.Current.Scenes.Load(SceneName, SceneLoadMode.Additive);
            yield return load;
            if (LoadingIndicator.Instance.IsAlive()) LoadingIndicator.Instance.Reset();

            // Leaving here still runs the finally block, which gives up a popup that has not got
            // past Starting.
            if (!host.IsAlive()) yield break;
            if (IsDone)
            {
                yield return Discard(load);
                yield break;
            }
            if (FindIdentifier(load.Scene) is not { } identifier)
            {
                GiveUp(load.Error ?? "its scene has no active PopupIdentifier", load);
                yield break;
            }
            Id = identifier;
            identifier.Popup = this;
            if (identifier.IsUnwanted) Close();
            CustomizeLoadedPopupScene(identifier);
            identifier.Transform.SetParent(host.Transform, keepWorldPlace: false);
            PopupOpened(identifier.SceneObject);
            if (!ShowLoadedScene) identifier.SceneObject.Active = false;
            // The popup outlives its scene only because SetParent has moved it to the host before
            // this.
            yield return World.Current.Scenes.Unload(load.Scene!);
        }
        finally
        {
            PerformanceMonitoring.Instance?.EndTrack(measurement, 0);
            timer.End(Logger.Category.SceneLoading, $"Loading {SceneName} popup");
            // Reached as well when the host goes away or something throws on the way.
            if (State == ActionState.Starting && !World.Current.IsEnding) GiveUp("its opening was interrupted", load);
        }
        // An early yield break ends the routine after the finally block, so abandoned openings are
        // not reported as loaded.
        Report(timer);
    }

    /// <summary>
    /// Inactive roots are passed over. A load that failed has no scene and gives null, just as a
    /// scene without an identifier does.
    /// </summary>
    private static PopupIdentifier? FindIdentifier(Scene? scene)
    {
        foreach (var root in scene?.Roots ?? [])
            if (root.SceneObject.Active && root.GetComponentInChildren<PopupIdentifier>() is { } found) return found;
        return null;
    }

    /// <summary>Shows that something loads once that takes long.</summary>
    private static IEnumerator ShowWait(Routine loading)
    {
        bool isShown = false;
        // Unscaled time keeps counting while the game is paused. With frames of 0.5 seconds the
        // checks see 0, 0.5, 1 and 1.5, and the indicator appears at 1.5.
        for (float waited = 0; !loading.IsDone; waited += Time.UnscaledDeltaTime)
        {
            if (!isShown && waited > ShowIndicatorAfterSeconds && LoadingIndicator.Instance.IsAlive())
            {
                LoadingIndicator.Instance.ShowLoadingIndicator();
                isShown = true;
            }
            yield return null;
        }
    }

    private IEnumerator LoadBundles(IAssetBundles bundles)
    {
        foreach (string name in AdditionalBundles)
            if (bundles.Exists(name)) yield return bundles.Load(name);
        // Needs no check of its own, because Open starts this routine only if the bundle exists.
        yield return bundles.Load(BundleName);
    }

    private void UnloadBundles()
    {
        if (AssetBundles.instance is not { } bundles) return;
        bundles.Unload(BundleName);
        // The additional bundles then stay loaded, and only the popup's own is released.
        if (ForceNoUnloadOfAdditionalBundles) return;
        foreach (string name in AdditionalBundles)
            if (bundles.Exists(name)) bundles.Unload(name);
    }

    private void Report(Profiler timer)
    {
        TrackingEvents.instance?.PopupLoaded(SceneName, timer.TotalSeconds, timer.SleepSeconds);
        PerformanceUtil.AddAsyncSceneLoadingTime(timer.TotalSeconds);
        PerformanceUtil.RecordMemory();
    }

    /// <summary>Ends a popup that cannot open, or everything behind it would wait for ever.</summary>
    private void GiveUp(string reason, SceneLoad? load)
    {
        Logger.LogError($"The popup {SceneName} cannot open: {reason}.");
        if (LoadingIndicator.Instance.IsAlive()) LoadingIndicator.Instance.Reset();
        // Hosted by the flow, since the popup's own host may be gone and Open may be ending.
        if (load is not null) Flow.RoutineHost.HostRoutine(Discard(load));
        Abandon();
    }

    private static IEnumerator Discard(SceneLoad load)
    {
        // An unfinished load has to end first, or its scene would appear later with nobody to
        // unload it.
        yield return load;
        if (load.Scene is { IsLoaded: true } scene) yield return World.Current.Scenes.Unload(scene);
    }

    /// <summary>Each opening is one of its own: the loading scene may open for two popups at once.</summary>
    private sealed class Measurement(string scene)
    {
        public override string ToString() => "Popup: " + scene;
    }
}
