/*
 * Opens a scene or template of the game by its name, with a backdrop, events and a canvas around
 * it. Register makes the builders of both assemblies known, and PrepareRun fills the static
 * instances that views read. Show then runs the opening as a routine, because a scene has to be
 * waited for. Templates and popups found in scenes are hung into the surroundings, while other
 * scenes stand by themselves.
 */
using System.Collections;
using Noxa.Assets;
using Noxa.Engine;
using Noxa.Ui;
using static Noxa.Engine.UiBuilder;

namespace Noxa.Gallery;

/// <summary>Everything that can be shown, with the surroundings that it needs.</summary>
internal static class Exhibits
{
    private static readonly IFolders Folders = new ContentOnly();

    /// <summary>
    /// Ordinal order does not depend on the machine's culture. Should a scene and a template share
    /// a name, it is listed twice and Show opens the scene.
    /// </summary>
    public static IEnumerable<string> Names => SceneManager.Names.Concat(Templates.Names).Order(StringComparer.Ordinal);

    public static void Register()
    {
        Builders.Register(typeof(Widgets).Assembly);
        Builders.Register(typeof(Exhibits).Assembly);
    }

    /// <summary>What the game's start would have made ready, as far as views without logic need it.</summary>
    public static void PrepareRun(string language)
    {
        Machine.Texts = new TextFolder(Path.Combine(ContentFolder.Root, "texts"));
        Machine.Folders = Folders;
        Language.instance = new Language(new PlayerPrefsWrapper()) { CurrentLang = language };
        Texts.instance = new Texts();
        Options.instance = new Options(new PlayerPrefsWrapper());
        LoadingScreenTextures.instance = new LoadingScreenTextures();
        Visitor.Enter();
    }

    public static void Show(string name)
    {
        new SceneObject("Gallery").Enter().Add<RoutineHost>().HostRoutine(SceneManager.Exists(name) ? OpenScene(name) : OpenTemplate(name));
    }

    private static IEnumerator OpenTemplate(string name)
    {
        Templates.Get(name).Instantiate(MakeSurroundings());
        yield break;
    }

    private static IEnumerator OpenScene(string name)
    {
        var load = World.Current.Scenes.Load(name, SceneLoadMode.Additive);
        yield return load;
        // Turns a failed load into an exception, since there is no scene to go on with.
        if (load.Error is { } error) throw new InvalidOperationException(error);
        // The roots are copied first, because giving a popup a new parent can change the list
        // during the loop.
        foreach (var root in load.Scene!.Roots.ToArray())
            if (root.SceneObject.GetComponentInChildren<PopupIdentifier>() is { } popup)
                popup.Transform.SetParent(MakeSurroundings(), keepWorldPlace: false);
    }

    /// <summary>A screen over which popups open.</summary>
    private static Transform MakeSurroundings()
    {
        // Kept in a variable because it is both part of the canvas and the parent that callers
        // hang their exhibit on.
        var popups = Widgets.PopupPlace();
        var sky = Widgets.Backdrop(Pictures.Screens.BgStart, Pictures.Screens.BgStartSide);
        Group("Surroundings", sky, Widgets.Events(), Canvas("Screen", popups)).Enter();
        return popups;
    }

    /// <summary>Exhibits read pictures and keep nothing.</summary>
    private sealed class ContentOnly : IFolders
    {
        public string PersistentData => throw new NotSupportedException("An exhibit must not touch the player's data.");

        public string TemporaryCache => Path.GetTempPath();

        public string StreamingAssets => ContentFolder.Root;
    }
}
