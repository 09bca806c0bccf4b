using System.Numerics;

namespace Noxa.Engine;

/// <summary>A text that stands in the world. Its area and the style's size are in the object's own units.</summary>
public sealed class TextRenderer : Renderer
{
    private readonly TextLayout layout = new();

    public string Text = "";
    public TextStyle? Style;

    /// <summary>Without a size, the text is set around its corner.</summary>
    public Rect Area;

    /// <summary>From (0, 0) lower left to (1, 1).</summary>
    public Vector2 Alignment = new(0.5f, 0.5f);
    public bool Wraps;
    public bool Shrinks;

    public override Rect Bounds
    {
        get
        {
            if (!SetText()) return default;
            var corner = new Vector2(Area.X, Area.Y) + (Area.Size - layout.Extent) * Alignment;
            return new Rect(corner.X, corner.Y, layout.Extent.X, layout.Extent.Y).Transform(Transform.WorldMatrix);
        }
    }

    protected override void DrawPicture(DrawList list, in Look look)
    {
        if (SetText()) list.Draw(layout, Transform.WorldMatrix, look);
    }

    private bool SetText()
    {
        if (Style is null || Text.Length == 0) return false;
        layout.Set(Text, Style, Area, Alignment, Wraps, Shrinks);
        return true;
    }
}
