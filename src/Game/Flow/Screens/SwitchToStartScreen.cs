using System.Collections;
using Noxa.Backend;
using Noxa.Remote;

namespace Noxa.StateFlow;

/// <summary>Goes to the start screen; from there it leaves the game.</summary>
public sealed class SwitchToStartScreen : FullSceneSwitch
{
    private const string ScreenBundle = "startscreen";

    public override void Start()
    {
        if (SceneUtils.HasScene(TargetScene.SceneName ?? "")) GameRun.Current?.End();
        else base.Start();
    }

    protected override IEnumerator LoadAsync()
    {
        string[] bundles = [ScreenBundle, .. BundleNames.Common()];
        yield return UnloadBundlesNotOnList(bundles);
        yield return LoadAllBundlesOnList(bundles);
        yield return LoadScenesAsyncInOrder([TargetScene.SceneName ?? ""], enableTargetCamera: true);

        if (RemoteConfig.instance is not { } remote) yield break;
        remote.Activate();
        Logger.Log($"Remote Config current values: {remote.Dump()}");
        if (remote.NewReviewMethod) TrackingEvents.instance?.NewAppRatingQualified();
    }

    /// <summary>There is nothing before the start screen to go back to.</summary>
    protected override FullSceneSwitch? GetRefuge() => null;
}
