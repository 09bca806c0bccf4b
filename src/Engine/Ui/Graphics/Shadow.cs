using System.Numerics;

namespace Noxa.Engine;

/// <summary>A soft picture that reaches beyond the rectangle. It lies below everything else on its object.</summary>
public sealed class Shadow : Graphic
{
    /// <summary>Has a border, and a blurred edge of <see cref="Spread"/>.</summary>
    public Sprite? Sprite;

    /// <summary>How far it reaches beyond the rectangle on all sides.</summary>
    public float Spread;

    public Vector2 Offset;

    protected internal override void Draw(DrawList list, in Look look)
    {
        if (Sprite is null) return;
        var area = RectTransform.Rect.Grow(Spread);
        list.DrawSliced(
            Sprite, area with { X = area.X + Offset.X, Y = area.Y + Offset.Y }, Sprite.PixelsPerUnit, RectTransform.WorldMatrix, look);
    }
}
