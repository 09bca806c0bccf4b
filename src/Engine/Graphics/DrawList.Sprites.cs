using System.Numerics;

namespace Noxa.Engine;

public sealed partial class DrawList
{
    /// <summary>Draws a sprite at its own size around its pivot.</summary>
    public void Draw(Sprite sprite, in Matrix3x2 place, in Look look) =>
        Draw(sprite.Texture, sprite.Texels, sprite.FilledArea, in place, in look);

    /// <summary>Draws a sprite stretched over an area.</summary>
    public void Draw(Sprite sprite, Rect area, in Matrix3x2 place, in Look look) =>
        Draw(sprite.Texture, sprite.Texels, area.Part(sprite.Filled), in place, in look);

    /// <summary>Draws a part of a sprite, given from (0, 0) lower left to (1, 1), stretched over an area.</summary>
    public void DrawPart(Sprite sprite, Rect part, Rect area, in Matrix3x2 place, in Look look)
    {
        if (sprite.Cut(part) is var (texels, filled)) Draw(sprite.Texture, texels, area.Part(filled), in place, in look);
    }

    /// <summary>Stretches a sprite over an area; its border keeps its size.</summary>
    /// <param name="sprite">Has a border.</param>
    /// <param name="area">Where the full sprite goes.</param>
    /// <param name="unit">How long a unit of the sprite is in the area's space.</param>
    /// <param name="place">From the area's space to that of the pass.</param>
    /// <param name="look">The colouring.</param>
    public void DrawSliced(Sprite sprite, Rect area, float unit, in Matrix3x2 place, in Look look)
    {
        var (border, size, slices) = (sprite.Border, sprite.Size, sprite.Slices);
        if (look.IsInvisible || slices.All.IsEmpty) return;
        float fit = Math.Min(
            unit, Math.Min(area.Width / Math.Max(border.X + border.Z, 0.001f), area.Height / Math.Max(border.Y + border.W, 0.001f)));
        var (width, height) = (size.X * fit, size.Y * fit);
        ReadOnlySpan<float> xs =
            [area.X + slices.Left * width, area.X + border.X * fit, area.Right - border.Z * fit, area.Right + (slices.Right - 1) * width];
        ReadOnlySpan<float> ys =
            [area.Y + slices.Bottom * height, area.Y + border.Y * fit, area.Top - border.W * fit, area.Top + (slices.Top - 1) * height];
        var toStage = place * view;
        int first = vertexCount;
        uint tint = look.PackedTint, light = look.PackedLight;
        foreach (ref readonly var slice in slices.All)
        {
            var cell = Rect.FromEdges(xs[slice.Column], ys[slice.Row], xs[slice.Column + 1], ys[slice.Row + 1]);
            AddQuad(slice.Texels, cell.Part(slice.Filled), in toStage, tint, light);
        }
        Finish(sprite.Texture, first, slices.All.Length * 6, BoundsFrom(first));
    }
}
