/*
 * Builds the controls from which the editor's panels are put together. Each method nests plates,
 * texts and layouts, and returns the outermost node or the component that a caller has to wire up,
 * so that sizes and handlers can be chained on. The larger controls are made of the smaller ones:
 * the searchable column takes a field and a button from here and ties both to a filter.
 */
using System.Text.RegularExpressions;
using Noxa.Assets;
using Noxa.Ui;
using static Noxa.Engine.UiBuilder;

namespace Noxa.LevelEditor;

/// <summary>The editor's controls: the game's colours, but flat and small, for a mouse and a long day. Words are English only.</summary>
internal static partial class EditorWidgets
{
    public const float ControlHeight = 56;

    public static readonly Color Desk = Color.Parse("#1D1F4A"), Paper = Color.Parse("#F5F3FA"), Faint = Color.Parse("#A9ACDD");

    public static readonly TextStyle Small = Lettering.Label with { Size = 22 }, Normal = Lettering.Label with { Size = 26 };
    /// <summary>
    /// Static fields are set in the order of the text, and these two are built from Small and
    /// Faint, so they must stay below them.
    /// </summary>
    public static readonly TextStyle Remark = Small with { Color = Color.Parse("#756C9E") }, OnDesk = Small with { Color = Faint };

    private static readonly Color Edge = Color.Parse("#CFC8E6");

    public static Image Plate(Color color) => Area(Art.Find(Pictures.Editor.Plate), color);

    /// <summary>Takes the pointer, so that nothing under it is painted.</summary>
    public static Image Panel(float width, params ReadOnlySpan<Node> children)
    {
        var panel = Area(Paper).Width(width).Containing(Column(14, children).Fill(20));
        panel.RaycastTarget = true;
        return panel;
    }

    public static Stack Heading(string title, string remark = "") =>
        Row(14, Write(title, Normal with { Size = 30 }), Write(remark, Remark).Left().FillWidth()).Height(48);

    public static Stack Labelled(string label, Component control) => Column(4, Write(label, Remark).Left().FillWidth(), control);

    public static InputField Field(string name, string hint = "")
    {
        var (text, placeholder) = (Write("", Normal).Left().Fill(), Write(hint, Remark).Left().Fill());
        var line = Layers(placeholder, text).Fill((12, 4)).With(new Mask { Padding = new Padding(-4, 0) });
        // The white plate is inset by 2 and so leaves the Edge plate showing as a rim. The line
        // comes after it, to lie on top.
        var field = Plate(Edge).Named(name).Height(ControlHeight).Containing(Plate(Color.White).Fill(2), line)
            .SceneObject.Add<InputField>();
        (field.TextComponent, field.Placeholder) = (text, placeholder.SceneObject);
        return field;
    }

    public static Button Push(string label, float width, string? picture = null, Color? color = null) => Plate(color ?? Palette.Violet)
        .Named(label).Size(width, ControlHeight).With(new PressMotion())
        .Containing(Row(10, picture is null ? null : Picture(picture, 28), Write(label, Normal with { Color = Color.White })).Fill((10, 0)))
        .SceneObject.Add<Button>();

    public static Toggle Tick(string label, TextStyle? style = null)
    {
        // The violet plate with its picture covers the empty box, and the toggle shows or hides it
        // as a whole through OnLook.
        var on = Plate(Palette.Violet).Containing(Picture(Pictures.Editor.Tick, 26).At(Corner.Middle));
        var box = Plate(Edge).Size(38, 38).Containing(Plate(Color.White).Fill(2), on);
        var tick = Row(10, box, Write(label, style ?? Small).Left().FillWidth()).Named(label).Height(48).SceneObject.Add<Toggle>();
        tick.OnLook = on.SceneObject;
        return tick;
    }

    /// <summary>A long column with a thumb at its side, and a field above it that narrows its lists down.</summary>
    public static Stack Searchable(string name, string hint, Transform[] lists, params ReadOnlySpan<Node> children)
    {
        // The 22 at the right keep the content clear of the track, which is 16 wide, with a gap of
        // 6.
        var area = Scroll(16, children).Fill(new Padding(0, 0, 22, 0));
        var thumb = Area(Art.Find(Pictures.Interface.Thumb), Edge).Size(12, 56).At(Corner.Middle);
        var track = Make<ScrollThumb>("Track").Fill().Containing(thumb);
        var rect = (RectTransform)track.Transform;
        (rect.AnchorMin, rect.OffsetMin) = (Corner.BottomRight, rect.OffsetMin with { X = -16 });
        (track.Area, track.Thumb) = (area, thumb);

        // The filter must exist before its button, which calls Clear on it, so the button is
        // handed over afterwards. It sleeps at first, as nothing is filtered yet.
        var filter = new LevelEditorToolFilter { ToolRoots = lists, Scroll = area };
        filter.ClearButton = Push("Show all", 140).Does(filter.Clear).Asleep().SceneObject;
        return Column(12, Row(10, Field(name, hint).With(filter), filter.ClearButton), Layers(area, track)).FillHeight();
    }

    /// <summary>"MagicKey" as "Magic Key".</summary>
    public static string InWords(string name) => WordStart().Replace(name.Replace("\n", ""), " ");

    /// <summary>
    /// Both branches match a place between letters, so no letter is lost. The first splits "Level2"
    /// into "Level 2"; the second parts a run of capitals from the word after it, as in "HTTPBox"
    /// to "HTTP Box".
    /// </summary>
    [GeneratedRegex("(?<=[a-z])(?=[A-Z0-9])|(?<=[A-Z])(?=[A-Z][a-z])")]
    private static partial Regex WordStart();
}
