/*
 * Loads an edited level onto the board with a shorter list of bundles than players get, without
 * tutorials or boosters of its own accord. No bundle is unloaded on the way, and GetRefuge names
 * the editor as the place to fall back to.
 */
using System.Collections;

namespace Noxa.StateFlow;

/// <summary>Tries out a level from the editor, whose own content stays loaded.</summary>
public sealed class SwitchToGameFromEditor : SwitchToGame
{
    private const int Background = 1;

    protected override FullSceneSwitch GetRefuge() => ActionTemplates.ToLevelEditor;

    protected override IEnumerator LoadAsync()
    {
        // Has to come first: the bundles below are found by parsing the level data of the session.
        Game.StartEdited();
        GameBoardController.BoardInitialized = false;
        HashSet<string> bundles = [.. BundleNames.Common()];
        LoadWantedBundlesForLevel(bundles);
        bundles.UnionWith(["game-essentials", "game-scene", "game-tips"]);
        // Unlike for players, the level's coins alone decide here, not the platform or progress.
        if (Game.HasCoins) bundles.Add("gamelockers");
        EpisodeTextures.instance?.UnloadMaps();
        EpisodeTextures.instance?.UnloadBackgrounds();
        yield return LoadAllBundlesOnList(bundles);
        yield return EpisodeTextures.instance?.LoadBackground(Background);
        // What a designer tries out next shall not make the board stumble.
        if (AssetBundles.instance is { } loaded)
            foreach (string bundle in bundles.Where(name => loaded.Exists(name) && !loaded.IsSceneBundle(name)))
                loaded.LoadAllFromBundle<PuppetData>(bundle);
        yield return LoadScenesAsyncInOrder([GetTargetScene().SceneName ?? ""], enableTargetCamera: true);
        yield return UnloadUnusedEngineAssets();
        yield return WaitForBoard();
    }
}
