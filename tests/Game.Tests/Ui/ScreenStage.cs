using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Tests;

/// <summary>A screen with a place for popups, in a run that has its texts; collects what went wrong.</summary>
internal sealed class ScreenStage : IDisposable
{
    private readonly Action<Logger.Level, string, object?> formerSink = Logger.Sink;

    public ScreenStage(string language = "en")
    {
        Host = new TestHost();
        Logger.Sink = (level, text, _) =>
        {
            if (level >= Logger.Level.Error) Errors.Add(text);
        };
        Machine.Texts = new TextFolder(Path.Combine(ContentFolder.Root, "texts"));
        Language.instance = new Language(new PlayerPrefsWrapper()) { CurrentLang = language };
        Texts.instance = new Texts();
    }

    public TestHost Host { get; }

    public List<string> Errors { get; } = [];

    /// <summary>Loads a scene; a popup's root moves to where popups open, as in the game.</summary>
    public SceneObject Open(string name)
    {
        var load = Host.World.Scenes.Load(name, SceneLoadMode.Additive);
        Host.WaitUntil(() => load.IsDone);
        var root = load.Scene!.Roots[0].SceneObject;
        if (root.GetComponentInChildren<PopupIdentifier>() is not { } popup) return root;
        var place = PopupPlace();
        Group("Screen", Events(), Canvas("Canvas", place)).Enter();
        popup.Transform.SetParent(place, keepWorldPlace: false);
        return popup.SceneObject;
    }

    public void Dispose()
    {
        Host.Dispose();
        Logger.Sink = formerSink;
    }
}
