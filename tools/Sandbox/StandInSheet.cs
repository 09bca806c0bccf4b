using Noxa.Engine;
using Noxa.Ui;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Sandbox;

/// <summary>The dialog of a pretended service. Like a real one it lies over the game, which stands still below.</summary>
internal static class StandInSheet
{
    private const int AboveAll = 100;

    private static readonly Color Paper = Color.Parse("#EEF1F8"), Slate = Color.Parse("#39425E");

    /// <summary>Enter gives the first answer, Escape the last.</summary>
    public static void Choose(string name, string title, string question, params (string Label, Action Deed)[] answers) =>
        Show(name, title, question, content: default, answers);

    public static void Show(string name, string title, string question, Node content, params (string Label, Action Deed)[] answers)
    {
        var sheet = Canvas(name);
        var veil = Area(Palette.Veil).With(new WindowCover());
        veil.RaycastTarget = true;
        var buttons = Array.ConvertAll(answers, answer => BlueButton(Write(answer.Label, Lettering.OnBlue)).Named(answer.Label).Does(() =>
        {
            sheet.SceneObject.Active = false;
            sheet.SceneObject.Destroy();
            answer.Deed();
        }));
        buttons[0].Key(KeyCode.Return);
        buttons[^1].Key(KeyCode.Escape);
        var panel = Column(24,
                Write(title, Lettering.Label with { Size = 44, Color = Slate }).FillWidth(),
                Write(question, Lettering.Label with { Size = 30, Color = Slate }).Named("Question").Wrap().FillWidth(),
                content,
                Grid(2, 16, [.. buttons]))
            .Padding(40).Width(640).At(Corner.Middle)
            .With(new Image { Sprite = Art.Find(Assets.Pictures.Interface.Rounded), Color = Paper });
        (sheet.SortingLayer, sheet.SortingOrder) = (Noxa.Layers.Tips, AboveAll);
        sheet.Containing(veil, panel).SceneObject.Enter().KeepAcrossScenes();
        SheetAction.Hold(sheet);
    }
}
