using System.Numerics;

namespace Noxa.Engine;

public sealed partial class DrawList
{
    /// <summary>Draws a sprite at its own size around its pivot.</summary>
    public void Draw(Sprite sprite, in Matrix3x2 place, in Look look) => Draw(sprite, sprite.Area, in place, in look);

    /// <summary>Draws a sprite stretched over an area.</summary>
    public void Draw(Sprite sprite, Rect area, in Matrix3x2 place, in Look look) =>
        Draw(sprite.Texture, sprite.Texels, Within(area, sprite.Filled), in place, in look);

    /// <summary>Draws a part of a sprite, given from (0, 0) lower left to (1, 1), stretched over an area.</summary>
    public void DrawPart(Sprite sprite, Rect part, Rect area, in Matrix3x2 place, in Look look)
    {
        var filled = sprite.Filled;
        var shown = part.Intersect(filled);
        if (shown.IsEmpty) return;
        var texels = sprite.Texels;
        var cut = new Rect(
            texels.X + (shown.X - filled.X) / filled.Width * texels.Width,
            texels.Y + (filled.Top - shown.Top) / filled.Height * texels.Height,
            shown.Width / filled.Width * texels.Width, shown.Height / filled.Height * texels.Height);
        var inPart = new Rect(
            (shown.X - part.X) / part.Width, (shown.Y - part.Y) / part.Height, shown.Width / part.Width, shown.Height / part.Height);
        Draw(sprite.Texture, cut, Within(area, inPart), in place, in look);
    }

    /// <summary>Stretches a sprite over an area; its border keeps its size.</summary>
    /// <param name="sprite">Has a border.</param>
    /// <param name="area">Where the full sprite goes.</param>
    /// <param name="unit">How long a unit of the sprite is in the area's space.</param>
    /// <param name="place">From the area's space to that of the pass.</param>
    /// <param name="look">The colouring.</param>
    public void DrawSliced(Sprite sprite, Rect area, float unit, in Matrix3x2 place, in Look look)
    {
        var (border, size, filled) = (sprite.Border, sprite.Size, sprite.Filled);
        float fit = Math.Min(
            unit, Math.Min(area.Width / Math.Max(border.X + border.Z, 0.001f), area.Height / Math.Max(border.Y + border.W, 0.001f)));

        // Cuts in the sprite from 0 to 1 and in the area; shadows may reach beyond both.
        var (left, right) = (Math.Min(0, filled.X), Math.Max(1, filled.Right));
        var (bottom, top) = (Math.Min(0, filled.Y), Math.Max(1, filled.Top));
        // Borders that meet, as those of a pill do, still need a middle to stretch.
        const float LeastMiddle = 0.001f;
        ReadOnlySpan<float> columns = [left, border.X / size.X, Math.Max(1 - border.Z / size.X, border.X / size.X + LeastMiddle), right];
        ReadOnlySpan<float> rows = [bottom, border.Y / size.Y, Math.Max(1 - border.W / size.Y, border.Y / size.Y + LeastMiddle), top];
        ReadOnlySpan<float> xs =
            [area.X + left * size.X * fit, area.X + border.X * fit, area.Right - border.Z * fit, area.Right + (right - 1) * size.X * fit];
        ReadOnlySpan<float> ys =
            [area.Y + bottom * size.Y * fit, area.Y + border.Y * fit, area.Top - border.W * fit, area.Top + (top - 1) * size.Y * fit];
        for (int row = 0; row < 3; row++)
            for (int column = 0; column < 3; column++)
            {
                var part = Rect.FromEdges(columns[column], rows[row], columns[column + 1], rows[row + 1]);
                DrawPart(sprite, part, Rect.FromEdges(xs[column], ys[row], xs[column + 1], ys[row + 1]), in place, in look);
            }
    }

    private static Rect Within(Rect area, Rect part) =>
        new(area.X + part.X * area.Width, area.Y + part.Y * area.Height, part.Width * area.Width, part.Height * area.Height);
}
