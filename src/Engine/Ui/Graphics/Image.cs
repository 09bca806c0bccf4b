using System.Numerics;

namespace Noxa.Engine;

/// <summary>A picture stretched over its rectangle; one with a border keeps its corners. Without a picture, a plain area.</summary>
public sealed class Image : Graphic, ILayoutContent
{
    private Sprite? sprite;

    public Sprite? Sprite
    {
        get => sprite;
        set
        {
            if (ReferenceEquals(sprite, value)) return;
            sprite = value;
            UiChanges.NoteLayout();
        }
    }

    /// <summary>Shown in place of <see cref="Sprite"/> while it is set.</summary>
    public Sprite? OverrideSprite;

    /// <summary>As large as fits without changing its shape.</summary>
    public bool PreserveAspect;

    /// <summary>How much of the picture shows, from 0 to 1, beginning at <see cref="FillFrom"/>.</summary>
    public float FillAmount = 1;

    public FillOrigin FillFrom;

    /// <summary>Shows the picture in a mirror; what lies on it stays as it is.</summary>
    public bool FlipX;

    /// <summary>As high as the rectangle in its own shape, and mirrored again and again to fill the rest of the width.</summary>
    public bool ContinuesAside;

    public Sprite? ShownSprite => OverrideSprite ?? sprite;

    public float PreferredWidth => NaturalSize.X;

    private Vector2 NaturalSize => (ShownSprite?.Size ?? Vector2.Zero) * Sprite.PixelsPerUnit;

    public float PreferredHeight(float width) => NaturalSize is { X: > 0 } size && PreserveAspect ? width * size.Y / size.X : NaturalSize.Y;

    /// <summary>Gives the rectangle the picture's own size.</summary>
    public void SetNativeSize() => RectTransform.Size = NaturalSize;

    protected internal override void Draw(DrawList list, in Look look)
    {
        if (FillAmount <= 0) return;
        var area = RectTransform.Rect;
        var place = RectTransform.WorldMatrix;
        if (FillAmount < 1) list.PushClip(Shown(area).Transform(place));
        if (FlipX) place = Matrix3x2.CreateScale(-1, 1, area.Center) * place;
        if (ShownSprite is not { } shown) list.Fill(area, place, look);
        else if (ContinuesAside) DrawContinued(list, shown, area, place, look);
        else if (shown.Border != Vector4.Zero) list.DrawSliced(shown, area, Sprite.PixelsPerUnit, place, look);
        else list.Draw(shown, PreserveAspect ? Fit(shown.Size, area) : area, place, look);
        if (FillAmount < 1) list.PopClip();
    }

    private static void DrawContinued(DrawList list, Sprite shown, Rect area, in Matrix3x2 place, in Look look)
    {
        // Without a height no number of pictures would fill the width.
        if (area.Height <= 0) return;
        var middle = Rect.Around(area.Center, new Vector2(area.Height * shown.Size.X / shown.Size.Y, area.Height));
        int sides = (int)MathF.Ceiling((area.Width / middle.Width - 1) / 2);
        // A picture's outermost half pixel is mixed with the clear frame around it, and would show as a line at each seam.
        float frame = 0.5f / (shown.Texels.Width * shown.Texture.Width);
        var part = new Rect(frame, 0, 1 - 2 * frame, 1);
        for (int at = -sides; at <= sides; at++)
        {
            var column = middle with { X = middle.X + at * middle.Width };
            list.DrawPart(shown, part, column, at % 2 == 0 ? place : Matrix3x2.CreateScale(-1, 1, column.Center) * place, look);
        }
    }

    private static Rect Fit(Vector2 size, Rect area)
    {
        float scale = Math.Min(area.Width / size.X, area.Height / size.Y);
        return Rect.Around(area.Center, size * scale);
    }

    private Rect Shown(Rect area) => FillFrom switch
    {
        FillOrigin.Right => area with { X = area.Right - area.Width * FillAmount, Width = area.Width * FillAmount },
        FillOrigin.Bottom => area with { Height = area.Height * FillAmount },
        FillOrigin.Top => area with { Y = area.Top - area.Height * FillAmount, Height = area.Height * FillAmount },
        _ => area with { Width = area.Width * FillAmount },
    };
}
