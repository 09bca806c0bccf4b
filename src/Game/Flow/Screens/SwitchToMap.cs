using System.Collections;

namespace Noxa.StateFlow;

/// <summary>Goes to the world map.</summary>
public sealed class SwitchToMap : FullSceneSwitch
{
    private const string MapPrefix = "map";
    private const string EpisodeBundle = "episode-template-scene";

    /// <summary>Shown in place of the usual loading scene on the way out of a level.</summary>
    public SceneReference InGameLoadingScene;

    public override void Start()
    {
        if (World.Current.Scenes.Active.Name.Contains(SceneNames.InGame) && InGameLoadingScene.IsValid()) LoadingScene = InGameLoadingScene;
        base.Start();
    }

    protected override IEnumerator LoadAsync()
    {
        string[] bundles = [.. BundleNames.Common(), .. BundleNames.StartingWith(MapPrefix), EpisodeBundle];
        yield return UnloadBundlesNotOnList(bundles);
        yield return UnloadUnusedEngineAssets();
        yield return LoadAllBundlesOnList(bundles);
        yield return LoadScenesAsyncInOrder([TargetScene.SceneName ?? ""], enableTargetCamera: true);
    }

    protected override void Unload() => LoadingScreenTextures.instance?.UnloadScreens();

    protected override FullSceneSwitch? GetRefuge() => ActionTemplates.ToStartScreen;
}
