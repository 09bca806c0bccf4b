using System.Numerics;

namespace Noxa.Engine;

/// <summary>
/// The words in which screens are written, read from top to bottom like the screen: each makes an object that still floats and answers
/// its main component, ready to be placed (<see cref="Placing"/>) or kept in a field. Use it with <c>using static</c>.
/// </summary>
public static class UiBuilder
{
    /// <summary>A plain object that holds others, such as the root of a scene.</summary>
    public static SceneObject Group(string name, params ReadOnlySpan<Node> children)
    {
        var group = new SceneObject(name);
        group.Transform.Containing(children);
        return group;
    }

    /// <summary>A sheet for a whole screen, with everything on it.</summary>
    public static Canvas Canvas(string name, params ReadOnlySpan<Node> children)
    {
        var canvas = Make<Canvas>(name);
        canvas.SceneObject.With<PointerReceiver>();
        return canvas.Containing(children);
    }

    /// <summary>Children side by side. It is as wide as its place, and as high as its content.</summary>
    public static Stack Row(float gap, params ReadOnlySpan<Node> children) => Line("Row", gap, isColumn: false, children);

    public static Stack Row(params ReadOnlySpan<Node> children) => Row(0, children);

    /// <summary>Children below each other. It is as wide as its place, and as high as its content.</summary>
    public static Stack Column(float gap, params ReadOnlySpan<Node> children) => Line("Column", gap, isColumn: true, children);

    public static Stack Column(params ReadOnlySpan<Node> children) => Column(0, children);

    /// <summary>Children in rows of so many.</summary>
    public static Grid Grid(int columns, float gap, params ReadOnlySpan<Node> children)
    {
        var grid = Make<Grid>("Grid");
        (grid.Columns, grid.Gap) = (columns, new Vector2(gap));
        return Flowing(grid).Containing(children);
    }

    /// <summary>Children on top of each other, each in the middle unless it is placed. It fills its place.</summary>
    public static RectTransform Layers(params ReadOnlySpan<Node> children) => Make<RectTransform>("Layers").Fill().Containing(children);

    /// <summary>Room in a row or column: fixed, or all that is left.</summary>
    public static RectTransform Space(float size = 0)
    {
        var space = Make<RectTransform>("Space");
        return size > 0 ? space.Size(size, size) : space.Fill();
    }

    /// <summary>A picture that keeps its shape, so large that it fits the size in both directions.</summary>
    public static Image Picture(Sprite? sprite, float size = 0)
    {
        var image = Make<Image>(NameOf(sprite) ?? "Picture");
        (image.Sprite, image.PreserveAspect) = (sprite, true);
        if (size > 0) return image.Size(size, size);
        image.SetNativeSize();
        return image;
    }

    /// <summary>A baked drawing by its id.</summary>
    public static Image Picture(string id, float size = 0, string tint = "")
    {
        var drawing = Drawing.Get(id);
        return Picture(drawing.Whole(drawing.Data.FindTint(tint)), size);
    }

    /// <summary>A drawing that lives: it breathes, blinks and plays its motions.</summary>
    public static PuppetGraphic Figure(string id, float size, string colour = "")
    {
        var figure = Make<PuppetGraphic>(id[(id.LastIndexOf('/') + 1)..]);
        (figure.Puppet.Drawing, figure.Puppet.Colour) = (id, colour);
        return figure.Size(size, size);
    }

    /// <summary>A picture with a border, or a plain colour, stretched over its place.</summary>
    public static Image Area(Sprite? sprite, Color color)
    {
        var image = Make<Image>(NameOf(sprite) ?? "Area");
        (image.Sprite, image.Color) = (sprite, color);
        return image.Fill();
    }

    public static Image Area(Color color) => Area(null, color);

    /// <summary>Writing in one line, as large as its letters; in a smaller place it shrinks.</summary>
    public static Text Write(string value, TextStyle style)
    {
        var text = Make<Text>("Text");
        (text.Value, text.Style) = (value, style);
        return text.Hug();
    }

    /// <summary>A window onto a longer column of children.</summary>
    public static ScrollArea Scroll(float gap, params ReadOnlySpan<Node> children)
    {
        var area = Make<ScrollArea>("Scroll");
        area.SceneObject.With<Mask>();
        var content = Column(gap, children).Named("Content");
        area.Content = content.RectTransform;
        (area.Content.AnchorMin, area.Content.AnchorMax, area.Content.Pivot) = (Corner.TopLeft, Corner.TopRight, Corner.Top);
        return area.Fill().Containing(content);
    }

    /// <summary>A new object with a component of a kind.</summary>
    public static T Make<T>(string name) where T : Component, new()
    {
        var rect = new RectTransform();
        var made = new SceneObject(name, rect);
        return rect is T own ? own : made.Add<T>();
    }

    /// <summary>Without the folder: a slash parts the names of a path.</summary>
    private static string? NameOf(Sprite? sprite) => sprite?.Name is { Length: > 0 } name ? name[(name.LastIndexOf('/') + 1)..] : null;

    private static Stack Line(string name, float gap, bool isColumn, ReadOnlySpan<Node> children)
    {
        var stack = Make<Stack>(name);
        (stack.IsColumn, stack.Gap, stack.Align) = (isColumn, gap, isColumn ? Align.Start : Align.Center);
        return Flowing(stack).Containing(children);
    }

    private static T Flowing<T>(T group) where T : LayoutGroup
    {
        var rect = (RectTransform)group.Transform;
        (rect.AnchorMin, rect.AnchorMax, rect.SizeDelta) = (Corner.Left, Corner.Right, Vector2.Zero);
        (rect.Horizontal, rect.Vertical) = (Sizing.Fill, Sizing.Hug);
        return group;
    }
}
