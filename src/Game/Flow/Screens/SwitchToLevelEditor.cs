/*
 * Loads the common bundles, the game's bundles except those meant for players alone, and the
 * editor's own, then opens the editor scene. Nothing is unloaded first.
 */
using System.Collections;

namespace Noxa.StateFlow;

/// <summary>Goes to the level editor, which draws on everything that levels are made of.</summary>
public sealed class SwitchToLevelEditor : FullSceneSwitch
{
    private const string EditorPrefix = "level-editor";
    private const string GamePrefix = "game";

    private static readonly string[] OnlyForPlayers = ["game-tutorial", "game-level", "game-nightmare"];

    protected override FullSceneSwitch? GetRefuge() => null;

    protected override IEnumerator LoadAsync()
    {
        yield return LoadAllBundlesOnList([.. BundleNames.Common(), .. BundleNames.StartingWith(GamePrefix).Where(IsForEditors),
            .. BundleNames.StartingWith(EditorPrefix)]);
        yield return LoadScenesAsyncInOrder([TargetScene.SceneName ?? ""], enableTargetCamera: true);
    }

    /// <summary>
    /// Matches anywhere in the name: game-tutorial-coins is left out, while game-scene-nightmare
    /// would stay, as it does not contain game-nightmare in one piece.
    /// </summary>
    private static bool IsForEditors(string bundle) => !OnlyForPlayers.Any(part => bundle.Contains(part, StringComparison.Ordinal));
}
