using System.Numerics;

namespace Noxa.Engine;

/// <summary>Writing on a canvas. What is too long for its rectangle becomes smaller, never cut.</summary>
public class Text : Graphic, ILayoutContent, ILayoutStep
{
    private static readonly TextLayout Ruler = new();

    private readonly TextLayout layout = new();
    private string value = "";
    private TextStyle? style;
    private TextStyle? shownStyle;
    private Color? ownColor;
    private bool wraps;
    private Vector2? preferred;
    private TextMesh? mesh;

    public string Value
    {
        get => value;
        set
        {
            if (this.value == value) return;
            this.value = value ?? "";
            ContentChanged();
        }
    }

    public TextStyle? Style
    {
        get => style;
        set
        {
            if (Equals(style, value)) return;
            style = value;
            shownStyle = null;
            ContentChanged();
        }
    }

    /// <summary>The letters' colour, in place of the style's. Its opacity fades outline and shadow too.</summary>
    public override Color Color
    {
        get => ownColor ?? style?.Color ?? Color.White;
        set
        {
            ownColor = value;
            shownStyle = null;
        }
    }

    /// <summary>Breaks lines that are longer than the rectangle is wide.</summary>
    public bool Wraps
    {
        get => wraps;
        set
        {
            wraps = value;
            ContentChanged();
        }
    }

    /// <summary>From (0, 0) lower left to (1, 1) upper right.</summary>
    public Vector2 Alignment = RectTransform.Middle;

    /// <summary>Makes the letters smaller until the text fits.</summary>
    public bool Shrinks = true;

    /// <summary>Width of the text in one line at its full size.</summary>
    public float PreferredWidth => Natural.X;

    private Vector2 Natural
    {
        get
        {
            if (preferred is { } known) return known;
            if (style is null) return Vector2.Zero;
            Ruler.Set(value, style, default, Vector2.Zero);
            preferred = Ruler.Extent;
            return Ruler.Extent;
        }
    }

    public float PreferredHeight(float width)
    {
        // A hair of air, so that a text in a box of its own width isn't broken by rounding.
        if (!wraps || style is null || Natural.X <= width + 0.01f) return Natural.Y;
        Ruler.Set(value, style, new Rect(0, 0, width, 0), Vector2.Zero, wraps: true);
        return Ruler.Extent.Y;
    }

    void ILayoutStep.Arrange() => Layout.FitOwnSize(RectTransform);

    /// <summary>Where the letters stand in the rectangle now.</summary>
    public TextLayout SetLetters()
    {
        if (style is not null) layout.Set(value, ShownStyle(style), RectTransform.Rect, Alignment, wraps, Shrinks);
        return layout;
    }

    protected internal override void Draw(DrawList list, in Look look)
    {
        if (style is null || value.Length == 0) return;
        var shown = look with { Tint = WithoutLetterColor(look.Tint) };
        var letters = SetLetters();
        list.Draw(letters, RectTransform.WorldMatrix, shown);
        if (GetComponent<TextEffect>() is not null) (mesh ??= new TextMesh(this)).Draw(list, letters, shown);
    }

    private TextStyle ShownStyle(TextStyle plain) =>
        shownStyle ??= ownColor is { } color && color.WithAlpha(1) != plain.Color ? plain with { Color = color.WithAlpha(1) } : plain;

    /// <summary>The letters' colour is in the style; what is left is the material's and the fading.</summary>
    private Color WithoutLetterColor(Color tint) => (Material?.Color ?? Color.White).WithAlpha(tint.A);

    private void ContentChanged()
    {
        preferred = null;
        UiChanges.NoteLayout();
    }
}
