/*
 * Draws a sprite plain or sliced, depending on Size; Bounds and the sliced draw share Area and
 * Place, so both describe the same rectangle.
 */
using System.Numerics;

namespace Noxa.Engine;

public sealed class SpriteRenderer : Renderer
{
    public Sprite? Sprite;
    public bool FlipX;
    public bool FlipY;

    /// <summary>Stretches the sprite to this size and keeps its border; (0, 0) draws it as it is.</summary>
    public Vector2 Size;

    public override Rect Bounds => Sprite is null ? default : Area(Sprite).Transform(Place);

    /// <summary>
    /// The mirroring is the left factor, so it acts about the object's own origin before the world
    /// matrix applies.
    /// </summary>
    private Matrix3x2 Place => FlipX || FlipY
        ? Matrix3x2.CreateScale(FlipX ? -1 : 1, FlipY ? -1 : 1) * Transform.WorldMatrix
        : Transform.WorldMatrix;

    protected override void DrawPicture(DrawList list, in Look look)
    {
        if (Sprite is not { } sprite) return;
        if (Size == Vector2.Zero && !FlipX && !FlipY) list.Draw(sprite, in Transform.WorldMatrix, in look);
        else if (Size == Vector2.Zero) list.Draw(sprite, Place, in look);
        else list.DrawSliced(sprite, Area(sprite), 1, Place, look);
    }

    /// <summary>
    /// Size (4, 2) with Pivot (0.5, 0.5) starts at (-2, -1).
    /// </summary>
    private Rect Area(Sprite sprite) =>
        Size == Vector2.Zero ? sprite.Area : new Rect(-sprite.Pivot.X * Size.X, -sprite.Pivot.Y * Size.Y, Size.X, Size.Y);
}
