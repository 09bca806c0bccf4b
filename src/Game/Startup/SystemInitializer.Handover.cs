using System.Collections;
using Noxa.Remote;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>The way from the services to the first screen.</summary>
public sealed partial class SystemInitializer
{
    private bool AssetBundlesLoaded { get; set; }

    private void StartPreparingAssetBundles() => StartRoutine(PrepareAssetBundles());

    private IEnumerator PrepareAssetBundles()
    {
        AssetBundlesLoaded = true;
        yield break;
    }

    private IEnumerator ContinueWhenReady()
    {
        while (!AssetBundlesLoaded) yield return null;
        RemoteConfig.instance?.Activate();
        if ((Platform.IsWeb ? DoneOnWeb : DoneOnMobile) is { } first) PrepareAndStartSwitchAction(first);
        StartGameLevel = null;
    }

    /// <summary>The start-up scene stands in for the loading scene, so that the player sees one picture until the first screen is there.</summary>
    private void PrepareAndStartSwitchAction(FullSceneSwitch actionTemplate)
    {
        var action = DataAsset.Copy(actionTemplate);
        if (EventSystem.IsAlive()) EventSystem.SceneObject.Active = false;
        action.ShouldLoadLoadingScene = false;
        action.ShouldClearSkeletonData = false;
        action.LoadingScene.SceneName = World.Current.Scenes.Active.Name;
        Flow!.StartAction(action, Flow.StartBehavior.AddToStack);
    }
}
